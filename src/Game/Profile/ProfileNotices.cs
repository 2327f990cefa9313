using System.Collections;

namespace Pexlor;

/// <summary>Tells the player what happened in the profile: a reached tier, a new level, a mended file.</summary>
public sealed class ProfileNotices : Component
{
    private const float LevelUpDelay = 0.5f;
    private const double RowPatience = 10;
    private const double NoticeSeconds = 3.4;

    /// <summary>After so long in sight it has been read.</summary>
    private const double ReadSeconds = 1.5;

    private static readonly Weak<NoticeCard> Shown = new();

    /// <summary>
    /// Whether a notice would cut into a show, or lie over the title of a celebration, the board's menu or a lesson, or over a popup, a bubble or a text that is being read.
    /// </summary>
    public static bool AreInTheWay => AreHeld || UserProfile.Instance.isCalledLevelUpScreen
        || IsBusy(StackManager.Instance.Find(StackManager.BoardName)) || IsBusy(StackManager.Instance.PeekScreen())
        || StackManager.Instance.PeekScreen()?.Get<ScreenStyle>() is { Kind: ScreenKind.Popup or ScreenKind.Overlay }
        || StackManager.Instance.GameWindowStack.Any(screen => screen.Get<ScreenStyle>() is { HoldsAwards: true });

    private static bool AreHeld => StackManager.Instance.GameWindowStack.Any(screen => screen.Get<ScreenStyle>() is { HoldsNotices: true });

    /// <summary>Shows a notice as soon as nothing speaks against it. Notices take turns. One that something comes over returns for the whole of its time, unless it has been read by then.</summary>
    /// <param name="isHeld">Whether it must not be in sight now.</param>
    /// <param name="show">Makes the notice; a toast leaves by itself.</param>
    public static IEnumerator Present(Func<bool> isHeld, Func<Node> show)
    {
        for (double seen = 0; seen < ReadSeconds;)
        {
            // The screen that shows what was earned may open right after the saved step.
            yield return null;
            while (isHeld() || Shown.Value is not null || Toast.ShownId is not null)
            {
                yield return null;
            }

            var notice = show();
            var begin = Clock.GameTime;
            Shown.Value = notice.Get<NoticeCard>();
            while (!notice.IsDestroyed && !isHeld() && (Shown.Value is null || Clock.GameTime < begin + NoticeSeconds))
            {
                yield return null;
            }

            seen += Clock.GameTime - begin;
            notice.Destroy();
        }
    }

    protected override void Enable()
    {
        UserProfile.OnRecovery += TellSoon;
        UserProfile.OnTierReached += OnTierReached;
        UserProfile.OnLevelUp += OnLevelUp;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
    }

    protected override void Disable()
    {
        UserProfile.OnRecovery -= TellSoon;
        UserProfile.OnTierReached -= OnTierReached;
        UserProfile.OnLevelUp -= OnLevelUp;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    protected override void Start()
    {
        if (UserProfile.Instance.Recovery != ProfileRecovery.None)
        {
            TellSoon();
        }
    }

    private static bool IsBusy(Node? screen) => screen?.Get<INoticeGround>() is { IsBusy: true };

    // A lost profile may come back whole with its row a moment later, and only then is it known what to say.
    private static IEnumerator TellOfRecovery()
    {
        var (end, hasFailed) = (Clock.RealTime + RowPatience, false);
        DataBaseManager.OnGetUserDataException += Fail;
        yield return Wait.Until(() => hasFailed || Clock.RealTime >= end || ProfileLink.IsInserted || !UserProfile.Instance.Recovery.HasFlag(ProfileRecovery.StartedAfresh));
        DataBaseManager.OnGetUserDataException -= Fail;
        yield return Wait.Until(() => StackManager.Instance.PeekScreen() is not null && InputController.canInput);
        if (UserProfile.Instance.Recovery != ProfileRecovery.None)
        {
            StackManager.Instance.SpawnUIScreen(nameof(ProfileRecoveryPopup));
        }

        void Fail() => hasFailed = true;
    }

    // A match books its experience at the decision, while its board still has a show to finish.
    private static IEnumerator onLevelUpScreen()
    {
        var stack = StackManager.Instance;
        while (IsBusy(stack.Find(StackManager.BoardName)))
        {
            yield return null;
        }

        yield return Wait.Seconds(LevelUpDelay);
        while (stack.GameWindowStack.Any(screen => screen.Get<ILevelUpGround>() is { HoldsLevelUp: true }))
        {
            yield return null;
        }

        while (AreHeld)
        {
            yield return null;
        }

        UserProfile.Instance.isCalledLevelUpScreen = (stack.Find(nameof(LevelUpScreen)) ?? stack.SpawnUIScreen(nameof(LevelUpScreen))) is not null;
    }

    private void TellSoon()
    {
        StopRoutine(nameof(TellOfRecovery));
        StartRoutine(TellOfRecovery(), nameof(TellOfRecovery));
    }

    private void OnTierReached(Achievements achievement, Ach_Target tier) =>
        StartRoutine(Present(() => AreInTheWay, () => AchievementNotification.Show(achievement, tier)), nameof(OnTierReached));

    // The list of awards tells of them all, and a notice would hide the very row that it announces.
    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (pushed?.Name == nameof(AchievementScreen))
        {
            StopRoutine(nameof(OnTierReached));
            AchievementNotification.Instance?.Node.Destroy();
        }
    }

    // One screen serves all the gains that come in the same moment.
    private void OnLevelUp(LevelRise rise)
    {
        StopRoutine(nameof(onLevelUpScreen));
        StartRoutine(onLevelUpScreen(), nameof(onLevelUpScreen));
    }
}
