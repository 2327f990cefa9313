namespace Pexlor;

/// <summary>The ways between the home, the rooms and the search.</summary>
public static class MatchFlow
{
    public const string RoomsForTwo = "SelectRoomScreen";
    public const string RoomsForFour = "SelectRoomScreenFourPlayer";
    public const string SearchScreen = "opponentFindScreen";

    /// <summary>Sets what the next match is to be. The room stays at the place where the player was last.</summary>
    public static void Choose(GameMode mode, MultiplayerType type)
    {
        var rooms = MatchRoom.All(type == MultiplayerType.FourPlayer ? 4 : 2);
        new MatchPlan(mode, rooms.ElementAtOrDefault(MatchPlan.Present.Room.Index) ?? rooms[0]).Choose();
    }

    public static void OpenRooms(GameMode mode, MultiplayerType type)
    {
        Choose(mode, type);
        BackToRooms();
    }

    /// <summary>Opens the rooms of the present mode and number of players, unless a choice of rooms is on top already.</summary>
    public static void BackToRooms()
    {
        if (!StackManager.Instance.PeekScreenName().Contains(RoomsForTwo, StringComparison.Ordinal))
        {
            StackManager.Instance.SpawnUIScreen(MatchPlan.Present.Room.IsForFour ? RoomsForFour : RoomsForTwo);
        }
    }

    /// <summary>Looks for the opponent. The caller has made sure that the fee can be paid; it is taken when the board loads.</summary>
    public static void Search(MatchPlan plan)
    {
        plan.Choose();
        StackManager.Instance.SpawnUIScreen(SearchScreen);
    }

    /// <summary>Meets a friend in a room that admits only the two. Both choose the same <paramref name="room"/>, and one of them is the host.</summary>
    public static void MeetFriend(MatchFriend friend, MatchRoom room) => Search(new(GameMode.PieceBase, room) { Friend = friend });
}
