using System.Globalization;

namespace Pexlor;

/// <summary>What is to be played, and against whom if that is settled. A search is opened with it, and its match keeps it.</summary>
public sealed record MatchPlan(GameMode Mode, MatchRoom Room)
{
    static MatchPlan() => Runtime.Resetting += () => Present = new(GameMode.PieceBase, MatchRoom.ForTwo[0]);

    /// <summary>What the player has chosen last. It outlives the match, so that the rooms open as they were left.</summary>
    public static MatchPlan Present { get; private set; } = new(GameMode.PieceBase, MatchRoom.ForTwo[0]);

    /// <summary>None when anybody will do.</summary>
    public MatchFriend? Friend { get; init; }

    /// <summary>Against the same person, in the room that both still sit in.</summary>
    public bool IsRematch { get; init; }

    /// <summary>The same room against somebody new.</summary>
    public MatchPlan AgainstAnybody => this with { Friend = null, IsRematch = false };

    /// <summary>Makes this the present plan. Other subsystems know its parts by the names that are written here, and only here. No coins are taken yet.</summary>
    public void Choose()
    {
        if (Present.Friend?.Picture is { } last && last != Friend?.Picture)
        {
            last.Dispose();
        }

        Present = this;
        var (data, network) = (DataManagerScript.Instance, NetworkManager.Instance);
        data.thisMultiplayerType = Room.IsForFour ? MultiplayerType.FourPlayer : MultiplayerType.TwoPlayer;
        data.thisGameMode = network.UserGameMode = Mode;
        data.puzzleSelect = GameController.Instance.TotalPuzzles = Room.Pieces;
        data.puzzleMode = Room.Rotates ? 1 : 0;
        network.RoomType = Room.Index.ToString(CultureInfo.InvariantCulture);
        network.MaxPlayersPerRoom = (byte)Room.Players;
    }
}
