using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>Whether a text looks like an address that an answer could go to.</summary>
public static partial class EmailAddress
{
    private const string Octet = "(25[0-5]|2[0-4][0-9]|[01]?[0-9]{1,2})";
    private const string Mailbox = @"(([\w-]+\.)+[\w-]+|[a-zA-Z]|[\w-]{2,})";
    private const string Domain = $@"({Octet}(\.{Octet}){{3}}|([a-zA-Z0-9][\w-]+\.)+[a-zA-Z][a-zA-Z0-9-]{{1,23}})";

    public static bool IsEmail(string? text) => text is not null && MatchEmailPattern().IsMatch(text);

    [GeneratedRegex($@"^{Mailbox}@{Domain}\z")]
    private static partial Regex MatchEmailPattern();
}
