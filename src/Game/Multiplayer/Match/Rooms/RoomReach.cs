namespace Pexlor;

/// <summary>How far a level and a purse reach along the row of rooms.</summary>
public static class RoomReach
{
    /// <summary>The last room whose level is not above this one; -1 when there is none.</summary>
    public static int LastByLevel(IEnumerable<int> unlockLevels, int level) => unlockLevels.Count(needed => needed <= level) - 1;

    /// <summary>The last room that the player has reached, now or at a higher level before.</summary>
    public static int Last(int players)
    {
        var player = UserProfile.Instance.userData;
        return Math.Max(players == 4 ? player.LastUnlockRoomFourPlayer : player.LastUnlockRoom, LastByLevel(MatchRoom.UnlockLevels(players), player.UserRank));
    }

    /// <summary>The last room that the player has seen as reached.</summary>
    public static int LastPresented(int players) => Prefs.GetInt(PresentedKey(players), Last(players));

    public static string PresentedKey(int players) => players == 4 ? LevelUpScreen.RoomForFourKey : LevelUpScreen.RoomKey;

    /// <summary>
    /// The room at which the list opens, and whose prize the home names: the dearest reached one that can be paid for. Whoever can pay for all of them, or for
    /// none, starts at the first. Asking notes nothing.
    /// </summary>
    public static MatchRoom? ShownFirst(int players)
    {
        // On the first visit with a new room, the row opens just before it.
        var last = LastPresented(players) < Last(players) ? Last(players) - 1 : Last(players);
        var rooms = MatchRoom.Offered(players);
        return rooms.ElementAtOrDefault(Math.Max(0, Math.Min(rooms.FindIndex(room => UserProfile.CoinBalance < room.Stake) - 1, last)));
    }

    /// <summary>The rooms of a challenge: both must be able to pay, and the friend must have reached them unless they are a VIP, as the player is.</summary>
    public static List<MatchRoom> SharedWith(UserProfileData friend, int ownCoins) =>
    [
        .. MatchRoom.Offered(2).TakeWhile(room =>
            Math.Min(ownCoins, friend.CoinBalance) >= room.Stake && (friend.IsVIPUser || room.Index <= LastByLevel(MatchRoom.UnlockLevels(2), friend.UserRank))),
    ];
}
