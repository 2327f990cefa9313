namespace Pexlor;

/// <summary>Signing in: a new account under a name, or the code of one that exists.</summary>
public sealed class SignInPopup : Component, IBackHandler
{
    private const string Card = "MainContent/Card/";

    [Child(Card + "Name")] private TextField nameField = null!;
    [Child(Card + "Code")] private TextField codeField = null!;
    [Child(Card + "Prompt")] private Text prompt = null!;
    [Child(Card + "Note")] private Text note = null!;
    [Child(Card + "btn_signIn/Label")] private Text buttonLabel = null!;

    private static FacebookManager Social => FacebookManager.Instance;

    private bool IsByCode => codeField.Node.ActiveSelf;

    public bool OnBackButton()
    {
        Social.handleFacebookLoginResult(null);
        return true;
    }

    protected override void Start()
    {
        var profile = UserProfile.Instance.userData;
        var isGuest = Social.meId == FacebookManager.defaultId;
        nameField.Value = isGuest && Nickname.IsChosen(profile.UserNickName) ? profile.UserNickName : "";

        // Whoever has signed out here most likely wants back in.
        Node.GetBelow<ToggleGroup>()!.Show(isGuest ? 0 : 1);
        ShowWay(isGuest ? 0 : 1);
    }

    // Without a common back end, an account exists only where it was made.
    private static string OfPlace(string textId) => DataBaseManager.Instance.Settings.IsCommon ? textId : textId + "Here";

    private void ShowWay(int way)
    {
        (nameField.Node.ActiveSelf, codeField.Node.ActiveSelf) = (way == 0, way == 1);
        prompt.Id = IsByCode ? "txt_signInCodePrompt" : "txt_signInNamePrompt";
        buttonLabel.Id = IsByCode ? "txt_signInwithFB" : "txt_createAccount";
        (IsByCode ? codeField : nameField).Focus();
        ShowNote();
    }

    private void ShowNote()
    {
        var isGuest = Social.meId == FacebookManager.defaultId;
        note.Color = Theme.Color("inkSoft");
        note.SetId(IsByCode ? OfPlace("txt_signInCodeNote") : isGuest ? "txt_signInKeepsProgress" : "txt_signInStartsAfresh", ("###", Social.meName));
    }

    private void Refuse(string textId)
    {
        note.Color = Theme.Color("red");
        note.SetId(textId);
        Sound.Play("error");
    }

    private void OnPaste() => codeField.Value = Platform.Current.ClipboardText.ReplaceLineEndings(" ");

    private void OnSignIn()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        if (!IsByCode && Nickname.Clean(nameField.Value) is var name && Nickname.IsChosen(name))
        {
            Finish(new(AccountCode.New(), name));
        }
        else if (IsByCode && AccountCode.Parse(codeField.Value) is { } code)
        {
            LookUp(code);
        }
        else
        {
            Refuse(IsByCode ? OfPlace("txt_signInWrongCode") : "txt_signInNoName");
        }
    }

    private void LookUp(AccountCode code)
    {
        if (code.Id == Social.meId)
        {
            Finish(new(code, Social.meName));
            return;
        }

        var cloud = DataBaseManager.Instance;
        cloud.EnableCommonSync();
        cloud.Request(
            backEnd => SocialGraph.OwnProfilesOf(backEnd, code.Id, code.Secret),
            rows =>
            {
                cloud.DisableCommonSync();
                if (IsDestroyed)
                {
                    return;
                }

                if (rows is [var best, ..])
                {
                    Finish(new(code, PlayingFriendsData.Read(best).UserName));
                }
                else
                {
                    Refuse(OfPlace("txt_signInWrongCode"));
                }
            },
            _ =>
            {
                cloud.DisableCommonSync();
                ConnectionLost.Open();
            });
    }

    private void Finish(SignIn account)
    {
        StackManager.Instance.Close(Node);
        Social.handleFacebookLoginResult(account);
    }
}
