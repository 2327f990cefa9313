namespace Pexlor;

/// <summary>Asks whether everything is to be erased.</summary>
public sealed class PersonalizeDataDeleteRequest : Component
{
    public const string ScreenName = "PersonalizeDataDeleteRequest";

    [Child("MainContent/Card/Shared")] private Node shared = null!;

    protected override void Enable() => shared.ActiveSelf = AwayPlayers.All.Count > 0;

    private void OnEraseMyDataClick() => GDPRController.Instance.ChangeErasure(isWanted: true, () =>
    {
        StackManager.Instance.Close(Node);
        StackManager.Instance.SpawnUIScreen(PersonalizeDataDeleteInfo.ScreenName);
    });
}
