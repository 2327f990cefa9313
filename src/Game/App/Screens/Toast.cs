namespace Pexlor;

/// <summary>A short notice above everything, which takes no input and leaves by itself. A newer one replaces it.</summary>
public sealed class Toast : Component
{
    private const float NoticingSeconds = 1.2f;
    private const float SecondsPerLine = 1.4f;
    private const float FadeSeconds = 0.16f;
    private const float Rise = 24;
    private const float Gap = 16;
    private const float NarrowSize = 24;

    private static readonly Weak<Toast> Current = new();

    [Child("Bar")] private Node bar = null!;
    [Child("Bar/Words")] private Text words = null!;

    private float usualWidth;

    /// <summary>The id of the text that is being shown, if any.</summary>
    public static string? ShownId => Current.Value?.words.Id;

    public static Node Show(string textId, params (string Placeholder, string Value)[] values)
    {
        Current.Value?.Node.DestroyNow();
        Current.Value = Template.Spawn<Toast>("Notices/Toast", StackManager.Instance.UICanvas, nameof(Toast), toast => toast.words.SetId(textId, values));
        UIAudioController.Instance.OnPlayAudioOneShot(AudioClip.Named("notice"));
        return Current.Value.Node;
    }

    /// <summary>Goes where there is room for it now.</summary>
    internal void Stand()
    {
        Tween.Kill(bar);
        bar.AnchoredPosition = FindPlace();
    }

    protected override void Wake() => usualWidth = bar.Width;

    protected override void Enable()
    {
        var place = FindPlace();
        bar.AnchoredPosition = place - new Vector2(0, Rise);
        bar.MoveTo(place, 2 * FadeSeconds).Eased(Ease.BackOut);
        Node.Group().Alpha = 0;
        Node.FadeTo(1, FadeSeconds);
        Invoke(nameof(Stay), FadeSeconds);
    }

    private Vector2 FindPlace()
    {
        var other = StackManager.Instance.UICanvas.GetBelow<NoticePlace>();
        if (NoticeSpot.Current is not { } spot)
        {
            var place = bar.AnchoredPosition;
            return Above(other?.Notice, StackManager.Instance.PeekScreen()?.Get<ScreenStyle>() is { ToastBottom: > 0 } screen ? place with { Y = screen.ToastBottom } : place);
        }

        bar.Width = Math.Min(usualWidth, spot.Node.Width);
        if (bar.Width < NoticePlace.Narrow)
        {
            (words.Size, bar.Get<VerticalLayout>()!.Padding) = (NarrowSize, new Edges(18, 16, 18, 16));
        }

        bar.WorldPosition = spot.Foot;
        var foot = bar.AnchoredPosition;
        var above = Above(other?.Notice, foot);
        if (above == foot || above.Y + bar.Height - foot.Y <= spot.Node.Height)
        {
            return above;
        }

        // There is room for one only. The other returns if it has not been read.
        other!.Node.DestroyNow();
        return foot;
    }

    // Another notice that is being read stays in sight.
    private Vector2 Above(Node? notice, Vector2 place)
    {
        bar.AnchoredPosition = place;
        Layout.Settle();
        if (notice is null)
        {
            return place;
        }

        var (own, other) = (bar.PixelBounds, notice.PixelBounds);
        return own.Overlaps(other) ? place + new Vector2(other.Center.X - own.Center.X, own.Max.Y - other.Min.Y) / Node.PixelsPerUnit + new Vector2(0, Gap) : place;
    }

    // Its lines are known once it has been laid out.
    private void Stay() => Invoke(nameof(Leave), NoticingSeconds + (SecondsPerLine * words.Lines.LineCount) - FadeSeconds);

    private void Leave() => Node.FadeTo(0, FadeSeconds).OnComplete(Node.Destroy);
}
