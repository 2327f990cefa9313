namespace Pexlor;

// A match may hide coins in pieces, but its list of such pieces is always empty.
public sealed partial class GamePlay
{
    /// <summary>No coin is flying out of a piece, so the end of a part or of the puzzle never has to wait for one.</summary>
    public bool isHiddenPieceDestroyed => true;

    private static void DestroyHiddenPieceHelp() => Prefs.SetInt("HiddenPieceHelpShowDone", 1);
}
