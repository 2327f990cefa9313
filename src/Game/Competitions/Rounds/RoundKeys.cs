namespace Pexlor;

/// <summary>The preferences of one competition: what each of its rounds is kept under.</summary>
/// <param name="Start">When the round begins; there is none without it.</param>
/// <param name="End">When it ends.</param>
/// <param name="Score">What the player has in it.</param>
/// <param name="Player">The id under which they have joined.</param>
/// <param name="Paid">1 from the payment of the prize until the row tells of it, 2 if there was none.</param>
/// <param name="GuestLeft">1 once a sign-in has begun to leave a guest's round.</param>
/// <param name="Others">What only this competition keeps.</param>
public sealed record RoundKeys(string Start, string End, string Score, string Player, string Paid, string GuestLeft, params string[] Others)
{
    private readonly string[] ofOne = [Start, End, Score, Player, Paid, GuestLeft, .. Others];

    /// <summary>What stands behind the keys of a round that lies aside.</summary>
    public static IReadOnlyList<string> AsideMarks { get; } = ["_aside", "_aside2"];

    /// <summary>Points that wait for the next round.</summary>
    public string Early => Score + "_early";

    public IEnumerable<string> OfRound(string mark) => ofOne.Select(key => key + mark);
}
