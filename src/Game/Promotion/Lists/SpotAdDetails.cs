namespace Pexlor;

/// <summary>One game of a list of other games.</summary>
public sealed record SpotAdDetails(string GameId, string GameName, string IconName, string BannerName)
{
    public const int LeastFields = 11;

    /// <summary>The downloaded list has two columns here that the packaged one lacks.</summary>
    private const int FirstPriorityColumn = 7;

    public string WindowAppId { get; init; } = "";

    /// <summary>What the store knows the game by.</summary>
    public string PackageName { get; init; } = "";

    /// <summary>Only in our own row: the ids of the first tab's games, joined by semicolons.</summary>
    public string GameDispalyPriorityParent { get; init; } = "";

    /// <summary>The same for the tab of children's games.</summary>
    public string GameDispalyPriorityChild { get; init; } = "";

    public string Plateform { get; init; } = "";

    public string GameType { get; init; } = "";

    public string ReferalShuffix { get; init; } = "";

    /// <summary>When this changes, or is empty, the game's art is fetched again.</summary>
    public string UpdateDateAndTime { get; init; } = "";

    public bool IsForKids => GameType == "KIDS";

    /// <summary>Whether the game is in our store, and its pictures are named by bare file names.</summary>
    public bool IsOffered => Plateform.Contains("GOOGLE", StringComparison.Ordinal) && SafeName.IsValid(IconName) && SafeName.IsValid(BannerName);

    public static SpotAdDetails Read(string[] fields, bool hasPriorities)
    {
        var rest = fields[(FirstPriorityColumn + (hasPriorities ? 2 : 0))..];
        return new(fields[0].Trim(), fields[1], fields[2], fields[3])
        {
            WindowAppId = fields[5].Trim(),
            PackageName = fields[6].Trim(),
            GameDispalyPriorityParent = hasPriorities ? fields[FirstPriorityColumn] : "",
            GameDispalyPriorityChild = hasPriorities ? fields[FirstPriorityColumn + 1] : "",
            Plateform = rest[0].ToUpperInvariant(),
            GameType = rest[1].ToUpperInvariant(),
            ReferalShuffix = rest.ElementAtOrDefault(2)?.ToUpperInvariant() ?? "",
            UpdateDateAndTime = rest.ElementAtOrDefault(9)?.Trim() ?? "",
        };
    }
}
