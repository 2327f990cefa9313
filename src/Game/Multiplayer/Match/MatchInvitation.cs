namespace Pexlor;

/// <summary>On every second result of a solo puzzle, a side button leads to the rooms.</summary>
public sealed class MatchInvitation : Component
{
    protected override void Enable() => welldoneScreen.OnOpened += OnResultOpened;

    protected override void Disable() => welldoneScreen.OnOpened -= OnResultOpened;

    private static void OnResultOpened(welldoneScreen result, FinishedPuzzle finished)
    {
        if (result.Invitation == ResultInvitation.Multiplayer && result.Invite("Match/ResultButton", "multiplayer_show")?.Get<Button>() is { } button)
        {
            button.OnClick += () => OnSelectRoomsButtonPressed(result);
        }
    }

    private static void OnSelectRoomsButtonPressed(welldoneScreen result)
    {
        welldoneScreen.LogSelection("multiplayer_click");
        StackManager.Instance.Close(result.Node);
        EpisodeScreen.Instance?.DestroyOtherScreen();
        MatchFlow.OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);
    }
}
