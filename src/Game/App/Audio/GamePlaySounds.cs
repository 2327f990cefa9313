/*
 * Names the clips for the board and the end of a puzzle in one place. The fields are filled once,
 * when the shared instance is created, and callers then reuse the same clip objects.
 * AudioReplaceManager looks replacements up by a clip's name and not by its field, so changing a
 * string here also changes which replacement applies.
 */
namespace Pexlor;

/// <summary>The clips that the board and the end of a puzzle play.</summary>
public sealed partial class GamePlaySounds
{
    public static readonly GamePlaySounds instance = new();

    public readonly AudioClip puzzle_piece_Drag = AudioClip.Named("piece-lift");
    public readonly AudioClip puzzle_piece_Drag_Reverse = AudioClip.Named("piece-return");
    public readonly AudioClip puzzle_Right_place_match_1_Piece = AudioClip.Named("piece-snap");
    public readonly AudioClip puzzle_Right_place_match_3_Piece = AudioClip.Named("join-three");
    /// <summary>
    /// The clip's name speaks of many pieces, although the field's name says four.
    /// </summary>
    public readonly AudioClip puzzle_Right_place_match_4_Piece = AudioClip.Named("join-many");
    public readonly AudioClip puzzle_Right_place_match_Last_Piece = AudioClip.Named("last-piece");
    public readonly AudioClip pieces_generate_sounds = AudioClip.Named("pieces-deal");
    public readonly AudioClip Image_Done_Camera_Flash = AudioClip.Named("camera-flash");
    public readonly AudioClip Satisfaction_Appear = AudioClip.Named("praise");
    /// <summary>
    /// Not to be confused with the last-piece clip above, which has a field of its own.
    /// </summary>
    public readonly AudioClip Last_Piece_Drag_Magic = AudioClip.Named("last-piece-lift");
    public readonly AudioClip Setting_BG_Chang_Whoosh_in = AudioClip.Named("whoosh-in");
    public readonly AudioClip Setting_BG_Chang_Whoosh_out = AudioClip.Named("whoosh-out");
    public readonly AudioClip Level_Completes_butterfly_Coins_collect = AudioClip.Named("coins");
    public readonly AudioClip magic_flying_butterfly = AudioClip.Named("butterfly");
    public readonly AudioClip Puzzle_Blast = AudioClip.Named("fireworks");
    /// <summary>
    /// Easily mixed up with the next field: this one is the star clip, while puzzle-done is the one
    /// called music.
    /// </summary>
    public readonly AudioClip Level_Complete_Puzzle_Sound = AudioClip.Named("star");
    public readonly AudioClip Level_Completes_Music = AudioClip.Named("puzzle-done");
    public readonly AudioClip Section_completed_Sound = AudioClip.Named("part-done");
    public readonly AudioClip Edge_Power_Sound = AudioClip.Named("edges");
    public readonly AudioClip Count_increase_Sound = AudioClip.Named("count");
}
