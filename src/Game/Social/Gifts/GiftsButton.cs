namespace Pexlor;

/// <summary>Makes a button the way to the gifts, with the number of those that wait in the inbox.</summary>
public sealed class GiftsButton : Component
{
    private Text? count;

    protected override void Wake()
    {
        count = Template.Spawn("Widgets/Badge", Node, "Badge")!.Child("Label")!.Get<Text>()!;
        Node.Get<Button>()!.OnClick += () => StackManager.Instance.SpawnUIScreen(nameof(InboxAndSendGiftPopup));
    }

    protected override void Enable()
    {
        FacebookManager.OnApprequestListReceived += OnGifts;
        Show();
    }

    protected override void Disable() => FacebookManager.OnApprequestListReceived -= OnGifts;

    private void OnGifts(object list) => Show();

    private void Show()
    {
        var gifts = FacebookManager.Instance.lstAppRequestsData.Count;
        count!.Value = $"{gifts}";
        count.Node.Parent!.ActiveSelf = gifts > 0;
    }
}
