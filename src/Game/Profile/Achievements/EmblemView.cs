/*
 * Looks up the emblem of an achievement and puts its tint, icon and piece count onto child nodes.
 */
namespace Pexlor;

/// <summary>Shows an achievement's emblem.</summary>
public sealed class EmblemView : Component
{
    [Child("Disc")] private Image disc = null!;
    [Child("Icon")] private Image icon = null!;
    [Child("Pieces/Label")] private Text pieces = null!;

    public void Show(AchievementId id)
    {
        var emblem = AchievementEmblem.Of(id);
        disc.Color = Theme.Color(emblem.Tint);
        icon.Icon = emblem.Icon;
        pieces.Value = $"{emblem.Pieces}";
        // Without a count the text is empty, so the label's whole parent is hidden with it.
        pieces.Node.Parent!.ActiveSelf = emblem.Pieces is not null;
    }
}
