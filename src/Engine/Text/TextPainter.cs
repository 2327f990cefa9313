using System.Runtime.InteropServices;

namespace Pexlor.Engine;

/// <summary>Paints a laid-out text with the weight, outline and shadow of a style.</summary>
public static class TextPainter
{
    /// <summary>How far accents, outline and shadow may reach beyond the block.</summary>
    public static float Reach(TextLayout layout, TextStyle style) =>
        (layout.FontSize * 0.2f) + ((style.Outline.Width + Math.Abs(style.Shadow.Y) + style.Shadow.Spread) * layout.FontSize / style.Size);

    /// <summary>Paints the block with its upper left corner at a point.</summary>
    public static void Paint(SKCanvas canvas, TextLayout layout, TextStyle style, SKColor color, SKPoint at)
    {
        using var blob = Build(layout);
        if (blob is null)
        {
            return;
        }

        var scale = layout.FontSize / style.Size;
        var thickening = Fonts.Thickening(style.Weight) * layout.FontSize;
        var saved = canvas.Save();
        if (style.Shadow is { IsVisible: true } shadow)
        {
            using var filter = SKImageFilter.CreateDropShadow(0, shadow.Y * scale, shadow.Sigma * scale, shadow.Sigma * scale, shadow.Color);
            using var layer = new SKPaint { ImageFilter = filter };
            var reach = Reach(layout, style);
            canvas.SaveLayer(SKRect.Inflate(SKRect.Create(at.X, at.Y, layout.Size.X, layout.Size.Y), reach, reach), layer);
        }

        if (style.Outline.Width > 0)
        {
            Fill(canvas, blob, at, style.Outline.Color, thickening + (2 * style.Outline.Width * scale));
        }

        Fill(canvas, blob, at, color, thickening);
        canvas.RestoreToCount(saved);
    }

    private static void Fill(SKCanvas canvas, SKTextBlob blob, SKPoint at, SKColor color, float stroke)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, StrokeWidth = stroke };
        // A hairline stroke only adds weight and keeps the corners of the letters; an outline is round.
        paint.StrokeJoin = stroke > 4.5f ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
        paint.StrokeMiter = 2;
        paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        canvas.DrawText(blob, at.X, at.Y, paint);
    }

    private static SKTextBlob? Build(TextLayout layout)
    {
        using var builder = new SKTextBlobBuilder();
        using var font = new SKFont { Size = layout.FontSize, Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        var ids = new List<ushort>();
        var places = new List<SKPoint>();
        FontFace? face = null;
        for (var line = 0; line < layout.LineCount; line++)
        {
            var pen = new SKPoint(layout.LineLeft(line), layout.Baseline(line));
            var (start, end, _) = layout.Lines[line];
            var stretch = (From: start, To: start);
            for (var place = start; place < end; place++)
            {
                stretch = place < stretch.To ? stretch : layout.Stretch(place, start, end);
                var glyph = layout.Text.Glyphs[stretch.From + stretch.To - 1 - place];
                if (glyph.Face != face)
                {
                    EndRun();
                    face = glyph.Face;
                }

                if (!char.IsControl(layout.Text.Value[glyph.Index]))
                {
                    ids.Add(glyph.Id);
                    places.Add(pen + new SKPoint(glyph.Offset.X * layout.FontSize, glyph.Offset.Y * layout.FontSize));
                }

                pen.X += glyph.Advance * layout.FontSize;
            }
        }

        EndRun();
        return builder.Build();

        void EndRun()
        {
            if (face is not null && ids.Count > 0)
            {
                font.Typeface = face.Typeface;
                builder.AddPositionedRun(CollectionsMarshal.AsSpan(ids), font, CollectionsMarshal.AsSpan(places));
                ids.Clear();
                places.Clear();
            }
        }
    }
}
