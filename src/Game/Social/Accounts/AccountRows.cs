namespace Pexlor;

/// <summary>The settings' rows for signing in and out, and for the code.</summary>
public sealed class AccountRows : AccountView
{
    [Child("fbButton/Label")] private Text label = null!;
    [Child("fbButton/Detail")] private Text accountName = null!;
    [Child("fbButton/fbCoin")] private Node fbCoin = null!;
    [Child("fbButton/fbCoin/Label")] private Text reward = null!;
    [Child("AccountCode")] private Node code = null!;

    protected override void Show()
    {
        var isIn = Social.IsUserLoggedIn();
        label.Id = isIn ? "txt_signOutwithFB" : "txt_signInwithFB";
        accountName.Value = isIn ? Social.meName : "";
        reward.SetFigures($"+{LoginSucessfulPopup.rewardvalue:N0}");
        fbCoin.ActiveSelf = IsRewardOpen;
        code.ActiveSelf = isIn;
        Node.ActiveSelf = Constants.isFacebookAvaiable;
    }
}
