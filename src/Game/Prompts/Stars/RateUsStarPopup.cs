/*
 * Turns the slider's events into painted stars and, on release, into one of two endings: five
 * stars enable the button to the review page, fewer show thanks and close the popup after a delay.
 * However it closes, Disable reports to RateUs_Manage whether a star was chosen.
 */
namespace Pexlor;

/// <summary>Five stars lead on to the page for reviews; fewer are thanked for.</summary>
public sealed class RateUsStarPopup : Component
{
    private const string Card = "MainContent/Card/";
    private const double ThanksSeconds = 2;

    [Child(Card + "Stars/Slider")] private StarSlider starSlider = null!;
    [Child(Card + "Stars/Slider")] private Image[] stars = [];
    [Child(Card + "Ends")] private Node badAndGood = null!;
    [Child(Card + "Answer/btn_rate")] private Button rateButton = null!;
    [Child(Card + "Answer/ThankYou")] private Node textThankYou = null!;

    private int previousValue;

    /// <summary>The least that can still be chosen: stars that have been given are not taken back.</summary>
    private int onPointerUpUpdateValue;

    protected override void Wake()
    {
        starSlider.OnChange += OnSliderMoved;
        starSlider.OnRelease += TouchUP;
        rateButton.Interactable = false;
        badAndGood.ActiveSelf = Localisation.LanguageTag == "en" && FirebaseController.remoteConfig.abtest_rateus_good_bad == 1;
    }

    /// <summary>
    /// One star is enough to count as given; a popup left at zero counts as a refusal.
    /// </summary>
    protected override void Disable() => RateUs_Manage.Existing?.OnRateUsResult(gaveStars: previousValue > 0);

    private void OnSliderMoved(int value)
    {
        // A new touch during the thanks holds off the pending close.
        CancelInvoke();
        if (value < onPointerUpUpdateValue)
        {
            return;
        }

        previousValue = value;
        foreach (var (index, star) in stars.Index())
        {
            star.Color = Theme.Color(index < value ? "gold" : "sandDeep");
        }
    }

    private void TouchUP()
    {
        var hasAll = previousValue == StarSlider.Stars;
        // Released at 3, the stars can go up to 4 but not down to 2. Released at 5, they can drop
        // again as far as 1.
        onPointerUpUpdateValue = hasAll ? 1 : previousValue;
        rateButton.Node.ActiveSelf = rateButton.Interactable = hasAll;
        textThankYou.ActiveSelf = !hasAll;
        // A sweep can raise the release twice, so the earlier timer goes before a new one is set.
        CancelInvoke();
        if (!hasAll)
        {
            Invoke(Close, ThanksSeconds);
        }
    }

    private void OnRateButtonPressed()
    {
        UserProfile.Instance.OpenApplicationReviewPage();
        Close();
    }

    private void Close() => StackManager.Instance.Close(Node);
}
