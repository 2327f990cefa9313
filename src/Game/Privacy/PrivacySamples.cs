namespace Pexlor;

/// <summary>Consent, the choice about adverts, erasure, and the two forms.</summary>
internal static class PrivacySamples
{
    [SampleScene("consent")]
    private static void Consent() => Open(NewGdprPopup.ScreenName);

    [SampleScene("consent-adverts")]
    private static void ConsentAdverts() => Open(NewGdprPopup.ScreenName, "PersonalizeOfferTermsAndPolicy");

    [SampleScene("consent-adverts-confirm")]
    private static void ConsentAdvertsConfirm() => Open(NewGdprPopup.ScreenName, "PersonalizeOfferTermsAndPolicy", "PersonalizeOfferTemsPolicyConfirmation");

    [SampleScene("age-gate")]
    private static void AgeGate() => Open("User-Age");

    [SampleScene("privacy-policy")]
    private static void Policy() => Open("PrivacyPolicy");

    [SampleScene("terms")]
    private static void Terms() => Open("TermsOfService");

    [SampleScene("adverts-offer")]
    private static void Offer() => Open(PersonalizeOfferAccept.ScreenName);

    [SampleScene("adverts-off")]
    private static void Off() => Open(nameof(PersonalizeOfferOff));

    [SampleScene("adverts-off-confirm")]
    private static void OffConfirm() => Open(nameof(PersonalizeOfferOff), PersonalizeOfferOffConfirmation.ScreenName);

    [SampleScene("adverts-on")]
    private static void On() => Open(nameof(PersonalizeOfferOn));

    [SampleScene("adverts-form-error")]
    private static void FormError() => PrivacyOptionsFormError.Open("The form is not available.");

    [SampleScene("legal")]
    private static void Legal() => Open("PersonalizeOfferLegal");

    [SampleScene("licences")]
    private static void Licences() => Open(nameof(LicencesScreen));

    [SampleScene("licence")]
    private static void Licence() => StackManager.Instance.SpawnUIScreen<LicenceText>(nameof(LicenceText), text => text.Software = "Skia and HarfBuzz");

    [SampleScene("erasure-request")]
    private static void Request() => Open(PersonalizeDataDeleteRequest.ScreenName);

    [SampleScene("erasure-error")]
    private static void Error() => Open(PersonalizeDataDeleteRequest.ScreenName, "GDPRConnectionError");

    [SampleScene("erasure-pending")]
    private static void Pending() => OpenPending(PersonalizeDataDeleteInfo.ScreenName);

    [SampleScene("erasure-notice")]
    private static void Notice() => OpenPending(PersonalizeDeleteNotice.ScreenName);

    [SampleScene("erasure-here")]
    private static void Here() => OpenPending(PersonalizeEraseHere.ScreenName);

    [SampleScene("erasure-due")]
    private static void Due() => OpenPending(PersonalizeEraseHere.ScreenName, isAgreedHere: true);

    [SampleScene("support")]
    private static void Support() => Open(nameof(SupportScreen));

    [SampleScene("feedback")]
    private static void Feedback() => Open(FeedBack.ScreenName);

    private static void Open(params string[] screens) => Array.ForEach(screens, screen => StackManager.Instance.SpawnUIScreen(screen));

    // The request is gone again at once, so that a sample run on a real folder erases nothing.
    private static void OpenPending(string screen, bool isAgreedHere = false)
    {
        using var step = SafeFile.Together();
        var isOnlyShown = Erasure.End is null;
        if (isOnlyShown)
        {
            Prefs.SetString(ErasureRequest.EndKey, GDPR_Data.Stamp(Erasure.EndFor(Clock.UtcNow)));
            Prefs.SetInt(ErasureRequest.AgreedKey, isAgreedHere ? 1 : 0);
        }

        Open(screen);
        if (isOnlyShown)
        {
            Prefs.DeleteKey(ErasureRequest.EndKey);
        }
    }
}
