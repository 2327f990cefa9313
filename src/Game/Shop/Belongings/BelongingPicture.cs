namespace Pexlor;

/// <summary>Shows a portrait, or a sample of a table.</summary>
public sealed class BelongingPicture : Component
{
    private const int SampleSide = 640;

    [Child("img-avatar/Art")] private Image portrait = null!;
    [Child("img-background")] private RawImage table = null!;

    /// <summary>The account's picture, which would stand in for the first portrait. An account has none.</summary>
    public static string? AccountPictureFor(IBelonging item) => item is AvatarDetails { avatarTitle: "Default" } ? UserProfile.Instance.mePhoto : null;

    public void Show(IBelonging item)
    {
        portrait.Node.Parent!.ActiveSelf = item is AvatarDetails;
        table.Node.ActiveSelf = item is not AvatarDetails;
        if (item is AvatarDetails avatar)
        {
            portrait.Art = AccountPictureFor(avatar) ?? avatar.Art;
        }
        else
        {
            Texture.LoadResource(TableBackground.PathOf($"bg_{item.Id}"), SampleSide, ShowTable);
        }
    }

    protected override void Destroyed() => table.Texture?.Dispose();

    private void ShowTable(Texture? sample)
    {
        table.Texture = IsDestroyed ? null : sample;
        if (IsDestroyed)
        {
            sample?.Dispose();
        }
    }
}
