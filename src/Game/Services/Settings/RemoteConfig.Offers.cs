namespace Pexlor;

// Settings of videos, prompts and cross-promotion.
public sealed partial class RemoteConfig
{
    [Remote(Mirror = "InAppUpdate_SessionCount", Restored = true, HasEffect = false)] public int inappudpate_sessioncount = 5;
    [Remote(HasEffect = false)] public bool EnableAppsflyerAndroid = true;
    [Remote(HasEffect = false)] public bool EnableAppsflyerIOS = true;
    [Remote(HasEffect = false)] public bool EnableFbAnalyticsIOS = true;
    [Remote] public bool EnableFbAnalyticsAndroid = true;
    [Remote(Mirror = "solo_category_1", HasEffect = false)] public string ads_solo_category_1 = "gamecompleteAction@1,2";
    [Remote(Mirror = "solo_category_2", HasEffect = false)] public string ads_solo_category_2 = "gamecompleteAction@1,2";
    [Remote(Mirror = "multi_category_1", HasEffect = false)] public string ads_multi_category_1 = "cantPlay@1,2";
    [Remote(Mirror = "multi_category_2", HasEffect = false)] public string ads_multi_category_2 = "cantPlay@1,2";
    [Remote(Mirror = "solo_adType", HasEffect = false)] public string ads_solo_adtype = "0";
    [Remote(Mirror = "multi_adType", HasEffect = false)] public string ads_multi_adtype = "0";
    [Remote("ads_multi_category_changeFrom")] public int multi_splitCategoryValueFrom = 140;
    [Remote("ads_solo_category_changeFrom")] public int solo_splitCategoryValueFrom = 140;
    [Remote(Mirror = "IsInterstitialAdsEnabled")] public bool ads_interstitial_enabled = true;
    [Remote(Mirror = "abtest_gc_enable", HasEffect = false)] public int abtest_gc_enable = 1;
    [Remote(Mirror = "BannerAdsEnabled", HasEffect = false)] public bool bannerads_enable = true;
    [Remote] public int gameupdate_coin = 50;
    [Remote] public string review_page_url = "";
    [Remote] public string update_page_url = "";
    [Remote] public string other_games_store_url = "";
    [Remote(Absent = "10")] public int total_watchvideoforcoins_persession = 4;
    [Remote(Absent = "10")] public int total_watchvideofortickets_persession = 4;
    [Remote(HasEffect = false)] public int doshowbanneradsin_episodescreen;
    [Remote("rate_popup_freq_session", Absent = "8,20,50")] public List<int> rate_popup_freq_sessionList = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
    [Remote("rate_popup_freq_multiplayer_win", Absent = "3,25,65")] public List<int> rate_popup_freq_multiplayer_winList = [1, 2, 3, 4, 5, 6];
    [Remote("rate_popup_freq_singleplayer_win", Absent = "2,20,50")] public List<int> rate_popup_freq_singleplayer_winList = [1, 2, 4, 5, 6];
    [Remote("ios_default_rate_popup_freq_multiplayer_win", HasEffect = false)] public List<int> ios_default_rate_popup_freq_multiplayer_winList = [5, 15, 100];
    [Remote("ios_default_rate_popup_freq_singleplayer_win", HasEffect = false)] public List<int> ios_default_rate_popup_freq_singleplayer_winList = [5, 15, 50];
    [Remote(HasEffect = false)] public int ads_paying_days_interval = 3;
    [Remote(Mirror = "rateus_popup_enable_pp", HasEffect = false)] public int rateus_popup_enable;
    [Remote(Absent = "0", Mirror = "abtest_rateus_good_bad_pp", HasEffect = false)] public int abtest_rateus_good_bad = 1;
    [Remote(Mirror = "rateus_disable_session_after_dislike_pp", HasEffect = false)] public int rateus_disable_session_after_dislike = 8;
    [Remote(Absent = "2", Mirror = "rateus_disable_forever_after_dislike_pp", HasEffect = false)] public int rateus_disable_forever_after_dislike = 5;
    [Remote(Absent = "2", Mirror = "rateus_disable_forever_after_notnow_pp", HasEffect = false)] public int rateus_disable_forever_after_notnow = 5;
    [Remote(HasEffect = false)] public int levelcompleteshow_rateusstarpopup_count = 3;
    [Remote(Mirror = "SpotAd_Download_Start_SessionCount", Restored = true)] public int SpotAd_Download_Start_SessionCount = 3;
    [Remote(HasEffect = false)] public int spotad_housead_type_gameplay = 1;
    [Remote(HasEffect = false)] public int spotad_housead_landscapebanner_change_speed = 10;
    [Remote] public string spotad_swipeanimation_speed = "6";
    [Remote(HasEffect = false)] public string spotad_housead_type_popup = "0";
    [Remote(Mirror = "video_ads_expire_time_pp", Restored = true)] public int video_ads_expire_time = 60;
    [Remote(Mirror = "video_ads_loading_time_pp", Restored = true)] public int video_ads_loading_time = 3;
    [Remote(Mirror = "ab_ads_inter_cap_sec", Restored = true, HasEffect = false)] public int ab_ads_inter_cap_sec = 180;
    [Remote(Mirror = "AllVideoBtnOnOff", Restored = true)] public int AllVideoBtnOnOff = 1;
}
