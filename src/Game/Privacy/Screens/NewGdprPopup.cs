namespace Pexlor;

/// <summary>Asks for consent before the first game. Nothing that reaches outside starts until it is given.</summary>
public sealed class NewGdprPopup : Component, IBackHandler
{
    public const string ScreenName = "GDPRPopup";

    [Child("MainContent/Card/Links/btnPersonalizeAds")] private Node btnPersonalizeAds = null!;

    public bool OnBackButton() => false;

    protected override void Enable() => btnPersonalizeAds.ActiveSelf = UserProfile.Instance.isInternetAvailable();

    private static void TermsAndPolicy() => AdvertChoice.Open("PersonalizeOfferTermsAndPolicy");

    private void Accept()
    {
        GDPRController.Instance.AcceptTerms();
        UserProfile.Instance.mainMenuLoader(isFirstTime: true);
        StackManager.Instance.Close(Node);
    }
}
