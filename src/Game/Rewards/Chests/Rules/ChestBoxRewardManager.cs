using static Pexlor.ChestBoxType;

namespace Pexlor;

/// <summary>Makes chests: which type a win brings, and what lies in it.</summary>
public static class ChestBoxRewardManager
{
    /// <summary>The coins of the chest with which a new player is welcomed.</summary>
    public const int WelcomeCoins = 450;

    private const int WelcomeTickets = 5;
    private const string FixedVipRewardsKey = "VIP_Chest_Rewards";

    public static ChestBox GetNewChestBox(int SlotId)
    {
        var chest = PreviewOfMatch() with { slotId = SlotId };
        return chest with { reward = GetReward(chest.type, ChestBoxController.GetCurrenRoom(), ChestBoxController.GetLevelUpStars()) };
    }

    public static ChestBox GetNewSoloChest(ChestFamily family, int slotId, int pieces)
    {
        var chest = EmptySoloChest(family, slotId, pieces);
        return chest with { reward = GetSoloReward(family, chest.type, (int)SizeOf(pieces)) };
    }

    /// <summary>The chest that a solo puzzle would bring, without anything in it: looking draws no dice.</summary>
    public static ChestBox Preview(int pieces, bool rotates) => EmptySoloChest(ChestFamily.OfSolo(rotates), -1, pieces);

    /// <summary>The chest that the present match brings its winner, without anything in it: looking does not spend the welcome.</summary>
    public static ChestBox PreviewOfMatch()
    {
        var room = ChestBoxController.GetCurrenRoom();
        var roomName = ((RoomName)room).ToString();
        var (type, unlockTime) = ChestFamily.Match.Next(room, roomName);
        return new ChestBox(type, ChestBoxStatus.Locked, -1, unlockTime, [], roomName, isSinglePlayer: false);
    }

    public static ChestBox GetNewVipChest(int slotId)
    {
        var rewards = Prefs.HasKey(FixedVipRewardsKey)
            ? [.. Prefs.GetString(FixedVipRewardsKey).Split(';').Select(ReadFixedReward).OfType<ChestBoxReward>()]
            : Listed(Rng.Range(150, 201), Rng.Range(2, 6), 0, Rng.Range(1, 4));
        return new ChestBox(VIP, ChestBoxStatus.Unlocked, slotId, TimeSpan.FromTicks(1), rewards, nameof(RoomName.Beginner), isSinglePlayer: false);
    }

    /// <summary>The contents of a match's chest. The first one after the help has begun is the welcome, which is thereby given away.</summary>
    public static List<ChestBoxReward> GetReward(ChestBoxType type, int room, int levelUpStars)
    {
        var standing = GetLevelStarSlotIndex(levelUpStars) - Math.Max(room / 2, type == Platinum ? 1 : 0);
        var (coins, tickets, points) = type switch
        {
            Wooden => (50 + (5 * room) + (2 * standing), 0, 0),
            Silver => (125 + (10 * room) + (5 * standing), 0, 0),
            Gold => (200 + (15 * room) + (12 * standing), 1 + room + standing, 0),
            Platinum => (250 + (15 * room) + (18 * standing), 5 + (2 * room) + standing, 2 + room + standing),
            _ => (0, 0, 0),
        };
        return ChestHelp.TakeWelcome() ? Listed(WelcomeCoins, WelcomeTickets, points, 0) : Listed(coins, tickets, points, PiecesOf(type));
    }

    public static List<ChestBoxReward> GetSoloReward(ChestFamily family, ChestBoxType type, int size)
    {
        var (coins, more, tickets) = family.SoloRewards[type];
        var least = coins + (more * size);
        return Listed(Rng.Range(least, least + 11), tickets, 0, PiecesOf(type));
    }

    public static int GetLevelStarSlotIndex(int levelStars) => League.Of(levelStars).Number - 1;

    /// <summary>What the player is told of a closed chest's coins.</summary>
    public static string CoinRange(ChestBox chest) => (chest.type, chest.isSinglePlayer) switch
    {
        (Wooden, true) => "20–50",
        (Silver, true) => "40–100",
        (Gold, true) => "90–225",
        (Platinum, true) => "180–350",
        (Wooden, _) => chest.IsWelcome ? "50–500" : "50–100",
        (Silver, _) => "125–250",
        (Gold, _) => "200–400",
        (Platinum, _) => "230–500",
        _ => "150–200",
    };

    private static Room_SinglePlayer SizeOf(int pieces) => Enum.TryParse($"piece_{pieces}", out Room_SinglePlayer known) ? known : Room_SinglePlayer.piece_24;

    private static ChestBox EmptySoloChest(ChestFamily family, int slotId, int pieces)
    {
        var size = SizeOf(pieces);
        var (type, unlockTime) = family.Next((int)size, size.ToString());
        return new ChestBox(type, ChestBoxStatus.Locked, slotId, unlockTime, [], size.ToString(), isSinglePlayer: true);
    }

    private static int PiecesOf(ChestBoxType type) => type switch
    {
        Wooden or Silver => 1,
        Gold => 3,
        Platinum => 2,
        _ => 0,
    };

    private static List<ChestBoxReward> Listed(int coins, int tickets, int points, int pieces)
    {
        List<ChestBoxReward> all = [new(ChestBoxRewardType.coin, coins), new(ChestBoxRewardType.ticket, tickets), new(ChestBoxRewardType.xp, points), new(ChestBoxRewardType.imagepiece, pieces)];
        return all.FindAll(part => part.Value != 0);
    }

    private static ChestBoxReward? ReadFixedReward(string text) => text.Split('_') switch
    {
        ["coin", var amount, ..] => new(ChestBoxRewardType.coin, amount.TryParseInt()),
        ["ticket", var amount, ..] => new(ChestBoxRewardType.ticket, amount.TryParseInt()),
        ["image", var amount, ..] => new(ChestBoxRewardType.imagepiece, amount.TryParseInt()),
        _ => null,
    };
}
