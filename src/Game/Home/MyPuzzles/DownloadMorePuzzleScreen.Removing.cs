namespace Pexlor;

// The bin: choosing started games, free pictures or a category's pictures, and removing them. A free picture is only hidden.
public sealed partial class DownloadMorePuzzleScreen : IBackHandler
{
    private const string Bar = "MainContent/Sheet/Deletecontent";

    // The file names of games, the names of free pictures, or the ids of the catalogue's pictures and packs.
    private readonly HashSet<string> marked = [];

    [Child("MainContent/Header/deleteButton")] private Node deleteButton = null!;
    [Child("MainContent/Header/btn_cancel")] private Node cancelButton = null!;
    [Child(Rows + "/Prompt")] private Text prompt = null!;
    [Child(Rows + "/RoomForBar")] private Node roomForBar = null!;
    [Child(Bar)] private Node Deletecontent = null!;
    [Child(Bar + "/btn_all/Label")] private Text selectAllLabel = null!;
    [Child(Bar + "/btn_remove")] private Button removeButton = null!;

    public bool IsDeleting { get; private set; }

    private List<string> Deletable => [.. games.Select(game => game.Name.FileName), .. pictures.Select(picture => picture.Id)];

    private List<string> Hideable => [.. freePictures.Listed.Select(entry => entry.Picture.Name)];

    // What "Select all" chooses. Whoever clears away their games does not mean the free pictures too.
    private List<string> Removable => Deletable is [_, ..] deletable ? deletable : Hideable;

    private bool IsAllMarked => marked.IsSupersetOf(Removable);

    public bool OnBackButton()
    {
        var mayClose = !IsDeleting;
        if (IsDeleting)
        {
            OnDeleteCancelButtonPressed();
        }

        return mayClose;
    }

    private void OnDeleteTopButtonPressed() => SetDeleting(true);

    private void OnDeleteCancelButtonPressed() => SetDeleting(false);

    private void SetDeleting(bool isOn)
    {
        IsDeleting = isOn;
        marked.Clear();
        NewArrivalContent.Offset = 0;
        Refresh();
    }

    private void ToggleMark(string key)
    {
        if (!marked.Remove(key))
        {
            marked.Add(key);
        }

        ShowDeleteMode();
    }

    private void OnSelectAllButtonPressed()
    {
        if (IsAllMarked)
        {
            marked.Clear();
        }
        else
        {
            marked.UnionWith(Removable);
        }

        ShowDeleteMode();
    }

    private void OnDeleteContentButtonPressed()
    {
        // The list may change under the question, and what was a picture then be a whole pack.
        var (lost, chosen) = (Deletable.Count(marked.Contains), pictures.FindAll(picture => marked.Contains(picture.Id)));
        if (lost == 0)
        {
            OnDeleteContentButton(chosen);
            return;
        }

        var message = CategoryName is null ? (lost == 1 ? "txt_removeOneGame" : "txt_removeGames")
            : chosen.Exists(item => item.IsPack) ? "txt_removePacks" : "txt_removePictures";
        var wording = new Question.Wording("txt_removeTitle", message, Yes: "txt_remove", No: "txt_keep")
        {
            IsLoss = true,
            Icon = "trash-can",
            Values = [("###", $"{lost}")],
        };
        Question.Ask(wording, onYes: () => OnDeleteContentButton(chosen));
    }

    private void OnDeleteContentButton(IReadOnlyList<DiscoveryALLDataImageList> chosen)
    {
        using (SafeFile.Together())
        {
            games.Select(game => game.Name).Where(name => marked.Contains(name.FileName)).ToList().ForEach(SaveGameFileFinder.Instance.Delete);
            Catalogue.DeleteImageFromDownloaded(chosen);
            Hideable.FindAll(marked.Contains).ForEach(Catalogue.FreeStandings.Hide);
        }

        SetDeleting(false);
        CloseWhenEmpty();
    }

    private void ShowDeleteMode()
    {
        deleteButton.ActiveSelf = Removable.Count > 0 && !IsDeleting;
        cancelButton.ActiveSelf = prompt.Node.ActiveSelf = roomForBar.ActiveSelf = Deletecontent.ActiveSelf = IsDeleting;
        prompt.Id = CategoryName is null ? "txt_chooseToRemove" : "txt_choosePictures";
        ShowCategoryPictures();
        selectAllLabel.Id = IsAllMarked ? "txt_selectNone" : "txt_selectAll";
        removeButton.Interactable = marked.Count > 0;
        PhotoContent.Show<PictureTile>(tiledGames.Count, (tile, index) =>
        {
            tile.Show(tiledGames[index]);
            LetChoose(tile, tiledGames[index].Name.FileName);
        });
        foreach (var (picture, tile) in freePictures.Listed)
        {
            LetChoose(tile, picture.Name);
        }
    }

    private void LetChoose(PictureTile tile, string key)
    {
        tile.OnPick = IsDeleting ? _ => ToggleMark(key) : null;
        tile.ShowMark(IsDeleting ? marked.Contains(key) : null);
    }
}
