namespace Pexlor;

/// <summary>Takes the icons off all segments below it while one of them needs the room for its word.</summary>
public sealed class IconsGiveWay : Component
{
    /// <summary>A word may shrink this far to keep its icon.</summary>
    private const float LeastShare = 0.92f;

    private (HorizontalLayout Row, Node Icon, Text Label)[] segments = [];

    protected override void Start() => segments =
    [
        .. Node.AllBelow<Toggle>().Select(toggle => toggle.Node)
            .Select(segment => (segment.Get<HorizontalLayout>()!, segment.Child("Icon")!, segment.Child("Label")!.Get<Text>()!)),
    ];

    // The room changes with the window, the language and the segments that are shown.
    protected override void LateUpdate()
    {
        var hasRoom = true;
        foreach (var (row, icon, label) in segments)
        {
            hasRoom &= !row.IsLive || row.Padding.Total.X + icon.Width + row.Spacing + label.PreferredSize.X * LeastShare <= row.Node.Width;
        }

        foreach (var segment in segments)
        {
            segment.Icon.ActiveSelf = hasRoom;
        }
    }
}
