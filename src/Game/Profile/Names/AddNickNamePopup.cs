namespace Pexlor;

/// <summary>The nickname editor, with the player's portrait.</summary>
public sealed class AddNickNamePopup : NamePopup, IBackHandler
{
    private const string EditedKey = "EditProfileDone";

    /// <summary>1 lets the player leave; with any other value only a save closes the popup.</summary>
    public int CloseBtnShow { get; set; } = 1;

    public Node mainCloseBtn { get; set; } = null!;

    protected override string FirstText => Prefs.GetInt(EditedKey) == 1 ? UserProfile.Instance.DisplayName : UserProfile.Instance.userData.UserNickName;

    public bool OnBackButton() => CloseBtnShow == 1;

    protected override void Start()
    {
        base.Start();
        mainCloseBtn.ActiveSelf = OnBackButton();
    }

    protected override void Store()
    {
        base.Store();
        Prefs.SetInt(EditedKey, 1);
    }
}
