using System.Collections;

namespace Pexlor;

/// <summary>Decides what the player sees first: the consent popup while it is open to answer, then the tutorial puzzle until it is solved.</summary>
public sealed class firstTimeGameLaunch : Component
{
    public LoadingScreenEpisode LoadingScreen { get; set; } = null!;

    // A new player must not glimpse the home before the tutorial.
    protected override void Enable()
    {
        if (Onboarding.IsTutorialDue)
        {
            LoadingScreen.Show(atOnce: true);
        }
    }

    protected override void Start()
    {
        if (!GameStart.IsStaged)
        {
            StartRoutine(BeginSession());
        }
    }

    private IEnumerator BeginSession()
    {
        var question = !GDPRController.HasConsent ? NewGdprPopup.ScreenName : Prefs.GetInt(GDPRController.OfferKey, -1) == 0 ? PersonalizeOfferAccept.ScreenName : null;
        if (question is not null)
        {
            LoadingScreen.Hide();
            var consent = StackManager.Instance.SpawnUIScreen(question);
            yield return Wait.Until(() => consent.OrNull() is null);
        }

        Prefs.SetInt(GDPRController.OfferKey, 1);
        Onboarding.CountLaunch();
        if (Onboarding.IsTutorialDue && SharedLinks.IsBusy)
        {
            // A friend's picture takes the tutorial's place, if it arrives.
            LoadingScreen.Hide();
            yield return Wait.Until(() => !Onboarding.IsTutorialDue || !SharedLinks.IsBusy);
        }

        if (Onboarding.IsTutorialDue)
        {
            LoadingScreen.Show(atOnce: true);
            PuzzleLauncher.Instance.StartTutorial();
        }
        else
        {
            // A link may have ended the first launch since the overlay was put up.
            LoadingScreen.Hide();
            Onboarding.ReachHome();
        }
    }
}
