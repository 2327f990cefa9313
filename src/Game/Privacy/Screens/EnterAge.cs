namespace Pexlor;

/// <summary>The older gate, which asked for age and consent in one. Nothing opens it at present.</summary>
public sealed class EnterAge : Component, IBackHandler
{
    public bool OnBackButton() => false;

    private void acceptPressed()
    {
        GDPRController.StoreConsent();
        UserProfile.Instance.mainMenuLoader(isFirstTime: true);
        StackManager.Instance.Close(Node);
    }
}
