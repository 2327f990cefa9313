using static Pexlor.AchievementId;

namespace Pexlor;

/// <summary>Which achievements the player is shown.</summary>
public static class AchievementListing
{
    // Goals that this game can raise. The others stay in the file, counting, until their part of the game arrives.
    private static readonly HashSet<AchievementId> WithinReach =
    [
        ShortTournaments, LongTournaments,
        MatchesWon, Matches24Won, Matches35Won, StrongerOpponentsBeaten, WinningStreak, CoinsWon, LevelReached,
        PuzzlesSolved, ClassicPuzzlesSolved, SolvingStreak, LongestStreak, LongestCombo,
        OwnPuzzlesSolved, Daily24, Daily35, Daily70, Daily24Rotated, Daily35Rotated, Daily70Rotated,
        Solved24, Solved35, Solved70, Solved140, Solved176, Solved280, Solved630,
        Solved24Rotated, Solved35Rotated, Solved70Rotated, Solved140Rotated, Solved176Rotated, Solved280Rotated, Solved630Rotated,
        BackgroundsUnlocked, BackgroundsBoughtWithCoins, TicketsCollected, RewardsCollected,
        PicturesBoughtWithCoins, PicturesBoughtWithTickets, PicturesUnlockedByVideo, CountryPuzzlesSolved,
        SignedIn,
        FreeCoinsCollected, CoinRewards, TicketVideos, AvatarsUnlocked, ProfileOpened, TracksPlayed,
        ChestsOpened, ChestStreak,
    ];

    /// <summary>A goal out of reach still shows once it has a reward waiting or collected.</summary>
    public static bool IsListed(Achievements achievement) =>
        achievement.isShow && (WithinReach.Contains(achievement.Id) || achievement.CanCollect || achievement.star > 0);
}
