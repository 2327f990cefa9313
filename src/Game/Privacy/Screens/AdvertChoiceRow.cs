namespace Pexlor;

/// <summary>The settings' row that shows the choice about adverts and leads to changing it; it is there only while the game is online.</summary>
public sealed class AdvertChoiceRow : Component
{
    [Child("Detail")] private Text detail = null!;

    private static bool IsOn => GDPRController.UserGDPR_Data.ads_personalized_status;

    protected override void Enable()
    {
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;
        ShowChoice();
        Node.ActiveSelf = UserProfile.Instance.isInternetAvailable();
    }

    protected override void Disable() => StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;

    private static void onPersonalize() => AdvertChoice.Open(IsOn ? nameof(PersonalizeOfferOff) : nameof(PersonalizeOfferOn));

    private void OnScreenStatusUpdated(bool isSpawned, string screenName) => ShowChoice();

    private void ShowChoice() => detail.Id = IsOn ? "txt_advertsOn" : "txt_advertsOff";
}
