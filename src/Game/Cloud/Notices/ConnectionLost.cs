namespace Pexlor;

/// <summary>Tells that what the player asked for needs a connection.</summary>
public sealed class ConnectionLost : Component, IBackHandler
{
    public const string ScreenName = "Connection-Lost";

    /// <summary>Whether closing also closes the screen beneath, which is of no use offline.</summary>
    public bool closePreviousScreen;

    /// <summary>Opens the popup, unless it is open.</summary>
    public static void Open(bool closePreviousScreen = false)
    {
        if (StackManager.Instance.PeekScreenName() != ScreenName)
        {
            StackManager.Instance.SpawnUIScreen<ConnectionLost>(ScreenName, popup => popup.closePreviousScreen = closePreviousScreen);
        }
    }

    /// <summary>For the start of a handler that needs the back end: true, with the popup open, when the game is offline.</summary>
    public static bool OpenIfOffline()
    {
        var isOffline = !UserProfile.Instance.isInternetAvailable();
        if (isOffline)
        {
            Open();
        }

        return isOffline;
    }

    public bool OnBackButton()
    {
        if (!closePreviousScreen)
        {
            return true;
        }

        StackManager.Instance.Close(Node);
        if (StackManager.Instance.PeekScreenName() != StackManager.HomeName)
        {
            StackManager.Instance.OnBackButtonPressed();
        }

        return false;
    }
}
