namespace Pexlor;

/// <summary>A result's card for the chest that was won, or was missed for want of a free slot.</summary>
public sealed class WonChest : Component
{
    public const string TemplateName = "Rewards/WonChest";

    /// <summary>Of a chest for which there is no free slot.</summary>
    public const float DimmedAlpha = 0.35f;

    private const float Delay = 0.9f;
    private const float FallSeconds = 0.55f;

    [Child("Chest")] private Image picture = null!;
    [Child("Name")] private Text title = null!;

    public void Show(ChestBox chest, bool hasPlace = true)
    {
        picture.Art = chest.Art;
        picture.Node.Group().Alpha = hasPlace ? 1 : DimmedAlpha;
        title.SetId(hasPlace ? chest.TitleId : "txt_chestPlacesFull");
    }

    /// <summary>Lets a copy of the chest fall into the button that leads on, to tell that it goes along.</summary>
    public void DropOnto(Node button) => Invoke(() => AddNewChestBoxForWin(button), Delay);

    private void AddNewChestBoxForWin(Node button)
    {
        var copy = new Node("ChestInFlight");
        copy.SetParent(Node.GetAbove<ScreenStyle>()!.Node);
        (copy.Size, copy.WorldPosition) = (picture.Node.Size, picture.Node.WorldPosition);
        copy.Add<Image>().Art = picture.Art;
        copy.ScaleTo(0.35f, FallSeconds).Eased(Ease.BackIn);
        copy.MoveToWorld(button.WorldPosition, FallSeconds).Eased(Ease.BackIn).OnComplete(() =>
        {
            Sound.Play("chest-drop");
            Effects.Spawn("sparkle", copy.Parent!, copy.LocalPosition);
            copy.Destroy();
        });
    }
}
