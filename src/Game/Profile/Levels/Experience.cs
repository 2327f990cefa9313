namespace Pexlor;

/// <summary>How experience points are earned and turn into levels.</summary>
public static class Experience
{
    private static readonly (int Won, int Lost)[] Rooms =
        [(49, 10), (126, 25), (257, 51), (631, 126), (1105, 221), (1263, 505), (1579, 631), (2234, 714), (2889, 796)];

    /// <summary>The points of a match in room 1 to 9; none in any other.</summary>
    public static int ForMatch(int room, bool won, float multiplier)
    {
        var points = Rooms.ElementAtOrDefault(room - 1);
        return (int)MathF.Round((won ? points.Won : points.Lost) * multiplier);
    }

    /// <summary>Adds points, carrying what is left over into each next level. On the last level the bar fills and stays full.</summary>
    public static LevelRise Add(UserProfileData data, int points)
    {
        var from = data.UserRank;
        var total = (long)data.currentLevelAchievedExPoints + Math.Max(points, 0);
        while (data.UserRank < LevelTable.LastLevel && total >= LevelTable.XpToLeave(data.UserRank))
        {
            total -= LevelTable.XpToLeave(data.UserRank);
            data.UserRank++;
            data.XPMultiplier = League.Of(data.UserRank).Multiplier;
        }

        data.LastLevelRequiredXPPoints = LevelTable.XpToLeave(data.UserRank);
        data.currentLevelAchievedExPoints = (int)Math.Min(total, data.LastLevelRequiredXPPoints);
        return new LevelRise(from, data.UserRank);
    }
}
