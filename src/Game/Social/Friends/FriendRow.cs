using System.Globalization;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>One friend in the list: who they are, whether they are there, and the challenge.</summary>
public sealed class FriendRow : Component
{
    private const double SentSeconds = 10;

    [Child("Profile")] private FacebookImageUpdator portrait = null!;
    [Child("Profile/icon-online")] private Node online = null!;
    [Child("Words/NameLine/txt-name")] private Text friendName = null!;
    [Child("Words/NameLine/VIPBadge")] private Node crown = null!;
    [Child("Words/txt-category")] private Text standing = null!;
    [Child("Words/Purse/txt-coins")] private Text coins = null!;
    [Child("Words/Purse/txt-inaMatch")] private Node inMatch = null!;
    [Child("btn-challenge")] private Button challenge = null!;
    [Child("btn-challenge/Label")] private Text challengeLabel = null!;
    [Child("btn-sent")] private Node sent = null!;

    private PlayingFriendsData friend = null!;

    public static string Shortened(string name) => new StringInfo(name) is { LengthInTextElements: > 15 } letters ? letters.SubstringByTextElements(0, 12) + "..." : name;

    public void Show(PlayingFriendsData shown, Presence? presence)
    {
        var profile = (friend = shown).ProfileData;
        portrait.Fb_Id = friend.Id;
        friendName.Value = Shortened(friend.ShownName);
        crown.ActiveSelf = profile.IsVIPUser;
        standing.SetId("txt_friendStanding", ("###", $"{profile.UserRank}"), ("@@@", LocalizationExtention.GetTextFromID(League.Of(profile.UserRank).TextId)));
        coins.SetFigures($"{profile.CoinBalance:N0}");
        inMatch.ActiveSelf = presence is { IsInRoom: true };

        // A challenge reaches only a game that is open.
        online.ActiveSelf = challenge.Interactable = presence is { IsOnline: true };
        challengeLabel.Id = challenge.Interactable ? "txt_challenge" : "txt_friendAway";
    }

    private void OnProfile() => OpponentProfilePopup.Open()?.DataUpdateForFriend(friendName.Value, friend.ProfileData);

    private void OnChallengeButtonClick()
    {
        if (!ConnectionLost.OpenIfOffline() && FriendChallenge.IsPossible(friend))
        {
            FriendChallenge.Chellange(friend, disableChallengeBtn);
        }
    }

    private void disableChallengeBtn()
    {
        if (!IsDestroyed)
        {
            (challenge.Node.ActiveSelf, sent.ActiveSelf) = (false, true);
            Invoke(enableChallengeBtn, SentSeconds);
        }
    }

    private void enableChallengeBtn() => (challenge.Node.ActiveSelf, sent.ActiveSelf) = (true, false);
}
