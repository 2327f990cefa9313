namespace Pexlor;

/// <summary>Puts the button for a rating on a solo puzzle's result when it is its turn.</summary>
public sealed class RateInvitation : Component
{
    protected override void Enable() => welldoneScreen.OnOpened += OnResultOpened;

    protected override void Disable() => welldoneScreen.OnOpened -= OnResultOpened;

    private static void OnResultOpened(welldoneScreen result, FinishedPuzzle finished)
    {
        if (result.Invitation == ResultInvitation.Rate && StoreLinks.Review is not null)
        {
            result.Invite("Prompts/ResultButton", "rate_show")?.Get<Button>()?.OnClick += OnRateUsButtonPressed;
        }
    }

    private static void OnRateUsButtonPressed()
    {
        welldoneScreen.LogSelection("rate_click");
        UserProfile.Instance.OpenApplicationReviewPage();
    }
}
