using System.Collections;

namespace Pexlor;

/// <summary>Tells the player what happened in the profile: a reached tier, a new level, a mended file.</summary>
public sealed class ProfileNotices : Component
{
    private const float LevelUpDelay = 0.5f;
    private const double RowPatience = 10;

    /// <summary>Whether a show is on screen that no notice may cut into.</summary>
    public static bool AreHeld => StackManager.Instance.GameWindowStack.Any(screen => screen.Get<ScreenStyle>() is { HoldsNotices: true });

    private static bool AreAwardsHeld => AchievementNotification.IsInTheWay
        || StackManager.Instance.GameWindowStack.Any(screen => screen.Get<ScreenStyle>() is { HoldsNotices: true } or { HoldsAwards: true });

    protected override void Enable()
    {
        UserProfile.OnRecovery += TellSoon;
        UserProfile.OnTierReached += OnTierReached;
        UserProfile.OnLevelUp += OnLevelUp;
    }

    protected override void Disable()
    {
        UserProfile.OnRecovery -= TellSoon;
        UserProfile.OnTierReached -= OnTierReached;
        UserProfile.OnLevelUp -= OnLevelUp;
    }

    protected override void Start()
    {
        if (UserProfile.Instance.Recovery != ProfileRecovery.None)
        {
            TellSoon();
        }
    }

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

    private static IEnumerator TellOfTier(Achievements achievement, Ach_Target tier)
    {
        // The screen that shows what was earned may open right after the saved step.
        yield return null;
        while (AreAwardsHeld || AchievementNotification.Instance is not null)
        {
            yield return null;
        }

        AchievementNotification.Show(achievement, tier);
    }

    // A match books its experience at the decision, while its board still has a show to finish.
    private static IEnumerator onLevelUpScreen()
    {
        var stack = StackManager.Instance;
        while (stack.Find(StackManager.BoardName)?.Get<INoticeGround>() is { IsBusy: true })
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

    private void OnTierReached(Achievements achievement, Ach_Target tier) => StartRoutine(TellOfTier(achievement, tier));

    // One screen serves all the gains that come in the same moment.
    private void OnLevelUp(LevelRise rise)
    {
        StopRoutine(nameof(onLevelUpScreen));
        StartRoutine(onLevelUpScreen(), nameof(onLevelUpScreen));
    }
}
