namespace Pexlor;

// Settings of the home screen and personal puzzles.
public sealed partial class RemoteConfig
{
    [Remote(Mirror = "ownpuzzle_status_pp", Restored = true)] public int ownpuzzle_status;
    [Remote(Mirror = "ownpuzzle_camera_status_pp", Restored = true)] public int ownpuzzle_camera_status;
    [Remote(Mirror = "ownpuzzle_gallery_status_pp", Restored = true)] public int ownpuzzle_gallery_status;
    [Remote(Mirror = "Discovery_session_frequencies", HasEffect = false)] public string discovery_open_session_count = "3,5,8";
    [Remote] public string share_link_url = "pexlor://puzzle";
    [Remote] public string store_page_url = "";
    [Remote] public string disclaimer_url = "";
    [Remote] public int DailyPuzzleMaxShowImageCount = 50;
    [Remote] public string ownpuzzle_popup_frequency = "15,75";
    [Remote("fbpopup_homescreen", Absent = "1,3,5,7")] public List<int> fbpopupFrequncyList = [1, 2, 4, 2];
    [Remote] public string faq_url = "";
    [Remote] public string more_apps_url = "";
    [Remote] public int deletephotohelp_limit = 50;
    [Remote] public int deletephotohelp_session_limit = 3;
    [Remote(HasEffect = false)] public int createownpuzzle_watchvideo_count = 1;
    [Remote(HasEffect = false)] public int defaultFreeOwnPuzzleCount = 2;
    [Remote(Mirror = "LeaderboardEnabled", Restored = true)] public int LeaderboardEnabled = 1;
}
