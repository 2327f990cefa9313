namespace Pexlor;

/// <summary>A first visit to the catalogue without a connection: offers the free pictures instead. Closing it leaves the catalogue too.</summary>
public sealed class DiscoveryOffline : Component, IBackHandler
{
    public const string HasSeenFreePicturesKey = "IsFirstTimeClickedOnclassicPexlor";

    private const string ShownKey = "PlayOffline";

    public static void OpenOnce()
    {
        if (Prefs.GetInt(ShownKey) == 0 && Prefs.GetInt(HasSeenFreePicturesKey) != 0)
        {
            Prefs.SetInt(ShownKey, 1);
            StackManager.Instance.SpawnUIScreen(nameof(DiscoveryOffline));
        }
    }

    public bool OnBackButton()
    {
        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.DestroyOtherScreen();
        return false;
    }

    private static void OnPlayOfflineButtonPressed() => EpisodeScreen.Instance?.ShowMyPuzzles();
}
