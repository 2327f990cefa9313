namespace Pexlor;

/// <summary>Confirms switching personalised adverts off on the way through the consent popup.</summary>
public sealed class TermsAndPolicyConfirmation : Component
{
    public PersonalizeOfferTermsAndPolicy? TermsAndPolicyObj { get => field.OrNull(); set; }

    protected override void Disable()
    {
        if (TermsAndPolicyObj is { IsLive: true } asker)
        {
            asker.OnBackFromConfirmation();
        }
    }

    private void Agree() => AdvertChoice.ConfirmOff(Node);
}
