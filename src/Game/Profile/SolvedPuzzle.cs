using System.Reflection;

namespace Pexlor;

/// <summary>A solo puzzle that was just solved, of whatever kind, and what it counts towards.</summary>
public readonly record struct SolvedPuzzle(int Pieces, bool Rotates)
{
    private AchievementId? SizeAchievement => Pieces switch
    {
        24 => Rotates ? AchievementId.Solved24Rotated : AchievementId.Solved24,
        35 => Rotates ? AchievementId.Solved35Rotated : AchievementId.Solved35,
        70 => Rotates ? AchievementId.Solved70Rotated : AchievementId.Solved70,
        140 => Rotates ? AchievementId.Solved140Rotated : AchievementId.Solved140,
        176 => Rotates ? AchievementId.Solved176Rotated : AchievementId.Solved176,
        280 => Rotates ? AchievementId.Solved280Rotated : AchievementId.Solved280,
        630 => Rotates ? AchievementId.Solved630Rotated : AchievementId.Solved630,
        _ => null,
    };

    private PropertyInfo? Counter => typeof(UserProfileData).GetProperty($"_{Pieces}Piece{(Rotates ? "Rotate" : "Normal")}Win");

    /// <summary>The wins of all sizes and modes together.</summary>
    public static int WinsOf(UserProfileData data) =>
        Constants.PieceCounts.Prepend(15).Sum(pieces => new SolvedPuzzle(pieces, false).Wins(data) + new SolvedPuzzle(pieces, true).Wins(data));

    /// <summary>The awards that gain one point, besides those that only puzzles of its kind count for.</summary>
    public IEnumerable<AchievementId> Raises()
    {
        yield return AchievementId.PuzzlesSolved;
        yield return AchievementId.SolvingStreak;
        if (SizeAchievement is { } size)
        {
            yield return size;
        }
    }

    /// <summary>Raises the record's win counter for this size and mode, where it has one.</summary>
    public void CountWin(UserProfileData data) => Counter?.SetValue(data, Wins(data) + 1);

    /// <summary>How many of this size and mode the record counts.</summary>
    public int Wins(UserProfileData data) => (int?)Counter?.GetValue(data) ?? 0;
}
