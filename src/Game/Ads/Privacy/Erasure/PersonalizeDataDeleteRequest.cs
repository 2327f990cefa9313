/*
 * Passes the wish for erasure to GDPRController and, in the callback, replaces this popup with the
 * screen that informs about it.
 */
namespace Pexlor;

/// <summary>Asks whether everything is to be erased.</summary>
public sealed class PersonalizeDataDeleteRequest : Component
{
    public const string ScreenName = "PersonalizeDataDeleteRequest";

    private void OnEraseMyDataClick() => GDPRController.Instance.ChangeErasure(isWanted: true, () =>
    {
        StackManager.Instance.Close(Node);
        StackManager.Instance.SpawnUIScreen(PersonalizeDataDeleteInfo.ScreenName);
    });
}
