/*
 * Shows the stored photos of one tab as tiles, each with its best progress. Show filters the
 * photos by showsFriends, gathers the saves' percentages and hands over to ShowPhotos, which makes
 * the grid call Fill for its tiles. Changes in PhotoStore and a switch of tab both go through
 * Refresh, so the fields photos and progress are replaced there and not edited in place. Open is
 * the way in from other screens, and reuses a list that is already on the stack.
 */
namespace Pexlor;

/// <summary>The list of photos, the player's own on one tab and their friends' on the other.</summary>
public sealed partial class OwnPuzzleScreen : StartedGamesView
{
    private const string Sheet = "MainContent/Sheet/";
    private const string Rows = Sheet + "List/Viewport/Content/";
    private const float ArrivalSeconds = 0.3f;
    private const float TabsHeight = 116;

    [Child(Sheet + "Tabs")] private ToggleGroup tabs = null!;
    [Child(Sheet + "List")] private ScrollView list = null!;
    [Child(Rows + "Photos")] private TileGrid grid = null!;
    [Child(Rows + "Photos/add-photo")] private Node addPhoto = null!;
    [Child(Rows + "Note")] private Text note = null!;
    [Child(Sheet + "emptyTabObj")] private Node emptyTabObj = null!;
    [Child(Sheet + "noPhotos")] private Node noPhotos = null!;
    [Child(Sheet + "noPhotos/btn_add")] private Node addFirstPhoto = null!;
    [Child(Sheet + "noPhotos/Note")] private Text firstNote = null!;

    private bool showsFriends;
    private List<PhotoName> photos = [];
    /// <summary>
    /// Starts as an empty lookup and not as null. A lookup answers an unknown stamp with an empty
    /// sequence, so Fill needs no check for photos without saves.
    /// </summary>
    private ILookup<string, int> progress = Array.Empty<StartedGame>().ToLookup(game => "", game => 0);

    private static bool HasLinks => DataBaseManager.Instance.Settings.IsCommon;

    /// <summary>Brings the list to the top, on the tab of the given photo.</summary>
    public static OwnPuzzleScreen Open(PhotoName? photo = null)
    {
        var stack = StackManager.Instance;
        if (stack.Find(nameof(CreateOwnPuzzlePopup)) is { } introduction)
        {
            stack.Close(introduction);
        }

        // A list that is already open is kept and whatever lies above it is closed, so there are
        // never two of them through this path.
        var screen = stack.Find(nameof(OwnPuzzleScreen)) ?? stack.SpawnUIScreen(nameof(OwnPuzzleScreen))!;
        stack.CloseAbove(screen);
        var list = screen.Get<OwnPuzzleScreen>()!;
        // No photo, or one of the player's own, leads to the first tab; a friend's photo leads to
        // the second.
        list.SelectTab(photo is { IsShared: true } ? 1 : 0);
        return list;
    }

    /// <summary>Opens the setup popup once the list has slid in with the new tile, which would otherwise stay blank behind it.</summary>
    public void SetUpOnArrival(PhotoName photo) => Invoke(() =>
    {
        // In the 0.3 seconds of waiting the player may have gone elsewhere or begun to choose
        // photos, and then no popup should come up.
        if (StackManager.Instance.PeekScreen() == Node && !bin.IsChoosing)
        {
            PieceSelectPopupFilter.Open(photo.Stamp);
        }
    }, ArrivalSeconds);

    protected override void Enable()
    {
        // Both events outlive the screen, so Disable must take off exactly what is added here, or
        // a closed list would go on being refreshed.
        PhotoStore.OnChanged += Refresh;
        Input.PointerPressed += OnPointerPressed;
        base.Enable();
    }

    protected override void Disable()
    {
        PhotoStore.OnChanged -= Refresh;
        Input.PointerPressed -= OnPointerPressed;
        base.Disable();
    }

    protected override void Show(IReadOnlyList<StartedGame> listedElsewhere)
    {
        // Without a common back end no friend can send any, but those that are here stay in reach.
        var hasFriends = HasLinks || PhotoStore.All.Any(photo => photo.IsShared);
        // Happens when the last friend's photo is deleted while there are no links. SelectTab
        // clears showsFriends before it refreshes, so the list is filled by that refresh and this
        // pass must stop.
        if (showsFriends && !hasFriends)
        {
            SelectTab(0);
            return;
        }

        tabs.Node.ActiveSelf = hasFriends;
        // Leaves 116 units free at the top for the tabs, and gives them back to the list when the
        // tabs are hidden.
        list.Node.OffsetMax = list.Node.OffsetMax with { Y = hasFriends ? -TabsHeight : 0 };
        photos = [.. PhotoStore.All.Where(photo => photo.IsShared == showsFriends)];
        progress = SaveGameFileFinder.Instance.AllGames.ToLookup(game => game.Name.Picture, game => game.Percent);
        emptyTabObj.ActiveSelf = showsFriends && photos.Count == 0;
        ShowPhotos();
    }

    private void Fill(PictureTile tile, int index)
    {
        var photo = photos[index];
        // A photo can have several saves. With saves at 35 and 80 percent the tile shows 80; with
        // none, DefaultIfEmpty supplies 0, without which Max would throw.
        tile.Show(photo.Stamp, photo.Label, progress[photo.Stamp].DefaultIfEmpty().Max(), PuzzleDataHandler.Instance.GetPuzzleInfoByID(photo.Stamp));
        tile.LetChoose(bin, photo.Stamp);
    }

    private void SelectTab(int index)
    {
        tabs.Show(index);
        // Choosing the current tab again keeps the scroll position. On a real switch the flag must
        // change before Refresh, since Show filters by it, and the offset returns to 0 because the
        // other list has its own length.
        if (showsFriends != (index == 1))
        {
            (showsFriends, list.Offset) = (index == 1, 0);
            Refresh();
        }
    }
}
