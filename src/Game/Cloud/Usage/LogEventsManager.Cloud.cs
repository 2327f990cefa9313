namespace Pexlor;

// The milestones and totals that also go to the player's row.
public sealed partial class LogEventsManager
{
    private static DataBaseManager Cloud => DataBaseManager.Instance;

    private static bool IsTestDevice => Cloud.isTestDevice();

    /// <summary>Counts a watched video and reports its milestones.</summary>
    public void LogOnRewardedAdWatched()
    {
        const string ReportedKey = "Analytics_RewardedAd_Count";
        var videos = IsTestDevice ? 0 : Prefs.Increase("Total_Video_Watched_Count");
        (string Record, int From, int To)[] milestones = [("RewardedAdView1", 0, 1), ("RewardedAdView5", 1, 5), ("RewardedAdViews25", 5, 25)];
        foreach (var (record, from, to) in milestones.Where(milestone => videos >= milestone.To))
        {
            Reach(record, ReportedKey, from, to, sentAs: $"RewardedAdView{to}");
            if (Prefs.GetInt(DataBaseManager.VideosSentKey) == from)
            {
                CountInCloud(record, to, Cloud.RewardedAdView_SingleCountUpdate__AWS);
            }
        }

        CountInCloud("Rewarded_Video_Count", videos, Cloud.RewardedAdView_Total_Count_AWS);
    }

    private bool GoesToCloud(string name) => Find(name) is { Aws: true };

    private void CountTutorialInCloud()
    {
        if (GoesToCloud("tutorial_0_completion") && Prefs.GetInt(DataBaseManager.TutorialSentKey) == 0)
        {
            Cloud.tutorial_0_completion_AWS();
        }
    }

    private void CountSoloPiecesInCloud(int total) => CountInCloud("Solo_Games_Pieces_Played", total, Cloud.Solo_Games_Pieces_Played_AWS);

    private void CountMatchPiecesInCloud(int total) => CountInCloud("Mutliplayer_Pieces_Played", total, Cloud.Mutliplayer_Pieces_Played_AWS);

    private void CountSoloGamesInCloud(int games) =>
        CountGamesInCloud("Solo_Games", games, DataBaseManager.SoloSentKey, Cloud.Solo_Games_SingleCountUpdate_AWS, Cloud.Solo_Games_Count_Played_AWS);

    private void CountMatchesInCloud(int games) =>
        CountGamesInCloud("Multiplayer_Games", games, DataBaseManager.MatchesSentKey, Cloud.Multiplayer_SingleCountUpdate__AWS, Cloud.Multiplayer_Games_Count_AWS);

    private void CountGamesInCloud(string family, int games, string sentKey, Action<int> sendMilestone, Action<int> sendTotal)
    {
        var next = Prefs.GetInt(sentKey) switch { 0 => 5, 5 => 25, _ => int.MaxValue };
        if (games >= next)
        {
            CountInCloud($"{family}_{next}", next, sendMilestone);
        }

        CountInCloud($"{family}_Count", games, sendTotal);
    }

    private void CountInCloud(string name, int count, Action<int> send)
    {
        if (GoesToCloud(name))
        {
            send(count);
        }
    }
}
