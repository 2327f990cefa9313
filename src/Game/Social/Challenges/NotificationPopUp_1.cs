namespace Pexlor;

/// <summary>A friend's challenge. Closing it declines.</summary>
public sealed class NotificationPopUp_1() : ChallengeNotice(lifetime: 10)
{
    [Child("Card/btn_play")] private Node playBtn = null!;
    [Child("Card/busy")] private Node busy = null!;

    protected override string StatusId => "txtChallengedYou";

    protected override void Enable()
    {
        NetworkManager.OnPhotonFriendsDataFetched += ShowPresence;
        Messaging.Instance.AskPresence();
    }

    protected override void Disable() => NetworkManager.OnPhotonFriendsDataFetched -= ShowPresence;

    protected override void OnCloseButtonPressed()
    {
        Messaging.Instance.DeclineChallenge(Friend.Id);
        OnComplete();
    }

    private void ShowPresence()
    {
        busy.ActiveSelf = NetworkManager.Instance.friendList.Any(user => user.UserId == Friend?.Id && user.IsInRoom);
        playBtn.ActiveSelf = !busy.ActiveSelf;
    }

    private void OnPlayNowButtonPressed()
    {
        if (!UserProfile.CanPay(Currency.Coins, Room!.Fee))
        {
            Toast.Show("txtYouHaveNoCoins");
            OnCloseButtonPressed();
            return;
        }

        var (friendId, room) = (Friend.Id, Room);
        OnComplete();
        FriendChallenge.ClearTheStage(then: () => ChallengePicturePopup.Open(friendId, room), stays: () => Messaging.Instance.DeclineChallenge(friendId));
    }
}
