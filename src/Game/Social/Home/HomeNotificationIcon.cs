namespace Pexlor;

/// <summary>On the home's tab: a dot that tells once of each timed event, while another tab is open.</summary>
public sealed class HomeNotificationIcon : Component
{
    /// <summary>A level event clears it as it begins, and a week as it ends.</summary>
    private const string SeenKey = "IshomeNotificationShow";

    [Child("img_event")] private Node NotificationIcon = null!;

    private Button tab = null!;

    private static bool IsEventRunning => LevelTournamentManager.Instance.IsRunning || WeeklyTournamentController.Instance.IsOpen;

    protected override void Wake()
    {
        tab = Node.Get<Button>()!;
        tab.OnClick += OnHomePressed;
    }

    protected override void Enable()
    {
        NotificationIcon.ActiveSelf = false;
        InvokeRepeating(nameof(DisplayNotificationIcon), 1, 0.5);
    }

    protected override void Disable() => CancelInvoke();

    private void DisplayNotificationIcon() => NotificationIcon.ActiveSelf = !tab.Selected && Prefs.GetInt(SeenKey) == 0 && IsEventRunning;

    private void OnHomePressed()
    {
        if (NotificationIcon.ActiveSelf)
        {
            Prefs.SetInt(SeenKey, 1);
            NotificationIcon.ActiveSelf = false;
        }
    }
}
