using System.Collections;
using System.Text.Json;

namespace Pexlor;

// The four messages of a challenge. Whoever is challenged and accepts is the host, and brings the picture.
public sealed partial class Messaging
{
    /// <summary>How long a challenge may be accepted: its notice, and time to choose a picture.</summary>
    private const double AnswerSeconds = 90;

    private (string FriendId, MatchRoom Room, double Until)? awaited;
    private bool isPlayOnlinecalledOneTime;

    public static event Action<ChallengeNotificationData>? OnChallengeReceivedEvent;

    public static event Action<ChallengeNotificationData>? OnChallengeAcceptedEvent;

    public static event Action<ChallengeNotificationData>? OnChallengeDeclinedEvent;

    public static event Action<ChallengeNotificationData>? OnChallengeOnLineEvent;

    /// <summary>A match, or the search for one, which no message may break into unasked.</summary>
    private static bool IsInMatch => GamePlay.Instance?.Kind is MatchPuzzle && GamePlay.Instance is { gameComplete: false } || opponentFindScreen.Instance is not null;

    public void SendChallenge(string opponentPushToken, MatchRoom room)
    {
        awaited = (opponentPushToken, room, Clock.RealTime + AnswerSeconds);
        Send(ChallengeType.SENT, opponentPushToken, room, "txtChallengeSend1", "txtChallengeSend2");
    }

    /// <summary>Tells the challenger, and goes to meet them; without a picture, on the next match picture.</summary>
    public void AcceptChallenge(string opponentPushToken, MatchRoom room, Texture? picture = null)
    {
        Send(ChallengeType.ACCEPTED, opponentPushToken, room, "txtChallengeAccepted1", "txtChallengeAccepted2");
        onPlayWithFriends(0, opponentPushToken, isHost: true, room, picture);
    }

    public void DeclineChallenge(string opponentPushToken) => Send(ChallengeType.DECLINED, opponentPushToken, null, "txtChallengeDeclined1", "txtChallengeDeclined2");

    public void OnLineChallenge(string opponentPushToken) => Send(ChallengeType.ONLINE, opponentPushToken, null, "txtChallengeOnline1", "txtChallengeOnline2");

    /// <summary>Only friends are heard, and an answer only to the challenge that was sent.</summary>
    public void OnChallengeNotificationReceived(ChallengeNotificationData data)
    {
        if (!Social.isUserFriendsPermission || Social.FindFriend(data.fbID) is not { } friend)
        {
            return;
        }

        var offered = awaited is var (friendId, sent, until) && friendId == friend.Id && Clock.RealTime < until ? sent : null;
        switch (data.challengeType)
        {
            case ChallengeType.SENT when StackManager.Instance.IsPlayerHeld:
                DeclineChallenge(friend.Id);
                break;
            case ChallengeType.SENT when data.FindRoom() is { } room:
                ChallengeNotice.Show<NotificationPopUp_1>("NotificationPopup_1", friend, room);
                Runtime.Raise(OnChallengeReceivedEvent, data, this);
                break;
            case ChallengeType.ACCEPTED when offered is not null && offered == data.FindRoom() && !IsInMatch:
                awaited = null;
                onPlayWithFriends(1, friend.Id, isHost: false, offered);
                ChallengeNotice.Show<NotificationPopUp_2>("NotificationPopup_2", friend, offered);
                Runtime.Raise(OnChallengeAcceptedEvent, data, this);
                break;
            case ChallengeType.DECLINED when offered is not null:
                awaited = null;
                ChallengeNotice.Show<NotificationPopUp_4>("NotificationPopup_4", friend);
                Runtime.Raise(OnChallengeDeclinedEvent, data, this);
                break;
            case ChallengeType.ONLINE when !IsInMatch && !StackManager.Instance.IsPlayerHeld && !ChallengeNotice.IsShown:
                Social.RefreshFriends();
                ChallengeNotice.Show<NotificationPopUp_3>("NotificationPopup_3", friend);
                Runtime.Raise(OnChallengeOnLineEvent, data, this);
                break;
        }
    }

    public void onPlayWithFriends(float delay, string friendId, bool isHost, MatchRoom room, Texture? picture = null)
    {
        StopRoutine(nameof(onPlayWithFriends));
        StartRoutine(Meet(), nameof(onPlayWithFriends));

        IEnumerator Meet()
        {
            yield return Wait.Seconds(delay);

            // A puzzle that is on its way would open over the search, and a screen that holds the player must end first.
            while (PuzzleLauncher.Instance.IsLoading || StackManager.Instance.IsPlayerHeld)
            {
                yield return null;
            }

            FriendChallenge.ClearTheStage(then: () => MatchFlow.MeetFriend(new(friendId, isHost, picture), room), stays: () => DeclineChallenge(friendId));
        }
    }

    private static void ReportFriendMatch(GamePlay game)
    {
        if (game.Kind is MatchPuzzle { Session.Plan.Friend: not null })
        {
            FirebaseController.analytics.LogFBFriendPuzzleEvent();
            FirebaseController.analytics.LogFBFriendPuzzleEvent_User();
        }
    }

    /// <summary>Once in a run, tells the friends who are there that this player is too.</summary>
    private void managedPlayerOnline()
    {
        if (isPlayOnlinecalledOneTime || NetworkManager.Instance.friendList.Count == 0)
        {
            return;
        }

        isPlayOnlinecalledOneTime = true;
        foreach (var present in NetworkManager.Instance.friendList.Where(user => user.IsOnline && Social.FindFriend(user.UserId)?.ProfileData.UserRank > 0))
        {
            OnLineChallenge(present.UserId);
        }
    }

    private void Send(ChallengeType type, string opponentPushToken, MatchRoom? room, params string[] textIds)
    {
        var profile = UserProfile.Instance;
        var message = LocalizationExtention.GetFormattedTextFromID(
            Rng.Pick(textIds), new TextFormation("@@@", room is null ? "" : LocalizationExtention.GetTextFromID(room.NameId)), new TextFormation("###", profile.userData.UserName));
        var data = new ChallengeNotificationData(type, Social.meId, profile.PushTokenId, profile.DisplayName, room?.Pieces ?? 0, room is { Rotates: true } ? 1 : 0);
        Send(new NotificationInfo(opponentPushToken, LocalizationExtention.GetTextFromID("txtChallengeHeader"), message), JsonSerializer.Serialize(data, MessageJson.Default.ChallengeNotificationData));
    }
}
