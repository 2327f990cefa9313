namespace Pexlor;

/// <summary>Beside a button: the screen that it opens. The button is hidden while that screen has no template.</summary>
public sealed class OpensScreen : Component
{
    public string Screen { get; set; } = "";

    protected override void Wake() => Node.Get<Button>()!.OnClick += () => StackManager.Instance.SpawnUIScreen(Screen);

    protected override void Enable() => Node.ActiveSelf = Template.Exists(Screen);
}
