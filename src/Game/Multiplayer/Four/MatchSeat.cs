namespace Pexlor;

/// <summary>Where and in which colour a player of a match for four is shown. On every screen the local player has the first seat, which is blue.</summary>
public sealed record MatchSeat(StatsHelper.PlayerData Player, int Index)
{
    private static readonly (string Color, string Name, string Gain, string Portrait)[] Looks =
    [
        ("blueLight", "blue", "text_animation_multiplayer", "fox"),
        ("greenLight", "green", "text_animation_multiplayer_G", "owl"),
        ("orange", "yellow", "text_animation_multiplayer_Y", "panda"),
        ("red", "red", "text_animation_multiplayer_L", "frog"),
    ];

    public static IReadOnlyList<MatchSeat> All =>
        [.. StatsHelper.allPlayerStats.OrderBy(player => !player.IsLocal).ThenBy(player => player.position).Take(Looks.Length).Select((player, index) => new MatchSeat(player, index))];

    /// <summary>The one opponent of a match for two is red, like the last seat.</summary>
    public static MatchSeat Opponent { get; } = new(new(), Looks.Length - 1);

    /// <summary>The name of a colour of the theme.</summary>
    public string Color => Looks[Index].Color;

    public string GainEffect => Looks[Index].Gain;

    /// <summary>Those who have chosen no portrait get their seat's, or four foxes would play.</summary>
    public PublicProfile Profile
    {
        get
        {
            if (Player.IsLocal)
            {
                return PublicProfile.OfPlayer();
            }

            var other = PublicProfile.Of(PlayerProperties.Read(Player.properties ?? new Dictionary<string, object>()));
            return other with { Name = PublicProfile.Shortened(Player.nikName), Portrait = other.Portrait == UserProfile.PortraitOf(1) ? Looks[Index].Portrait : other.Portrait };
        }
    }

    private string ColorName => Looks[Index].Name;

    public static MatchSeat Of(string userId) => All.FirstOrDefault(seat => seat.Player.userUID == userId) ?? Opponent;

    /// <param name="isPieceHand">The piece was taken out of the local player's hand.</param>
    public string LockEffect(bool isPieceHand) =>
        isPieceHand ? $"piece_join_multiplayer_FourPlayer_{(Index == 0 ? Opponent : this).ColorName}" : $"piece_join_new_{ColorName}";
}
