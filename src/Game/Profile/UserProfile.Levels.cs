namespace Pexlor;

// Experience, levels and leagues.
public sealed partial class UserProfile
{
    /// <summary>Raised once for each gain that brings one or more levels, after their coins are credited.</summary>
    public static event Action<LevelRise>? OnLevelUp;

    /// <summary>The levels, and coins, that the level-up screen is to show.</summary>
    public LevelRise LastLevelRise { get; private set; }

    /// <summary>A level-up screen is due or open; the screen clears this when it closes.</summary>
    public bool isCalledLevelUpScreen { get; set; }

    /// <summary>Coins that are credited, but that a match's result or the new level after it has yet to count in. What opens over the result leaves them out of its balance.</summary>
    public int CoinsToCome { get; set; }

    public int GetRoomXPPoints(int roomNo, string roomStatus) => Experience.ForMatch(roomNo, roomStatus == "won", userData.XPMultiplier);

    /// <summary>Adds the given points, or else those of a match; new levels and their coins are saved in the same step.</summary>
    public void CalculateAndUpdateXPPoints(int roomNo, string roomStatus, int xpPointsNotInRoom) => Step(() =>
    {
        var rise = Experience.Add(userData, xpPointsNotInRoom > 0 ? xpPointsNotInRoom : GetRoomXPPoints(roomNo, roomStatus));
        UpdateUserDataInXml(AWSUpdateProfile.All);
        if (!rise.Happened)
        {
            return;
        }

        AddCoins(rise.Coins);
        UpdateAchievementsProgress(AchievementId.LevelReached, rise.To, ResetValue: true);
        LastLevelRise = isCalledLevelUpScreen ? LastLevelRise with { To = rise.To } : rise;
        isCalledLevelUpScreen = true;
        Announce(() => OnLevelUp?.Invoke(rise));
    });
}
