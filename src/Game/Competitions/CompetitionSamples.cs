using System.Collections;

namespace Pexlor;

/// <summary>The tournament and the week, joined for real in the embedded store.</summary>
internal static class CompetitionSamples
{
    private static TournamentController Tournament => TournamentController.Instance;

    private static WeeklyTournamentController Week => WeeklyTournamentController.Instance;

    private static StackManager Stack => StackManager.Instance;

    /// <summary>Joins both on a Friday afternoon, when the rivals have been at it for a while, and then shows something.</summary>
    public static IEnumerator Joined(Action then)
    {
        var today = Clock.TrustedUtcNow.Date;
        Clock.Skip((today.AddDays(7 + DayOfWeek.Friday - today.DayOfWeek).AddHours(17) - Clock.TrustedUtcNow).TotalSeconds);
        Onboarding.ReachHome();
        UserProfile.Instance.userData.UserRank = 14;
        UserProfile.Instance.SetNickname("Anna");
        Prefs.SetInt(TournamentController.AnnouncedKey, 1);
        Prefs.SetInt(TournamentController.IntroducedKey, 1);
        DataBaseManager.Instance.FetchUserCognitoId(_ =>
        {
            Tournament.Look();
            Week.Look();
        });
        yield return Wait.Until(() => Tournament.IsRunning && Week.IsOpen);
        Tournament.ScoreUpdate(360);
        Week.WeeklyTournamamentScoreIncement(6500);
        then();
    }

    [SampleScene("ranking-home")]
    private static IEnumerator Home() => Joined(() =>
    {
        Prefs.DeleteKey(TournamentController.AnnouncedKey);
        UserProfile.Instance.OnLeaderboardStartNotification();
    });

    [SampleScene("ranking")]
    private static IEnumerator Ranking() => Joined(Tournament.LeaderBoardCalled);

    [SampleScene("ranking-climb")]
    private static IEnumerator Climb() => Joined(() =>
    {
        Prefs.SetInt(TournamentController.ShownRankKey, 14);
        Tournament.ScoreUpdate(240);
        Tournament.LeaderBoardCalled();
    });

    [SampleScene("ranking-rules")]
    private static IEnumerator Rules() => Joined(() => Stack.SpawnUIScreen(nameof(LeaderBoardTournamentOver)));

    [SampleScene("ranking-gift")]
    private static void Gift()
    {
        var prize = TournamentRewards.Parse(Tables.UsualTournamentReward)[0];
        UserProfile.Grant(prize);
        Congratulation_Leaderboard.Open(1, prize);
    }

    [SampleScene("ranking-board")]
    private static IEnumerator Board() => Joined(() =>
    {
        var game = BoardSamples.Open(new(BoardSamples.Picture, 70) { SavedValues = new Dictionary<string, string> { ["TournamentScore"] = "48" } }, locked: 0.5f, loose: 4);
        game.Invoke(() => game.PlusPower(game.Board.Tray[0]), 0.7);
    });

    [SampleScene("ranking-result")]
    private static IEnumerator Result() => Joined(() =>
    {
        var last = CompletionSamples.OpenAlmostSolved(new(BoardSamples.Picture, 24));
        UserProfile.Instance.TournamentScore = 130;
        GamePlay.Instance!.PlusPower(last);
    });

    [SampleScene("weekly")]
    private static IEnumerator Weekly() => Joined(() => Stack.SpawnUIScreen(nameof(WeeklyCompetitionScreen)));

    [SampleScene("weekly-world")]
    private static IEnumerator World() => Joined(() => OpenOnTab(nameof(WeeklyCompetitionScreen), "btn_world"));

    [SampleScene("weekly-rules")]
    private static IEnumerator LeagueRules() => Joined(() => Stack.SpawnUIScreen(nameof(LeagueRulePopup)));

    [SampleScene("weekly-leagues")]
    private static IEnumerator Leagues() => Joined(() => OpenOnTab(nameof(LeagueRulePopup), "btn_leagues"));

    [SampleScene("weekly-world-rules")]
    private static void WorldRules() => Stack.SpawnUIScreen("WorldRulePopup");

    [SampleScene("weekly-prize")]
    private static IEnumerator Prize() => Joined(() => new WeeklyResult([new(TabStatus.World, Finish(9000), new(Tickets: 50)), new(TabStatus.League, Finish(18_500), new(Coins: 900))], Week.Weekly_LeagueName).Show());

    [SampleScene("weekly-podium")]
    private static IEnumerator Podium() => Joined(() => new WeeklyResult([new(TabStatus.World, Finish(900, others: 150), default), new(TabStatus.League, Finish(900, others: 17), default)], Week.Weekly_LeagueName).ShowBest());

    [SampleScene("weekly-podium-ties")]
    private static IEnumerator CrowdedPodium() => Joined(() =>
    {
        var final = new Standings(Enumerable.Range(1, 30).Select(i => new LeaderboardData($"{i}", i % 2 == 0 ? "Maximiliane von Berg" : "Yuki", i < 3 ? 16_200 : i < 6 ? 9900 : 950, i + 1) { CurrentLevel = 3 * i }), new("own", "Anna", 900));
        new WeeklyResult([new(TabStatus.League, final, default)], "Brass_1").ShowBest();
    });

    [SampleScene("weekly-fixed-friends")]
    private static void FixedFriends() => Stack.SpawnUIScreen("Samples/LeaderBoardFriends");

    [SampleScene("weekly-fixed-league")]
    private static void FixedLeague() => Stack.SpawnUIScreen("Samples/LeaderBoardLeague");

    private static void OpenOnTab(string screen, string tab)
    {
        Stack.SpawnUIScreen(screen);
        Scene.Find(tab)!.Get<Toggle>()!.IsOn = true;
    }

    private static Standings Finish(int score, int others = 0) => new(
        [
            new("a", "Sofia", 1_234_567, 4) { CurrentLevel = 104, IsVipUser = true }, new("b", "Marco", 16_200, 2) { CurrentLevel = 77 },
            new("c", "Maximiliane von Berg", 9900, 7) { CurrentLevel = 9 }, .. Enumerable.Range(1, others).Select(i => new LeaderboardData($"{i}", "Yuki", 9800 - i)),
        ],
        new("own", "Anna", score));
}
