using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

internal sealed partial class Easel
{
    private static readonly Vector2 ShadowDirection = new(0.55f, 0.8f);

    /// <summary>Adds a soft light in the air.</summary>
    public void Glow(float x, float y, float radius, Rgb colour, float strength = 0.6f) =>
        Retouch(Shapes.Circle(x, y, radius), (p, under) =>
        {
            float nearness = Max(0, 1 - Vector2.Distance(p, new Vector2(x, y)) / radius);
            var room = Vector3.Max(Vector3.Zero, new Vector3(1.1f) - under.Value * 0.8f);
            return under + colour * new Rgb(room) * (strength * nearness * nearness * (0.5f + nearness));
        });

    /// <summary>Darkens a soft patch, as under something that stands on the ground.</summary>
    public void Shade(Shape shape, float strength = 0.6f, float blur = 6) => Retouch(shape, (_, under) => under.Dark(strength), blur);

    /// <summary>Lights everything drawn so far with a dim ambient colour and the pools of some lamps.</summary>
    public void Illuminate(Rgb ambient, params (float X, float Y, float Reach, Rgb Colour)[] lamps) =>
        Retouch(Shapes.Sheet, (p, under) =>
        {
            var light = ambient;
            foreach (var (x, y, reach, colour) in lamps)
            {
                light += colour * Exp(-Vector2.DistanceSquared(p, new Vector2(x, y)) / (reach * reach));
            }

            return under * light;
        });

    /// <summary>Slanting shafts of light that fan out from a point.</summary>
    public void Sunbeams(float x, float y, float reach, Rgb colour, float strength) =>
        Retouch(Shapes.Sheet, (p, under) =>
        {
            var away = p - new Vector2(x, y);
            var direction = Vector2.Normalize(away + new Vector2(0.01f));
            float shaft = Step(-0.2f, 0.8f, Clouds(direction * 9, 2));
            return under.To(colour, strength * shaft * Step(reach, 0, away.Length()));
        });

    /// <summary>Lets the brightest parts spill over their surroundings.</summary>
    public void Bloom(float strength, float radius = 14, float threshold = 0.7f)
    {
        var spill = Enumerable.Range(0, 3)
            .Select(channel => new Stencil(clip, (x, y) => Max(0, pixels[y * Columns + x].Value[channel] - threshold))
                .Blurred(radius * PixelsPerUnit))
            .ToArray();
        EachPixel(clip, (x, y) => pixels[y * Columns + x] += new Rgb(spill[0].At(x, y), spill[1].At(x, y), spill[2].At(x, y)) * strength);
    }

    /// <summary>The last coat: daylight from the upper left, slightly darker corners and the tooth of the paper.</summary>
    public void Varnish() => EachPixel(clip, (x, y) =>
    {
        float distance = new Vector2((float)x / Columns - 0.44f, (float)y / Rows - 0.42f).LengthSquared();
        ref var pixel = ref pixels[y * Columns + x];
        pixel = pixel.Dark(distance * 0.3f) * (1.02f + 0.016f * Noise(x * 0.45f, y * 0.45f));
    });

    private void CastShadow(Stencil stencil, float lift, float strength)
    {
        var near = stencil.Blurred(lift * 0.22f);
        var far = stencil.Blurred(lift * 0.65f);
        var shift = ShadowDirection * lift;
        var area = far.Area;
        area.Offset((int)shift.X, (int)shift.Y);
        EachPixel(SKRectI.Intersect(area, clip), (x, y) =>
        {
            float shadow = 0.36f * near.At(x - shift.X * 0.25f, y - shift.Y * 0.25f) + 0.52f * far.At(x - shift.X, y - shift.Y);
            ref var pixel = ref pixels[y * Columns + x];
            pixel = pixel.Dark(shadow * strength);
        });
    }

    private Func<Rgb, int, int, Vector2, Rgb> Lighting(Stencil stencil, Finish finish)
    {
        if (finish.Recess > 0)
        {
            var opening = stencil.Blurred(finish.Recess * Zoom * 0.6f);
            var shift = ShadowDirection * finish.Recess * Zoom * 0.7f;
            return (colour, x, y, _) => colour.Dark(0.9f * (1 - opening.At(x - shift.X, y - shift.Y)));
        }

        if (finish.Rounding == 0 && finish.Slope is null)
        {
            return (colour, _, _, _) => colour;
        }

        float radius = Max(0.7f, Min(finish.Rounding * Zoom, stencil.Thickness() * 0.9f));
        var mound = finish.Rounding > 0 ? stencil.Blurred(radius) : null;
        var turn = matrix * (1 / Zoom);
        return (colour, x, y, local) =>
        {
            // A blurred edge is steepest over a broad band; bending it makes the surface fall away only near the rim, like a ball.
            var lean = (mound?.Fall(x, y) ?? default) * radius * 2.6f;
            lean *= (0.5f + 0.5f * lean.LengthSquared()) * finish.Depth;
            if (finish.Slope is { } slope)
            {
                lean += Vector2.TransformNormal(slope(local), turn);
            }

            return finish.Light(colour, lean);
        };
    }
}
