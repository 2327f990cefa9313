/*
 * Paints a scarecrow between two stands of wheat, the nearer one larger and planted after him so
 * that it hides his post and feet. Birds, sunflowers and small field flowers are fitted around
 * that order. Figure dresses him in layers, with Wisp adding loose straw at hands, neck and hair
 * before the cloth or face that covers its roots. Wheat draws one ear for both fields.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A patched scarecrow in the wheat, of whom no bird is afraid.</summary>
internal sealed class Scarecrow() : Drawing("farm_6", "The friendly scarecrow")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(470);
        e.Fill(Ridge(-60, 640, 700, 610, 1560, 650), Ink.Down(600, 1080, 0xE8BC48, 0x986018));
        e.Plant(Box(-20, 660, 1540, 200), 17, 0.9f, () => Wheat(e), 12);
        // The post starts at y = 500 and the crossbar ends at 482; the shirt painted next hides
        // the gap.
        e.Fill(Box(728, 500, 44, 600) + Box(250, 452, 1000, 30, 8), Ink.Wood(0x8C6038), Plank);
        e.Put(750, 470, 1, () => Figure(e));
        // The bullfinch at x = 1225 is past the cuff, which ends at 750 + 388 = 1138, so it stands
        // on the bare bar at 452. Robin and blue tit perch on the sleeves, a little higher.
        foreach (var (x, y, scale, plumage) in (ReadOnlySpan<(float, float, float, Plumage)>)
            [(420, 438, 1.05f, Plumage.Robin), (1090, 438, -1.05f, Plumage.BlueTit), (1225, 452, -0.8f, Plumage.Bullfinch), (810, 112, -0.75f, Plumage.Goldfinch)])
        {
            e.Put(x, y, scale, () => e.Songbird(plumage));
        }

        e.Plant(Box(-20, 900, 1540, 260), 27, 1.6f, () => Wheat(e), 14);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(90, 560), (260, 720), (70, 860), (1420, 600), (1260, 760), (1440, 890)])
        {
            // The stem ends 40 below the flower's centre, and the bloom painted after it covers
            // the join.
            e.Vine(Curve(x + 20, 1120, x - 10, y + 200, x, y + 40), 0x4C9438, 125);
            e.Put(x, y, 2.1f, () => e.Daisy(0xFCC020, 19, 0x6C3C18, 21));
        }

        e.Plant(Box(300, 960, 900, 130), 76, 0.62f, () =>
        {
            e.Fill(Line(6, 0, 0, 10, 100, 4, 220), 0x4C8A3C);
            // Red is listed twice, which weights the choice two to one against blue.
            e.Blossom(e.Pick<Rgb>([0xE82820, 0xE82820, 0x4878E8]), 0x281830);
        });
    }

    private static void Wheat(Easel e)
    {
        var gold = e.Vary(0xF0C858, 0.16f);
        e.Dab(0, 0, 0, -70, 1.8f, gold.Dark(0.2f));
        for (int i = 0; i < 10; i++)
        {
            // i % 2 * 2 - 1 gives -1 for even and 1 for odd i, so grains alternate left and right
            // as they climb from y = -62 to about -94.
            var (root, way) = (new Vector2(0, -62 - i * 3.6f), new Vector2(i % 2 * 2 - 1, -1.5f));
            e.Dab(root, root + way * new Vector2(9, 16), 0.8f, 0.2f, gold.Pale(0.4f));
            e.Thread(root, root + way * 3.4f, 4.2f, gold);
        }
    }

    private static void Figure(Easel e)
    {
        var shirt = Ink.Checks(13, 0xD82828, 0xD82828, 0x282848, 0xF8D058).Woven();
        var denim = ((Ink)0x3470B8).Woven(0.2f);
        e.BothSides(() => Wisp(e, 370, 14, 94));

        // One outline from cuff to cuff, with sloping shoulders; the checks run along each arm.
        var cloth = Outline("M-50-66Q-112-62-162-38L-388-26V58L-190 84Q-144 92-132 130V230H132V130Q144 92 190 84L388 58V-26L162-38Q112-62 50-66z");
        // The ink samples the checks higher up towards the cuffs: nothing changes within 120 of
        // the middle, while at x = 388 the shift is 238 * 0.05, about 12. The sleeve's upper edge
        // drops by the same 12 from shoulder to cuff, so the rows stay parallel to it.
        e.Fill(cloth, new Ink(p =>
        {
            float arm = Maths.Step(120, 190, MathF.Abs(p.X));
            return shirt.At(new Vector2(p.X, p.Y - arm * (MathF.Abs(p.X) - 150) * 0.05f));
        }), Cushion.Rough(0.35f, 40));
        foreach (float x in (float[])[-376, 376])
        {
            e.Fill(Box(x - 9, -28, 18, 88, 5), 0xD82828, Cushion.Lifted(3));
        }

        var dungarees = Outline("M-84 50H84V170H136L160 520H24L0 340L-24 520H-160L-136 170H-84z") + Box(-88, -54, 34, 120) + Box(54, -54, 34, 120);
        e.Fill(dungarees, denim, Cushion.Rough(0.3f, 50));
        // Shrinking the outline to 0.95 and lowering it by 12 puts the seam just inside the
        // cloth's edge.
        e.Stitch(dungarees.Moved(0, 12, 0.95f), 0xF8C868, 12, 2.4f);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0, 124), (-76, 270), (84, 330), (-240, 4)])
        {
            e.Put(x, y, 1, e.Spread(14), () =>
            {
                e.Fill(Arranging.Slab(40, 36, 4), e.Glaze(e.Pick(Palette.Bright)), Paper);
                e.Stitch(Arranging.Slab(35, 31), Palette.Soot, 11, 2.2f);
            });
        }

        // The buttons sit where the straps, 54 to 88 across, overlap the bib.
        e.BothSides(() => e.Ball(70, 64, 14, Palette.Brass, Metal));
        Wisp(e, 0, -70, 180);
        using var head = e.At(0, -170, 1, -6);
        e.BothSides(() => Wisp(e, 80, -50, 130));
        e.Fill(Oval(0, 0, 104, 108), ((Ink)0xE8C898).Woven(0.3f, 4), Soft.Lifted(10));
        e.BothSides(() =>
        {
            e.Fill(Circle(62, 30, 19), 0xF07878, Faint(0.8f, 2));
            e.Fill(Circle(38, -14, 17), 0x283858, Enamel);
            e.Dab(33, -19, 43, -9, 2.4f, Palette.Cream);
            e.Dab(43, -19, 33, -9, 2.4f, Palette.Cream);
        });
        e.Fill(Poly(0, -2, 17, 30, -17, 30), 0xF07820, Paper);
        e.Fill(Line(3.5f, -52, 46, 0, 72, 52, 46), 0x54281C);
        // The stitches use the same three points as the mouth, so both must be changed together.
        e.Along(Curve(-52, 46, 0, 72, 52, 46), 16, _ => e.Dab(-7, 0, 7, 0, 2.6f, 0x54281C));
        var felt = ((Ink)0x8C5C34).Mottled(0.2f, 10);
        // The band is wider than the hat, and painting it inside the fill trims it to the crown.
        // The brim follows and covers the lower edge.
        e.Fill(Outline("M-92-80L-68-186Q0-204 76-180L96-80z"), felt, Cushion, () => e.Fill(Box(-110, -126, 220, 36), 0x28988C));
        e.Fill(Blob(-190, -50, -100, -96, 100, -98, 190, -56, 90, -56, -90, -54), felt, Cushion);
        e.Put(-62, -116, 0.7f, () => e.Daisy(0xFFFFFF));
    }

    /// <summary>
    /// Seventy threads start within 26 units of the given point and stray around the given
    /// direction, which makes a loose tuft; 180 degrees hangs down.
    /// </summary>
    private static void Wisp(Easel e, float x, float y, float degrees)
    {
        for (int i = 0; i < 70; i++)
        {
            var root = new Vector2(x, y) + e.InDisc(26);
            e.Thread(root, root + Heading(degrees + e.Spread(42)) * e.Between(50, 95), 4, e.Vary(0xF8D468, 0.2f));
        }
    }
}
