namespace Pexlor;

/// <summary>A player's profile, ours or another's; each property is named like its attribute in the cloud row.</summary>
public sealed record UserProfileData
{
    // Identity
    public string? UniqueId { get; set; }
    public string FacebookId { get; set; } = SocialGraph.NoAccount;
    public string UserName { get; set; } = "NA";
    public string UserNickName { get; set; } = "";

    // Standing and balances
    public int UserRank { get; set; }
    public string? CompletedAchievementIds { get; set; }
    public float TotalPlayedTime { get; set; }
    public float AveragePlayedTime { get; set; }
    public int TicketBalance { get; set; }
    public int CoinBalance { get; set; }
    public int HintPowerCount { get; set; }
    public int WinningCoins { get; set; }
    public int MatchPlayed { get; set; }

    // Wins
    public int _15PieceNormalWin { get; set; }
    public int _24PieceNormalWin { get; set; }
    public int _35PieceNormalWin { get; set; }
    public int _70PieceNormalWin { get; set; }
    public int _140PieceNormalWin { get; set; }
    public int _176PieceNormalWin { get; set; }
    public int _280PieceNormalWin { get; set; }
    public int _630PieceNormalWin { get; set; }
    public int _840PieceNormalWin { get; set; }
    public int _15PieceRotateWin { get; set; }
    public int _24PieceRotateWin { get; set; }
    public int _35PieceRotateWin { get; set; }
    public int _70PieceRotateWin { get; set; }
    public int _140PieceRotateWin { get; set; }
    public int _176PieceRotateWin { get; set; }
    public int _280PieceRotateWin { get; set; }
    public int _630PieceRotateWin { get; set; }
    public int _840PieceRotateWin { get; set; }
    public int PieceModeWins { get; set; }
    public int TimeModeWins { get; set; }
    public int WinStrike { get; set; }
    public int FourPlayerWinStrike { get; set; }

    // Where coins and tickets came from and went
    public int SpentCoins { get; set; }
    public int FreeCoins { get; set; }
    public int PurchasedCoins { get; set; }
    public int SpentTickets { get; set; }
    public int FreeTickets { get; set; }
    public int PurchasedTickets { get; set; }
    public int TotalAdSeen { get; set; }

    // Experience
    public float XPMultiplier { get; set; } = 1;
    public int currentLevelAchievedExPoints { get; set; }
    public int LastLevelRequiredXPPoints { get; set; } = 8500;

    // Belongings; lists are ids joined by "_"
    public int AvtarId { get; set; }
    public string? UnlockAvtarId { get; set; }
    public string? UnlockBackgroundId { get; set; }
    public string? UnlockAvtarFramId { get; set; }

    // Granted by the server and not yet applied
    public int CoinsToAdd { get; set; }
    public int TicketsToAdd { get; set; }

    // How much of all the server's grants so far the balances contain
    public int GrantedCoinsBooked { get; set; }
    public int GrantedTicketsBooked { get; set; }

    // Records
    public int TotalInApps { get; set; }
    public int LastUnlockRoom { get; set; }
    public int LastUnlockRoomFourPlayer { get; set; }
    public int LongestCombo { get; set; }
    public int LongestStreak { get; set; }

    // The installation and its use
    public string? Version { get; set; }
    public string? InstalledVersion { get; set; }
    public string? Platform { get; set; }
    public string? LastPlayedDate { get; set; }
    public string? LastOpenTime { get; set; }
    public string? DeviceInfo { get; set; }
    public int ShopOpenCount { get; set; }
    public string? AdvertisingId { get; set; }
    public string? PushNotificationId { get; set; }
    public string? LanguageCode { get; set; }
    public string? FirstplayedDate { get; set; }
    public string? FirstOpenTime { get; set; }
    public int TotalPlayingDays { get; set; }
    public int ActivePlayingDays { get; set; }
    public int SessionCount { get; set; }
    public string? UpdatedDateTime { get; set; }
    public string? CountryCode { get; set; }
    public string? RewardEndTime { get; set; }
    public string? SubscribeType { get; set; }

    // Games played
    public int UserPlayedAgainestAIPlayer { get; set; }
    public int _24PieceNormalMatchPlayedCount { get; set; }
    public int _35PieceNormalMatchPlayedCount { get; set; }
    public int _70PieceNormalMatchPlayedCount { get; set; }
    public int _140PieceNormalMatchPlayedCount { get; set; }
    public int _176PieceNormalMatchPlayedCount { get; set; }
    public int _35PieceRotateMatchPlayedCount { get; set; }
    public int _70PieceRotateMatchPlayedCount { get; set; }
    public int _140PieceRotateMatchPlayedCount { get; set; }
    public int _176PieceRotateMatchPlayedCount { get; set; }
    public int PuzzleShareCount { get; set; }
    public int DailyPuzzleCount { get; set; }

    // VIP perks and music
    public bool IsVIPUser { get; set; }
    public int VIPAvtarId { get; set; } = 1;
    public string? UnlockTrackIds { get; set; }

    // Consent
    public bool GDPR_user { get; set; }
    public bool ads_personalized_status { get; set; }
    public bool ads_personalized_modified { get; set; }
    public string? ads_personalized_timeStamp { get; set; }
    public string? delete_request_timestamp { get; set; }
    public string? delete_request_current_timestamp { get; set; }
    public bool delete_request_status { get; set; }
}
