namespace Pexlor;

/// <summary>Which side of a merge is ahead: by level, then by experience, then by who knows something that the other does not.</summary>
public readonly record struct MergeCase(bool IsOwnRow, bool TakesRow, bool IsTie, bool KeepsHints)
{
    /// <param name="isUnsent">Whether the profile holds progress that its own row may lack.</param>
    public static MergeCase Of(UserProfileData row, UserProfileData local, bool isOwnRow, bool isUnsent)
    {
        if (!isOwnRow || row.UserRank > local.UserRank)
        {
            return new(isOwnRow, TakesRow: row.UserRank >= local.UserRank, IsTie: false, KeepsHints: false);
        }

        var isTie = row.UserRank == local.UserRank && row.currentLevelAchievedExPoints >= local.currentLevelAchievedExPoints;
        return new(isOwnRow, TakesRow: isTie && !isUnsent, isTie, KeepsHints: isUnsent);
    }
}
