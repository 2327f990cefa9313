namespace Pexlor;

/// <summary>One line of any board.</summary>
public sealed class RankRow : Component
{
    private static readonly string[] GiftColors = ["orange", "inkSoft", "bark", "pink"];

    [Child("Rank")] private RankMark rank = null!;
    [Child("Avtar")] private Button portraitButton = null!;
    [Child("Avtar/Art")] private Image portrait = null!;
    [Child("Avtar/Level/Text")] private Text level = null!;
    [Child("Avtar/img_VIPBadge")] private Node crown = null!;
    [Child("Line/UserName")] private NameLabel userName = null!;
    [Child("Line/Score")] private Text score = null!;
    [Child("Line/Coin")] private Node coin = null!;
    [Child("Line/Reward")] private Node giftPlace = null!;
    [Child("Line/Reward/Bottom")] private Image gift = null!;

    public LeaderboardData Player { get; private set; } = null!;

    public Node Gift => gift.Node;

    public static SKColor GiftColor(int rank) => Theme.Color(GiftColors[Math.Clamp(rank, 1, GiftColors.Length) - 1]);

    /// <summary>Millions are shortened, to two decimals at most.</summary>
    public static string ScoreText(int score) => score > 999_999
        ? Math.Round(score / 1_000_000m, 2).ToString("0.##", Localisation.Numbers) + "M"
        : Math.Max(score, 0).ToString("N0", Localisation.Numbers);

    public static string? PortraitOf(LeaderboardData player) =>
        player.IsOwn ? UserProfile.Instance.playerDisplayImage : UserProfile.PortraitOf(player.AvtarId);

    public static string NameOf(LeaderboardData player) => player.IsOwn ? LocalizationExtention.GetTextFromID("txt_you") : player.UserName;

    /// <param name="player">Whom it shows.</param>
    /// <param name="prizes">Of a board of points, which shows gifts; any other counts coins and shows levels.</param>
    public void Show(LeaderboardData player, IReadOnlyList<Payout>? prizes = null)
    {
        Player = player;
        var hasGifts = prizes is not null;
        var hasScored = player.Score > 0;
        rank.Show(player.Rank, player.IsOwn, hasScored);
        portrait.Art = PortraitOf(player);
        portraitButton.Enabled = !hasGifts && Node.GetAbove<RankList>() is not null;
        level.Value = $"{player.CurrentLevel}";
        level.Node.Parent!.ActiveSelf = player.CurrentLevel > 0;
        crown.ActiveSelf = player.IsVipUser;
        userName.Show(NameOf(player));
        score.Value = ScoreText(player.Score);
        coin.ActiveSelf = !hasGifts;
        giftPlace.ActiveSelf = hasGifts;
        Gift.ActiveSelf = hasScored && Standings.PrizeOf(player.Rank, prizes ?? []) != default;
        gift.Color = GiftColor(player.Rank);
    }

    private void OnPressed() => Node.GetAbove<RankList>()?.Press(this);
}
