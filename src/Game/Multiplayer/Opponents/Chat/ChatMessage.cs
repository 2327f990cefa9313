using System.Globalization;

namespace Pexlor;

/// <summary>One of the emoji or ready-made texts that players can send; there is no free text. On the line it is "Emoji_3" or "Massage_12".</summary>
public readonly record struct ChatMessage(bool IsEmoji, int Number)
{
    public const int EmojiCount = 15;
    public const int TextCount = 12;

    private const string EmojiGroup = "Emoji";
    private const string TextGroup = "Massage";

    public string Art => $"emoji.{Number}";

    public string TextId => $"txt_chat{Number}";

    /// <summary>Its own sound, if it has one.</summary>
    public AudioClip? Clip => (IsEmoji, Number, GamePlaySounds.instance) switch
    {
        (false, _, var sounds) => sounds.defaultTextSound,
        (_, 1, var sounds) => sounds.laughingClip,
        (_, 2, var sounds) => sounds.coolClip,
        (_, 3, var sounds) => sounds.angryClip,
        (_, 4, var sounds) => sounds.teasingClip,
        (_, 5, var sounds) => sounds.cryingClip,
        (_, 7, var sounds) => sounds.likeClip,
        (_, 8, var sounds) => sounds.loveKissingClip,
        (_, 11, var sounds) => sounds.victoryClip,
        (_, 12, var sounds) => sounds.richClip,
        (_, 13, var sounds) => sounds.bossClip,
        (_, 14, var sounds) => sounds.champagneBottleClip,
        (_, 15, var sounds) => sounds.cheersGlassClip,
        _ => null,
    };

    /// <summary>The emoji of a sleeper makes no sound anywhere.</summary>
    public bool IsSilent => IsEmoji && Number == 6;

    public static ChatMessage Emoji(int number) => new(IsEmoji: true, number);

    public static ChatMessage Words(int number) => new(IsEmoji: false, number);

    /// <summary>None for anything but a known message. In a match for four the sender's id follows it.</summary>
    public static ChatMessage? Parse(string id) =>
        id.Split('_', 3) is [(EmojiGroup or TextGroup) and var group, var digits, ..]
        && int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
        && number >= 1 && number <= (group == EmojiGroup ? EmojiCount : TextCount)
            ? new(group == EmojiGroup, number)
            : null;

    /// <summary>The same, if it comes from this player of a match for four.</summary>
    public static ChatMessage? Parse(string id, string from) => id.Split('_', 3) is [_, _, var sender] && sender == from ? Parse(id) : null;

    /// <summary>What the computer says after a match: the face of a winner or a loser and, unless one side was far ahead, a few words.</summary>
    /// <param name="outcome">The player's.</param>
    public static ChatMessage[] AfterMatch(MatchOutcome outcome, int gap, bool isFirstMatch, Random random)
    {
        int[] faces = outcome switch { MatchOutcome.Won => [3, 5], MatchOutcome.Lost => [1, 2, 4], _ => [1, 2] };
        var face = Emoji(faces[random.Next(faces.Length)]);
        int[] fitting = gap switch { <= 2 => [7, 9, 10], <= 5 => [3, 5, 12], <= 10 => [1, 4], <= 15 => [6, 8], _ => [] };
        return isFirstMatch ? [Words(4), Emoji(4)]
            : fitting.Length == 0 ? [face]
            : [face, Words(fitting[random.Next(fitting.Length)])];
    }

    public override string ToString() => $"{(IsEmoji ? EmojiGroup : TextGroup)}_{Number}";
}
