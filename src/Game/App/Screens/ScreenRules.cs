namespace Pexlor;

/// <summary>Screens that the stack knows by name. A new screen says the same through its <see cref="ScreenStyle"/>.</summary>
internal static class ScreenRules
{
    /// <summary>Overlays that leave the screen directly beneath them as it is.</summary>
    public static readonly HashSet<string> ScreensToIgnoreWhileHide =
    [
        "FreeImageText", "greatJob", "help_anim", "help_anim-rotate", "help_anim_1", "help_anim_Multi", "HelpDeletePhotos",
        "PersonalizeOfferTemsPolicyConfirmation", "PinchZoomHelp", "StarPopup", "SyncCompleted", "youWinScreen",
    ];

    /// <summary>Screens that hide the home screen, which otherwise stays alive under popups.</summary>
    /// <remarks>The resume offer is not among them: it comes before the home has its pictures, and would stand on a still of empty cards.</remarks>
    public static readonly HashSet<string> EpisodeScreensHide =
    [
        "AchievementScreen", "AddNickNamePopup", "Chest_StartUnlock", "ChestRewardScreen", "Congratulation_Leaderboard",
        "Connection-Lost", "CreateOwnPuzzlePopup", "DailyPuzzlePopup", "DateTimeInAccurate", "DiscoveryCameraScreen",
        "DiscoveryOffline", "DownloadConfirmationPopup", "DynamicLinkDownload", "DynamicLinkExpired", "EnterName",
        "FreeCoinPopup", "GDPRPopup", "InformationScreenFilter", "LastWeekResultScreen", "LeaderBoard",
        "LeaderBoardTournamentOver", "LevelTournament_15_Intro", "LevelTournament_15_LevelReward", "LevelTournament_15_Rewards",
        "LevelTournament_15_Start", "LevelTournament_15_Waiting", "LevelTournament_7_Intro", "LevelTournament_7_Rewards",
        "LevelTournament_7_Start", "LevelTournament_7_Waiting", "LevelTournament_Loss", "LevelTournamentContainer",
        "MoreGamesMainMenu", "MoreGamesOfflineFinal", "MultiplayerImagesDownloadPopup", "NoVideosAvailable",
        "NoVideosCoinBuyImage", "opponentFindScreen", "PersonalizeDeleteNotice", "PersonalizeOfferAccept",
        "PuzzlePieceDisplayScreen", "PuzzlePieceScreen", "QuitConfirm-Game", "RateUsPopup", "Select-Difficulty-Filter",
        "SettingsScreen", "SupportScreen", "ThanksWatchingCoinPopup", "ThanksWatchingTicketPopup", "WatchMoreVideos",
        "WatchMoreVideosTickets", "weeklyCompetitionResult", "WeeklyCompetitionScreen", "WelcomeDailyPuzzlePopup", "WinnerScreen",
    ];

    public static ScreenKind UsualKind(string name) => name switch
    {
        StackManager.BoardName => ScreenKind.Board,
        StackManager.HomeName => ScreenKind.Page,
        _ => ScreensToIgnoreWhileHide.Contains(name) ? ScreenKind.Overlay : ScreenKind.Popup,
    };
}
