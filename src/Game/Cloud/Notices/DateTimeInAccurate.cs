namespace Pexlor;

/// <summary>Tells that the back end cannot be used while the computer's clock is wrong, and leads to where it is set.</summary>
public sealed class DateTimeInAccurate : Component, IBackHandler
{
    public const string ScreenName = "DateTimeInAccurate";

    [Child("MainContent/Card/btn_settings")] private Node settings = null!;
    [Child("MainContent/Card/btn_ok")] private Image ok = null!;

    /// <summary>Opens the popup over the screen that asked when the clock is why a request failed, and says whether it did. No puzzle is disturbed for it.</summary>
    public static bool OpenFor(BackEndException error) =>
        error.IsClockWrong && StackManager.Existing is { } stack && stack.Find(StackManager.BoardName) is null && stack.Find(ScreenName) is null && stack.SpawnUIScreen(ScreenName) is not null;

    public bool OnBackButton() => DataBaseManager.Instance.ClockWarning.IsClosed = true;

    protected override void Enable()
    {
        // Where the game cannot lead to the clock, OK is the one answer and stands out as such.
        settings.ActiveSelf = Platform.Current.HasDateSettings;
        ok.Skin = settings.ActiveSelf ? "button.paper" : "button.green";
    }

    private void OnLeaveButton()
    {
        StackManager.Instance.OnBackButtonPressed();
        Platform.Current.OpenDateSettings();
    }
}
