namespace Pexlor;

/// <summary>The rules of the leagues, and their table with the player's own marked.</summary>
public sealed class LeagueRulePopup : Component
{
    [Child("MainContent/Card/Rules")] private Node RuleTabStatusObj = null!;
    [Child("MainContent/Card/Leagues")] private Node infoContainer = null!;
    [Child("MainContent/Card/Segments/btn_leagues")] private Toggle leagues = null!;

    public bool BeginsWithLeagues { get; set; }

    protected override void Start()
    {
        leagues.IsOn |= BeginsWithLeagues;
        var rewards = Prefs.GetString(WeeklyTournamentController.AllRewardsKey, "").Split(';');
        foreach (var (index, league) in League.All.Index())
        {
            var isOwn = league == WeeklyTournamentController.Instance.League;
            var levels = League.All.ElementAtOrDefault(index + 1) is { } next ? $"{league.FirstLevel}–{next.FirstLevel - 1}" : $"{league.FirstLevel}+";
            var row = Template.Spawn("Competitions/LeagueRow", infoContainer, league.Name)!;
            row.Find("userStatus")!.ActiveSelf = isOwn;
            row.Find("img_leagueIcon")!.Get<Image>()!.Art = StarImagesManage.GetUserLevelSprite(league.FirstLevel);
            row.Find("txt_leagueName")!.Get<Text>()!.SetId(league.TextId);
            row.Find("txt_level")!.Get<Text>()!.SetId("txt_levelNumber", ("###", levels));
            row.GetBelow<PayoutView>()!.Show(WeeklyTournament.Prizes(rewards.ElementAtOrDefault(index) ?? "")[0]);
        }
    }

    private void OnTabChosen(int index) => (RuleTabStatusObj.ActiveSelf, infoContainer.ActiveSelf) = (index == 0, index == 1);
}
