namespace Pexlor;

/// <summary>The shop of tables.</summary>
public sealed class ShopScreenBackgrounds() : BelongingShop("BGContent-")
{
    protected override IReadOnlyList<IBelonging> Items => UserProfile.Instance.BGDetails;

    protected override void Use(IBelonging item) => UserProfile.Instance.UseBackground((GamePlayBackgroundDetails)item);
}
