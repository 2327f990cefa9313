/*
 * Hangs strings of folded birds in two layers over a night sky. Draw paints eighteen small
 * strings, dims them with haze and a glow, and only then adds five large ones, so the haze
 * separates far from near. Garland threads birds and beads down one string, and Crane folds a
 * single bird around the origin.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Strings of folded cranes in every colour on midnight blue.</summary>
internal sealed class PaperCranes() : Drawing("eastern_5", "A thousand paper cranes")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(750, 480, 950, 0x3878A0, 0x184070, 0x101C48).Mottled(0.2f, 30));
        e.Fill(Ridge(-60, 900, 400, 850, 900, 910, 1560, 850), Prints.Scales(60, 0x183870, 0x88B8D8, 0x183870, 0x4880B8, 0x183870, 0xD8E8F0));
        for (float x = 20; x < 1520; x += 86)
        {
            Garland(e, x, 0.52f, 96);
        }

        e.Haze(0x142858, 0.42f);
        e.Glow(750, 480, 760, 0x48A8D0, 0.3f);
        for (float x = 120; x < 1500; x += 315)
        {
            Garland(e, x, 1.55f, 245);
        }
    }

    private static void Garland(Easel e, float x, float scale, float spacing)
    {
        e.Thread(new Vector2(x, -10), new Vector2(x, 1090), 1.6f * scale, 0xF4CC68);
        // The random start staggers the strings; running on to 1180 lets the last bird hang over
        // the lower edge.
        for (float y = e.Between(-0.2f, 0.7f) * spacing; y < 1180; y += spacing)
        {
            // Each bird moves the index on by 1.5, so colours advance by one or two in turn.
            // Adding 100 keeps it positive, since y starts no lower than -49 (-0.2 times 245).
            var colour = Palette.Bright[(int)(x / 190 + (y + 100) / spacing * 1.5f) % 8].Tone(0.08f);
            e.Put(x, y, e.Chance(0.5f) ? scale : -scale, e.Spread(12), () => Crane(e, scale > 1 ? e.Print(colour, 15) : colour));
            e.Ball(x, y + spacing * 0.36f, 7 * scale, e.Pick(Palette.Bright));
        }
    }

    private static void Crane(Easel e, Ink paper)
    {
        Fold(-0.35f, -14, 10, 44, -84, 30, 8);
        Fold(-0.2f, -4, 40, -104, -46, -26, 40);
        Fold(0.08f, -4, 40, -104, -46, -16, 14);
        Fold(-0.25f, 4, 40, 84, -58, 30, 40);
        Fold(0.1f, 4, 40, 84, -58, 76, -60, 16, 14);
        Fold(-0.1f, 75, -61, 85, -62, 108, -36, 80, -48);
        Fold(-0.15f, 0, -16, 28, 16, 0, 42, -28, 16);
        Fold(0.16f, -30, 22, -42, -18, -58, -92, -2, 32);
        Fold(-0.04f, -2, 32, -58, -92, 8, -24, 26, 26);

        // Each facet samples the same paper at the same point and changes only its tone, so a
        // print runs on unbroken across the folds.
        void Fold(float tone, params float[] xy) => e.Fill(Poly(xy), new Ink(p => paper.At(p).Tone(tone)), Paper.Lifted(3.5f));
    }
}
