/*
 * Lines up two rows of dolls that shrink along their shelves, one from the left and one from the
 * right, over a dim wall of rosettes. Family works out the spacing and draws its shelf after the
 * dolls, so the plank covers their bases. Doll paints one figure, 100 units high, standing on its
 * origin.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Two families of nesting dolls on painted shelves.</summary>
internal sealed class NestingDolls() : DailyDrawing(6, "One inside another")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wash(500, 0x182858, 0x185060, 0x481848).Woven(0.12f));
        foreach (var (place, radius) in e.Pack(Sheet, 70, 14, 2500))
        {
            e.Put(place.X, place.Y, 1, () => e.FolkRosette(radius * 0.95f, [0xB88830, 0x983038, 0x387868, 0x4868A8], Flat, 2));
        }

        e.Haze(0x1C2850, 0.25f);
        Family(e, 520, 1, 4.7f, 0.84f, 0);
        Family(e, 1030, -1, 4.5f, 0.85f, 4);
    }

    private static void Family(Easel e, float shelf, int way, float size, float shrink, int first)
    {
        float x = way > 0 ? 25 : 1475;
        // Bounds are checked before each doll, so the last may overrun the edge. With the sizes
        // passed in, position ends both rows after nine dolls, before the size limit applies.
        for (int doll = 0; x is > 24 and < 1476 && size > 0.9f; doll++, size *= shrink)
        {
            // Half a doll's width is added before drawing and half after, so neighbours stand side
            // by side at any size. At 4.7 the first centre is 175.4 and the next doll begins at
            // 325.8.
            x += way * size * 32;
            // Steps of 3 through eight colours repeat only at the ninth doll, and the offset of 2
            // keeps scarf and dress on different entries.
            e.Put(x, shelf, size, () => Doll(e, Palette.Bright[(first + doll * 3) % 8], Palette.Bright[(first + doll * 3 + 2) % 8]));
            x += way * size * 32;
        }

        e.Fill(Box(-20, shelf - 2, 1540, 56), Ink.Wood(0xB02828), Plank.Lifted(12));
        for (float along = 20; along < 1500; along += 52)
        {
            e.Put(along, shelf + 25, 1, () => e.FolkRosette(21, [0xF5C033, Palette.Cream, 0x38A060], Flat, 2));
        }
    }

    private static void Doll(Easel e, Rgb dress, Rgb scarf) =>
        e.Fill(Turned(20, 0, 30, 20, 29, 44, 22, 62, 22, 82, 14, 96, 0, 100), ((Ink)dress).Dotted(Palette.Cream, 6, 1.8f, 5),
            Glossy with { Gloss = 0.4f, Depth = 0.75f, Lift = 4 }, () =>
        {
            e.Fill(Oval(0, -27, 20, 24), Palette.Cream);
            e.Fill(Oval(0, -27, 20, 24).Edge(1.4f), Palette.Brass);
            e.Put(0, -25, 1, () => e.Around(9, _ => e.Fill(Leaf(19, 8), e.Pick(Palette.Greens))));
            e.Put(0, -25, 0.26f, () => e.AnyBloom(e.Pick<Rgb>([0xE23B44, 0xF2628F, 0x6C9BEB, 0xF2763A])));
            e.Fill(Oval(0, -84, 40, 30), ((Ink)scarf).Dotted(Palette.Cream, 5, 0.9f), Flat.Lifted(1));
            // Chosen once, so both halves of the parting match.
            var hair = e.Pick<Rgb>([0x6A3A20, 0xE0A838, 0x30242A, 0xB85020]);
            e.Fill(Circle(0, -77, 15), 0xFBDCC0, Flat, () => e.BothSides(() => e.Fill(Circle(11, -95, 14), ((Ink)hair).Streaked(0.3f, 4, 0.5f))));
            e.Fill(Ring(0, -77, 15, 1.3f), Palette.Brass);
            e.BothSides(() =>
            {
                e.Fill(Circle(8.5f, -71.5f, 3.2f), 0xF08080, Faint(0.8f, 0.6f));
                e.Fill(Leaf(15, 8).Moved(0, -56, 1, 118), scarf.Pale(0.3f), Paper.Lifted(1));
                e.Dab(7, -79, 8.6f, -80, 0.5f, Palette.Soot);
            });
            e.Eye(-5.2f, -77.5f, 2.1f, 0x3878C8);
            e.Eye(5.2f, -77.5f, 2.1f, 0x3878C8);
            e.Fill(Taper([0.4f, 2, 0.4f], -3.2f, -69.6f, 0, -68, 3.2f, -69.6f), 0xC82838);
            e.Ball(0, -56, 2.4f, scarf, Soft.Lifted(0.5f));
        });
}
