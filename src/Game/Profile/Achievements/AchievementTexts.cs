/*
 * Puts a tier's goal into its localised description, as the value for ###, and its score beside
 * that goal.
 */
namespace Pexlor;

/// <summary>The words for a tier.</summary>
public static class AchievementTexts
{
    public static void ShowGoal(this Text text, Ach_Target tier) => text.SetId(tier.desc, ("###", tier.totalScore.ToString("N0", Localisation.Numbers)));

    public static void ShowScore(this Text text, Ach_Target tier) => text.SetFigures($"{tier.currentScore:N0} / {tier.totalScore:N0}");
}
