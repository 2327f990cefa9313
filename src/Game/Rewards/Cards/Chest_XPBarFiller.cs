/*
 * Moves the experience bar from the haul's earlier points to the new total, then shows the level
 * reached. The haul is granted already, so the old level must come from it and the new one from
 * the profile.
 */
namespace Pexlor;

/// <summary>The experience bar beside a card, from before the card's points to after them.</summary>
public sealed class Chest_XPBarFiller : Component
{
    private const float FillSeconds = 0.5f;

    [Child("Bar/Fill")] private Image imgToFill = null!;
    [Child("LeagueBadge")] private StarImagesManage txtStarCount = null!;
    [Child("gift_achieve")] private Node gift = null!;

    public void CallUpdateXPPoints(Hurry show, Haul haul, int points)
    {
        // At least 1, so the divisions below never divide by zero.
        var needed = Math.Max(1f, LevelTable.XpToLeave(haul.LevelBefore));
        txtStarCount.Level = haul.LevelBefore;
        imgToFill.FillAmount = haul.PointsBefore / needed;
        // Capped at a full bar: 80 points plus 50 out of 100 would give 1.3.
        show.Add(Tweens.Number(this, "fill", () => imgToFill.FillAmount, share => imgToFill.FillAmount = share, Math.Min(1, (haul.PointsBefore + points) / needed), FillSeconds))
            .After(0.35f)
            .OnStart(() => Sound.Play("bar-fill"))
            .OnComplete(() =>
            {
                txtStarCount.Level = UserProfile.Instance.userData.UserRank;
                gift.ActiveSelf = txtStarCount.Level > haul.LevelBefore;
            });
    }
}
