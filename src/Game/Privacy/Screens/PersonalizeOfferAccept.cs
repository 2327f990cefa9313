namespace Pexlor;

/// <summary>Asks a player who has consented but never chosen; it does not close without an answer.</summary>
public sealed class PersonalizeOfferAccept : Component, IBackHandler
{
    public const string ScreenName = "PersonalizeOfferAccept";

    [Child("MainContent/Card/Message")] private Text Description = null!;

    // "No thanks" is an answer only once it has been confirmed.
    private static bool IfUserInput => GDPRController.UserGDPR_Data.ads_personalized_modified;

    public bool OnBackButton() => IfUserInput;

    protected override void Enable() => Description.Value = string.Join('\n', Array.ConvertAll(
        ["txtRewardsAdsDesc_1", "txtRewardsAdsDesc_2", "txtRewardsAdsDesc_3", "txtRewardsAdsDesc_4"], id => LocalizationExtention.GetTextFromID(id)));

    protected override void Disable()
    {
        if (IfUserInput && !Runtime.IsQuitting)
        {
            Prefs.SetInt(GDPRController.OfferKey, 1);
            UserProfile.Instance.mainMenuLoader(isFirstTime: true);
        }
    }

    private void Accept()
    {
        GDPRController.Instance.ChoosePersonalAdverts(true);
        StackManager.Instance.Close(Node);
    }

    private static void Thanks() => StackManager.Instance.SpawnUIScreen(PersonalizeOfferOffConfirmation.ScreenName);
}
