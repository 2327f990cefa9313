namespace Pexlor;

/// <summary>Ends a search for a rematch or a friend who has not come. Closing it leaves the search too.</summary>
public sealed class opponentNotFound : Component, IBackHandler
{
    public bool OnBackButton()
    {
        if (opponentFindScreen.Instance is not { } search)
        {
            return true;
        }

        search.Leave();
        return false;
    }
}
