using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>Whether a text looks like an address that an answer could go to.</summary>
public static partial class EmailAddress
{
    private const int MaxLength = 254;
    private const string Letter = @"[\p{L}\p{M}\p{N}]";
    private const string Part = @"[\p{L}\p{M}\p{N}_!#$%&'*+/=?^`{|}~-]+";
    private const string Mailbox = $@"{Part}(\.{Part})*";
    private const string Octet = "(25[0-5]|2[0-4][0-9]|[01]?[0-9]{1,2})";
    private const string Label = $@"{Letter}({Letter}|-)*(?<!-)";
    private const string Domain = $@"({Octet}(\.{Octet}){{3}}|({Label}\.)+(?=\p{{L}}.){Label})";

    public static bool IsEmail(string? text) => text?.Length <= MaxLength && MatchEmailPattern().IsMatch(text);

    [GeneratedRegex($@"^{Mailbox}@{Domain}\z")]
    private static partial Regex MatchEmailPattern();
}
