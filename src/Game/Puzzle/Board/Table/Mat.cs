/*
 * Paints the skin's layers from first to last: all but the last are rings around the board, and
 * the last is the ground, which covers their inner edge. Sizes in the skin are interface units,
 * turned into board units by InterfaceUnit.
 */
namespace Pexlor;

/// <summary>The board's ground and frame. The frame keeps its width at every zoom.</summary>
public sealed class Mat : Graphic
{
    private readonly SKPaint paint = new();
    private readonly SKRoundRect outer = new();
    private readonly SKRoundRect inner = new();

    public override float Overhang => Look.Overhang * InterfaceUnit;

    private static SkinState Look => Theme.Skin("mat")["normal"];

    /// <summary>
    /// At 1.5 pixels to an interface unit and 3 to a board unit this is 0.5; zoomed in twice it is
    /// 0.25, still 1.5 pixels.
    /// </summary>
    private float InterfaceUnit => Screen.Height / Canvas.WindowSize.Y / Node.PixelsPerUnit;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var layers = Look.Layers;
        // When the ground fills all that is in sight, no frame can show.
        if (!rect.Contains(canvas.LocalClipBounds))
        {
            for (var index = 0; index < layers.Count - 1; index++)
            {
                DrawFrame(canvas, rect, layers[index]);
            }
        }

        paint.IsAntialias = false;
        paint.Color = layers[^1].Fill[0];
        canvas.DrawRect(rect, paint);
    }

    protected override void Destroyed()
    {
        paint.Dispose();
        outer.Dispose();
        inner.Dispose();
    }

    private void DrawFrame(SKCanvas canvas, SKRect rect, SkinLayer layer)
    {
        var unit = InterfaceUnit;
        outer.SetRect(SKRect.Inflate(rect, -layer.Inset.Left * unit, -layer.Inset.Top * unit), layer.Radius * unit, layer.Radius * unit);
        // The ring reaches two units under the ground, so no gap opens between them.
        inner.SetRect(SKRect.Inflate(rect, -2 * unit, -2 * unit));
        paint.IsAntialias = true;
        paint.Color = layer.Fill[0];
        canvas.DrawRoundRectDifference(outer, inner, paint);
    }
}
