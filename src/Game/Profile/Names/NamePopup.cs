namespace Pexlor;

/// <summary>What both name popups share: a field, and a save that is possible only while the field holds a name.</summary>
public abstract class NamePopup : Component
{
    [Child("MainContent/Card/Field/Clear")] private Node clearButton = null!;

    /// <summary>A name is saved, and the popup has closed.</summary>
    public event Action? OnSaved;

    public TextField inputField { get; set; } = null!;

    public Button saveButton { get; set; } = null!;

    /// <summary>What a save would store.</summary>
    public string nickName => Nickname.Clean(inputField.Value);

    protected abstract string FirstText { get; }

    public void OnSaveButton()
    {
        if (nickName.Length == 0)
        {
            // Enter has taken the keyboard from the field.
            inputField.Focus();
            return;
        }

        UserProfile.SaveTogether(Store);
        StackManager.Instance.Close(Node);
        Runtime.Raise(OnSaved, this);
    }

    public void OnCancelButton()
    {
        inputField.Value = "";
        inputField.Focus();
    }

    protected virtual void Store() => UserProfile.Instance.SetNickname(nickName);

    protected override void Start()
    {
        inputField.CharacterLimit = Nickname.MaxLength;
        inputField.OnChange += _ => ShowButtons();
        inputField.OnSubmit += _ => OnSaveButton();
        inputField.Value = FirstText;
        inputField.Focus();
        ShowButtons();
    }

    private void ShowButtons()
    {
        saveButton.Interactable = nickName.Length > 0;
        clearButton.ActiveSelf = inputField.Value.Length > 0;
    }
}
