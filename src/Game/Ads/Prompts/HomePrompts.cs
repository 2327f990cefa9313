namespace Pexlor;

/// <summary>Lets the prompts for an update and a rating open a moment after the home has come into view.</summary>
public sealed class HomePrompts : Component
{
    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        InAppUpdateController.OnUpdateLearnt += Offer;
    }

    protected override void Disable()
    {
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        InAppUpdateController.OnUpdateLearnt -= Offer;
    }

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        CancelInvoke();
        Invoke(Offer, 1);
    }

    private void Offer()
    {
        var isFree = !GameStart.IsStaged && StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName
            && EpisodeScreen.Instance is { IsChestHelpShown: false } && !PuzzleLauncher.Instance.IsLoading;
        if (isFree && !InAppUpdateController.Instance.OfferOnHome())
        {
            RateUs.OfferOnHome();
        }
    }
}
