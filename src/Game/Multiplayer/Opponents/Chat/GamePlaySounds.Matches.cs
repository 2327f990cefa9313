/*
 * Holds the sounds of matches as fields of the shared GamePlaySounds instance. ChatMessage.Clip
 * picks among the chat clips by emoji number, so a new emoji with a sound needs a field here and a
 * case there.
 */
namespace Pexlor;

public sealed partial class GamePlaySounds
{
    /// <summary>
    /// Stands apart from the chat: ChatMessage.Clip does not use it.
    /// </summary>
    public readonly AudioClip Opponent_Piece_Break = AudioClip.Named("opponent-piece");
    public readonly AudioClip laughingClip = AudioClip.Named("chat-laugh");
    public readonly AudioClip coolClip = AudioClip.Named("chat-cool");
    public readonly AudioClip angryClip = AudioClip.Named("chat-angry");
    public readonly AudioClip teasingClip = AudioClip.Named("chat-tease");
    public readonly AudioClip cryingClip = AudioClip.Named("chat-cry");
    public readonly AudioClip likeClip = AudioClip.Named("chat-like");
    public readonly AudioClip loveKissingClip = AudioClip.Named("chat-kiss");
    public readonly AudioClip victoryClip = AudioClip.Named("chat-victory");
    public readonly AudioClip richClip = AudioClip.Named("chat-rich");
    public readonly AudioClip bossClip = AudioClip.Named("chat-boss");
    public readonly AudioClip champagneBottleClip = AudioClip.Named("chat-cork");
    public readonly AudioClip cheersGlassClip = AudioClip.Named("chat-cheers");
    /// <summary>
    /// Shared by all ready-made texts, whatever their number.
    /// </summary>
    public readonly AudioClip defaultTextSound = AudioClip.Named("chat-words");
}
