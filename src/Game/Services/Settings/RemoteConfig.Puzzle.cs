namespace Pexlor;

// Settings of playing a puzzle and what it pays.
public sealed partial class RemoteConfig
{
    [Remote("coinValueWithRotate")] public List<int> coinValueWithRotateList = [20, 25, 30, 35, 40, 45, 50, 55];
    [Remote("coinValueWithoutRotate")] public List<int> coinValueWithoutRotateList = [15, 20, 25, 30, 35, 40, 45, 50];
    [Remote("vip_dailychestrewards_coins", HasEffect = false)] public string VIP_DailyChestRewards_Coin = "50,75";
    [Remote("vip_dailychestrewards_tickets", HasEffect = false)] public string VIP_DailyChestRewards_Tickets = "1,3";
    [Remote] public float PreviewImgAlphaValue = 0.2f;
    [Remote(Mirror = "chest_puzzle_imagedownload_count")] public int chest_puzzle_imagedownload_count = 3;
    [Remote(Mirror = "ab_sc_or_bgt", Restored = true, HasEffect = false)] public int ab_sc_or_bgt = 1;
    [Remote(Mirror = "ab_time_scale", Restored = true)] public int ab_time_scale = 1;
    [Remote(Mirror = "abtest_gameplay_pinchzoom_help", Restored = true)] public int abtest_gameplay_pinchzoom_help = 1;
    [Remote(Mirror = "HintPower_Coin_ShopValue", Restored = true)] public string HintPower_Coin_ShopValue = "Video_1,100_3,150_5,250_10";

    /// <summary>Which board views exist: 0 in parts, 1 whole with zoom, 2 the player chooses.</summary>
    [Remote] public int abtest_old_new_both_gameplay_flow;

    /// <summary>The view in use: 0 in parts, 1 whole. It follows the setting above, then the player's choice.</summary>
    public int abtest_gameplay_flow;
}
