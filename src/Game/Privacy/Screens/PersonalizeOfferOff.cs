namespace Pexlor;

/// <summary>Personalised adverts are on; offers to switch them off.</summary>
public sealed class PersonalizeOfferOff : Component
{
    private static void OnOffClick() => StackManager.Instance.SpawnUIScreen(PersonalizeOfferOffConfirmation.ScreenName);
}
