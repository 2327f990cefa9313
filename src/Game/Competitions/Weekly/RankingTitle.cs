namespace Pexlor;

/// <summary>Names a ranking of the week, and where there is room for it shows a globe or the league's badge.</summary>
public sealed class RankingTitle : Component
{
    [Child("World")] private Node? globe = null;
    [Child("League")] private Image? badge = null;
    [Child("tagName")] private Text tagName = null!;

    public void Show(TabStatus ranking)
    {
        var controller = WeeklyTournamentController.Instance;
        var isWorld = ranking == TabStatus.World;
        globe?.ActiveSelf = isWorld;
        badge?.Node.ActiveSelf = !isWorld;
        badge?.Art = StarImagesManage.GetBigSpriteUsingLeagueName(controller.Weekly_LeagueName);
        tagName.SetId(isWorld ? "txt_worldRanking" : "txt_leagueName", ("###", LocalizationExtention.GetTextFromID(controller.League.TextId)));
    }
}
