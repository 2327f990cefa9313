namespace Pexlor;

/// <summary>The settings' rows for signing in and out, and for the code. Wide settings offer signing in with a large button.</summary>
public sealed class AccountRows : AccountView
{
    private const float RowHeight = 86;
    private const float WideRowHeight = 108;
    private const float OfferHeight = 230;

    [Child("fbButton")] private Image button = null!;
    [Child("fbButton/Icon")] private Node icon = null!;
    [Child("fbButton/Label")] private Text label = null!;
    [Child("fbButton/Detail")] private Text accountName = null!;
    [Child("fbButton/fbCoin")] private Node fbCoin = null!;
    [Child("fbButton/fbCoin/Label")] private Text reward = null!;
    [Child("fbButton/Offer")] private Node offer = null!;
    [Child("fbButton/Offer/Words/Reward")] private Node offeredReward = null!;
    [Child("fbButton/Offer/Words/Reward/Label")] private Text offeredCoins = null!;
    [Child("AccountCode")] private Node code = null!;

    protected override void Enable()
    {
        base.Enable();
        Screen.Resized += Show;
    }

    protected override void Disable()
    {
        base.Disable();
        Screen.Resized -= Show;
    }

    protected override void Show()
    {
        var isIn = Social.IsUserLoggedIn();
        var isOffer = Canvas.IsWide && !isIn;
        button.Skin = isOffer ? "button.blue" : "row";
        button.Node.Height = isOffer ? OfferHeight : Canvas.IsWide ? WideRowHeight : RowHeight;
        offer.ActiveSelf = isOffer;
        icon.ActiveSelf = label.Node.ActiveSelf = accountName.Node.ActiveSelf = !isOffer;

        label.Id = isIn ? "txt_signOutwithFB" : "txt_signInwithFB";
        accountName.Value = isIn ? Social.meName : "";
        offeredReward.ActiveSelf = IsRewardOpen;
        fbCoin.ActiveSelf = IsRewardOpen && !isOffer;
        foreach (var coins in (Text[])[reward, offeredCoins])
        {
            coins.SetFigures($"+{LoginSucessfulPopup.rewardvalue:N0}");
        }

        code.ActiveSelf = isIn;
        Node.ActiveSelf = Constants.isFacebookAvaiable;
    }
}
