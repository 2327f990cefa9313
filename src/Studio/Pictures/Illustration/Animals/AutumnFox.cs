/*
 * Paints the picture from back to front, as later strokes cover earlier ones. Wood runs first and
 * lays the sky, three hazed depths of trees, the littered ground and the near trunks; Draw then
 * adds the banks, foxes, toadstools, a bird and a fringe of leaves on top. FallenLeaf serves both
 * stages. An e.At scope moves the origin for what is drawn inside it, so drawing meant for the
 * sheet must come after it closes.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A fox and her cub among birches in the low autumn sun.</summary>
internal sealed class AutumnFox : Illustrated
{
    public override string Name => "animals_1";

    public override string Title => "Foxes in the birch wood";

    protected override void Draw(Easel e)
    {
        Wood(e);
        e.Fill(Blob(470, 900, 560, 790, 800, 760, 1000, 800, 1060, 910, 760, 950), Ink.Wash(60, 0x2E5C34, 0x5C8C34, 0x9CB444), Soft.Lifted(14));
        // The grass is given the same outline as the bank above, so the two must be changed
        // together.
        e.Grass(Blob(470, 900, 560, 790, 800, 760, 1000, 800, 1060, 910, 760, 950), 9);
        using (e.At(730, 820, 1.2f))
        {
            e.Fox();
        }

        e.Plant(Box(-20, 880, 330, 120) + Box(1230, 860, 300, 120), 44, 2.7f, () => e.Frond(e.Pick(Palette.Greens)), 42);
        e.Strew(Box(-20, 950, 1540, 160), 33, 0.75f, () => FallenLeaf(e));
        e.Fill(Blob(930, 1030, 990, 955, 1140, 935, 1280, 965, 1320, 1040, 1120, 1070), Ink.Wash(40, 0x4A6A48, 0x7A8480, 0xA8A89C).Gritty(0.1f),
            Soft.Lifted(12).Rough(0.3f, 22));
        // The cub is the same drawing at about half the size, and the negative scale makes it face
        // the other way.
        using (e.At(1130, 975, -0.66f))
        {
            e.Fox();
        }

        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)
            [(330, 1010, 1.75f), (440, 1040, 1.15f), (235, 1050, 0.9f), (1390, 1050, 1.2f)])
        {
            using (e.At(x, y, scale, e.Spread(9)))
            {
                e.Toadstool(0xD92E26);
            }
        }

        using (e.At(290, 402, 0.85f))
        {
            e.Songbird(Plumage.BlueTit);
        }

        e.Strew(Oval(60, 0, 440, 200) + Oval(1380, 20, 440, 250) + Box(0, -30, 1500, 70), 34, 0.72f, () =>
            e.MapleLeaf(e.Vary(e.Pick(Palette.Autumn))));
    }

    private static void Wood(Easel e)
    {
        e.Fill(Sheet, Ink.Around(520, 300, 1100, 0xFFF3C0, 0xB8D0A8, 0x3A7C80));
        // Each pass hazes what already lies on the sheet, by 0.42, 0.27 and 0.12, so the farthest
        // trees keep about 0.58 * 0.73 * 0.88 = 37% of their own colour and the nearest 88%.
        // Trunks grow from 13 to 41 thick as the foot drops from 610 to 710.
        for (int layer = 0; layer < 3; layer++)
        {
            float foot = 610 + layer * 50;
            e.Fill(Ridge(-60, foot - 30, 400, foot - 50, 900, foot - 25, 1560, foot - 55), Ink.Wash(40, 0x6C7C30, 0xC08A30));
            foreach (var place in e.Scatter(Box(-40, foot - 70, 1580, 50), 60))
            {
                e.Foliage(place, e.Between(28, 52), e.Pick([.. Palette.Autumn, .. Palette.Greens]), 6 + layer * 2);
            }

            for (float x = e.Between(0, 90); x < 1500; x += e.Between(70, 130) * (1 + layer * 0.8f))
            {
                e.Trunk(x, foot + e.Between(0, 20), 13 + layer * 14, layer == 0 ? 0x4A6058 : Woods.Birch);
            }

            foreach (var place in e.Scatter(Box(-40, -30, 1580, 300 - layer * 90), 74))
            {
                e.Foliage(place, e.Between(34, 66), e.Pick(Palette.Autumn), 7 + layer * 3);
            }

            e.Retouch(Sheet, (p, under) =>
                under.To(Rgb.Along(Vector2.Distance(p, new Vector2(480, 280)) / 900, 0xFFF0B8, 0x88B8A8, 0x3A7C88), 0.42f - layer * 0.15f));
        }

        e.Fill(Ridge(-60, 720, 500, 705, 1000, 725, 1560, 700), 0x4A2C1C);
        // Sorting by Y lays nearer leaves over farther ones.
        foreach (var place in e.Scatter(Box(-20, 715, 1540, 280), 17).OrderBy(place => place.Y))
        {
            // The outer scope flattens and the inner one spins, so the flattening keeps its
            // direction whatever the spin. Size grows towards the viewer: 0.24 at Y 715 and 0.68
            // at 995.
            using (e.At(place, 1, 0, 0.6f))
            using (e.At(0, 0, (place.Y - 560) / 640, e.Spread(180)))
            {
                FallenLeaf(e);
            }
        }

        e.Fill(Taper([40, 24, 16, 2], 60, 470, 200, 425, 340, 400, 470, 340), Woods.Birch, Soft);
        e.Trunk(60, 900, 130, Woods.Birch);
        e.Trunk(1420, 880, 150, Woods.Birch);
        e.Sunbeams(330, -120, 1300, 0xFFF0B0, 0.45f);
    }

    private static void FallenLeaf(Easel e)
    {
        var colour = e.Vary(e.Pick(Palette.Autumn), 0.2f);
        if (e.Chance(0.5f))
        {
            e.MapleLeaf(colour);
        }
        else
        {
            e.VeinedLeaf(colour);
        }
    }
}
