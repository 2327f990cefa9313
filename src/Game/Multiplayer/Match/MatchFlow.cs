namespace Pexlor;

/// <summary>The ways between the home, the rooms and the search.</summary>
public static class MatchFlow
{
    public const string RoomsForTwo = "SelectRoomScreen";
    public const string RoomsForFour = "SelectRoomScreenFourPlayer";
    public const string SearchScreen = "opponentFindScreen";

    /// <summary>Sets what the next match is to be.</summary>
    public static void Choose(GameMode mode, MultiplayerType type)
    {
        DataManagerScript.Instance.thisMultiplayerType = type;
        DataManagerScript.Instance.thisGameMode = NetworkManager.Instance.UserGameMode = mode;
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
            StackManager.Instance.SpawnUIScreen(NetworkManager.isFourPlayer ? RoomsForFour : RoomsForTwo);
        }
    }

    /// <summary>Looks for a match in <see cref="MatchRoom.Current"/>. The caller has made sure that the fee can be paid; it is taken when the board loads.</summary>
    /// <param name="rematch">Against the same person, in the room that both still sit in.</param>
    public static void Search(bool rematch = false)
    {
        GameController.Instance.doRematch = rematch;
        MatchRoom.Current.Choose();
        StackManager.Instance.SpawnUIScreen(SearchScreen);
    }

    /// <summary>Meets a friend in a room that admits only the two. Both choose the same <paramref name="room"/>, and one of them is the host.</summary>
    /// <param name="friendId">The friend's user id at the room service.</param>
    /// <param name="picture">The host's own picture, which the guest is sent; without one, the next match picture.</param>
    public static void MeetFriend(string friendId, bool isHost, MatchRoom room, Texture? picture = null)
    {
        var profile = UserProfile.Instance;
        (profile.playWithFriends, profile.friendsIsMaster, profile.friendsFBID) = (true, isHost, friendId);
        DataManagerScript.Instance.friendsChallengeSprite = picture;
        Choose(GameMode.PieceBase, MultiplayerType.TwoPlayer);
        room.Choose();
        Search();
    }
}
