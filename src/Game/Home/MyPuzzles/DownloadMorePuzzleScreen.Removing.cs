namespace Pexlor;

// The bin: choosing started games and removing them. Pictures are never removed.
public sealed partial class DownloadMorePuzzleScreen : IBackHandler
{
    private const string Bar = "MainContent/Sheet/Deletecontent";

    private readonly HashSet<SaveName> marked = [];

    [Child("MainContent/Header/deleteButton")] private Node deleteButton = null!;
    [Child("MainContent/Header/btn_cancel")] private Node cancelButton = null!;
    [Child(Rows + "/Prompt")] private Node prompt = null!;
    [Child(Rows + "/RoomForBar")] private Node roomForBar = null!;
    [Child(Bar)] private Node Deletecontent = null!;
    [Child(Bar + "/btn_all/Label")] private Text selectAllLabel = null!;
    [Child(Bar + "/btn_remove")] private Button removeButton = null!;

    public bool IsDeleting { get; private set; }

    private bool IsAllMarked => marked.Count == games.Count;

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

    private void ToggleMark(PictureTile tile)
    {
        if (tile.Save is { } save && !marked.Remove(save))
        {
            marked.Add(save);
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
            marked.UnionWith(games.Select(game => game.Name));
        }

        ShowDeleteMode();
    }

    private void OnDeleteContentButtonPressed()
    {
        var message = marked.Count == 1 ? "txt_removeOneGame" : "txt_removeGames";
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
            marked.ToList().ForEach(SaveGameFileFinder.Instance.Delete);
        }

        SetDeleting(false);
    }

    private void ShowDeleteMode()
    {
        deleteButton.ActiveSelf = games.Count > 0 && !IsDeleting;
        cancelButton.ActiveSelf = prompt.ActiveSelf = roomForBar.ActiveSelf = Deletecontent.ActiveSelf = IsDeleting;
        selectAllLabel.Id = IsAllMarked ? "txt_selectNone" : "txt_selectAll";
        removeButton.Interactable = marked.Count > 0;
        foreach (var tile in startedTiles)
        {
            tile.OnPick = IsDeleting ? ToggleMark : null;
            tile.ShowMark(IsDeleting ? marked.Contains(tile.Save!.Value) : null);
        }
    }
}
