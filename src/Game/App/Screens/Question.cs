namespace Pexlor;

/// <summary>A popup that asks yes or no. Escape and the close button mean no, and Enter gives the green answer.</summary>
public sealed class Question : Component
{
    public const string ScreenName = "Notices/Question";

    [Child("MainContent/Card/Title/Ribbon/Label")] private Text title = null!;
    [Child("MainContent/Card/Icon")] private Image icon = null!;
    [Child("MainContent/Card/Message")] private Text message = null!;
    [Child("MainContent/Card/Answers/btn_yes")] private Image yes = null!;
    [Child("MainContent/Card/Answers/btn_yes/Label")] private Text yesLabel = null!;
    [Child("MainContent/Card/Answers/btn_no")] private Image no = null!;
    [Child("MainContent/Card/Answers/btn_no/Label")] private Text noLabel = null!;

    private Action? onYes;
    private Action? onNo;
    private bool isYes;

    /// <summary>Opens the question; the answer's action runs once the popup has left the stack.</summary>
    public static void Ask(Wording wording, Action onYes, Action? onNo = null) =>
        StackManager.Instance.SpawnUIScreen<Question>(ScreenName, question =>
        {
            question.onYes = onYes;
            question.onNo = onNo;
            question.Show(wording);
        });

    protected override void Destroyed()
    {
        if (!isYes && StackManager.Existing is { IsLive: true })
        {
            onNo?.Invoke();
        }
    }

    private void Show(Wording wording)
    {
        title.Id = wording.Title;
        icon.Icon = wording.Icon;
        message.SetId(wording.Message, wording.Values);
        yesLabel.Id = wording.Yes;
        noLabel.Id = wording.No;
        if (wording.IsLoss)
        {
            (yes.Skin, no.Skin) = (no.Skin, yes.Skin);
        }

        (wording.IsLoss ? no : yes).Node.Get<Button>()!.Shortcut = Key.Enter;
    }

    private void OnYes()
    {
        isYes = true;
        StackManager.Instance.Close(Node);
        onYes?.Invoke();
    }

    /// <summary>The text ids of a question.</summary>
    public sealed record Wording(string Title, string Message, string Yes = "txt_yes", string No = "txt_cancel")
    {
        /// <summary>Whether yes gives something up; then no is the green answer.</summary>
        public bool IsLoss { get; init; }

        public string Icon { get; init; } = "help-circle";

        /// <summary>What fills the placeholders of the message.</summary>
        public (string Placeholder, string Value)[] Values { get; init; } = [];
    }
}
