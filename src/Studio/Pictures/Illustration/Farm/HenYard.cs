/*
 * Paints a farmyard from the hen house forward: house and doorways, fence, flowers, straw, then
 * birds. Fowl draws cock and hen alike, with a flag that changes tail, comb, wattle and wing, and
 * Chick draws the small ones. Both stand on y = 0, so the point given to Put is where the feet
 * touch the ground. A negative scale turns a bird to face the other way.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A cockerel, his hens and their chicks before the hen house.</summary>
internal sealed class HenYard() : Drawing("farm_2", "The hen yard")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(330);
        e.Boards(Poly(-20, 200, 300, 40, 620, 200, 620, 680, -20, 680), 0x3898A8, 52, true);
        e.Fill(Line(40, -50, 215, 300, 36, 300, 36, 660, 220), Ink.Wood(0xC83828), Plank.Lifted(16));
        e.Casement(Circle(300, 170, 48), 0x5C9CC9, Palette.Cream, 9);
        foreach (float x in (float[])[40, 330])
        {
            e.Fill(Arch(x, 270, 230, 250), 0x4C3020, Sunk(22));
            e.Fill(Arch(x, 270, 230, 250).Edge(16), Palette.Cream, Plank);
        }

        // With no ink or finish this fill paints nothing itself and only confines the hen to the
        // box. Her feet at y = 560 fall below its edge at 530, so she seems to stand inside the
        // doorway, and the straw covers the cut.
        e.Fill(Box(0, 200, 320, 330), null, null, () => e.Put(150, 560, 0.75f, () => Fowl(e, 0xF8F0E0, 0xE8D8B8, false)));
        e.Straw(Oval(155, 515, 125, 26) + Oval(445, 510, 125, 30));
        e.Plant(Box(380, 480, 150, 30), 36, 1, () => e.Fill(Oval(0, -8, 19, 24), e.Pick<Rgb>([0xF8ECD8, 0xD8A070, 0xB8E0D8]), Soft), 30);
        // Pickets 46 wide at steps of 62 leave gaps of 16.
        for (float x = 650; x < 1520; x += 62)
        {
            e.Fill(Poly(x, 640, x, 440, x + 23, 410, x + 46, 440, x + 46, 640), Ink.Wood(0xF8F0E0, true, x), Plank);
        }

        e.Plant(Box(1150, 640, 400, 50), 60, 3.6f, () => e.Spire(e.Pick<Rgb>([0xE860A0, 0x7A55D0, 0x4F78E0])), 8);
        e.WildFlowers(Box(-20, 660, 1540, 50), 1.2f);
        e.Straw(Blob(-60, 800, 400, 730, 1000, 740, 1560, 790, 1560, 1140, -60, 1140));
        e.Put(900, 830, -1.75f, () => Fowl(e, 0xB83018, 0xF8A828, true));
        e.Put(300, 980, 1.3f, () => Fowl(e, 0xC87030, 0xE8A850, false));
        e.Put(1280, 1030, -1.25f, () => Fowl(e, 0x485068, 0xF0ECE0, false));
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(590, 900, 1.1f), (560, 1040, -1.3f), (730, 1010, 1.3f), (900, 1045, 1.35f),
            (1010, 950, -1.1f), (90, 1050, 1.25f)])
        {
            e.Put(x, y, scale, () => Chick(e));
        }
    }

    private static void Fowl(Easel e, Rgb plumage, Rgb hackles, bool cock)
    {
        e.Shade(Oval(0, 0, 90, 12), 0.7f, 6);
        foreach (float x in (float[])[-14, 24])
        {
            e.Fill(Line(8, x - 6, -70, x, -6) + Line(6, x - 18, 0, x, -7, x + 30, -2) + Line(6, x, -7, x + 18, 8), 0xF0B030, Soft.Lifted(2));
        }

        // Eleven tail feathers fan out by 7 degrees each while reach shrinks from 1.15 to 0.6. A
        // hen's feathers thus go from about 155 long down to 81.
        for (int i = 0; i < 11; i++)
        {
            float reach = 1.15f - i * 0.055f;
            if (cock)
            {
                e.Fill(Taper([20, 30, 22, 0], 0, 0, -30, -110, -100, -150, -170, -90, -180, -20).Moved(-56, -150, reach, 16 - i * 7),
                ((Ink)e.Pick<Rgb>([0x108878, 0x184880, 0x28A060, 0x302860])).Streaked(0.3f, 3, 12), Glossy with { Gloss = 0.3f });
            }
            else
            {
                e.Put(-56, -140, 1, -8 - i * 7, () => e.Feather(135 * reach, 36, e.Vary(plumage), hackles));
            }
        }

        var body = Blob(-100, -170, -20, -176, 30, -230, 84, -220, 108, -140, 70, -72, 0, -52, -72, -86);
        e.Fill(body, plumage, Soft, () =>
        {
            // Sorting by X - Y paints from the lower left, at the tail, to the upper right, at the
            // neck. The feathers point back down at 225 degrees, so each overlaps the roots of
            // those behind it; in unsorted order the layers would be jumbled.
            foreach (var place in e.Scatter(body, 13).OrderBy(place => place.X - place.Y))
            {
                e.Put(place.X + 10, place.Y - 10, 1, 225, () => e.Feather(30, 20, e.Vary(plumage), plumage.To(hackles, 0.6f)));
            }
        });
        e.Put(30, -150, 1.3f, 68, () => e.FoldedWing(cock ? 0x184880 : plumage.Dark(0.3f), plumage, plumage.Tone(0.1f), hackles));
        // Five rows of eight neck feathers climb 15 units a row, and their spacing narrows from 9
        // to 5. The last one, i = 39, lands at x = 64 + 3.5 * 5 = 81.5 and y = -214 - 60 = -274.
        // Both i / 8 are whole-number divisions that give the row.
        for (int i = 0; i < 40; i++)
        {
            e.Put(64 + (i % 8 - 3.5f) * (9 - i / 8), -214 - i / 8 * 15, 1, 186 - (i % 8 - 3.5f) * 7, () => e.Feather(56, 14, e.Vary(hackles), hackles.To(plumage, 0.5f)));
        }

        // From here to the end of the method coordinates are relative to the head. Comb and beak
        // come before the skull, which covers their roots.
        using var head = e.At(68, -278);
        for (int i = 0; i < 5; i++)
        {
            e.Fill(Petal(cock ? 56 : 38, 20).Moved(i * 6 - 12, -6, 1, i * 22 - 55), 0xE82828, Soft.Lifted(1));
        }

        e.Fill(Outline("M20-8Q44-8 54 6L20 12z"), 0xF8B828, Soft.Lifted(1));
        e.Fill(Oval(0, 2, 28, 26), hackles, Soft with { Lift = 0, Depth = 0.5f });
        e.Fill(Petal(cock ? 44 : 28, 22).Moved(20, 10, 1, 182) + Oval(12, 0, 14, 13), 0xE83030, Soft.Lifted(1));
        e.Eye(10, -2, 6, 0xF0A020);
    }

    private static void Chick(Easel e)
    {
        e.Shade(Oval(4, 0, 30, 5), 0.7f, 3);
        e.BothSides(() => e.Fill(Line(3, 8, -18, 8, 0, 18, 1), 0xE87820));
        // Body, head and tail are joined into one shape so that shading and fur run across them
        // without seams.
        var down = Oval(0, -38, 32, 27) + Circle(16, -70, 20) + Poly(-20, -56, -42, -56, -28, -30);
        e.Fill(down, 0xFFE050, Soft.Lifted(8));
        e.Fur(down, 5, _ => 240, 0.1f, 1.6f);
        e.Fill(Leaf(32, 20).Moved(8, -42, 1, -100), 0xFCC830, Soft.Lifted(2));
        e.Fill(Poly(33, -75, 47, -69, 33, -64), 0xF07020);
        e.Eye(23, -74, 3.4f, Palette.Soot);
    }
}
