namespace Pexlor;

/// <summary>One gift or wish in the inbox.</summary>
public sealed class InboxRow : Component
{
    [Child("img_photo")] private FacebookImageUpdator portrait = null!;
    [Child("Words/txt_name")] private NameLabel senderName = null!;
    [Child("Words/txt_message")] private Text message = null!;
    [Child("btn_accept")] private Button accept = null!;
    [Child("btn_send")] private Button send = null!;

    private AppRequestsData request = null!;

    public void Show(AppRequestsData shown)
    {
        var isGift = (request = shown).data == AppRequestsData.Gift;
        portrait.Fb_Id = request.sender_uid;
        senderName.Show(FacebookManager.Instance.FindFriend(request.sender_uid)?.ShownName ?? request.senderName);
        message.SetId(isGift ? "txt_coinfree" : "txt_sendfreecoins", ("###", $"{AppRequestsData.GiftCoins}"));
        (accept.Node.ActiveSelf, send.Node.ActiveSelf) = (isGift, !isGift);
    }

    private void OnAcceptButtonPressed()
    {
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        // The row is gone by the time the coins fly.
        var (list, screen) = (Node.GetAbove<FacebookInbox>()!.Node, StackManager.Instance.PeekScreen()!);
        accept.Interactable = false;
        FacebookManager.Instance.AcceptGift(request, isPaid =>
        {
            if (isPaid && !list.IsDestroyed)
            {
                CoinFlight.Play(Currency.Coins, AppRequestsData.GiftCoins, list, screen);
            }
        }, () =>
        {
            accept.OrNull()?.Interactable = true;
            ConnectionLost.Open();
        });
    }

    private void SendMessages()
    {
        send.Interactable = false;
        FacebookManager.Instance.AnswerWish(request, isSent =>
        {
            send.OrNull()?.Interactable = true;
            if (isSent)
            {
                Toast.Show("txt_giftSent");
            }
            else
            {
                ConnectionLost.Open();
            }
        });
    }
}
