namespace Pexlor;

// The player's row of milestones and totals. The device keeps the totals and sends them whole, so a lost write is made up by the next.
public sealed partial class DataBaseManager
{
    internal const string TutorialSentKey = "Analytics_Tutorial_0_completed_AWS";
    internal const string MatchesSentKey = "Analytics_multi_Count_AWS";
    internal const string SoloSentKey = "Analytics_Solo_Count_AWS";
    internal const string VideosSentKey = "Analytics_RewardedAd_Count_AWS";
    private const string LastTutorialSentKey = "Analytics_Tutorial_completed_AWS";

    private static readonly (string Attribute, string Key)[] UsageReadBack =
    [
        ("tutorial_0_completion", TutorialSentKey), ("Tutorial_Completed", LastTutorialSentKey),
        ("Multiplayer_Games_Count", "Total_Multi_Count"), ("Mutliplayer_Pieces_Played", "Total_Multi_Piece_Count"),
        ("Solo_Games_Count_Played", LogEventsManager.SoloCountKey), ("Solo_Games_Pieces_Played", "Total_Solo_Piece_Count"),
        ("RewardedAdView_Total_Count", "Total_Video_Watched_Count"),
    ];

    public void tutorial_0_completion_AWS() => SetUsage("tutorial_0_completion", 1, () => Prefs.SetInt(TutorialSentKey, 1));

    public void Multiplayer_SingleCountUpdate__AWS(int Count) => SetMilestone("Multiplayer_Games_", Count == 5 ? 5 : 25, MatchesSentKey);

    public void Solo_Games_SingleCountUpdate_AWS(int Count) => SetMilestone("Solo_Games_", Count == 5 ? 5 : 25, SoloSentKey);

    public void RewardedAdView_SingleCountUpdate__AWS(int Count) => SetMilestone("RewardedAdView_Count_", Count is 1 or 5 ? Count : 25, VideosSentKey);

    public void Multiplayer_Games_Count_AWS(int Count) => SetUsage("Multiplayer_Games_Count", Count);

    public void Mutliplayer_Pieces_Played_AWS(int count) => SetUsage("Mutliplayer_Pieces_Played", count);

    public void Solo_Games_Count_Played_AWS(int count) => SetUsage("Solo_Games_Count_Played", count);

    public void Solo_Games_Pieces_Played_AWS(int count) => SetUsage("Solo_Games_Pieces_Played", count);

    public void RewardedAdView_Total_Count_AWS(int count) => SetUsage("RewardedAdView_Total_Count", count);

    /// <summary>Takes over the totals of an adopted player. Without an answer, this device's stay.</summary>
    public void GetEventDataOnSync(string UniqueId_New) => Request(backEnd => backEnd.Get(Tables.EventData, new("UniqueId", UniqueId_New)), row =>
    {
        using var step = SafeFile.Together();
        ForgetUsage();
        foreach (var (attribute, key) in UsageReadBack.Where(counter => row?.ContainsKey(counter.Attribute) == true))
        {
            Prefs.SetInt(key, row!.Int(attribute));
        }
    });

    /// <summary>Another player's totals are not this one's.</summary>
    private static void ForgetUsage() => Array.ForEach([MatchesSentKey, SoloSentKey, VideosSentKey, .. UsageReadBack.Select(counter => counter.Key)], Prefs.DeleteKey);

    private void SetMilestone(string family, int milestone, string sentKey) => SetUsage($"{family}{milestone}", 1, () => Prefs.SetInt(sentKey, milestone));

    private void SetUsage(string attribute, int value, Action? stands = null)
    {
        if (UniqueId.Length == 0)
        {
            return;
        }

        var socialId = UserProfile.Instance.userData.FacebookId;
        var update = new RowUpdate(Tables.EventData, new("UniqueId", UniqueId))
        {
            Set = new() { [attribute] = value, ["GAID"] = AdvertIdController.AdvertisingId, ["IDFA"] = "NA", ["FacebookId"] = socialId.Length > 0 ? socialId : "NA" },
        };
        Request(backEnd => backEnd.Update(update), _ => stands?.Invoke());
    }
}
