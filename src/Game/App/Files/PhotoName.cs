using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>What a stored photo is called. The stamp alone names its saves and its entry among the solved puzzles.</summary>
/// <param name="Stamp">Fourteen digits: the local time at which it was stored.</param>
/// <param name="Label">The name that the player sees.</param>
/// <param name="IsShared">It came from a friend.</param>
public sealed partial record PhotoName(string Stamp, string Label, bool IsShared = false)
{
    public const string Extension = ".jpg";

    private const string Own = "UserPhoto";
    private const string Shared = "SharedPhoto";
    private const string StampFormat = "yyyyMMddHHmmss";
    private const int LabelBytes = 120;
    private const int SenderBytes = 48;
    private const int WordLength = 10;

    public string FileName => $"{(IsShared ? Shared : Own)}_{Stamp}_{Label}{Extension}";

    public static bool IsStamp(string text) => text.Length == StampFormat.Length && text.All(char.IsAsciiDigit);

    public static string StampOf(DateTime time) => time.ToString(StampFormat, CultureInfo.InvariantCulture);

    /// <summary>A typed name as it can stand in a file's name; empty when nothing is left of it.</summary>
    public static string Clean(string typed) => Clean(typed, LabelBytes);

    /// <summary>None for a file that is not one of our photos.</summary>
    public static PhotoName? Parse(string fileName) =>
        fileName.EndsWith(Extension, StringComparison.Ordinal) && Split(fileName[..^Extension.Length]) is (Own or Shared, _, _) and var (kind, stamp, label)
            ? new(stamp, label, kind == Shared)
            : null;

    /// <summary>The sender and the photo that a link names; none when it cannot name one.</summary>
    public static (string Sender, PhotoName Photo)? ParseShareName(string shareName) =>
        SafeName.IsValid(shareName + Extension) && Split(shareName) is var (sender, stamp, label) && Clean(Word().Replace(label, "")) is { Length: > 0 } clean
            ? (sender, new PhotoName(stamp, clean, IsShared: true))
            : null;

    /// <summary>
    /// A name under which a player's friends get the photo, another at each call: it ends in a random word, so that nobody can guess it.
    /// Two blanks, which no label has, tell the word from the label.
    /// </summary>
    public string ShareName(string playerName)
    {
        var sender = Clean(playerName.Replace("_", ""), SenderBytes);
        return $"{(sender.Length > 0 ? sender : "Pexlor")}_{Stamp}_{Label}  {RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", WordLength)}";
    }

    public PhotoName OneSecondLater() => this with
    {
        // A friend's stamp need not be a date.
        Stamp = DateTime.TryParseExact(Stamp, StampFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) && time.Year < 9999
            ? StampOf(time.AddSeconds(1))
            : ((long.Parse(Stamp) + 1) % 100_000_000_000_000).ToString("D14"),
    };

    private static (string First, string Stamp, string Label)? Split(string name) =>
        name.Split('_', 3) is [{ Length: > 0 } first, var stamp, { Length: > 0 } label] && IsStamp(stamp) ? (first, stamp, label) : null;

    private static string Clean(string text, int mostBytes)
    {
        var clean = Dots().Replace(Gaps().Replace(text, " "), ".").Trim(' ', '.');
        while (Encoding.UTF8.GetByteCount(clean) > mostBytes)
        {
            clean = clean[..StringInfo.ParseCombiningCharacters(clean)[^1]].TrimEnd(' ', '.');
        }

        return clean;
    }

    [GeneratedRegex("""[/\\:*?"<>|\p{Cc}\s]+""")]
    private static partial Regex Gaps();

    [GeneratedRegex("  [a-z0-9]{10}$")]
    private static partial Regex Word();

    [GeneratedRegex(@"\.{2,}")]
    private static partial Regex Dots();
}
