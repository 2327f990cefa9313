namespace Pexlor;

/// <summary>A result's card for the chest that was won.</summary>
public sealed class WonChest : Component
{
    public const string TemplateName = "Rewards/WonChest";

    private const float Delay = 0.9f;
    private const float FallSeconds = 0.55f;

    [Child("Chest")] private Image picture = null!;
    [Child("Name")] private Text title = null!;

    public void Show(ChestBox chest)
    {
        picture.Art = chest.Art;
        title.SetId(chest.TitleId);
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
