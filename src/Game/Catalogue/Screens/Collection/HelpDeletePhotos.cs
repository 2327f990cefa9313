namespace Pexlor;

/// <summary>Points a player who keeps many pictures to the bin. It has a bin of its own, lit, in the place of the one beneath.</summary>
public sealed class HelpDeletePhotos : Component
{
    private const string CounterKey = "DeletePhotoHelpCounter";

    public Action? OnDelete { get; set; }

    /// <summary>Whether the hint is due now. A run counts once.</summary>
    public static bool IsDue()
    {
        var catalogue = DiscoveryScreenManager.Instance;
        var isFirst = catalogue.shouldCountDeletePhotoSession;
        catalogue.shouldCountDeletePhotoSession = false;
        return isFirst && CountRun(catalogue.Store.ShownCount);
    }

    /// <summary>Counts a run in which the player keeps that many pictures, and answers whether the hint is due in it.</summary>
    public static bool CountRun(int pictures)
    {
        var settings = FirebaseController.remoteConfig;
        var run = pictures < settings.deletephotohelp_limit ? 0 : Prefs.GetInt(CounterKey) + 1;
        Prefs.SetInt(CounterKey, run);
        return run == 1 || (run > 0 && settings.deletephotohelp_session_limit != 0 && run % settings.deletephotohelp_session_limit == 0);
    }

    private void OnDeleteTopButtonPressed()
    {
        StackManager.Instance.Close(Node);
        Runtime.Raise(OnDelete, this);
    }
}
