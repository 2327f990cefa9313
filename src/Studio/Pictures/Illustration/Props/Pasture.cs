/*
 * Paints farmyard settings for an animal from the back forward, since later strokes cover earlier
 * ones. Countryside lays sky, clouds, three ranges of fields and a meadow; the other methods put
 * flowers, straw or a fence on top and are called separately. They share no state but the easel
 * passed in, whose random draws vary the result.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The country behind a farm animal.</summary>
internal static class Pasture
{
    /// <summary>Sky and hills down to a horizon, and grass from there to the foot of the picture.</summary>
    public static void Countryside(this Easel e, float horizon)
    {
        e.Fill(Sheet, Ink.Down(0, horizon, 0x3C94E0, 0x88C8F0, 0xF8F0D0).Streaked(0.16f, 140, 18));
        // The box is horizon - 150 high, so the horizon must be greater than 150; at 600 the
        // clouds are planted between 70 and 520.
        e.Plant(Box(0, 70, 1560, horizon - 150), 215, 1.1f, () => e.Cloud(0xFFFDF6, 0xB0C4E8));
        for (int range = 0; range < 3; range++)
        {
            // The ranges start at horizon - 70, - 15 and + 40, far to near, and the meadow,
            // starting at about + 100, covers the foot of the last.
            float y = horizon - 70 + range * 55;
            float[] crest = [-60, y + e.Spread(40), 350, y + e.Spread(45), 750, y + e.Spread(40), 1150, y + e.Spread(45), 1560, y + e.Spread(40)];
            e.Fill(Ridge(crest), new Ink(p =>
            {
                var (_, luck, border, _) = Cell(new Vector2(p.X / 190, (p.Y + p.X * 0.08f) / 44));
                return Rgb.Along(luck, 0x5C9C3C, 0xA8CC58, 0xF0CC50).Tone(0.07f * Sin(p.X * luck + p.Y)).To(0x34703C, Step(0.06f, 0.03f, border));
            }));
            foreach (var (place, _, _) in Curve(crest).Walk(70).Where(_ => e.Chance(0.5f)))
            {
                e.Put(place.X, place.Y + 10, 0.4f + range * 0.17f, e.Chance(0.15f) ? () => e.Cottage(0xFBEBC8, 0xD5532F, 0x2D86B8) : () =>
                    e.Tree(e.Pick(Palette.Greens), 5));
            }
        }

        var meadow = Ridge(-60, horizon + 110, 700, horizon + 90, 1560, horizon + 115);
        e.Fill(meadow, Ink.Down(horizon, 1080, 0xA8D058, 0x4C9438).Mottled(0.25f, 50));
        e.Grass(meadow & Sheet, 16);
        e.Plant(meadow & Sheet, 44, 1, () => e.Dot(0, 0, 3.5f, e.Pick<Rgb>([0xFFFFFF, 0xFCD030])));
    }

    public static void WildFlowers(this Easel e, Shape within, float scale) => e.Plant(within, 26 * scale, scale, () =>
    {
        e.Put(0, 0, 0.7f, () => e.Tuft(e.Pick(Palette.Greens), 4));
        e.StemFlower(e.Pick(Palette.Blossoms));
    }, 14);

    public static void Straw(this Easel e, Shape within)
    {
        e.Fill(within, 0xB88830, Soft with { Depth = 0.4f });
        e.Strew(within, 6, 1, () => e.Dab(-22, 0, 22, 0, 2.6f, e.Vary(0xE8C058, 0.25f)));
    }

    public static void Fence(this Easel e, float top, Rgb wood)
    {
        foreach (float y in (float[])[top + 30, top + 150])
        {
            e.Fill(Box(-20, y, 1540, 62, 4), Ink.Wood(wood, false, y), Plank.Lifted(12));
        }

        // Posts go on after the rails so that they stand in front. The ball at top + 60 sits
        // mid-height on the upper rail, which runs from top + 30 to top + 92, so the two must move
        // together.
        foreach (float x in (float[])[20, 490, 960, 1430])
        {
            e.Fill(Box(x, top - 14, 58, 420, 10), Ink.Wood(wood.Dark(0.12f), true, x), Plank.Lifted(10));
            e.Ball(x + 29, top + 60, 6, 0x606068, Metal);
        }
    }
}
