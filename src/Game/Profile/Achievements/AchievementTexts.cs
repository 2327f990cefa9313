namespace Pexlor;

/// <summary>The words for a tier.</summary>
public static class AchievementTexts
{
    public static void ShowGoal(this Text text, Ach_Target tier) => text.SetId(tier.desc, ("###", tier.totalScore.ToString("N0")));

    public static void ShowScore(this Text text, Ach_Target tier) => text.Value = $"{tier.currentScore:N0} / {tier.totalScore:N0}";
}
