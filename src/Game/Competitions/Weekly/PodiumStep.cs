namespace Pexlor;

/// <summary>One of the best of a week, on a step as high as their rank, which rises when it is shown.</summary>
public sealed class PodiumStep : Component
{
    private const float RiseSeconds = 0.45f;

    /// <summary>Below this a coin beside the score leaves no room for its figures.</summary>
    private const float LeastForCoin = 140;

    private static readonly float[] Heights = [252, 214, 180];
    private static readonly float[] Portraits = [150, 128, 128];
    private static readonly string[][] Colors = [["coinLight", "gold"], ["white", "cream"], ["white", "cream"]];

    [Child("Riser")] private Node riser = null!;
    [Child("Riser/Face")] private Image face = null!;
    [Child("Riser/Rank")] private RankMark rank = null!;
    [Child("Riser/Avtar")] private Node frame = null!;
    [Child("Riser/Avtar/Art")] private Image portrait = null!;
    [Child("Riser/Avtar/Level/Text")] private Text level = null!;
    [Child("Riser/Avtar/img_VIPBadge")] private Node crown = null!;
    [Child("Riser/UserName")] private NameLabel userName = null!;
    [Child("Riser/Winnings/Coin")] private Node coin = null!;
    [Child("Riser/Winnings/Score")] private Text score = null!;

    private int place = 1;

    public Node Portrait => frame;

    public Tween Show(LeaderboardData player, float delay)
    {
        place = player.Rank;
        rank.Show(place);
        portrait.Art = RankRow.PortraitOf(player);
        level.Value = $"{player.CurrentLevel}";
        crown.ActiveSelf = player.IsVipUser;
        userName.Show(RankRow.NameOf(player));
        score.Value = RankRow.ScoreText(player.Score);

        face.Gradient = [.. Colors[place - 1].Select(Theme.Color)];
        riser.Height = Heights[place - 1];
        Resized();
        var rest = riser.AnchoredPosition;
        riser.AnchoredPosition -= new Vector2(0, riser.Height + Portraits[place - 1]);
        return riser.MoveTo(rest, RiseSeconds).Eased(Ease.BackOut).After(delay);
    }

    // Ties make narrow steps.
    protected override void Resized()
    {
        frame.Size = new Vector2(Math.Min(Portraits[place - 1], Node.Width));
        coin.ActiveSelf = Node.Width >= LeastForCoin;
    }
}
