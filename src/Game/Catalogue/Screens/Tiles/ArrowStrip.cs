namespace Pexlor;

/// <summary>A sideways row of tiles, with an arrow at each end beyond which there is more.</summary>
public sealed class ArrowStrip : Component
{
    private const float PageShare = 0.8f;

    /// <summary>How much lower a picture is in the wide form. Those of suggestions are small, and grow instead.</summary>
    private const float WideFormLoss = 34;
    private const float WideFormGrowth = 1.185f;
    private const float SmallHeight = 200;

    [Child("btn_left")] private Node left = null!;
    [Child("btn_right")] private Node right = null!;

    private Vector2? usualSize;

    public ScrollView Scroll => field ??= Node.Get<ScrollView>()!;

    /// <summary>Makes the row hold as many tiles of a template as asked for, ahead of whatever else it holds.</summary>
    public List<T> Hold<T>(string template, int count) where T : Component
    {
        List<T> tiles = [.. Scroll.Content.Children.Select(child => child.Get<T>()).OfType<T>()];
        while (tiles.Count < count)
        {
            tiles.Add(Template.Spawn<T>(template, Scroll.Content));
            tiles[^1].Node.SiblingIndex = tiles.Count - 1;
        }

        foreach (var (index, tile) in tiles.Index())
        {
            tile.Node.ActiveSelf = index < count;
        }

        Fit();
        return tiles[..count];
    }

    protected override void Resized() => Fit();

    protected override void LateUpdate() => (left.ActiveSelf, right.ActiveSelf) = (Scroll.Offset > 1, Scroll.Offset < Scroll.MaxOffset - 1);

    // The wide form has lists of pictures in columns, which the rows follow.
    private void Fit()
    {
        var width = WideSheet.ColumnWidth(Scroll.ViewLength - 2 * WideSheet.Margin);
        foreach (var tile in Scroll.Content.Children.Where(child => child.Get<ImageDetails>() is not null || child.Get<PictureTile>() is not null))
        {
            usualSize ??= tile.Size;
            var usual = usualSize.Value;
            tile.Size = !Canvas.IsWide ? usual : usual.Y > SmallHeight ? new(width, usual.Y - WideFormLoss) : usual * WideFormGrowth;
        }
    }

    private void Page(int direction) => Scroll.GlideTo(Scroll.Offset + direction * PageShare * Scroll.ViewLength);
}
