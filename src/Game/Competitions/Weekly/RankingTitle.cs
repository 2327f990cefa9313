namespace Pexlor;

/// <summary>Names a ranking of the week, and where there is room for it shows a globe or the league's badge.</summary>
public sealed class RankingTitle : Component
{
    [Child("World")] private Node? globe = null;
    [Child("League")] private Image? badge = null;
    [Child("tagName")] private Text tagName = null!;

    /// <param name="ranking">One of the two.</param>
    /// <param name="leagueKey">Such as "Gold_12".</param>
    public void Show(TabStatus ranking, string leagueKey)
    {
        var isWorld = ranking == TabStatus.World;
        globe?.ActiveSelf = isWorld;
        badge?.Node.ActiveSelf = !isWorld;
        badge?.Art = StarImagesManage.GetBigSpriteUsingLeagueName(leagueKey);
        tagName.SetId(isWorld ? "txt_worldRanking" : "txt_leagueName", ("###", LocalizationExtention.GetTextFromID(League.Named(leagueKey).TextId)));
    }
}
