namespace Pexlor;

/// <summary>Tells that the back end cannot be used while the computer's clock is wrong, and leads to where it is set.</summary>
public sealed class DateTimeInAccurate : Component, IBackHandler
{
    public const string ScreenName = "DateTimeInAccurate";

    [Child("MainContent/Card/btn_settings")] private Node settings = null!;
    [Child("MainContent/Card/btn_ok")] private Image okButton = null!;

    /// <summary>Opens the popup when the clock is why a request failed and the home is on top, and says whether it did.</summary>
    public static bool OpenFor(BackEndException error) =>
        error.IsClockWrong && StackManager.Existing is { } stack && stack.PeekScreenName() == StackManager.HomeName && stack.SpawnUIScreen(ScreenName) is not null;

    public bool OnBackButton() => DataBaseManager.Instance.isDateTimeInAccurateClose = true;

    protected override void Enable()
    {
        settings.ActiveSelf = Platform.Current.HasDateSettings;
        if (!settings.ActiveSelf)
        {
            // The only answer looks like the main one.
            okButton.Skin = "button.green";
        }
    }

    private void OnLeaveButton()
    {
        StackManager.Instance.OnBackButtonPressed();
        Platform.Current.OpenDateSettings();
    }
}
