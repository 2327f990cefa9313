namespace Pexlor;

/// <summary>A sideways row of tiles, with an arrow at each end beyond which there is more.</summary>
public sealed class ArrowStrip : Component
{
    private const float PageShare = 0.8f;

    [Child("btn_left")] private Node left = null!;
    [Child("btn_right")] private Node right = null!;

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

        return tiles[..count];
    }

    protected override void LateUpdate() => (left.ActiveSelf, right.ActiveSelf) = (Scroll.Offset > 1, Scroll.Offset < Scroll.MaxOffset - 1);

    private void Page(int direction) => Scroll.GlideTo(Scroll.Offset + direction * PageShare * Scroll.ViewLength);
}
