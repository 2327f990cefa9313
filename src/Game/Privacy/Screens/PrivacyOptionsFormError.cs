namespace Pexlor;

/// <summary>Tells why the network's own privacy form could not be shown.</summary>
public sealed class PrivacyOptionsFormError : Component
{
    public string FailError = "";

    [Child("MainContent/Card/Message")] private Text TextMessage = null!;

    public static void Open(string error) => StackManager.Instance.SpawnUIScreen<PrivacyOptionsFormError>(nameof(PrivacyOptionsFormError), popup => popup.FailError = error);

    protected override void Enable() => TextMessage.Value = FailError;
}
