namespace Pexlor;

/// <summary>The profile's list of collected tiers, such as "5_1_0;5_2_0": id, stars, and whether that completed it.</summary>
public static class CollectedTiers
{
    public static string Append(string? list, Achievements achievement)
    {
        var entry = $"{achievement.id}_{achievement.star}_{(achievement.completed ? 1 : 0)}";
        return string.IsNullOrEmpty(list) ? entry : $"{list};{entry}";
    }

    public static string Union(string? list, string? other) => string.Join(';', $"{list};{other}".Split(';', StringSplitOptions.RemoveEmptyEntries).Distinct());

    /// <summary>The tiers of a list; entries that make no sense are skipped.</summary>
    public static IEnumerable<(string Id, int Stars)> Read(string? list)
    {
        foreach (var entry in (list ?? "").Split(';'))
        {
            if (entry.Split('_') is [var id, var starText, ..] && int.TryParse(starText, out var stars))
            {
                yield return (id, stars);
            }
        }
    }

    /// <summary>Marks every listed tier as collected.</summary>
    public static void AchievementSaveInXml(string? list, List<Achievements> achievements)
    {
        foreach (var (id, stars) in Read(list))
        {
            achievements.Find(achievement => achievement.id == id)?.CollectUpTo(stars);
        }
    }
}
