namespace Pexlor;

/// <summary>How far a level and a purse reach along the row of rooms.</summary>
public static class RoomReach
{
    /// <summary>The last room whose level is not above this one; -1 when there is none.</summary>
    public static int LastByLevel(IEnumerable<int> unlockLevels, int level) => unlockLevels.Count(needed => needed <= level) - 1;

    /// <summary>The dearest reached room that can be paid for. Whoever can pay for all of them, or for none, starts at the first.</summary>
    public static int StartPage(List<MatchRoom> rooms, int coins, int lastReached) =>
        Math.Max(0, Math.Min(rooms.FindIndex(room => coins < room.Stake) - 1, lastReached));

    /// <summary>The rooms of a challenge: both must be able to pay, and the friend must have reached them unless they are a VIP, as the player is.</summary>
    public static List<MatchRoom> SharedWith(UserProfileData friend, int ownCoins) =>
    [
        .. MatchRoom.Offered(2).TakeWhile(room =>
            Math.Min(ownCoins, friend.CoinBalance) >= room.Stake && (friend.IsVIPUser || room.Index <= LastByLevel(MatchRoom.UnlockLevels(2), friend.UserRank))),
    ];
}
