namespace Pexlor.Engine;

/// <summary>A skin in one state: its layers, and what it does to its content.</summary>
public sealed class SkinState
{
    public SkinState(IReadOnlyList<SkinLayer> layers)
    {
        Layers = layers;
        foreach (var layer in layers)
        {
            var (inset, spread, y) = (layer.Inset, layer.Shadow.Spread, layer.Shadow.Y);
            Reach = new SKRect(
                Math.Max(Reach.Left, spread - inset.Left),
                Math.Max(Reach.Top, Math.Max(0, spread - y) - inset.Top),
                Math.Max(Reach.Right, spread - inset.Right),
                Math.Max(Reach.Bottom, Math.Max(0, spread + y) - inset.Bottom));
        }

        Overhang = Math.Max(Math.Max(Reach.Left, Reach.Right), Math.Max(Reach.Top, Reach.Bottom));
    }

    public IReadOnlyList<SkinLayer> Layers { get; }

    /// <summary>How far the content moves down.</summary>
    public float Shift { get; init; }

    /// <summary>Of the element together with its content.</summary>
    public float Opacity { get; init; } = 1;

    /// <summary>The text style of the content.</summary>
    public string? Text { get; init; }

    /// <summary>How far layers and shadows reach beyond each side of the element.</summary>
    public SKRect Reach { get; }

    public float Overhang { get; }

    internal SkinState Towards(SkinState other, float share) => new([.. LayersBeside(other).Zip(other.LayersBeside(this), (from, to) => from.Towards(to, share))])
    {
        Shift = float.Lerp(Shift, other.Shift, share),
        Opacity = float.Lerp(Opacity, other.Opacity, share),
        Text = other.Text,
    };

    // A layer that only the other state has, such as the light of hovering, fades in where this state's face lies.
    private IEnumerable<SkinLayer> LayersBeside(SkinState other) => Layers.Concat(other.Layers.Skip(Layers.Count).Select(layer =>
        new SkinLayer(layer.Radius, [.. layer.Fill.Select(color => color.WithAlpha(0))]) { Inset = (Layers.Count > 0 ? Layers[^1] : layer).Inset }));
}
