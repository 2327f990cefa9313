using System.Globalization;

namespace Pexlor;

/// <summary>Somebody has placed a piece. On the line it is "17_85", in a match for four "17_85_id".</summary>
/// <param name="Score">Their total after it.</param>
/// <param name="PlayerId">Whose piece it is; empty in a match for two.</param>
public readonly record struct PieceMessage(int Piece, int Score, string PlayerId = "")
{
    private const int MostPointsForOne = 5;

    public static int HighestScore(int pieces) => pieces * MostPointsForOne;

    /// <summary>Null unless the text names a piece of this puzzle and a score that it can give.</summary>
    public static PieceMessage? Parse(string text, int pieces)
    {
        static int Number(string part) => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : int.MaxValue;

        return text.Split('_', 3) is [var piece, var score, .. var rest] && Number(piece) < pieces && Number(score) <= HighestScore(pieces)
            ? new(Number(piece), Number(score), rest is [var id] ? id : "")
            : null;
    }

    public override string ToString() => PlayerId is { Length: > 0 } ? $"{Piece}_{Score}_{PlayerId}" : $"{Piece}_{Score}";
}
