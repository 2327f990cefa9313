namespace Pexlor;

/// <summary>Lasting facts about the player that the analytics record.</summary>
public enum UserProperty
{
    EventPlayers,
    AdWatcher,
    RescueUser,
    current_level,
    last_episode_unlock,
    user_pay_type,
    Video_Watcher,
    Adwatcher_AVG,
    Levelcomplete,
    Reward_Video_Watcher,
    Rescue_Video_Watcher,
    Banner_Ad_Clicker,
    Interstitial_Ad_Clicker,
    Ads_UserType,
    GDPR_UserType,
    Leaderboard_Pieces_Open,
}
