namespace Pexlor;

// Settings of the picture catalogue.
public sealed partial class RemoteConfig
{
    [Remote] public bool disc_multiplayerbanner_enable;
    [Remote] public string disc_subfreesubcat_price = "12,2";
    [Remote] public int disc_subfreeimage_count = 20;
    [Remote(Absent = "0")] public int LastPuzzleCompleted_banner = -1;
    [Remote(HasEffect = false)] public string video_event_enddate = "2019-04-30 12:50:54";
    [Remote(Absent = "60", HasEffect = false)] public int video_event_timer = 2;
    [Remote(HasEffect = false)] public int video_event_totaltime = 24;
    [Remote(HasEffect = false)] public int video_event_flag = 1;
    [Remote(Absent = "2,1,3,0")] public string discwelldonescreen_imagepriority = "1,2,3,0";
    [Remote(Absent = "15")] public int discwelldonescreen_displayimagecount = 10;
    [Remote(HasEffect = false)] public string disc_ticketvalue_ab_test = "10";
    [Remote(HasEffect = false)] public string disc_coinvalue_ab_test = "50";
    [Remote] public bool disc_shufflecatgory = true;
    [Remote] public bool disc_doshowrelatedcategory = true;
    [Remote] public int disc_relatedcategory_count = 2;
    [Remote] public int disc_showdownloadedcategory_count = -1;
    [Remote(HasEffect = false)] public int disc_watchvideoeventimg_count = 1;
    [Remote(Absent = "1", HasEffect = false)] public int disc_premiumflag_ab_test = 5;
    [Remote] public float disc_banner_delay = 4;
    [Remote(Absent = "10")] public int discscrollimage_limit = 7;
    [Remote(HasEffect = false)] public int discountscrollimage_limit = 10;
    [Remote(HasEffect = false)] public int disc_newsubfreeimage_count = 10;
}
