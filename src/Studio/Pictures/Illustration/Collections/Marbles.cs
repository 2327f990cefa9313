/*
 * Paints marbles in separate passes over one list: all the shadows, then all the spots of light,
 * then the balls from small to large. Keeping the passes apart stops a shadow or glow from landing
 * on a neighbouring ball. Glass builds the ink for each ball, making its random choices once and
 * then computing a colour for any point within a radius of 100. Draw adds the rim, inner light and
 * reflections over that.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Glass marbles on a wooden floor, each throwing a spot of coloured light.</summary>
internal sealed class Marbles : Illustrated
{
    public override string Name => "collections_3";

    public override string Title => "A bag of marbles";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0xC9975C, 170);
        // ToList fixes the random colours. Left lazy, the query would pick again in each loop, and
        // a marble's spot of light would not match its glass.
        var marbles = e.Pack(Sheet, 112, 23, 9000).Select(disc => (disc.Place, disc.Radius, Colour: e.Vary(e.Pick(Palette.Bright)))).ToList();
        foreach (var (place, radius, _) in marbles)
        {
            e.Shade(Circle(place + new Vector2(0.26f, 0.36f) * radius, radius), 0.8f, radius * 0.13f);
        }

        foreach (var (place, radius, colour) in marbles)
        {
            // The spot is centred about 1.05 radii away, in almost the same direction as the
            // shadow, so it falls just beyond the rim.
            e.Glow(place.X + radius * 0.62f, place.Y + radius * 0.85f, radius * 0.62f, colour.Pale(0.35f), 1.1f);
        }

        foreach (var (place, radius, colour) in marbles.OrderBy(marble => marble.Radius))
        {
            using var placement = e.At(place, radius / 100);
            // Only the glass is turned. The turn ends with this block, so the highlights below
            // keep one direction on every marble.
            using (e.At(0, 0, 1, e.Spread(180)))
            {
                e.Ball(0, 0, 100, Glass(e, colour), Soft with { Lift = 6 });
            }

            // Darkens the rim and brightens a patch around (38, 52), on the side where the light
            // leaves the ball. The last factor fades that patch out before the edge.
            e.Retouch(Circle(0, 0, 100), (p, under) => under.Dark(0.5f * Step(78, 100, p.Length()))
                + (under * 0.5f + new Rgb(0.3f, 0.27f, 0.2f)) * (Step(62, 0, Vector2.Distance(p, new Vector2(38, 52))) * Step(98, 84, p.Length())));
            e.Fill(Sector(50, 64, -62, -42) + Sector(50, 64, -38, -18) + Sector(67, 80, -60, -42) + Sector(67, 80, -38, -20), 0xFFFFFF,
                Faint(0.88f, 1.4f));
            e.Fill(Sector(88, 93, 95, 170), 0xFFFFFF, Faint(0.4f, 2));
        }
    }

    private static Ink Glass(Easel e, Rgb colour)
    {
        var other = e.Pick(Palette.Bright);
        var seed = e.InDisc(90);
        float twist = e.Between(1.5f, 3.5f);
        int kind = e.Roll(6);
        return new Ink(p =>
        {
            // Patterns lie on the ball, so they crowd together towards its rim.
            float radius = Min(0.999f, p.Length() / 100 + 0.001f);
            var onBall = p / 100 * Asin(radius) / radius;
            // Dividing by the ball's half-width at this height makes the stripes curve like
            // meridians. Max and Clamp keep the root and Asin valid at the poles and edge.
            float longitude = Asin(Math.Clamp(p.X / Sqrt(Max(1, 10000 - p.Y * p.Y)), -1, 1)) + twist * Sin(p.Y / 75) * 0.5f;
            switch (kind)
            {
                case 0:
                    // The list begins and ends with the same colour, so Fraction's jump from 1 to
                    // 0 does not show.
                    return Rgb.Along(Fraction(longitude / 1.7f), colour, colour, Palette.Cream, other, other, other.Dark(0.6f), colour, colour);
                case 1:
                    return Rgb.Along(Fraction(onBall.X * 0.8f + Clouds(onBall * 1.1f + seed, 3) * 0.9f), Palette.Cream, colour, colour.Dark(0.5f),
                        colour, colour.Pale(0.5f), Palette.Cream, Palette.Cream);
                case 2:
                    var (middle, luck, _, _) = Cell(onBall * 2.3f + seed);
                    var offset = onBall * 2.3f + seed - middle;
                    // The cosine swings the radius between 0.31 and 0.41 seven times round the
                    // cell's centre, which makes a seven-petalled flower.
                    float petal = offset.Length() / (0.36f + 0.05f * Cos(Atan2(offset.X, offset.Y) * 7));
                    return Rgb.Along(petal / 1.3f, 0xFAD23C, 0xFAD23C, 0xFFFFFF, Palette.Bright[(int)(luck * 8)],
                        Palette.Bright[(int)(luck * 8)], 0xFFFFFF, colour.Dark(0.6f));
                case 3:
                    return Rgb.Along(0.5f + Clouds(onBall * 1.6f + seed), colour.Dark(0.9f), colour.Dark(0.3f), colour.Tone(0.2f))
                        .To(0xFFF0C0, Step(0.72f, 0.9f, Noise(onBall.X * 26, onBall.Y * 26)));
                default:
                    // Measures the distance from a wavy axis in half-widths of the vane, so its
                    // edges are at -1 and 1. The vane narrows from 40.5 near the middle to 0.5 at
                    // the poles, never reaching zero.
                    float vane = (p.X - 24 * Sin(p.Y / 30)) / (0.5f + 40 * Step(92, 10, Abs(p.Y)));
                    var clear = Rgb.Along(twist - 2, 0x48C8B8, 0x58B0E8, 0x90DCD8).Tone(0.16f * Noise(onBall.X * 2, onBall.Y * 9) - 0.12f)
                        .Pale(0.7f * Step(0.86f, 0.95f, Noise(p.X / 5 + seed.X, p.Y / 5)));
                    return clear.To(Rgb.Along(vane / 2 + 0.5f, other.Dark(0.3f), other, Palette.Cream, colour, colour.Dark(0.4f)),
                        Step(1, 0.92f, Abs(vane)));
            }
        });
    }
}
