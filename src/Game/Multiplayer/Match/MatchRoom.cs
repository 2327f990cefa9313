using System.Globalization;

namespace Pexlor;

/// <summary>One of the rooms in which matches are played: nine for two players, three for four.</summary>
/// <param name="Index">Its place in its prize list, which is also its <see cref="NetworkManager.RoomType"/>.</param>
public sealed record MatchRoom(int Index, int Pieces, bool Rotates = false, int Players = 2)
{
    public const string FirstMatchOfFourKey = "FourPlayerPlayFirstTime";

    private static readonly (string NameId, string Color, string Emblem, string Picture)[] Looks =
    [
        ("txt_beginner", "green", "sprout", "harbour_1"),
        ("txt_trainee", "orange", "pencil", "treats_1"),
        ("txt_scholar", "blue", "school", "gardens_1"),
        ("txt_professional", "purple", "briefcase", "towns_2"),
        ("txt_expert", "pink", "lightbulb-on", "mountains_1"),
        ("txt_master", "green", "medal", "animals_5"),
        ("txt_grandmaster", "blue", "chess-king", "interiors_1"),
        ("txt_champion", "purple", "trophy", "fairs_1"),
        ("txt_superstar", "orange", "star", "fantasy_6"),
    ];

    public static IReadOnlyList<MatchRoom> ForTwo { get; } =
        [new(0, 24), new(1, 35), new(2, 70), new(3, 140), new(4, 176), new(5, 35, true), new(6, 70, true), new(7, 140, true), new(8, 176, true)];

    public static IReadOnlyList<MatchRoom> ForFour { get; } = [new(0, 70, Players: 4), new(1, 140, Players: 4), new(2, 280, Players: 4)];

    public int WinnersShare => IsForFour ? GetCoinsValue(1) : Prize;

    public bool IsForFour => Players == 4;

    /// <summary>The pot: for two the winner's prize, for four what the places share.</summary>
    public int Prize => PrizeList.ElementAtOrDefault(Index);

    /// <summary>What each player puts into the pot.</summary>
    public int Stake => Prize / Players;

    /// <summary>What this player pays: the stake, but nothing for the first match for four.</summary>
    public int Fee => IsForFour && Index == 0 && Prefs.GetInt(FirstMatchOfFourKey) != 1 ? 0 : Stake;

    public string NameId => Looks[Index].NameId;

    /// <summary>The name of a colour of the theme, which is also that of a button's skin.</summary>
    public string Color => Looks[Index].Color;

    public string Emblem => Looks[Index].Emblem;

    /// <summary>The packaged picture on its card.</summary>
    public string Picture => Looks[Index].Picture;

    private List<int> PrizeList => IsForFour ? FirebaseController.remoteConfig.fourPlayer_prizeValueList : FirebaseController.remoteConfig.prizeValueList;

    /// <summary>The level from which each room counts as reached. No room is ever locked.</summary>
    public static List<int> UnlockLevels(int players) =>
        players == 4 ? FirebaseController.remoteConfig.RoomUnlockStarFourPlayer : FirebaseController.remoteConfig.RoomUnlockStar;

    public static IReadOnlyList<MatchRoom> All(int players) => players == 4 ? ForFour : ForTwo;

    /// <summary>Those that have both a level and a prize in the settings.</summary>
    public static List<MatchRoom> Offered(int players) =>
        [.. All(players).Take(UnlockLevels(players).Count).TakeWhile(room => room.Index < room.PrizeList.Count)];

    /// <summary>An amount as a card shows it: 9999, 10K, 12.345K, 1.5M.</summary>
    public static string convert(int amount) => amount switch
    {
        >= 1_000_000 => (amount / 1_000_000f).ToString("G7", CultureInfo.InvariantCulture) + "M",
        >= 10_000 => (amount / 1000f).ToString("G7", CultureInfo.InvariantCulture) + "K",
        _ => amount.ToString(CultureInfo.InvariantCulture),
    };

    /// <summary>What a place from 1 to 4 wins in a match for four.</summary>
    public int GetCoinsValue(int place) => MatchRanking.ShareOf(Prize, Players, place);
}
