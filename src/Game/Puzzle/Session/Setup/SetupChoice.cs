namespace Pexlor;

/// <summary>The choice that the setup popup opens with, and the choices that it remembers.</summary>
public static class SetupChoice
{
    private const string PiecesKey = "puzzleSelectSize";
    private const string ModeKey = "puzzleMode";

    /// <summary>The picture's furthest game, in the last view and mode if it has one there; without any, the last count and mode.</summary>
    public static SaveName For(string picture, IEnumerable<StartedGame> started, PuzzleKind kind)
    {
        var pieces = Prefs.GetInt(PiecesKey);
        var last = new SaveName(picture, kind.PieceCounts.Contains(pieces) ? pieces : kind.PieceCounts[0], Prefs.GetInt(ModeKey) == 1, IsDaily: kind.IsDaily);
        var furthest = started
            .Where(game => game.Name.Picture == last.Picture && game.Name.IsDaily == last.IsDaily && kind.PieceCounts.Contains(game.Name.Pieces))
            .OrderByDescending(game => game.Name.InParts == BoardViews.InParts(game.Name.Pieces))
            .ThenByDescending(game => game.Name.Rotates == last.Rotates)
            .ThenByDescending(game => game.Percent)
            .ThenBy(game => game.Name.Pieces)
            .FirstOrDefault();
        return furthest?.Name ?? last with { InParts = BoardViews.InParts(last.Pieces) };
    }

    /// <summary>Another piece count. The view stays as it is for as long as the player has a say in it.</summary>
    public static SaveName WithPieces(SaveName choice, int pieces)
    {
        var keepsView = pieces == choice.Pieces || (BoardViews.CanChoose(pieces) && BoardViews.CanChoose(choice.Pieces));
        return choice with { Pieces = pieces, InParts = keepsView ? choice.InParts : BoardViews.InParts(pieces) };
    }

    public static void Remember(SaveName choice)
    {
        Prefs.SetInt(PiecesKey, choice.Pieces);
        Prefs.SetInt(ModeKey, choice.Mode);
    }
}
