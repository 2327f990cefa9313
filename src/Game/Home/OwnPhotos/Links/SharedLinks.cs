namespace Pexlor;

/// <summary>Opens the popup of a link that has arrived, as soon as the player can attend to it.</summary>
public sealed class SharedLinks : Component
{
    public const string ExpiredScreen = "DynamicLinkExpired";

    /// <summary>A link waits, or one of its popups is open.</summary>
    public static bool IsBusy => IsWaiting || IsShowing || StackManager.Instance.Find(ExpiredScreen) is not null;

    private static bool IsWaiting => FirebaseController.Instance is { DynamicLinkFinalData.Length: > 0 } or { IsDynamicLinkExpired: true };

    private static bool IsShowing => StackManager.Instance.Find(nameof(DynamicLinkDownload)) is not null;

    private static bool IsPlayerTaken =>
        PuzzleLauncher.Instance.IsLoading || GamePlay.Instance is { Kind.IsMatch: true } || opponentFindScreen.Instance is not null
        || StackManager.Instance.IsPlayerHeld;

    protected override void Start()
    {
        FirebaseController.Instance!.OnDynamicLinkReceived += TrySoon;
        TrySoon();
    }

    // Not at once: at the start of a session, the consent popup has yet to open.
    private void TrySoon() => Invoke(nameof(CallDynamicLinkPopup), 0.1);

    private void CallDynamicLinkPopup()
    {
        if (!IsWaiting)
        {
            return;
        }

        if (IsPlayerTaken || IsShowing)
        {
            TrySoon();
            return;
        }

        var services = FirebaseController.Instance!;
        var shareName = services.DynamicLinkFinalData;
        (services.DynamicLinkFinalData, services.IsDynamicLinkExpired) = ("", false);
        if (PhotoName.ParseShareName(shareName) is null)
        {
            StackManager.Instance.SpawnUIScreen(ExpiredScreen);
        }
        else
        {
            StackManager.Instance.SpawnUIScreen<DynamicLinkDownload>(nameof(DynamicLinkDownload), popup => popup.FinalData = shareName);
        }
    }
}
