namespace Pexlor;

/// <summary>Personalised adverts are off; offers to switch them on.</summary>
public sealed class PersonalizeOfferOn : Component
{
    private void PersonalizeOn()
    {
        GDPRController.Instance.ChoosePersonalAdverts(true);
        StackManager.Instance.Close(Node);
    }
}
