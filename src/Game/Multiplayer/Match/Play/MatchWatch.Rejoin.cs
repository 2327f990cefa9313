using Pexlor.Rooms;

namespace Pexlor;

// The one way back after a drop: the client knocks once a second until it has its seat again, is refused, or the count on the board runs out.
public sealed partial class MatchWatch
{
    private bool isRoomLost;

    /// <summary>From a drop until all that was missed has been heard.</summary>
    public bool isOwnInternetSlow { get; private set; }

    private void OnDisconnected(DisconnectCause cause)
    {
        if (HasPeople && !match.isGameCompleted && cause != DisconnectCause.OwnRequest)
        {
            isOwnInternetSlow = Client.Rejoin();
        }

        Review();
    }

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
        // A room keeps a seat for a minute. If it is gone sooner, it went with its server, and that is nobody's defeat.
        isRoomLost = why == Refusal.NoSuchRoom && Client.NetworkTime - Client.LastAcknowledged <= RoomLimits.SeatSeconds;
        Review();
    }

    private void EndWithoutSeat()
    {
        if (isRoomLost)
        {
            match.Annul();
        }
        else if (match.Room.IsForFour)
        {
            match.Abandon();
        }
        else
        {
            match.LoseByDisconnection();
        }
    }
}
