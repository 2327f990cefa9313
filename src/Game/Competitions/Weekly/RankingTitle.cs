namespace Pexlor;

/// <summary>Names a ranking of the week: the world with a globe, a league with its badge.</summary>
public sealed class RankingTitle : Component
{
    [Child("World")] private Node globe = null!;
    [Child("League")] private Image badge = null!;
    [Child("tagName")] private Text tagName = null!;

    public void Show(TabStatus ranking)
    {
        var controller = WeeklyTournamentController.Instance;
        globe.ActiveSelf = ranking == TabStatus.World;
        badge.Node.ActiveSelf = !globe.ActiveSelf;
        badge.Art = StarImagesManage.GetBigSpriteUsingLeagueName(controller.Weekly_LeagueName);
        tagName.SetId(globe.ActiveSelf ? "txt_worldRanking" : "txt_leagueName", ("###", LocalizationExtention.GetTextFromID(controller.League.TextId)));
    }
}
