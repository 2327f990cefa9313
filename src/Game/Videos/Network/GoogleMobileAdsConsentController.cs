namespace Pexlor;

/// <summary>The network's own consent, as far as it needs any.</summary>
public sealed class GoogleMobileAdsConsentController(VideoSupply network)
{
    internal const string EUUserKey = "isEUUser";

    public bool CanRequestAds => network.Consent is ConsentStatus.Obtained or ConsentStatus.NotRequired;

    public bool isUserConsentInfoError => network.Consent == ConsentStatus.Unknown;

    /// <summary>Shows the form where one is required, which marks the player as European. The answer is an error text, or none.</summary>
    public void GatherConsent(Action<string?> done)
    {
        if (CanRequestAds)
        {
            done(null);
            return;
        }

        network.ShowConsentForm(error =>
        {
            Prefs.SetInt(EUUserKey, error is null ? 1 : 0);
            done(error);
        });
    }

    public void ShowPrivacyOptionsForm(Action<string?> done) => network.ShowConsentForm(done);
}
