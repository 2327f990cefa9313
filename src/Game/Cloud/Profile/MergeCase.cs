namespace Pexlor;

/// <summary>Which side of a merge is ahead: by level, then by experience, then by who knows something that the other does not.</summary>
/// <param name="IsOwnRow">The row is the one that the profile has been writing.</param>
/// <param name="TakesRow">The row is ahead.</param>
/// <param name="IsGuests">The profile was a guest's, who signs in to an account that has a row: the two add up.</param>
public readonly record struct MergeCase(bool IsOwnRow, bool TakesRow, bool IsGuests = false)
{
    /// <param name="isUnsent">Whether the profile holds progress that its own row may lack.</param>
    /// <param name="hasMetRow">Whether the profile has been in step with its own row. One that was reset or lost has not, and a first win must not put it ahead.</param>
    public static MergeCase Of(UserProfileData row, UserProfileData local, bool isOwnRow, bool isUnsent, bool hasMetRow)
    {
        var lead = (row.UserRank, row.currentLevelAchievedExPoints).CompareTo((local.UserRank, local.currentLevelAchievedExPoints));
        return new(isOwnRow, TakesRow: isOwnRow ? !hasMetRow || lead > 0 || (lead == 0 && !isUnsent) : row.UserRank >= local.UserRank);
    }
}
