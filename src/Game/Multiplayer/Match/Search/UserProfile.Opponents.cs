using System.Xml.Linq;

namespace Pexlor;

// Who the player's opponents are: a friend, or somebody whom the computer makes up.
public sealed partial class UserProfile
{
    private const string NextNameKey = "AIPlayerNameIndex";

    private static readonly Lazy<XElement> PackagedOpponents = new(() => XElement.Parse(Packaged.ReadText("DataFiles/AIPlayerData")!));

    /// <summary>The present search or match is between two friends.</summary>
    public bool playWithFriends => MatchPlan.Present.Friend is not null;

    /// <summary>This player has sent the challenge, and opens the room.</summary>
    public bool friendsIsMaster => MatchPlan.Present.Friend is { IsHost: true };

    public string friendsFBID => MatchPlan.Present.Friend?.Id ?? "";

    /// <summary>Fourteen rows, from the weakest to the strongest.</summary>
    public IReadOnlyList<AIPlayerDetails> GetAIPlayerDetails => field ??= [.. PackagedOpponents.Value.Elements("AIPlayer").Select(AIPlayerDetails.From)];

    public IReadOnlyList<string> AIPlayerNameList => field ??= ListOf("Names");

    public IReadOnlyList<string> AICountryNameList => field ??= ListOf("Countries");

    /// <summary>The names are used in turn, so that none comes twice for a long time.</summary>
    public string NextAIPlayerName()
    {
        var index = Prefs.GetInt(NextNameKey) is >= 0 and var stored && stored < AIPlayerNameList.Count ? stored : 0;
        Prefs.SetInt(NextNameKey, index + 1);
        return AIPlayerNameList[index];
    }

    private static string[] ListOf(string element) => PackagedOpponents.Value.Element(element)!.Value.Split('_', StringSplitOptions.TrimEntries);
}
