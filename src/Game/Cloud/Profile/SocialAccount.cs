namespace Pexlor;

/// <summary>The account that a player is signed in with, as far as the rows care.</summary>
public sealed record SocialAccount(string Id, string Name)
{
    public static SocialAccount None { get; } = new(SocialGraph.NoAccount, "");
}
