using System.Security.Cryptography;

namespace Pexlor;

/// <summary>The player's id in a form that can be shown and passed to support without being the key of their rows at a glance.</summary>
public static class DisplayId
{
    public const int ExtraLength = 5;

    private const string Plain = "abcdefghijklmnopqrstuvwxyz0123456789";
    private const string Shown = "q7w2e9r4t1y6u3i8o5p0asdfghjklzxcvbnm";
    private const string LiveRegion = "us-west-2";

    public static string DrawExtra() => RandomNumberGenerator.GetString(Plain, ExtraLength);

    /// <summary>The length of the last group tells the live region from any other.</summary>
    public static string From(string id, string extra) => id.Split(':') is [var region, _, ..] pieces
        ? Swap($"{Reversed(string.Concat(pieces[1..]))}-{extra[..(region == LiveRegion ? ExtraLength : ExtraLength - 1)]}", Plain, Shown)
        : id;

    public static string GetDecryptedUniqueId(string shown)
    {
        if (shown.Length == 0 || shown.Contains(':'))
        {
            return shown;
        }

        var groups = Swap(shown, Shown, Plain).Split('-');
        return $"{(groups[^1].Length == ExtraLength ? LiveRegion : "ap-southeast-1")}:{Reversed(string.Join('-', groups[..^1]))}";
    }

    /// <summary>Enough of a shown id to tell it by, where there is no room for all of it.</summary>
    public static string Shortened(string shown) => shown.Split('-') is [{ Length: > 8 } first, .., var last] ? $"{first[..8]}…{last}" : shown;

    private static string Reversed(string text) => string.Concat(text.Reverse());

    private static string Swap(string text, string from, string to) => string.Concat(text.Select(letter => from.IndexOf(letter) is >= 0 and var at ? to[at] : letter));
}
