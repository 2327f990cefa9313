namespace Pexlor;

/// <summary>Asks whether the player likes the game. Every way out but yes means no.</summary>
public sealed class LikeTheGame : Component
{
    private bool LikedOurGame;

    protected override void Disable() => RateUs_Manage.Existing?.OnLoveOurGamePopupResult(LikedOurGame);

    private void OnYesButtonPressed()
    {
        LikedOurGame = true;
        StackManager.Instance.Close(Node);
    }
}
