namespace Pexlor;

/// <summary>The same for the foot of a result.</summary>
public sealed class LevelcompleteAds : GamePlayAds
{
    protected override bool TakesClicks => GamePlay.Instance is null || StackManager.Instance.PeekScreenName() is GamePlay.ScreenName or welldoneScreen.ScreenName;

    protected override float WidthOf(int games) => (135 * games) + 30;
}
