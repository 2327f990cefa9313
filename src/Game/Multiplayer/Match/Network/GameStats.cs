using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Puts its owner into the player table, and carries the scores of a match for four between the clients.</summary>
public sealed class GameStats : Component
{
    private NetworkView view = null!;

    public static event Action<int>? OnLocalScoreChanged;

    /// <summary>The local player's points of which the room has heard. A ranking that was made during a drop has no others.</summary>
    public static int ScoreInTheRoom { get; private set; }

    public int score => StatsHelper.GetPlayerScore(view.Owner?.UserId ?? "", out _);

    /// <summary>Called by the match controller with the local player's new total.</summary>
    public static void LocalScoreChanged(int score) => Runtime.Raise(OnLocalScoreChanged, score, "Sending the score");

    public GameStats Init(NetworkView of)
    {
        view = of;
        if (view.Owner is { } owner)
        {
            // Whoever comes back after a drop has a new object, and keeps their points.
            StatsHelper.AddPlayerStats(owner.UserId, Nickname.Clean(owner.NickName), score, owner.Properties, owner.Actor);
        }

        if (view.IsMine)
        {
            ScoreInTheRoom = Math.Min(ScoreInTheRoom, score);
            OnLocalScoreChanged += OnScoreUpdated;
        }

        return this;
    }

    public void OnScoreUpdated(int total)
    {
        StatsHelper.UpdatePlayerScore(NetworkManager.Client.UserId, total);
        MyPhotonEvents.SendOthers(PhotonEvents.NPlayerScoreSynch, cached: true, view.ViewID, total, NetworkManager.Client.NetworkTime);
        NetworkManager.Client.AfterRoundTrip(() => ScoreInTheRoom = total);
    }

    // By the owner of the view and not by its object: a score sent on a dying line arrives when that object is long gone.
    internal static void ReadScore(PhotonEvents code, object[] payload)
    {
        if (code == PhotonEvents.NPlayerScoreSynch && payload is [int viewId, int total, ..] && StatsHelper.IdOfActor(RoomObject.OwnerOf(viewId)) is { } userId)
        {
            StatsHelper.UpdatePlayerScore(userId, total);
        }
    }

    protected override void Destroyed() => OnLocalScoreChanged -= OnScoreUpdated;
}
