namespace Pexlor;

/// <summary>On the root of a screen with a list: choosing entries and removing them. The bin in the header begins it, and a bar below the list ends it.</summary>
public sealed class Bin : Component, IBackHandler
{
    private const string Bar = "MainContent/Sheet/BinBar";
    private const float BottomWithoutTabs = 28;

    private readonly HashSet<string> marked = [];

    [Child("MainContent/Header/deleteButton")] private Node deleteButton = null!;
    [Child("MainContent/Header/btn_cancel")] private Node cancelButton = null!;
    [Child(Bar)] private Node bar = null!;
    [Child(Bar + "/btn_all/Label")] private Text selectAllLabel = null!;
    [Child(Bar + "/btn_remove")] private Button removeButton = null!;

    private IReadOnlyCollection<string> removable = [];

    /// <summary>The choosing has begun or ended.</summary>
    public event Action? OnToggled;

    /// <summary>Another entry is chosen, or one fewer.</summary>
    public event Action? OnMarked;

    /// <summary>The button that removes what is chosen was pressed: the time for <see cref="Remove"/>.</summary>
    public event Action? OnRemove;

    public bool IsChoosing { get; private set; }

    /// <summary>Whether the list has anything to remove.</summary>
    public bool IsOffered => deleteButton.ActiveSelf;

    private bool IsAllMarked => marked.IsSupersetOf(removable);

    public bool IsMarked(string key) => marked.Contains(key);

    /// <summary>Whether an entry is chosen; none while nothing is being chosen.</summary>
    public bool? MarkOf(string key) => IsChoosing ? IsMarked(key) : null;

    /// <summary>To be called whenever the list has changed.</summary>
    /// <param name="keys">What "Select all" chooses.</param>
    public void Offer(IEnumerable<string> keys)
    {
        removable = [.. keys];
        deleteButton.ActiveSelf = removable.Count > 0 && !IsChoosing;
        cancelButton.ActiveSelf = bar.ActiveSelf = IsChoosing;
        ShowMarks();
    }

    public void Begin(params IEnumerable<string> chosen) => Switch(isOn: true, chosen);

    public void Toggle(string key)
    {
        marked.SymmetricExceptWith([key]);
        Mark();
    }

    public void End() => Switch(isOn: false, []);

    /// <summary>Ends the choosing and removes what was chosen, after a question when anything would be lost.</summary>
    public void Remove(string questionId, int lost, Action remove)
    {
        if (lost == 0)
        {
            EndWith();
            return;
        }

        var wording = new Question.Wording("txt_removeTitle", questionId, Yes: "txt_remove", No: "txt_keep")
        {
            IsLoss = true,
            Icon = "trash-can",
            Values = [("###", $"{lost}")],
        };
        Question.Ask(wording, onYes: EndWith);

        void EndWith()
        {
            End();
            remove();
        }
    }

    public bool OnBackButton()
    {
        var mayClose = !IsChoosing;
        if (IsChoosing)
        {
            End();
        }

        return mayClose;
    }

    protected override void Enable()
    {
        if (Node.Get<ScreenStyle>()!.Kind != ScreenKind.Tab)
        {
            bar.AnchoredPosition += new Vector2(0, BottomWithoutTabs - bar.OffsetMin.Y);
        }
    }

    private void OnDeleteTopButtonPressed() => Begin();

    private void OnDeleteCancelButtonPressed() => End();

    private void OnSelectAllButtonPressed()
    {
        if (IsAllMarked)
        {
            marked.Clear();
        }
        else
        {
            marked.UnionWith(removable);
        }

        Mark();
    }

    private void OnRemoveButtonPressed() => OnRemove?.Invoke();

    private void Switch(bool isOn, IEnumerable<string> chosen)
    {
        IsChoosing = isOn;
        marked.Clear();
        marked.UnionWith(chosen);
        OnToggled?.Invoke();
    }

    private void Mark()
    {
        ShowMarks();
        OnMarked?.Invoke();
    }

    private void ShowMarks()
    {
        selectAllLabel.Id = IsAllMarked ? "txt_selectNone" : "txt_selectAll";
        removeButton.Interactable = marked.Count > 0;
    }
}
