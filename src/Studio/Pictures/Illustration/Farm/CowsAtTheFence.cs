/*
 * Paints three cows behind a fence in two passes over one array: first the bodies, then the fence,
 * then the heads, which therefore hang over the rail. Hide paints a furred piece of coat and
 * serves for bodies, ears and faces, while Head assembles collar, bell, horns, features and
 * wreath. The array's order matters within each pass, since the middle cow comes last and overlaps
 * her neighbours.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Three cows with wreaths and bells, looking over the fence.</summary>
internal sealed class CowsAtTheFence() : Drawing("farm_5", "Cows in their Sunday best")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(380);
        (float X, float Y, Rgb Patch, float Tilt)[] cows = [(265, 500, 0xB86428, -9), (1240, 510, 0xD89C50, 10), (752, 430, 0x302C38, 2)];
        foreach (var (x, y, patch, _) in cows)
        {
            e.Put(x, y, 1.35f, () => Hide(e, Blob(0, -20, 100, 30, 150, 170, 130, 420, 0, 440, -130, 420, -150, 170, -100, 30), patch, null));
        }

        e.Fence(760, 0xB88850);
        foreach (var (x, y, patch, tilt) in cows)
        {
            e.Put(x, y, 1.4f, tilt, () => Head(e, patch));
        }

        e.WildFlowers(Box(-20, 1050, 1540, 110), 1.7f);
        e.Put(520, 748, 0.75f, () => e.Songbird(Plumage.Goldfinch));
        e.Put(1010, 170, 0.5f, 25, () => e.Butterfly(0x2D7CC9, 0x88E0F0, 1));
    }

    /// <summary>
    /// Without a white shape the coat is patched by noise; with one it is plain patch colour with
    /// that shape in cream, confined to the outline.
    /// </summary>
    private static void Hide(Easel e, Shape shape, Rgb patch, Shape? white)
    {
        // The offset is drawn once per call, outside the ink, so the patches hold together across
        // the shape yet differ from cow to cow.
        var seed = e.InDisc(30);
        e.Fill(shape, white is null ? new Ink(p => patch.To(0xFBF4E8, Step(0, 0.04f, Clouds(p / 90 + seed, 2)))) : patch, Soft with { Depth = 0.65f, Lift = 12 },
            white is null ? null : () => e.Fill(white, 0xFBF4E8));
        e.Fur(shape, 9, p => 180 - p.X * 0.3f, 0.08f, 2.2f);
    }

    private static void Head(Easel e, Rgb patch)
    {
        e.Fill(Line(24, -50, -20, -58, 20, -66, 90, -48, 160, 0, 190, 48, 160, 66, 90, 58, 20, 50, -20), ((Ink)0xC82830).Dotted(0xFFFFFF, 17, 6, 5), Plank);
        // The clapper goes before the bell, which hides part of it.
        e.Ball(0, 268, 9, 0x6C4820);
        e.Fill(Turned(38, 0, 31, 16, 27, 56, 0, 74).Moved(0, 266), Palette.Brass, Metal.Lifted(10));
        e.BothSides(() =>
        {
            e.Fill(Taper([28, 20, 2], 46, -96, 88, -122, 90, -168), Ink.Down(-168, -120, 0x8C7858, 0xF4E8C8), Soft);
            // The one-unit circle only makes the argument non-null, so the ears stay plain instead
            // of patched. It lies at the head's origin, where the face covers it.
            Hide(e, Leaf(112, 70).Moved(62, -66, 1, 88), patch, Circle(0, 0, 1));
            e.Fill(Leaf(72, 32).Moved(84, -66, 1, 88), 0xE89C98, Sunk(5));
        });
        Hide(e, Blob(0, -116, 62, -102, 84, -36, 70, 40, 56, 110, 0, 126, -56, 110, -70, 40, -84, -36, -62, -102), patch,
            Blob(0, -130, 44, -100, 20, -30, 44, 60, 0, 120, -44, 60, -22, -30, -40, -100));
        e.Fill(Oval(0, 126, 46, 24), 0xE09890, Soft);
        e.Fill(Blob(0, 50, 52, 56, 72, 96, 48, 128, 0, 132, -48, 128, -72, 96, -52, 56), ((Ink)0xF4B4A8).Mottled(0.08f, 5), Soft with { Gloss = 0.2f, Lift = 4 });
        e.BothSides(() =>
        {
            e.Fill(Petal(28, 22).Moved(24, 100, 1, 35), 0x904850, Sunk(4));
            e.Fill(Oval(50, -22, 19, 20), 0xFBF4E8, Faint(0.9f, 1));
            for (int i = 0; i < 3; i++)
            {
                e.Dab(56 + i * 3, -33 + i * 4, 68 + i * 5, -46 + i * 7, 2, Palette.Soot);
            }
        });
        // The eyes are placed one by one, not through BothSides, so neither is a mirror image.
        e.Eye(-49, -21, 14, 0x6C3C1C, 0.72f);
        e.Eye(49, -21, 14, 0x6C3C1C, 0.72f);
        e.Along(Curve(-84, -84, 0, -112, 84, -84), 12, _ => e.Put(0, 0, 0.45f, e.Spread(180), () => e.VeinedLeaf(e.Pick(Palette.Greens))));
        // Blooms follow the leaves on a slightly wider curve and sit on top of them.
        e.Along(Curve(-92, -80, 0, -112, 92, -80), 32, _ => e.Put(e.Spread(8), 0, e.Between(0.42f, 0.56f), () => e.AnyBloom(e.Pick(Palette.Blossoms))));
    }
}
