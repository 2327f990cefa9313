namespace Pexlor;

/// <summary>The ways between the home, the rooms and the search.</summary>
public static class MatchFlow
{
    public const string RoomsForTwo = "SelectRoomScreen";
    public const string RoomsForFour = "SelectRoomScreenFourPlayer";
    public const string SearchScreen = "opponentFindScreen";

    public static void OpenRooms(GameMode mode, MultiplayerType type)
    {
        DataManagerScript.Instance.thisMultiplayerType = type;
        NetworkManager.Instance.UserGameMode = mode;
        BackToRooms();
    }

    /// <summary>Opens the rooms of the present mode and number of players, unless a choice of rooms is on top already.</summary>
    public static void BackToRooms()
    {
        if (!StackManager.Instance.PeekScreenName().Contains(RoomsForTwo, StringComparison.Ordinal))
        {
            StackManager.Instance.SpawnUIScreen(NetworkManager.isFourPlayer ? RoomsForFour : RoomsForTwo);
        }
    }

    /// <summary>Looks for a match in <see cref="MatchRoom.Current"/>. The caller has made sure that the fee can be paid; it is taken when the board loads.</summary>
    /// <param name="rematch">Against the same opponent: a person in the room that both still sit in, or the computer.</param>
    public static void Search(bool rematch = false)
    {
        GameController.Instance.doRematch = rematch;
        MatchRoom.Current.Choose();
        StackManager.Instance.SpawnUIScreen(SearchScreen);
    }
}
