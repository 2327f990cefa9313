namespace Pexlor;

/// <summary>Sets the competitions going once the back end knows the player. Sample scenes and staged tests do that themselves.</summary>
public sealed class StartUpCheck : Component
{
    protected override void Enable()
    {
        if (!GameStart.IsStaged)
        {
            DataBaseManager.OnAWSUniqueIdFatched += OnIdKnown;
            DataBaseManager.OnProfileLoaded += OnProfileLoaded;
        }
    }

    protected override void Disable()
    {
        DataBaseManager.OnAWSUniqueIdFatched -= OnIdKnown;
        DataBaseManager.OnProfileLoaded -= OnProfileLoaded;
    }

    private static void OnIdKnown(bool isKnown) => TournamentController.Instance.StartCheckForTournament();

    private static void OnProfileLoaded() => DataBaseManager.Instance.CheckforTournament();
}
