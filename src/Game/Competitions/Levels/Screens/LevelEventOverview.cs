namespace Pexlor;

/// <summary>What the intro and the start popup share: the path, the time left and the rewards.</summary>
public abstract class LevelEventOverview : Component
{
    [Child("MainContent/Card/Progress")] private LevelPath ProgressContainer = null!;
    [Child("MainContent/Card/Prizes")] private LevelPrizes rewardsContainer = null!;

    protected static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    protected override void Start()
    {
        if (Manager.CurrentTournamentDetails is not { } joined)
        {
            return;
        }

        ProgressContainer.Lay(joined, Manager.GetCurrentProgressStatus());
        foreach (var reward in joined.ListedRewards)
        {
            rewardsContainer.Add(reward);
        }
    }
}
