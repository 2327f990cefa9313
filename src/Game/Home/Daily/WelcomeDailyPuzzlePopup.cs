namespace Pexlor;

/// <summary>Greets the first session of a day with its new pictures.</summary>
public sealed class WelcomeDailyPuzzlePopup : Component
{
    private void OnPlayButtonPressed()
    {
        StackManager.Instance.Close(Node);
        DailyPopup.Open();
    }
}
