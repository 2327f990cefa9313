namespace Pexlor;

/// <summary>Offers a newer version. Its coins are paid at the first start of a later version than the one that is noted here.</summary>
public sealed class UpdateAvailableScreen : Component
{
    public const string ScreenName = "UpdateAvailable";

    [Child("MainContent/Card/Words")] private Text DescText = null!;
    [Child("MainContent/Card/BtnUpdate/Img_Coin")] private Node coin = null!;
    [Child("MainContent/Card/BtnUpdate/TxtReward")] private Text TxtReward = null!;

    protected override void Enable()
    {
        var reward = FirebaseController.remoteConfig.gameupdate_coin;
        coin.ActiveSelf = TxtReward.Node.ActiveSelf = reward > 0;
        TxtReward.SetFigures($"+{reward:N0}");
        DescText.Id = reward > 0 ? "txtUpdateRewards" : "txt_update_new";
    }

    private void OnUpdatePressed()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        Prefs.SetString(DataBaseManager.UpdatedFromKey, UserProfile.Instance.AppVersion);
        StoreLinks.Open(StoreLinks.Update);
        StackManager.Instance.Close(Node);
    }
}
