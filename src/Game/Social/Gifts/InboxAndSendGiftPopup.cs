namespace Pexlor;

/// <summary>The gifts' two tabs: the ways to send and to ask, and the inbox.</summary>
public sealed class InboxAndSendGiftPopup : Component
{
    private const string Card = "MainContent/Card/";

    [Child(Card + "Title/Ribbon/Label")] private Text titleTxt = null!;
    [Child(Card + "Tabs")] private ToggleGroup tabs = null!;
    [Child(Card + "SendTab")] private Node sendGiftTabObj = null!;
    [Child(Card + "SendTab/Words")] private Text explanation = null!;
    [Child(Card + "Inbox")] private Node inboxTabObj = null!;

    protected override void Start()
    {
        var tab = FacebookManager.Instance.lstAppRequestsData.Count > 0 ? 1 : 0;
        explanation.SetId("txt_giftsHow", ("###", $"{AppRequestsData.GiftCoins}"));
        tabs.Show(tab);
        ShowTab(tab);
    }

    private static void OnInviteFriendsButton() => FacebookManager.Instance.NativeInviteFriendsDialog();

    private void ShowTab(int tab)
    {
        (sendGiftTabObj.ActiveSelf, inboxTabObj.ActiveSelf) = (tab == 0, tab == 1);
        titleTxt.Id = tab == 0 ? "txt_sendgifts" : "txt_inbox";
    }
}
