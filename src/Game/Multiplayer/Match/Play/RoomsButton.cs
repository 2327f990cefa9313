namespace Pexlor;

/// <summary>In the menu of a solo puzzle: saves it, and leads to the rooms.</summary>
public sealed class RoomsButton : Component
{
    private GamePlay Game => Node.GetAbove<GamePlay>()!;

    protected override void Start() => Node.ActiveSelf = !Game.Kind.IsMatch && Game.Kind.IsSaved;

    private void OnSelectRoomsButtonPressed()
    {
        var game = Game;
        game.SaveGame();
        if (!game.gameComplete && UnsavedWork.IsSavedOrAsk("txt_leave", () => Leave(game)))
        {
            Leave(game);
        }
    }

    private static void Leave(GamePlay game)
    {
        game.onExit(removeOtherScreen: true);
        if (StackManager.Instance.Find(StackManager.HomeName) is { } home)
        {
            StackManager.Instance.CloseAbove(home);
        }

        MatchFlow.OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);
    }
}
