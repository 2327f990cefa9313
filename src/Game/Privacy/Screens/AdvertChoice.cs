namespace Pexlor;

/// <summary>What the screens about personalised adverts share.</summary>
internal static class AdvertChoice
{
    /// <summary>Opens one of our screens, unless the network has a form of its own for this player.</summary>
    public static void Open(string screenName)
    {
        var adverts = GoogleAdMobController.Instance;
        if (adverts.isEUUser)
        {
            adverts.OpenPrivacyOptions();
        }
        else
        {
            StackManager.Instance.SpawnUIScreen(screenName);
        }
    }

    /// <summary>Switches them off, and closes a confirmation together with the screen that asked for it.</summary>
    public static void ConfirmOff(Node confirmation)
    {
        var stack = StackManager.Instance;
        GDPRController.Instance.ChoosePersonalAdverts(false);
        stack.Close(confirmation);
        if (stack.PeekScreen() is { } asker)
        {
            stack.Close(asker);
        }
    }
}
