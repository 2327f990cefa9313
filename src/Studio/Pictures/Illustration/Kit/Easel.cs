using static System.MathF;

namespace Pexlor.Studio.Illustration;

/// <summary>A picture in the making, 1500 by 1080 units. Shapes are laid on from back to front, each lit and casting its shadow.</summary>
internal sealed partial class Easel(int seed)
{
    public const float Width = 1500;
    public const float Height = 1080;

    private const int Columns = Painting.FullWidth;
    private const int Rows = Painting.FullHeight;
    private const float PixelsPerUnit = Columns / Width;

    private readonly Rgb[] pixels = new Rgb[Columns * Rows];
    private Matrix3x2 matrix = Matrix3x2.CreateScale(PixelsPerUnit);
    private SKRectI clip = new(0, 0, Columns, Rows);

    private float Zoom => Sqrt(Abs(matrix.GetDeterminant()));

    /// <summary>Moves the origin until the result is disposed. A negative scale mirrors left and right.</summary>
    public Placement At(float x, float y, float scale = 1, float degrees = 0, float squash = 1)
    {
        var placement = new Placement(this, matrix);
        matrix = Matrix3x2.CreateScale(scale, Abs(scale) * squash) * Matrix3x2.CreateRotation(degrees * PI / 180) * Matrix3x2.CreateTranslation(x,
            y) * matrix;
        return placement;
    }

    public Placement At(Vector2 place, float scale = 1, float degrees = 0, float squash = 1) => At(place.X, place.Y, scale, degrees, squash);

    /// <summary>Draws something several times round the origin.</summary>
    public void Around(int count, Action<int> draw, float offset = 0)
    {
        for (int i = 0; i < count; i++)
        {
            using (At(0, 0, 1, 360f * (i + offset) / count))
            {
                draw(i);
            }
        }
    }

    /// <summary>Draws something and its mirror image.</summary>
    public void BothSides(Action draw)
    {
        using (At(0, 0, -1))
        {
            draw();
        }

        draw();
    }

    /// <summary>Lays on a shape. What <paramref name="inside"/> draws stays within it and is lit as part of its surface.</summary>
    public void Fill(Shape shape, Ink? ink, Finish? finish = null, Action? inside = null)
    {
        finish ??= Finish.Flat;
        if (Cut(shape, finish) is not { } stencil)
        {
            return;
        }

        if (finish.Lift > 0)
        {
            CastShadow(stencil, finish.Lift * Zoom, finish.Opacity);
        }

        var haze = finish.Blur > 0 ? stencil.Blurred(finish.Blur * Zoom) : null;
        var area = SKRectI.Intersect((haze ?? stencil).Area, clip);
        if (area.Width <= 0 || area.Height <= 0)
        {
            return;
        }

        var toLocal = Inverse();
        var light = Lighting(stencil, finish);
        var behind = inside is null ? null : Decorate(area, ink, inside);
        EachPixel(area, (x, y) =>
        {
            ref var pixel = ref pixels[y * Columns + x];
            var under = behind is null ? pixel : behind[(y - area.Top) * area.Width + x - area.Left];
            float cover = (haze?.At(x, y) ?? stencil[x, y]) * finish.Opacity;
            if (cover <= 0)
            {
                pixel = under;
                return;
            }

            var local = Vector2.Transform(new Vector2(x + 0.5f, y + 0.5f), toLocal);
            pixel = under.To(light(behind is null && ink is not null ? ink.At(local) : pixel, x, y, local), cover);
        });
    }

    /// <summary>Works over what is already there, given each point and its colour.</summary>
    public void Retouch(Shape shape, Func<Vector2, Rgb, Rgb> change, float blur = 0)
    {
        if (Cut(shape, Finish.Faint(1, blur)) is not { } stencil)
        {
            return;
        }

        var haze = blur > 0 ? stencil.Blurred(blur * Zoom) : null;
        var toLocal = Inverse();
        EachPixel(SKRectI.Intersect((haze ?? stencil).Area, clip), (x, y) =>
        {
            ref var pixel = ref pixels[y * Columns + x];
            float cover = haze?.At(x, y) ?? stencil[x, y];
            if (cover > 0)
            {
                pixel = pixel.To(change(Vector2.Transform(new Vector2(x + 0.5f, y + 0.5f), toLocal), pixel), cover);
            }
        });
    }

    /// <summary>The colour that the picture has at a point so far.</summary>
    public Rgb ColourAt(Vector2 point)
    {
        var place = Vector2.Transform(point, matrix);
        return pixels[Math.Clamp((int)place.Y, clip.Top, clip.Bottom - 1) * Columns + Math.Clamp((int)place.X, clip.Left, clip.Right - 1)];
    }

    public SKBitmap ToBitmap() => new(Columns, Rows, SKColorType.Rgba8888, SKAlphaType.Premul)
    {
        Pixels = Array.ConvertAll(pixels, pixel =>
        {
            var value = Vector3.Clamp(pixel.Value, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
            return new SKColor((byte)value.X, (byte)value.Y, (byte)value.Z);
        }),
    };

    private static void EachPixel(SKRectI area, Action<int, int> work)
    {
        if (area.Width * area.Height > 200_000)
        {
            Parallel.For(area.Top, area.Bottom, Row);
            return;
        }

        for (int y = area.Top; y < area.Bottom; y++)
        {
            Row(y);
        }

        void Row(int y)
        {
            for (int x = area.Left; x < area.Right; x++)
            {
                work(x, y);
            }
        }
    }

    private Matrix3x2 Inverse() => Matrix3x2.Invert(matrix, out var inverse) ? inverse : Matrix3x2.Identity;

    private Stencil? Cut(Shape shape, Finish finish)
    {
        var toPixels = new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1);
        var bounds = SKRectI.Inflate(SKRectI.Ceiling(toPixels.MapRect(shape.Bounds), true), 1, 1);

        // What lies just out of sight still shapes the light and shadow within sight.
        int reach = 2 + (int)(3 * Zoom * Max(Max(finish.Lift, finish.Recess), Max(finish.Blur, Min(finish.Rounding, 60))));
        var area = SKRectI.Intersect(bounds, SKRectI.Inflate(clip, reach, reach));
        return area.Width > 0 && area.Height > 0 ? Stencil.Cut(shape, toPixels, area) : null;
    }

    /// <summary>Paints the ground and its decoration over the whole area and returns what was there before.</summary>
    private Rgb[] Decorate(SKRectI area, Ink? ink, Action inside)
    {
        var behind = new Rgb[area.Width * area.Height];
        for (int y = 0; y < area.Height; y++)
        {
            Array.Copy(pixels, (area.Top + y) * Columns + area.Left, behind, y * area.Width, area.Width);
        }

        var toLocal = Inverse();
        if (ink is not null)
        {
            EachPixel(area, (x, y) => pixels[y * Columns + x] = ink.At(Vector2.Transform(new Vector2(x + 0.5f, y + 0.5f), toLocal)));
        }

        var outer = clip;
        clip = area;
        inside();
        clip = outer;
        return behind;
    }

    /// <summary>Puts the origin back where it was.</summary>
    public readonly struct Placement(Easel easel, Matrix3x2 before) : IDisposable
    {
        public void Dispose() => easel.matrix = before;
    }
}
