namespace Pexlor;

/// <summary>A short notice, as large as its words, which leaves by itself. A newer one replaces it.</summary>
public sealed class Toast : ScreenNotice
{
    private const float NoticingSeconds = 1.2f;
    private const float SecondsPerLine = 1.4f;
    private const float FadeSeconds = 0.16f;
    private const float Rise = 24;
    private const float NarrowSize = 24;

    private static readonly Weak<Toast> Current = new();

    [Child("Bar/Words")] private Text words = null!;

    private float usualSize;

    /// <summary>The id of the text that is being shown, if any.</summary>
    public static string? ShownId => Current.Value?.words.Id;

    public static Node Show(string textId, params (string Placeholder, string Value)[] values)
    {
        Current.Value?.Node.DestroyNow();
        Current.Value = Template.Spawn<Toast>("Notices/Toast", StackManager.Instance.UICanvas, nameof(Toast), toast => toast.words.SetId(textId, values));
        UIAudioController.Instance.OnPlayAudioOneShot(AudioClip.Named("notice"));
        return Current.Value.Node;
    }

    protected override void Wake()
    {
        base.Wake();
        usualSize = words.Size;
    }

    protected override void Enable()
    {
        base.Enable();
        Node.AnchoredPosition = new Vector2(0, -Rise);
        Node.MoveTo(Vector2.Zero, 2 * FadeSeconds).Eased(Ease.BackOut);
        Node.Group().Alpha = 0;
        Node.FadeTo(1, FadeSeconds);
        Invoke(nameof(Stay), FadeSeconds);
    }

    protected override void Fit(bool isNarrow)
    {
        words.Size = isNarrow ? NarrowSize : usualSize;
        Layout.Settle();
        if (!isNarrow)
        {
            Card.Width -= MathF.Floor(words.Node.Width - words.Lines.Size.X);
        }
    }

    // Its lines are known once it has been laid out.
    private void Stay() => Invoke(nameof(Leave), NoticingSeconds + (SecondsPerLine * words.Lines.LineCount) - FadeSeconds);

    private void Leave() => Node.FadeTo(0, FadeSeconds).OnComplete(Node.Destroy);
}
