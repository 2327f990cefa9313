namespace Pexlor;

/// <summary>Confirms switching personalised adverts off.</summary>
public sealed class PersonalizeOfferOffConfirmation : Component
{
    public const string ScreenName = "PersonalizeOfferOffConfiration";

    private void Agree() => AdvertChoice.ConfirmOff(Node);
}
