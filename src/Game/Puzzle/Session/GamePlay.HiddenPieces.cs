namespace Pexlor;

// A match may hide coins in pieces, but its list of such pieces is always empty.
public sealed partial class GamePlay
{
    private const string HiddenPieceHelpKey = "HiddenPieceHelpShowDone";

    /// <summary>No coin is flying out of a piece, so the end of a part or of the puzzle never has to wait for one.</summary>
    public bool isHiddenPieceDestroyed => true;

    private static bool IsHiddenPieceHelpDue => Prefs.GetInt(HiddenPieceHelpKey) == 0;

    private static void DestroyHiddenPieceHelp() => Prefs.SetInt(HiddenPieceHelpKey, 1);
}
