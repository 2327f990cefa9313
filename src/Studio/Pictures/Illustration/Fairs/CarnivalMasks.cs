/*
 * Paints seven masks over a ground of coloured diamonds, paper streamers and confetti. Draw works
 * from the back to the front and calls Mask with a place, two colours and an index, and that index
 * alone chooses the outline, the surface and whether there are plumes. Mask in turn calls Plume
 * for its feathers before it lays the face over their roots. Faces are described by their right
 * half and mirrored.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Gilded masks with plumes, on harlequin silk under streamers and confetti.</summary>
internal sealed class CarnivalMasks() : Drawing("fairs_7", "Carnival masks")
{
    private static readonly Rgb Gold = 0xF0C050;

    protected override void Draw(Easel e)
    {
        // Rounding down the sum and the difference of the scaled coordinates numbers diamonds 110
        // wide and 170 high. The hash of the two numbers is the same throughout a diamond, so each
        // has one even colour.
        e.Fill(Sheet, new Ink(p => Rgb.Along(Hash((int)Floor(p.X / 110 + p.Y / 170), (int)Floor(p.X / 110 - p.Y / 170)), 0x281858, 0x582070, 0x104868,
            0x701848)).Woven());
        e.Rumple(Sheet, 0.4f);
        for (int i = 0; i < 26; i++)
        {
            // A point going round a circle of 26 while moving on by 1.7 a step draws loops; a turn
            // takes about 38 steps, so they lie some 64 apart.
            e.Put(e.Between(0, 1500), e.Between(0, 1080), 1, e.Spread(180), () =>
            e.Fill(Poly(Enumerable.Range(0, 200).Select(t => new Vector2(t * 1.7f + 26 * Cos(t / 6f), 26 * Sin(t / 6f))), false).Edge(7),
                e.Pick(Palette.Bright), Enamel));
        }

        e.Strew(Sheet, 44, 1, () => e.Fill(e.Chance(0.3f) ? Star(5, 11, 5) : Circle(0, 0, 6), e.Pick(Palette.Bright).Pale(0.2f), Paper));
        (float X, float Y, float Scale, float Turn)[] masks =
            [(240, 290, 1.2f, -14), (1260, 290, 1.2f, 13), (750, 150, 0.85f, 0), (240, 900, 1.25f, 10), (1270, 910, 1.25f, -11), (750, 985, 0.9f, 3),
                (750, 660, 1.75f, -3)];
        foreach (var (i, (x, y, scale, turn)) in masks.Index())
        {
            // The two indices are 4 apart in a cycle of 8, so a mask never gets the same entry
            // twice: mask 0 takes 6 and 2, mask 1 takes 1 and 5. The large middle mask is last in
            // the list and lies on top.
            e.Put(x, y, scale, turn, () => Mask(e, Palette.Bright[(i * 3 + 6) % 8], Palette.Bright[(i * 3 + 2) % 8], i));
        }
    }

    private static void Mask(Easel e, Rgb colour, Rgb second, int kind)
    {
        for (int i = 0; i < (kind == 5 ? 0 : 9); i++)
        {
            // Runs -4, 4, -3, 3 down to 0, so the outermost plumes are painted first and the
            // longest, upright one last. Both plumes of a pair share a colour, as i / 2 is the
            // same for them.
            float side = (4 - i / 2) * (i % 2 * 2 - 1);
            e.Put(side * 9, -30, 1.05f - Abs(side) * 0.06f, side * 15, () => Plume(e, i / 2 % 2 == 0 ? colour : second));
        }

        e.BothSides(() => e.Fill(Taper([16, 20, 12, 18], 138, -10, 166, 40, 146, 90, 170, 140), second, Glossy with { Gloss = 0.4f }));
        // The half begins at x = -1, just across the middle, so it overlaps its mirror image and
        // leaves no gap.
        var face = Outline(kind % 2 == 0 ? "M-1-44Q40-72 90-56Q130-52 160-84Q166-10 128 36Q90 76 40 50Q14 24-1 26z"
            : "M-1-62Q20-40 60-58Q140-72 150-10Q150 50 96 60Q50 66 26 38Q12 24-1 26z").Mirrored();
        var eyes = Outline("M32 4Q60-34 112-18Q92 28 32 4z").Mirrored();
        e.Fill(eyes, 0x180C28);
        // The eyes are cut out of the face, so the dark fill laid down before shows through the
        // holes.
        e.Fill(face - eyes, kind % 3 == 0 ? Ink.Around(0, 0, 160, Palette.Cream, colour, colour.Dark(0.3f)) : e.Print(colour, 20),
            Glossy with { Gloss = 0.4f, Rounding = 14, Lift = 14 }, () => e.BothSides(() =>
        {
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(26, -26), (60, -40), (126, -30), (118, 18), (78, 38)])
            {
                // A spiral: the angle grows by 15 degrees a step and the radius by 0.38, up to
                // about 15 after 39 steps. Adding x to the angle starts each scroll in another
                // direction.
                e.Fill(Poly(Enumerable.Range(0, 40).Select(t => new Vector2(x, y) + Heading(t * 15 + x) * t * 0.38f), false).Edge(2.8f), Gold, Metal.Lifted(1));
            }
        }));
        e.Fill(eyes.Edge(7) + face.Edge(5), Gold, Metal.Lifted(2));
        e.Along(face, 11, _ => e.Ball(0, 0, 4.4f, kind % 2 == 0 ? Palette.Cream : Gold, Glossy.Lifted(1)));
        e.Put(0, -50, 1, () => e.Around(10, _ => e.Fill(Petal(30, 15), Gold, Metal)));
        e.Ball(0, -50, 15, second.Tone(0.2f));
        e.Sparkle(-6, -56, 16, 0xFFFFFF);
    }

    private static void Plume(Easel e, Rgb colour)
    {
        e.Fill(Leaf(200, 50), colour.Dark(0.3f), Flat.Lifted(9));
        // Barbs are set from the foot to the tip, every half unit and on a random side. The sine
        // makes them longest near y = -97, and the angle narrows from about 59 to 30 degrees, so
        // they lie closer to the shaft at the tip, where the colour is also palest.
        for (float y = -20; y > -190; y -= 0.5f)
        {
            var root = new Vector2(0, y);
            float reach = 42 * Sin(0.3f - y / 76) * e.Between(0.7f, 1.1f);
            e.Dab(root, root + Heading((e.Roll(2) * 2 - 1) * (62 + y / 6 + e.Spread(9))) * reach, 2.4f, 0.6f, e.Vary(colour.Pale(y * y / 80000), 0.18f));
        }

        e.Dab(Vector2.Zero, new Vector2(0, -190), 3, 0.6f, colour.Pale(0.7f));
    }
}
