namespace Pexlor;

/// <summary>On the home's tab: a dot that tells once of each timed event, while another tab is open.</summary>
public sealed class HomeNotificationIcon : Component
{
    private const string SeenKey = "IshomeNotificationShow";

    [Child("img_event")] private Node NotificationIcon = null!;

    private Button tab = null!;

    private static bool IsEventRunning => LevelTournamentManager.Instance.IsRunning || WeeklyTournamentController.Instance.IsOpen;

    /// <summary>There is something new to tell of: a level event has begun, or a week has ended.</summary>
    public static void Renew() => Prefs.SetInt(SeenKey, 0);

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
