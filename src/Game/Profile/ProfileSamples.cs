using System.Collections;

namespace Pexlor;

/// <summary>The profile's widgets, popups and achievements in states worth looking at.</summary>
internal static class ProfileSamples
{
    [SampleScene("profile-widgets")]
    private static void Widgets()
    {
        Veteran();
        StackManager.Instance.SpawnUIScreen("Samples/ProfileWidgets");
        NotEnougCurrencyhNotification.Show(Currency.Coins);
        UserProfile.Instance.RecordRun(longestStreak: 10, longestCombo: 0);
    }

    [SampleScene("profile")]
    private static void Page()
    {
        Veteran();
        var data = UserProfile.Instance.userData;
        (data.MatchPlayed, data.PieceModeWins, data.WinStrike, data.WinningCoins) = (72, 48, 6, 12_400);
        (data.TotalPlayedTime, data.LongestCombo, data.LongestStreak) = (83 * 3600, 11, 23);
        (data._24PieceNormalWin, data._70PieceNormalWin, data._140PieceRotateWin) = (71, 43, 12);
        DataManagerScript.Instance.CountryCode = "SE";
        UserProfile.Instance.SetNickname("Anna");
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        Scene.Find<ProfileNotices>()!.StopAllRoutines();
        StackManager.Instance.SpawnUIScreen(UserProfilePopup.ScreenName);
    }

    [SampleScene("profile-puzzles")]
    private static void PageOfPuzzles()
    {
        Page();
        Scene.Find("btn_general")!.Get<Toggle>()!.IsOn = true;
    }

    [SampleScene("level-info")]
    private static void LevelInfo()
    {
        Veteran();
        StackManager.Instance.SpawnUIScreen(nameof(StarPopup));
    }

    [SampleScene("level-up")]
    private static void LevelUp() => RiseFrom(14);

    [SampleScene("level-up-league")]
    private static void Promotion() => RiseFrom(16);

    [SampleScene("nickname")]
    private static void NicknameEditor() => StackManager.Instance.SpawnUIScreen(nameof(AddNickNamePopup));

    [SampleScene("enter-name")]
    private static void NamePrompt()
    {
        UserProfile.Instance.SetNickname("Anna");
        StackManager.Instance.SpawnUIScreen(nameof(EnterName));
    }

    [SampleScene("profile-recovered")]
    private static void Recovered() => StackManager.Instance.SpawnUIScreen(nameof(ProfileRecoveryPopup));

    [SampleScene("awards-none")]
    private static void NoAwards() => StackManager.Instance.SpawnUIScreen(nameof(AchievementScreen));

    [SampleScene("awards-some")]
    private static void SomeAwards() => ShowAwardsAfter(profile =>
    {
        Finish(AchievementId.PuzzlesSolved, tiers: 1);
        Finish(AchievementId.Solved24, tiers: 3);
        Finish(AchievementId.Solved630, tiers: 2);
        profile.UpdateAchievementsProgress(AchievementId.Solved630, 8);
        profile.UpdateAchievementsProgress(AchievementId.PuzzlesSolved, 8);
        profile.RecordSolvedPuzzle(new SolvedPuzzle(70, Rotates: true));
        profile.RecordRun(longestStreak: 7, longestCombo: 2);
    });

    [SampleScene("awards-all")]
    private static void AllAwards() => ShowAwardsAfter(profile =>
        profile.ListedAchievements.ToList().ForEach(achievement => Finish(achievement.Id, tiers: 3)));

    [SampleScene("awards-reward")]
    private static IEnumerator Reward()
    {
        var profile = UserProfile.Instance;
        profile.UpdateAchievementsProgress(AchievementId.Solved630);
        var tier = profile.UpdateAchievementsData(AchievementId.Solved630)!;
        ShowAwardsAfter(_ => { });
        yield return Wait.Seconds(0.5);
        StackManager.Instance.SpawnUIScreen<AchievementCollectVideo>(nameof(AchievementCollectVideo), popup =>
        {
            popup.Achievement = profile.FindAchievement(AchievementId.Solved630)!;
            popup.Tier = tier;
        });
    }

    [SampleScene("awards-notice")]
    private static IEnumerator NoticeOverTheBoard()
    {
        BoardSamples.Open(new(BoardSamples.Picture, 70), locked: 0.5f, loose: 4);
        yield return Wait.Seconds(0.5);
        UserProfile.AddCoins(100);
        UserProfile.Instance.TryBuyBackground(UserProfile.Instance.BGDetails[5]);
    }

    private static void ShowAwardsAfter(Action<UserProfile> play)
    {
        UserProfile.SaveTogether(() => play(UserProfile.Instance));
        Scene.Find<ProfileNotices>()!.StopAllRoutines();
        NoAwards();
    }

    private static void Finish(AchievementId id, int tiers)
    {
        var profile = UserProfile.Instance;
        if (id == AchievementId.SolvingStreak)
        {
            // Days cannot be hurried.
            profile.FindAchievement(id)!.CollectUpTo(tiers);
        }

        for (var tier = 0; tier < tiers; tier++)
        {
            profile.UpdateAchievementsProgress(id, 1000);
            profile.UpdateAchievementsData(id);
        }
    }

    private static void RiseFrom(int level)
    {
        Veteran();
        var profile = UserProfile.Instance;
        (profile.userData.UserRank, profile.userData.currentLevelAchievedExPoints) = (level, 0);
        profile.CalculateAndUpdateXPPoints(0, "", LevelTable.XpToLeave(level));
    }

    public static void Veteran()
    {
        Experience.Add(UserProfile.Instance.userData, 21_200);
        UserProfile.ResetCoins(2450);
        UserProfile.ResetTickets(18);
    }
}
