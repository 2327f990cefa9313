/*
 * Settles which board view a puzzle uses by combining the remote setting, the piece count and the
 * player's stored choice. The stored choice counts only while CanChoose holds; otherwise the
 * remote setting decides alone.
 */
namespace Pexlor;

/// <summary>Decides between the whole board and the board in parts.</summary>
public static class BoardViews
{
    private const string ChoiceKey = "LastSelectedGameFlow";
    private const int MostPiecesAlwaysWhole = 35;
    private const int MostPiecesBestWhole = 280;

    public static OfferedViews Offered => (OfferedViews)Math.Clamp(FirebaseController.remoteConfig.abtest_old_new_both_gameplay_flow, 0, 2);

    /// <summary>The player's last choice.</summary>
    public static bool PrefersParts
    {
        // Parts are stored as 0 and whole as 1, so a missing preference, read as -1, means whole.
        get => Prefs.GetInt(ChoiceKey, -1) == 0;
        set => Prefs.SetInt(ChoiceKey, value ? 0 : 1);
    }

    public static bool CanChoose(int pieces) => Offered == OfferedViews.Both && pieces > MostPiecesAlwaysWhole;

    /// <summary>
    /// With both views offered, 35 pieces give the whole board whatever the player prefers.
    /// </summary>
    public static bool InParts(int pieces) => CanChoose(pieces) ? PrefersParts : Offered == OfferedViews.Parts;

    public static bool RecommendsParts(int pieces) => pieces > MostPiecesBestWhole;
}
