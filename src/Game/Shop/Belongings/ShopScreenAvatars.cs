namespace Pexlor;

/// <summary>The shop of portraits.</summary>
public sealed class ShopScreenAvatars() : BelongingShop("AvtContent-")
{
    [Child("MainContent/Header/Title/Label")] private Text txtAvatarTitle = null!;

    protected override IReadOnlyList<IBelonging> Items => UserProfile.Instance.avatarDetails;

    // Whoever comes from the name popup has come to choose.
    private static bool doChangeTitle => StackManager.Instance.Find(nameof(AddNickNamePopup)) is not null;

    protected override void Enable() => txtAvatarTitle.SetId(doChangeTitle ? "txt_chooseAvatars" : "txt_avatars");

    protected override void Use(IBelonging item)
    {
        UserProfile.Instance.UseAvatar((AvatarDetails)item);
        DataBaseManager.Instance.UpdateAvtarData();
    }
}
