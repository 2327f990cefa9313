namespace Pexlor;

/// <summary>The picture and mirror variant of a match, as a peer has named them in the room's properties.</summary>
public readonly record struct MatchPicture(string Name, int Flip)
{
    public const string Fallback = "MultiPlayer_1";

    /// <summary>The last property of each kind counts; an unknown picture or an impossible variant gives way to the fallback.</summary>
    public static MatchPicture From(IReadOnlyCollection<KeyValuePair<string, object?>> roomProperties, Func<string, bool> isKnown)
    {
        string? Last(string key) => roomProperties.LastOrDefault(property => property.Key.Contains(key, StringComparison.Ordinal)).Value?.ToString();

        var name = Last("PuzzleImageName");
        var flip = Last("PieceFilp").TryParseInt();
        return new MatchPicture(SafeName.IsValid(name) && isKnown(name) ? name : Fallback, flip is >= 0 and <= 3 ? flip : 0);
    }
}
