/*
 * Draws the picture of the friend whose id it holds, when the id is set and again when that
 * friend's picture is announced.
 */
namespace Pexlor;

/// <summary>Keeps a portrait widget showing a friend.</summary>
public sealed class FacebookImageUpdator : Component
{
    [Child("Art")] private Image art = null!;

    /// <summary>
    /// The field is assigned before Show runs, so the comparison there succeeds.
    /// </summary>
    public string Fb_Id { get; set => Show(field = value); } = "";

    protected override void Enable() => FacebookManager.OnImageDownloadCompleted += Show;

    protected override void Disable() => FacebookManager.OnImageDownloadCompleted -= Show;

    private void Show(string id)
    {
        if (id == Fb_Id && FacebookManager.Instance.FindFriend(id) is { } friend)
        {
            art.Art = friend.ProfilePicture;
        }
    }
}
