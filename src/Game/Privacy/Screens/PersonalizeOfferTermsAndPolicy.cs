namespace Pexlor;

/// <summary>The choice about adverts, as the consent popup offers it.</summary>
public sealed class PersonalizeOfferTermsAndPolicy : Component
{
    [Child("MainContent/Card/Choice")] private ToggleGroup choice = null!;

    private static bool IsOn => GDPRController.UserGDPR_Data.ads_personalized_status;

    public void OnBackFromConfirmation() => choice.Show(IsOn ? 0 : 1);

    protected override void Enable() => OnBackFromConfirmation();

    private void OnChoice(int index)
    {
        if (index == 0 && !IsOn)
        {
            GDPRController.Instance.ChoosePersonalAdverts(true);
            StackManager.Instance.Close(Node);
        }
        else if (index == 1 && IsOn)
        {
            StackManager.Instance.SpawnUIScreen<TermsAndPolicyConfirmation>("PersonalizeOfferTemsPolicyConfirmation", confirmation => confirmation.TermsAndPolicyObj = this);
        }
    }
}
