using System.Globalization;

namespace Pexlor;

/// <summary>Chests from matches, from solo puzzles and from rotating ones each keep their own counts, and so their own luck.</summary>
/// <param name="Prefix">What the family's preferences begin with.</param>
/// <param name="SoloRewards">What a solo chest of each type holds: the fewest coins, how many more each size adds, and tickets.</param>
public sealed record ChestFamily(string Prefix, IReadOnlyDictionary<ChestBoxType, (int Coins, int MoreCoins, int Tickets)> SoloRewards)
{
    private const string IndexKey = "chestboxIndex";

    // The first chests are the same for everybody.
    private const int FirstChests = 4;
    private const int SilverBeforeBetter = 3;

    public static ChestFamily Match { get; } = new("", new Dictionary<ChestBoxType, (int, int, int)>());

    public static ChestFamily Solo { get; } = new("singlePlayer_", new Dictionary<ChestBoxType, (int, int, int)>
    {
        [ChestBoxType.Wooden] = (20, 2, 0),
        [ChestBoxType.Silver] = (45, 5, 0),
        [ChestBoxType.Gold] = (95, 12, 1),
        [ChestBoxType.Platinum] = (195, 18, 5),
    });

    public static ChestFamily Rotating { get; } = new("rotate_singlePlayer_", new Dictionary<ChestBoxType, (int, int, int)>
    {
        [ChestBoxType.Wooden] = (25, 2, 0),
        [ChestBoxType.Silver] = (50, 5, 0),
        [ChestBoxType.Gold] = (110, 12, 2),
        [ChestBoxType.Platinum] = (210, 18, 7),
    });

    /// <summary>How many chests have been won; solo chests count only among the first.</summary>
    public static int ChestsWon { get => Prefs.GetInt(IndexKey); set => Prefs.SetInt(IndexKey, value); }

    public static ChestFamily OfSolo(bool rotates) => rotates ? Rotating : Solo;

    public static void Forget() => Prefs.DeleteKey(IndexKey);

    /// <summary>The type of the next chest and how long it takes to unlock.</summary>
    /// <param name="room">The number of the room or size.</param>
    /// <param name="roomName">Its name.</param>
    public (ChestBoxType Type, TimeSpan UnlockTime) Next(int room, string roomName)
    {
        if (ChestsWon < FirstChests - 1)
        {
            return (ChestBoxType.Wooden, TimeSpan.FromSeconds(ChestsWon == 1 ? 15 : ChestsWon == 0 && this == Match ? 5 : 30));
        }

        var type = ChestsWon < FirstChests ? ChestBoxType.Silver
            : IsDue(ChestBoxType.Platinum, days: 15) ? ChestBoxType.Platinum
            : IsDue(ChestBoxType.Gold, days: 7) ? ChestBoxType.Gold
            : IsSilverInTurn((RoomName)room, Prefs.GetInt(TurnKey(roomName), 1)) ? ChestBoxType.Silver
            : ChestBoxType.Wooden;
        return (type, ChestBoxStatusManager.GetChestBoxUnlockTime(type));
    }

    public void Count(ChestBox won)
    {
        if (ChestsWon >= FirstChests)
        {
            Prefs.SetInt(TurnKey(won.roomName), Prefs.GetInt(TurnKey(won.roomName), 1) + 1);
        }

        if (this == Match || ChestsWon < FirstChests)
        {
            ChestsWon++;
        }

        if (this != Match)
        {
            Prefs.Increase(Prefix + IndexKey);
        }

        Prefs.Increase($"{Prefix}chestbox_{won.type}");
        Prefs.SetString(LastKey(won.type), ChestTime.Write(ChestBoxStatusManager.GetCurrentTime()).ToString(CultureInfo.InvariantCulture));
    }

    private static bool IsSilverInTurn(RoomName room, int turn) => room switch
    {
        RoomName.Beginner => turn % 5 == 0,
        RoomName.Trainee => turn % 4 == 0,
        RoomName.Scholar => turn % 3 == 0,
        RoomName.Professional => turn % 3 != 0,
        RoomName.Expert or RoomName.SuperStar => turn % 4 != 0,
        _ => turn % 5 != 0,
    };

    private string TurnKey(string roomName) => $"{Prefix}{IndexKey}_{roomName}";

    private string LastKey(ChestBoxType type) => $"{Prefix}lastChestRewardTime_{type}";

    // A last one from the future was won under a wrong date, and would keep the next away for years.
    private bool IsDue(ChestBoxType type, int days) => Prefs.GetInt($"{Prefix}chestbox_{ChestBoxType.Silver}") >= SilverBeforeBetter
        && (ChestBoxStatusManager.GetCurrentTime() - ChestTime.Read(Prefs.GetString(LastKey(type), "0"))).Duration() >= TimeSpan.FromDays(days);
}
