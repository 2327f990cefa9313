namespace Pexlor;

// The bin: choosing started games, or a category's pictures, and removing them. The free pictures are never removed.
public sealed partial class DownloadMorePuzzleScreen : IBackHandler
{
    private const string Bar = "MainContent/Sheet/Deletecontent";

    // The file names of games, or the ids of pictures.
    private readonly HashSet<string> marked = [];

    [Child("MainContent/Header/deleteButton")] private Node deleteButton = null!;
    [Child("MainContent/Header/btn_cancel")] private Node cancelButton = null!;
    [Child(Rows + "/Prompt")] private Text prompt = null!;
    [Child(Rows + "/RoomForBar")] private Node roomForBar = null!;
    [Child(Bar)] private Node Deletecontent = null!;
    [Child(Bar + "/btn_all/Label")] private Text selectAllLabel = null!;
    [Child(Bar + "/btn_remove")] private Button removeButton = null!;

    public bool IsDeleting { get; private set; }

    private List<string> Removable => [.. games.Select(game => game.Name.FileName), .. pictures.Select(picture => picture.PhotoId)];

    private bool IsAllMarked => marked.Count == Removable.Count;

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
        var message = CategoryName is null ? (marked.Count == 1 ? "txt_removeOneGame" : "txt_removeGames")
            : pictures.Exists(item => item.IsPack && marked.Contains(item.PhotoId)) ? "txt_removePacks" : "txt_removePictures";
        var wording = new Question.Wording("txt_removeTitle", message, Yes: "txt_remove", No: "txt_keep")
        {
            IsLoss = true,
            Icon = "trash-can",
            Values = [("###", $"{marked.Count}")],
        };
        Question.Ask(wording, onYes: OnDeleteContentButton);
    }

    private void OnDeleteContentButton()
    {
        using (SafeFile.Together())
        {
            games.Select(game => game.Name).Where(name => marked.Contains(name.FileName)).ToList().ForEach(SaveGameFileFinder.Instance.Delete);
            pictures.Select(picture => picture.PhotoId).Where(marked.Contains).ToList().ForEach(Catalogue.DeleteImageFromDownloaded);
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
        foreach (var tile in startedTiles)
        {
            tile.OnPick = IsDeleting ? _ => ToggleMark(tile.Save!.Value.FileName) : null;
            tile.ShowMark(IsDeleting ? marked.Contains(tile.Save!.Value.FileName) : null);
        }
    }
}
