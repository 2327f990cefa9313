namespace Pexlor;

/// <summary>The form for asking for help: an address, a subject and a message.</summary>
public sealed class SupportScreen : MessageForm
{
    private static readonly string[] Subjects = ["txt_support_type1", "txt_support_type2", "txt_support_type3", "txt_support_type4"];

    [Child(Card + "Email")] private TextField EmailText = null!;
    [Child(Card + "Email/Failed")] private Node EmailFailed = null!;
    [Child(Card + "Subject")] private Dropdown dropdown = null!;
    [Child(Card + "Subject/Label")] private Text txtDropdownPlaceholder = null!;
    [Child(Card + "Subject/Failed")] private Node DropDownFailed = null!;
    [Child(Card + "Message")] private TextField MessageText = null!;
    [Child(Card + "Message/Failed")] private Node ContentFailed = null!;
    [Child(Card + "btn_send")] private Button saveButton = null!;

    protected override TextField Message => MessageText;

    private bool HasEmail => EmailAddress.IsEmail(EmailText.Value.Trim());

    // The first entry only asks for a choice.
    private bool HasSubject => dropdown.Index > 0;

    private bool HasMessage => !string.IsNullOrWhiteSpace(MessageText.Value);

    protected override void Start()
    {
        base.Start();
        dropdown.Options = Array.ConvertAll(Subjects, id => LocalizationExtention.GetTextFromID(id));
        EmailText.Focus();
        OnValueChange();
    }

    // Marks come only with sending, and go as soon as their field is right.
    private void OnValueChange()
    {
        KeepDraft();
        EmailFailed.ActiveSelf &= !HasEmail;
        DropDownFailed.ActiveSelf &= !HasSubject;
        ContentFailed.ActiveSelf &= !HasMessage;
        txtDropdownPlaceholder.Color = Theme.Color(HasSubject ? "ink" : "inkFaint");
        saveButton.Interactable = MessageText.Value.Length > 0;
    }

    private void OnSendButton()
    {
        (EmailFailed.ActiveSelf, DropDownFailed.ActiveSelf, ContentFailed.ActiveSelf) = (!HasEmail, !HasSubject, !HasMessage);
        if ((!HasEmail ? EmailText : !HasSubject ? dropdown : !HasMessage ? MessageText : (IFormField?)null) is { } wrong)
        {
            wrong.Focus();
            return;
        }

        Send(done => UserProfile.Instance.SubmitUserQuery(EmailText.Value.Trim(), dropdown.Options[dropdown.Index], MessageText.Value, done));
    }
}
