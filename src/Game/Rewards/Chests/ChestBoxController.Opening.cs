namespace Pexlor;

// Opening a chest, and the treasures that its pieces go into.
public sealed partial class ChestBoxController
{
    private const string BadgeKey = "Puzzle_Badge_cdiscovery";

    public static event Action? OnTreasuresChanged;

    public TreasureHoard Treasures { get; private set; } = new([]);

    public IReadOnlyList<PuzzlePieceData> allRunningPuzzleData => Treasures.All;

    /// <summary>The categories in which a treasure's pictures have not been looked at yet.</summary>
    public IReadOnlyList<string> Badge_Categories => Prefs.GetString(BadgeKey).Split(',', StringSplitOptions.RemoveEmptyEntries);

    public void RemoveBadge(string categoryId) => Prefs.SetString(BadgeKey, string.Join(',', Badge_Categories.Where(id => id != categoryId)));

    /// <summary>One saved step: a ready chest leaves its slot, and all its cards are granted. None for any other slot.</summary>
    public Haul? CollectChestBox(int slotId)
    {
        if (slots[slotId] is not { status: ChestBoxStatus.Unlocked } chest)
        {
            return null;
        }

        return Grant(chest, countsTickets: chest.type != ChestBoxType.VIP, alongWith: () =>
        {
            Put(chest with { type = ChestBoxType.Undefined, status = ChestBoxStatus.Received });
            if (chest.type == ChestBoxType.VIP)
            {
                SubscriptionController.Instance.ReStartDailyTimer();
                return;
            }

            ChestHelp.Finish();
            ChestFamily.ChestsWon = Math.Max(1, ChestFamily.ChestsWon);
            UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ChestsOpened);
            UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ChestStreak);
        });
    }

    /// <summary>Grants what a chest holds, whether or not it lies in a slot.</summary>
    /// <param name="chest">The contents.</param>
    /// <param name="countsTickets">Whether its tickets count towards their achievement.</param>
    /// <param name="alongWith">Whatever keeps it from being granted again; saved in the same step.</param>
    public Haul Grant(ChestBox chest, bool countsTickets, Action alongWith)
    {
        var profile = UserProfile.Instance;
        var haul = new Haul(chest, profile.userData.UserRank, profile.userData.currentLevelAchievedExPoints);
        UserProfile.SaveTogether(() =>
        {
            alongWith();
            UserProfile.AddCoins(chest.Amount(ChestBoxRewardType.coin));
            UserProfile.AddTickets(chest.Amount(ChestBoxRewardType.ticket), isAddinAchievement: countsTickets);
            if (chest.Amount(ChestBoxRewardType.xp) is > 0 and var points)
            {
                profile.CalculateAndUpdateXPPoints(0, "", points);
            }

            haul = haul with { Treasure = Treasures.Fill(chest.Amount(ChestBoxRewardType.imagepiece)) };
            Save();
        });
        Runtime.Raise(OnTreasuresChanged, this);
        return haul;
    }

    private void CloseTreasure(string treasureId, IReadOnlyList<DiscoveryALLDataImageList> pictures)
    {
        if (Treasures.Close(treasureId.TryParseInt(-1)))
        {
            UserProfile.Grant(new Payout(TreasureHoard.CoinsBeside(pictures.Count)));
            Prefs.SetString(BadgeKey, string.Join(',', Badge_Categories.Union(pictures.Select(picture => picture.CategoryId))));
            Save();
            Runtime.Raise(OnTreasuresChanged, this);
        }
    }
}
