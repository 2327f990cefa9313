namespace Pexlor;

/// <summary>Lets the host of a challenge choose between a surprise and one of their own photos. Closing it declines.</summary>
public sealed class ChallengePicturePopup : Component, IBackHandler
{
    private const int MostPhotos = 24;

    [Child("MainContent/Card/Photos/List/Viewport/Content")] private Node photos = null!;

    private string friendId = "";
    private MatchRoom room = MatchRoom.ForTwo[0];

    /// <summary>The photos that friends have sent are not this player's to hand on.</summary>
    private static IEnumerable<PhotoName> OwnPhotos => PhotoStore.All.Where(photo => !photo.IsShared).Take(MostPhotos);

    /// <summary>A player without photos has nothing to choose, and accepts at once.</summary>
    public static void Open(string friendId, MatchRoom room)
    {
        if (OwnPhotos.Any())
        {
            StackManager.Instance.SpawnUIScreen<ChallengePicturePopup>(nameof(ChallengePicturePopup), popup => (popup.friendId, popup.room) = (friendId, room));
        }
        else
        {
            Messaging.Instance.AcceptChallenge(friendId, room);
        }
    }

    public bool OnBackButton()
    {
        Messaging.Instance.DeclineChallenge(friendId);
        return true;
    }

    protected override void Start()
    {
        foreach (var (index, photo) in OwnPhotos.Index())
        {
            var tile = Template.Spawn("Social/PhotoChoice", photos, $"Photo_{index}")!;
            tile.GetBelow<Thumbnail>()!.Show(photo.Stamp);
            tile.Get<Button>()!.OnClick += () => Accept(photo);
        }
    }

    private void OnSurprise() => Accept(null);

    private void Accept(PhotoName? photo)
    {
        var (friend, chosen) = (friendId, room);
        StackManager.Instance.Close(Node);
        MainQueue.Run(() => photo is null ? null : PhotoStore.Load(photo.Stamp, Constants.totalWidth), picture => Messaging.Instance.AcceptChallenge(friend, chosen, picture));
    }
}
