/*
 * Fills one row from a friend and their presence, and offers the challenge. Show sets the texts
 * and the online mark, and ShowWay then picks what stands in the button's place. The online and
 * sent nodes hold that state themselves through ActiveSelf, so whoever changes one of them must
 * call ShowWay afterwards.
 */
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>One friend in the list: who they are, whether they are there, and the challenge.</summary>
public sealed class FriendRow : Component
{
    private const double SentSeconds = 10;

    [Child("Profile")] private FacebookImageUpdator portrait = null!;
    [Child("Profile/icon-online")] private Node online = null!;
    [Child("Words/txt-name")] private NameLabel friendName = null!;
    [Child("Profile/VIPBadge")] private Node crown = null!;
    [Child("Words/txt-category")] private Text standing = null!;
    [Child("Words/Purse/txt-coins")] private Text coins = null!;
    [Child("Words/Purse/txt-inaMatch")] private Node inMatch = null!;
    [Child("btn-challenge")] private Button challenge = null!;
    [Child("Away")] private Node away = null!;
    [Child("btn-sent")] private Node sent = null!;

    private PlayingFriendsData friend = null!;

    public void Show(PlayingFriendsData shown, Presence? presence)
    {
        // Remembers the friend as well, for the button handlers that run later.
        var profile = (friend = shown).ProfileData;
        portrait.Fb_Id = friend.Id;
        friendName.Show(friend.ShownName);
        crown.ActiveSelf = profile.IsVIPUser;
        standing.SetId("txt_friendStanding", ("###", $"{profile.UserRank}"), ("@@@", LocalizationExtention.GetTextFromID(League.Of(profile.UserRank).TextId)));
        coins.SetFigures($"{profile.CoinBalance:N0}");
        inMatch.ActiveSelf = presence is { IsInRoom: true };

        // A challenge reaches only a game that is open.
        online.ActiveSelf = presence is { IsOnline: true };
        ShowWay();
    }

    private void OnProfile() => OpponentProfilePopup.Open()?.DataUpdateForFriend(friend.ShownName, friend.ProfileData);

    private void OnChallengeButtonClick()
    {
        // Possibility is checked at the press, since the row may have been drawn some time ago.
        if (!ConnectionLost.OpenIfOffline() && FriendChallenge.IsPossible(friend))
        {
            FriendChallenge.Chellange(friend, disableChallengeBtn);
        }
    }

    private void disableChallengeBtn()
    {
        // This runs as a callback, by which time the row may be gone.
        if (!IsDestroyed)
        {
            sent.ActiveSelf = true;
            ShowWay();
            Invoke(enableChallengeBtn, SentSeconds);
        }
    }

    private void enableChallengeBtn()
    {
        sent.ActiveSelf = false;
        ShowWay();
    }

    /// <summary>
    /// Shows one of three: the sent mark goes first, then the challenge for an online friend, then
    /// the away mark. If a friend goes offline 4 seconds after the mark appears, it stays for the
    /// other 6, and only then does the away mark replace it.
    /// </summary>
    private void ShowWay()
    {
        challenge.Node.ActiveSelf = online.ActiveSelf && !sent.ActiveSelf;
        away.ActiveSelf = !online.ActiveSelf && !sent.ActiveSelf;
    }
}
