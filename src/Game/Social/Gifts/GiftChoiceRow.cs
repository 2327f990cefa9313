namespace Pexlor;

/// <summary>A friend who can be chosen for a gift or a wish.</summary>
public sealed class GiftChoiceRow : Component
{
    [Child("img_photo")] private FacebookImageUpdator portrait = null!;
    [Child("txt_name")] private NameLabel friendName = null!;
    [Child("Switch")] private Toggle selected = null!;

    private Action<bool>? onChanged;

    public void Show(PlayingFriendsData friend, bool isSelected, Action<bool> changed)
    {
        (portrait.Fb_Id, onChanged) = (friend.Id, changed);
        friendName.Show(friend.ShownName);
        selected.Show(isSelected);
    }

    private void OnFriendSelectStateChanged(bool isSelected) => onChanged?.Invoke(isSelected);
}
