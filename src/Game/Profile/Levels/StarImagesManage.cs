namespace Pexlor;

/// <summary>A league's badge with a level on it.</summary>
public sealed class StarImagesManage : Component
{
    // The badges are drawn 220 high, with room for figures of size 64.
    private const float FigureShare = 64f / 220;

    [Child("Badge")] private Image badge = null!;
    [Child("Level")] private Text levelStarTxt = null!;

    /// <summary>The level to show; without one, the player's.</summary>
    public int? Level
    {
        get;
        set
        {
            field = value;
            if (IsLive)
            {
                Show();
            }
        }
    }

    public static string GetUserLevelSprite(int currenLevel) => "../Leagues/" + League.Of(currenLevel).Badge;

    public static string GetBigSpriteUsingLeagueName(string leagueName) => GetUserLevelSprite(League.Named(leagueName).FirstLevel);

    protected override void Enable() => Show();

    private void Show()
    {
        var level = Level ?? UserProfile.Instance.userData.UserRank;
        badge.Art = GetUserLevelSprite(level);
        levelStarTxt.Value = level.ToString();
        levelStarTxt.Size = Node.Height * FigureShare;
    }
}
