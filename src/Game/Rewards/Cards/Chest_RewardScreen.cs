namespace Pexlor;

/// <summary>The opening of a chest that was won.</summary>
public sealed class Chest_RewardScreen : ChestOpening
{
    protected override void OnCloseButton()
    {
        base.OnCloseButton();
        EpisodeScreen.Instance?.CallMultiplayerHandHelp();
    }
}
