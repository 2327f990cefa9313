using static Pexlor.AchievementId;

namespace Pexlor;

/// <summary>The sign of an achievement: an icon, a colour of the theme, and the piece count that it is about, if any.</summary>
public sealed record AchievementEmblem(string Icon, string Tint, int? Pieces = null)
{
    private static readonly Dictionary<AchievementId, AchievementEmblem> All = new()
    {
        [PuzzlesSolved] = new("puzzle-heart", "green"),
        [SolvingStreak] = new("calendar-check", "green"),
        [LongestStreak] = new("fire", "red"),
        [LongestCombo] = new("flash", "purple"),
        [Solved24] = new("puzzle", "blue", Pieces: 24),
        [Solved35] = new("puzzle", "blue", Pieces: 35),
        [Solved70] = new("puzzle", "blue", Pieces: 70),
        [Solved140] = new("puzzle", "blue", Pieces: 140),
        [Solved176] = new("puzzle", "blue", Pieces: 176),
        [Solved280] = new("puzzle", "blue", Pieces: 280),
        [Solved630] = new("puzzle", "blue", Pieces: 630),
        [Solved24Rotated] = new("rotate-right", "purple", Pieces: 24),
        [Solved35Rotated] = new("rotate-right", "purple", Pieces: 35),
        [Solved70Rotated] = new("rotate-right", "purple", Pieces: 70),
        [Solved140Rotated] = new("rotate-right", "purple", Pieces: 140),
        [Solved176Rotated] = new("rotate-right", "purple", Pieces: 176),
        [Solved280Rotated] = new("rotate-right", "purple", Pieces: 280),
        [Solved630Rotated] = new("rotate-right", "purple", Pieces: 630),
        [ClassicPuzzlesSolved] = new("image-multiple", "green"),
        [BackgroundsUnlocked] = new("palette", "pink"),
        [BackgroundsBoughtWithCoins] = new("table-furniture", "bark"),
        [TicketsCollected] = new("ticket", "pink"),
        [RewardsCollected] = new("trophy", "orange"),
        [LevelReached] = new("star", "orange"),
        [ProfileOpened] = new("account", "blue"),
        [AvatarsUnlocked] = new("emoticon-happy", "pink"),
        [TracksPlayed] = new("music", "pink"),
        [OwnPuzzlesSolved] = new("camera", "pink"),
        [CountryPuzzlesSolved] = new("earth", "blue"),
        [Daily24] = new("calendar-star", "orange", Pieces: 24),
        [Daily35] = new("calendar-star", "orange", Pieces: 35),
        [Daily70] = new("calendar-star", "orange", Pieces: 70),
        [Daily24Rotated] = new("calendar-sync", "orange", Pieces: 24),
        [Daily35Rotated] = new("calendar-sync", "orange", Pieces: 35),
        [Daily70Rotated] = new("calendar-sync", "orange", Pieces: 70),
        [PicturesBoughtWithCoins] = new("image-plus", "blue"),
        [PicturesBoughtWithTickets] = new("image-frame", "pink"),
        [PicturesUnlockedByVideo] = new("movie-open", "blue"),
        [FreeCoinsCollected] = new("gift", "orange"),
        [CoinRewards] = new("piggy-bank", "orange"),
        [TicketVideos] = new("ticket-confirmation", "pink"),
        [ChestsOpened] = new("treasure-chest", "orange"),
        [ChestStreak] = new("key", "orange"),
        [MatchesWon] = new("medal", "purple"),
        [Matches24Won] = new("flag-checkered", "purple", Pieces: 24),
        [Matches35Won] = new("flag-checkered", "purple", Pieces: 35),
        [Matches70Won] = new("flag-checkered", "purple", Pieces: 70),
        [Matches140Won] = new("flag-checkered", "purple", Pieces: 140),
        [StrongerOpponentsBeaten] = new("sword-cross", "purple"),
        [WinningStreak] = new("rocket-launch", "purple"),
        [CoinsWon] = new("cash-multiple", "purple"),
        [ShortTournaments] = new("stairs", "blue"),
        [LongTournaments] = new("image-filter-hdr", "blue"),
        [SignedIn] = new("account-group", "blue"),
        [Retired] = new("heart", "pink"),
    };

    public static AchievementEmblem Of(AchievementId id) => All.GetValueOrDefault(id) ?? All[RewardsCollected];
}
