/*
 * Connects, then lets a routine ask for the friends' room every few seconds while a timer runs
 * against it. When both seats are taken, the inherited FindPerson stops routine and timer and
 * reports the match; if the timer wins, the search is called off.
 */
using System.Collections;
using Pexlor.Rooms;
using static Pexlor.NetworkManager;

namespace Pexlor;

/// <summary>Waits for one friend in a room that admits only the two. The host opens it; the guest knocks until it is there.</summary>
public sealed class FriendSearch(MatchPlan plan) : OpponentSearch(plan)
{
    private const float RetrySeconds = 5;

    public override void Begin()
    {
        NeedsService = true;
        Connect();
        if (Plan.Friend!.IsHost)
        {
            // The host leads the room and sends the picture, so only the host picks one.
            Profile.SetGamePuzzleImage();
        }

        StartRoutine(KnockUntilAdmitted(Plan.Friend));
        Invoke(GiveUp, Settings.FBFriends_opponentNotFoundTimeout);
    }

    protected override void OnResponse(PhotonResponses response)
    {
        if (IsRoomFull(response))
        {
            FindPerson();
        }
    }

    private static IEnumerator KnockUntilAdmitted(MatchFriend friend)
    {
        yield return Wait.Until(() => Client.IsReady);
        while (Client.Room is null)
        {
            if (friend.IsHost)
            {
                NetworkManager.Instance.CreateRoomWithFriend(Client.UserId, friend.Id);
            }
            else
            {
                // Here the friend is the host, so their id goes first.
                NetworkManager.Instance.JoinFriendRoom(RoomNames.OfFriends(friend.Id, Client.UserId));
            }

            yield return Wait.Seconds(RetrySeconds);
        }
    }
}
