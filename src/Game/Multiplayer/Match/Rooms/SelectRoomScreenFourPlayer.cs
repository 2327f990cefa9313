/*
 * Adapts the room choice to four seats with an unlock record of its own, and leaves any running
 * game before the shared setup runs.
 */
namespace Pexlor;

/// <summary>The rooms for four players.</summary>
public sealed class SelectRoomScreenFourPlayer : SelectRoomScreen
{
    public override int Players => 4;

    protected override int LastUnlockRoom { get => Player.LastUnlockRoomFourPlayer; set => Player.LastUnlockRoomFourPlayer = value; }

    protected override void Wake()
    {
        GameManager.CurrentGameState = GameStates.RoomSelectionScreen;
        NetworkManager.ExitFromRunningGame();
        base.Wake();
    }
}
