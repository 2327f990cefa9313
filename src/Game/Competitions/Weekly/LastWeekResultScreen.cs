namespace Pexlor;

/// <summary>News of an ended week for a player who took part and won nothing: the best of their league and of the world, and their own place.</summary>
public sealed class LastWeekResultScreen : Component
{
    /// <summary>Ties can crowd the podium; more would not fit.</summary>
    private const int MostSteps = 5;

    private const float FirstRise = 0.25f;
    private const float NextRise = 0.2f;

    [Child("MainContent/Card/Podium/Ranking")] private RankingTitle title = null!;
    [Child("MainContent/Card/Podium/Party")] private Node party = null!;
    [Child("MainContent/Card/Podium/Steps")] private Node parentContainer = null!;
    [Child("MainContent/Card/Own")] private RankRow own = null!;

    public WeeklyResult? Result { get; set; }

    /// <summary>The best stands in the middle, and the others by turns to the left and right. A row without a name leaves its place empty.</summary>
    public static IEnumerable<LeaderboardData> Podium(Standings standings)
    {
        var best = standings.Rows.TakeWhile(row => row is { Rank: <= 3, Score: > 0 }).Where(row => row.UserName.Length > 0).Take(MostSteps).Index().ToList();
        return best.Where(row => row.Index % 2 == 1).Reverse().Concat(best.Where(row => row.Index % 2 == 0)).Select(row => row.Item);
    }

    protected override void Enable() => StackManager.GameWindowStackChangedEvent += OnStackChanged;

    protected override void Disable() => StackManager.GameWindowStackChangedEvent -= OnStackChanged;

    protected override void Start() => SetDataInContainer(TabStatus.League);

    // However it is closed, it has been seen.
    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped == Node && Result is not null)
        {
            WeeklyTournamentController.Instance.Collect(Result);
        }
    }

    private void OnTabChosen(int index) => SetDataInContainer(index == 0 ? TabStatus.League : TabStatus.World);

    private void SetDataInContainer(TabStatus ranking)
    {
        if (Result?.Places.FirstOrDefault(place => place.Ranking == ranking) is not { } place)
        {
            return;
        }

        title.Show(ranking, Result.LeagueKey);
        own.Show(place.Standings.Own);
        parentContainer.DestroyChildrenNow();
        foreach (var player in Podium(place.Standings))
        {
            // The third comes first, and the winner last.
            var step = Template.Spawn<PodiumStep>("Competitions/PodiumStep", parentContainer);
            var rise = step.Show(player, FirstRise + (3 - player.Rank) * NextRise);
            if (player.Rank == 1)
            {
                rise.OnStart(() => Sound.Play("star")).OnComplete(() => Effects.Spawn("confetti", party, party.FromWorld(step.Portrait.WorldPosition), 1.3f));
            }
        }
    }
}
