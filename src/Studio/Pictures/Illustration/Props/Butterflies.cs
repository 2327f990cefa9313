/*
 * Draws a butterfly as two mirrored pairs of wings with a body laid over their roots. Butterfly
 * chooses the outlines, and Wing colours one of them with scales, veins, a border, pale dots and
 * sometimes an eye spot. The number kind steers all of it through remainders by 2, 3 and 4, so
 * kinds twelve apart share the same design.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Butterflies seen from above, about 200 units across.</summary>
internal static class Butterflies
{
    public static void Butterfly(this Easel e, Rgb inner, Rgb outer, int kind, float lift = 14)
    {
        var fore = Outline(kind % 2 == 0 ? "M3-8C20-50 70-82 100-72C110-60 92-40 88-22C86-8 80 2 70 4L3 2z"
            : "M3-8C14-56 62-88 92-70C108-56 96-10 72 3L3 2z");
        var hind = Outline(kind % 3 == 1
            ? "M3 0L66-2Q82 14 72 26Q76 40 62 46Q62 54 56 58Q72 86 62 90Q54 86 44 64Q34 72 27 62C12 56 6 30 3 8z"
            : "M3 0L64-2C86 12 78 44 58 60C30 82 8 56 3 8z");
        e.BothSides(() =>
        {
            // The hindwing goes first so that the forewing overlaps it, and the angles give the
            // sector its veins fan through.
            Wing(e, hind, inner, outer, kind, (105, 170), new Vector2(46, 34), lift);
            Wing(e, fore, inner, outer, kind, (35, 92), new Vector2(66, -42), lift * 0.6f);
            e.Fill(Line(1.3f, 1, -20, 8, -42, 20, -58), Palette.Soot);
            e.Dot(20, -58, 2.2f, Palette.Soot);
        });
        e.Fill(Oval(0, 22, 4.5f, 24), Ink.Stripes(3, 0, 0x3A2C2A, 0x6A5240), Soft);
        e.Fill(Oval(0, -5, 6.5f, 13) + Circle(0, -20, 5), 0x4A362C, Soft.Lifted(2));
    }

    private static void Wing(Easel e, Shape wing, Rgb inner, Rgb outer, int kind, (float From, float To) fan, Vector2 eye, float lift)
    {
        // Noise that changes quickly with the angle but slowly with the distance makes fine
        // streaks running out from the body.
        var scales = new Ink(p => Rgb.Along(p.Length() / 92, inner.Dark(0.6f), inner, inner.To(outer, 0.6f), outer)
            .Tone(0.12f * Noise(Degrees(p) / 1.3f, p.Length() / 9)));
        e.Fill(wing, scales, Soft with { Depth = 0.3f, Lift = lift }, () =>
        {
            for (int i = 0; i <= 6; i++)
            {
                float degrees = Mix(fan.From, fan.To, i / 6f);
                // Pulls the bend a quarter of the way to the middle vein, so veins leave in a
                // bundle and then spread: in the forewing the one at 35 degrees passes 42 units
                // out at about 42 degrees.
                var fork = Heading(Mix(degrees, (fan.From + fan.To) / 2, 0.25f)) * 42;
                var end = Heading(degrees) * 125;
                e.Fill(Line(kind % 4 == 0 ? 2.6f : 0.9f, 0, 0, fork.X, fork.Y, end.X, end.Y), Palette.Soot, Faint(kind % 4 == 0 ? 1 : 0.55f));
            }

            var border = kind % 4 == 3 ? outer.Dark(0.7f) : Palette.Soot;
            // Cutting out the circle keeps the dark border off the inner wing, within 58 units of
            // the body.
            e.Fill(wing.Edge(kind % 4 == 3 ? 9 : 22) - Circle(0, 0, 58), border, Faint(1, 0.9f));
            e.Fill(wing.Edge(3), border);
            foreach (var (place, _, _) in wing.Walk(9).Where(step => step.Place.Length() > 66))
            {
                // Moves each dot 5.5 units from the outline towards the inside of the wing, so it
                // lies on the border.
                e.Dot(place - Vector2.Normalize(place - eye * 0.7f) * 5.5f, e.Between(1.5f, 2.5f), kind % 3 == 1 ? outer.Pale(0.4f) : Palette.Cream);
            }

            if (kind % 4 < 2)
            {
                return;
            }

            e.Dot(eye, 13, Palette.Cream);
            e.Dot(eye, 10.5f, Palette.Soot);
            e.Dot(eye, 6.5f, 0x4C8FE8);
            e.Dot(eye - new Vector2(2), 2.2f, 0xFFFFFF);
        });
    }
}
