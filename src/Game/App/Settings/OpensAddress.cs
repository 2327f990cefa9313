namespace Pexlor;

/// <summary>Beside a button: the setting that holds the web address which it opens. The button is hidden while that is empty.</summary>
public sealed class OpensAddress : Component
{
    /// <summary>The name of a text field of <see cref="RemoteConfig"/>.</summary>
    public string Setting { get; set; } = "";

    private string Address => (string)typeof(RemoteConfig).GetField(Setting)!.GetValue(FirebaseController.remoteConfig)!;

    protected override void Wake() => Node.Get<Button>()!.OnClick += () => Platform.Current.OpenUrl(Address);

    protected override void Enable() => Node.ActiveSelf = Address.Length > 0;
}
