namespace Pexlor;

/// <summary>The form for telling the makers what one thinks: a message, a name and, if an answer is wanted, an address.</summary>
public sealed class FeedBack : MessageForm
{
    public const string ScreenName = "FeedBackPopup";

    [Child(Card + "Message")] private TextField SubmissionText = null!;
    [Child(Card + "Name")] private TextField NameText = null!;
    [Child(Card + "Email")] private TextField EmailText = null!;
    [Child(Card + "Email/Failed")] private Node emailFailed = null!;
    [Child(Card + "btn_send")] private Button SendButton = null!;

    protected override TextField Message => SubmissionText;

    private string Email => EmailText.Value.Trim();

    private bool IsEmailWrong => Email.Length > 0 && !EmailAddress.IsEmail(Email);

    protected override void Start()
    {
        base.Start();
        var nickname = UserProfile.Instance.userData.UserNickName;
        NameText.Value = Nickname.IsChosen(nickname) ? nickname : "";
        SubmissionText.Focus();
        OnValueChangeText();
    }

    private void OnValueChangeText()
    {
        KeepDraft();
        emailFailed.ActiveSelf &= IsEmailWrong;
        SendButton.Interactable = !IsEmailWrong && !string.IsNullOrWhiteSpace(SubmissionText.Value);
    }

    private void OnEmailLeft() => emailFailed.ActiveSelf = IsEmailWrong;

    private void OnSend()
    {
        if (SendButton.Interactable)
        {
            Send(done => DataBaseManager.Instance.InsertFeedbackData(SubmissionText.Value.TrimStart(), NameText.Value.TrimStart(), Email.Length > 0 ? Email : "NA", done));
        }
    }
}
