using System.Xml.Linq;

namespace Pexlor;

/// <summary>The form of AchievementData.xml: achievements with one "target" child for each tier.</summary>
public static class AchievementDocument
{
    private const string Achievement = "Achievement";
    private const string Target = "target";

    private static readonly string[] Withdrawn = ["13", "26", "33"];

    /// <summary>Reads the achievements in order; throws <see cref="FormatException"/> for a damaged document.</summary>
    public static List<Achievements> Read(XDocument document)
    {
        var achievements = document.Descendants(Achievement).Select(ReadAchievement).ToList();
        return achievements.Count > 0 ? achievements : throw new FormatException("The document holds no achievements.");
    }

    /// <summary>Writes the progress back into the document that the list was read from.</summary>
    public static void Write(IEnumerable<Achievements> achievements, XDocument document)
    {
        foreach (var (achievement, element) in achievements.Zip(document.Descendants(Achievement)))
        {
            element.SetAttributeValue("star", achievement.star);
            element.WriteFlag("completed", achievement.completed);
            element.WriteFlag("isShow", achievement.isShow);
            if (element.Attribute("toDayDone") is not null)
            {
                element.WriteFlag("toDayDone", achievement.toDayDone);
            }

            foreach (var (tier, child) in achievement.target.Zip(element.Elements(Target)))
            {
                child.WriteFlag("targetCompleted", tier.targetCompleted);
                child.WriteFlag("rewardCollected", tier.rewardCollected);
                child.SetAttributeValue("currentScore", tier.currentScore);
                child.Attribute("subCurrentScore")?.SetValue(tier.subCurrentScore);
            }
        }
    }

    /// <summary>Gives an older file today's rewards and, at its top, the achievements it lacks; progress stays.</summary>
    public static void Upgrade(XDocument stored, XDocument packaged)
    {
        foreach (var current in packaged.Descendants(Achievement))
        {
            if (stored.Descendants(Achievement).WithId("id", current.ReadText("id")) is not { } old)
            {
                stored.Root!.AddFirst(new XElement(current));
                continue;
            }

            foreach (var tier in current.Elements(Target))
            {
                old.Elements(Target).WithId("id", tier.ReadText("id"))?.SetAttributeValue("rewardValue", tier.ReadText("rewardValue"));
            }
        }
    }

    private static Achievements ReadAchievement(XElement element)
    {
        var id = element.ReadText("id");
        var tiers = element.Elements(Target).Select(ReadTier).ToList();
        var star = element.ReadWhole("star");
        var targetCount = element.ReadWhole("targetCount");
        if (targetCount < 1 || targetCount > tiers.Count || star < 0 || star > targetCount)
        {
            throw new FormatException($"The stars and tiers of achievement {id} do not agree.");
        }

        return new Achievements(
            id,
            element.ReadText("title"),
            star,
            element.ReadFlag("completed") || star == targetCount,
            targetCount,
            element.ReadFlag("isShow") && !Withdrawn.Contains(id),
            tiers,
            element.Attribute("toDayDone") is not null && element.ReadFlag("toDayDone"));
    }

    private static Ach_Target ReadTier(XElement element)
    {
        var isDaily = element.Attribute("subTotalScore") is not null;
        return new Ach_Target(
            element.ReadWhole("id"),
            element.ReadFlag("targetCompleted"),
            element.ReadFlag("rewardCollected"),
            RewardDetails.GetRewardsList(element.ReadText("rewardValue").Split(',')),
            element.ReadText("desc"),
            element.ReadReal("totalScore"),
            element.ReadReal("currentScore"),
            isDaily ? element.ReadReal("subTotalScore") : 0,
            isDaily ? element.ReadReal("subCurrentScore") : 0);
    }
}
