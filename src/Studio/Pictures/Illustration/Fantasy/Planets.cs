/*
 * Paints a ringed giant among smaller planets, with a galaxy, a comet, rubble and a rocket before
 * a nebula. Nebula, Homeworld, Banded and Cratered only work out the colour at a point; World
 * wraps such a surface round a ball and adds light and air. Draw goes from far to near, and the
 * giant has to be painted between the two calls of Rings, so that the ring passes behind it and in
 * front of it.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A ringed giant and its neighbours before a glowing nebula.</summary>
internal sealed class Planets : Illustrated
{
    public override string Name => "fantasy_1";

    public override string Title => "Voyage to the ringed planet";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, new Ink(Nebula));
        e.Starfield(Sheet, 17);
        Galaxy(e);
        e.Sunbeams(40, 30, 620, 0xFFE8B0, 0.6f);
        e.Glow(40, 30, 460, 0xFFB050, 1.2f);
        e.Fill(Circle(40, 30, 130), Ink.Wash(22, 0xFFB830, 0xFFE880, 0xFFFCE0), Faint(1, 2));
        // The comet's tail is 260 faint strokes from one point. Their lengths vary from 80 to 400,
        // so they pile up near the head and it shines brightest.
        for (int i = 0; i < 260; i++)
        {
            e.Dab(new Vector2(560, 150), new Vector2(560, 150) + Heading(76 + e.Spread(7)) * e.Between(80, 400), 7, 0,
                e.Pick<Rgb>([0x90E8FF, 0xFFFFFF, 0x58A8FF]), 0.12f);
        }

        e.Sparkle(560, 150, 34, 0xC0F0FF);
        World(e, 250, 400, 82, Cratered(0xE86838, 30), 0xFF9860);
        // The radius given to Banded should equal the one given to World, since the bands are
        // measured in planet radii.
        World(e, 1390, 480, 70, Banded(70, 0x2858D8, 0x58C8F0, 0xD8F8FF, 0x3880E0), 0x58B8FF);
        World(e, 1290, 900, 135, Banded(135, 0x682898, 0xE068C0, 0xFCC8D8, 0x8848C8, 0x48C0C8), 0xE080F0);
        Rings(e, -1);
        World(e, 830, 540, 255, Banded(255, 0xA84828, 0xF0A850, 0xFCECC0, 0xD87838, 0xF8D898, 0x58A0A8, 0xE8B060), 0xFFC880);
        Rings(e, 1);
        World(e, 130, 1030, 290, new Ink(Homeworld), 0x58B8FF);
        World(e, 520, 960, 52, Cratered(0xD0CCC8, 20), 0x8890B0);
        foreach (var (place, _, _) in Curve(600, 1090, 900, 980, 1180, 760, 1520, 660).Walk(13))
        {
            // The fourth power keeps the stones small: a random 0.5 gives a scale of about 0.11,
            // and only values near 1 approach 0.53.
            using (e.At(place + e.InDisc(62), 0.08f + 0.45f * Pow(e.Between(0, 1), 4), e.Spread(180)))
            {
                e.Pebble(Cratered(0xB89880, 30), Soft with { Depth = 1.3f });
            }
        }

        using var flight = e.At(130, 640, 1.45f, 62);
        e.Glow(0, 10, 70, 0xFF9030, 1);
        e.Fill(Leaf(84, 28).Moved(0, -14, 1, 180), Ink.Down(-14, 70, 0xFFFFFF, 0xFFD040, 0xF85020), Faint(1, 1));
        e.Rocket(0xE03030);
    }

    private static Rgb Nebula(Vector2 p)
    {
        // The position is bent by noise before the density is read, which curls the gas. The shift
        // by 40 gives the y part different noise from the x part; with the same noise, points
        // would move only along the diagonal.
        var swirl = p / 330 + 0.7f * new Vector2(Clouds(p / 260, 4), Clouds(p / 260 + new Vector2(40), 4));
        float density = 0.42f + 0.7f * Clouds(swirl, 6);
        // Position alone takes the hue from 0 at the top left to about 1.06 at (1500, 1080), and
        // the noise bends that run.
        var gas = Rgb.Along(p.X / 1900 + p.Y / 4000 + 0.4f * Clouds(p / 500 + new Vector2(7), 2), 0xF87838, 0xE03890, 0x7840E0, 0x1890E0, 0x20D0B8);
        return Rgb.Along(density, 0x0C0C38, ((Rgb)0x181858).To(gas, 0.22f), gas * 0.8f, gas.Pale(0.5f));
    }

    private static Rgb Homeworld(Vector2 p)
    {
        float height = Clouds(p / 110 + new Vector2(3), 6);
        // Height 0 is the shore. The sea is darkest from -0.25 down and palest near 0; land runs
        // from green at 0 to sand at about 0.42.
        var ground = height < 0 ? Rgb.Along(1 + height * 4, 0x1450B8, 0x1C70D0, 0x40C8D8) : Rgb.Along(height * 2.4f, 0x88C048, 0x309040, 0xC8A860);
        return ground.To(0xFFFFFF, Step(0.12f, 0.5f, Clouds(new Vector2(p.X / 80 + Noise(p.Y / 60, 0), p.Y / 36), 5)));
    }

    /// <summary>
    /// Folding the fraction runs the colours forward and back again, so nothing jumps where it
    /// wraps. Leaving the noise aside, the centre has the first colour, y at 0.81 radii the last,
    /// and y at 1.61 radii the first again.
    /// </summary>
    private static Ink Banded(float radius, params Rgb[] colours) =>
        new(p => Rgb.Along(1 - Abs(Fraction((p.Y + p.X * 0.3f) / radius * 0.62f
            + 0.05f * Clouds(new Vector2(p.X / radius * 5, p.Y / radius * 12), 5)) * 2 - 1), colours));

    private static Ink Cratered(Rgb colour, float size) => new(p =>
    {
        var (middle, luck, _, _) = Cell(p / size);
        // Measures from the crater's middle in crater radii, which grow with luck from 0.12 of a
        // cell to 0.38.
        var offset = (p / size - middle) / (0.12f + luck * 0.26f);
        // The middle of a crater is 0.14 darker, the upper left wall darker still and the lower
        // right one lighter, as light from the upper left would leave it. Step ends the crater
        // between 0.85 and 1.1 radii.
        return colour.Tone(0.3f * Clouds(p / size) + 0.35f * (offset.X + offset.Y - 0.4f) * Step(1.1f, 0.85f, offset.Length()));
    });

    private static void World(Easel e, float x, float y, float radius, Ink surface, Rgb air)
    {
        using var place = e.At(x, y);
        e.Fill(Circle(0, 0, radius * 1.03f), air, Faint(0.7f, radius * 0.05f));
        e.Fill(Circle(0, 0, radius), new Ink(p =>
        {
            // The lower limit avoids dividing zero by zero in the middle; the upper one keeps Asin
            // and Sqrt in range at the rim.
            float reach = Math.Clamp(p.Length() / radius, 0.001f, 1);
            // How far the surface faces a light in front of the ball at the upper left: 0.62 in
            // the middle, about 0.78 at the upper left rim and -0.78 at the lower right, which
            // lies in the dark.
            float sun = (-0.55f * p.X - 0.55f * p.Y) / radius + 0.62f * Sqrt(1 - reach * reach);
            // Asin stretches the sampled distance towards the rim, up to 1.57 times, so markings
            // crowd together there as on a sphere. The air mainly tints the rim: 0.10 at nine
            // tenths of the radius, 0.45 at the edge.
            return (surface.At(p * Asin(reach) / reach) * new Rgb(0.16f, 0.14f, 0.32f).To(new Rgb(1.1f, 1.08f, 1.02f), Step(-0.35f, 0.8f, sun)))
                .To(air, 0.45f * Pow(reach, 14));
        }));
    }

    private static void Rings(Easel e, int half)
    {
        // Turned and flattened to 0.27, this plane lets the ring be worked out as plain circles.
        using var plane = e.At(830, 540, 1, -17, 0.27f);
        // The rear half ends at y 1 and the front one begins at 0, so they overlap by a unit and
        // leave no gap.
        e.Retouch(Box(-560, half < 0 ? -560 : 0, 1120, 561), (p, under) =>
        {
            float radius = p.Length();
            // The ring lies between about 320 and 540, clear of the giant's radius of 255 and
            // inside the box, with a gap around 462.
            float density = Step(315, 325, radius) * Step(545, 535, radius) * Step(4, 9, Abs(radius - 462)) * (0.82f + 0.18f * Noise(radius / 3, 0));
            var dust = Rgb.Along(0.5f + 0.6f * Noise(radius / 17, 5), 0xB87858, 0xF0D0A0, 0xFFF4E0);
            // Darkens the giant's shadow, a band reaching about 250 to either side of a line
            // through the centre, on the right only. At (400, -300) the distance from that line is
            // 0, so the full 0.85 applies.
            return under.To(dust.Dark(0.85f * Step(270, 230, Abs(p.X * 0.6f + p.Y * 0.8f)) * Step(100, 250, p.X)), density);
        });
    }

    private static void Galaxy(Easel e)
    {
        using var disc = e.At(1260, 170, 1, 20, 0.5f);
        e.Shade(Circle(0, 0, 210), 0.6f, 40);
        // Even and odd dots go to opposite arms. An arm winds through 480 degrees while its radius
        // grows to 215: halfway along, a dot lies 240 degrees round at 107.5 before it is
        // scattered.
        for (int i = 0; i < 7000; i++)
        {
            float along = e.Between(0, 1);
            e.Dot(Heading(along * 480 + i % 2 * 180) * along * 215 + e.InDisc(e.Between(4, 44)), e.Between(0.6f, 1.9f),
                Rgb.Along(along, 0xFFF0C0, 0xFFC8E8, 0x90C8FF), 0.7f);
        }

        e.Glow(0, 0, 130, 0xFFE0A0, 1.2f);
    }
}
