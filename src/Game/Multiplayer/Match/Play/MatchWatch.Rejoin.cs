using Pexlor.Rooms;

namespace Pexlor;

// The one way back after a drop: the client knocks once a second until it has its seat again, is refused, or the time is over. The seat waits for a
// minute. After that only the service can say whether it was the line that failed, which loses the match, or the service itself, which makes it void.
public sealed partial class MatchWatch
{
    private bool hasRunOut;
    private bool isRoomLost;
    private bool wasAwayTooLong;

    /// <summary>From a drop until all that was missed has been heard.</summary>
    public bool isOwnInternetSlow { get; private set; }

    private void OnDisconnected(DisconnectCause cause)
    {
        if (match.Session.HasPeople && !match.isGameCompleted && cause != DisconnectCause.OwnRequest)
        {
            hasRunOut = false;
            isOwnInternetSlow = Client.Rejoin();
        }

        Review();
    }

    private void OnAwayTooLong() => wasAwayTooLong = true;

    private void OnRejoined(JoinKind kind) => Client.AfterRoundTrip(() =>
    {
        if (IsLive && Client.InRoom)
        {
            isOwnInternetSlow = false;
            Review();
        }
    });

    private void OnRejoinRefused(JoinKind kind, Refusal why)
    {
        isRoomLost = why == Refusal.NoSuchRoom && Client.NetworkTime - Client.LastAcknowledged <= RoomLimits.RememberedSeconds;
        Review();
    }

    private void EndWithoutSeat()
    {
        if (isRoomLost)
        {
            match.Annul("txt_matchLostByServer");
        }
        else if (match.Room.IsForFour)
        {
            match.Abandon();
            MatchNotice.Open("txt_playedOnTitle", wasAwayTooLong ? "txt_playedOnAway" : "txt_playedOnLine");
        }
        else
        {
            match.LoseByDisconnection(wasAwayTooLong ? "txt_lostAway" : "txt_lostLine");
        }
    }
}
