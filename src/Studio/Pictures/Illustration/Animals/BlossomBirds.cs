/*
 * Paints a blossoming tree in two depths: six small sprays, a haze that pales them, then larger
 * sprays and the birds on top. Spray does the repeated work, growing twigs and leaves along a
 * curve, covering their roots with the bough and finishing with flowers. Because the haze touches
 * what is already on the sheet, the call order decides what looks distant.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Six garden birds on the boughs of a cherry tree in flower.</summary>
internal sealed class BlossomBirds : Illustrated
{
    public override string Name => "animals_4";

    public override string Title => "The dawn chorus";

    public override bool IsCover => true;

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 1080, 0x48A8E0, 0x8CD4E8, 0xC8E8A8));
        e.Dapple(Sheet, 46, [0xFFFFFF, 0xF9C0D4, 0x60B8D8, 0xFFF0C0]);
        for (float y = 60; y < 1200; y += 190)
        {
            Spray(e, 0.38f, 12, -40, y + e.Spread(90), 400, y + e.Spread(90), 900, y + e.Spread(120), 1540, y + e.Spread(120));
        }

        e.Haze(0x98D4EC, 0.48f);
        Spray(e, 0.85f, 46, -40, 440, 300, 372, 700, 340, 1000, 250, 1200, 90);
        Spray(e, 0.85f, 50, 1540, 470, 1230, 560, 900, 660, 560, 690, 330, 610);
        Spray(e, 0.95f, 58, -40, 900, 300, 960, 700, 1010, 1130, 960, 1520, 840);
        Spray(e, 0.9f, 24, -40, 150, 200, 60, 520, 20);
        Spray(e, 0.9f, 24, 1540, 240, 1400, 120, 1280, -20);
        Spray(e, 0.8f, 20, -40, 720, 90, 640, 170, 540);
        (float X, float Y, float Scale, Plumage Plumage)[] birds =
        [
            (300, 360, 1.8f, Plumage.Goldfinch), (760, 318, -1.75f, Plumage.BlueTit), (1230, 545, -1.9f, Plumage.Bullfinch),
            (680, 682, 2.15f, Plumage.Robin), (290, 942, 1.95f, Plumage.Bluebird), (1120, 950, -1.85f, Plumage.Greenfinch),
        ];
        // The places in the list are matched by hand to the boughs above: the bird at (300, 360)
        // sits on the bough through (300, 372). Move a bough and its bird must follow. A negative
        // scale makes the bird face the other way.
        foreach (var (x, y, scale, plumage) in birds)
        {
            using (e.At(x, y, scale))
            {
                e.Songbird(plumage);
            }
        }
    }

    private static void Spray(Easel e, float size, float thickness, params float[] xy)
    {
        // The list must be made at once: the tips are random and are walked twice, and a lazy
        // query would draw new ones for the flowers, leaving them off their twigs. Places come
        // every 105 * size along the curve, about 89 at size 0.85.
        var twigs = Curve(xy).Walk(105 * size)
            .Select(step => (Root: step.Place, Tip: step.Place + Heading(e.Spread(180)) * e.Between(55, 115) * size)).ToList();
        foreach (var (root, tip) in twigs)
        {
            e.Dab(root, tip, 10 * size, 4 * size, 0x5A3C2C);
            for (int i = 0; i < 4; i++)
            {
                using (e.At(tip, size * e.Between(0.7f, 1), e.Spread(180)))
                {
                    e.VeinedLeaf(e.Vary(0x78B444, 0.2f));
                }
            }
        }

        e.Bough([thickness, thickness * 0.7f, thickness * 0.3f], xy);
        foreach (var (_, tip) in twigs)
        {
            for (int i = 0; i < 4; i++)
            {
                var bud = tip + Heading(e.Spread(180)) * 68 * size;
                e.Dab(tip, bud, 2 * size, 2 * size, 0x6A8A38);
                e.Ball(bud.X, bud.Y, 9 * size, 0xE8548C, Soft);
            }

            for (int i = 0; i < 4; i++)
            {
                // Four flowers stand 95 degrees apart round the tip, and tip.X shifts the starting
                // angle so that clusters differ.
                using (e.At(tip + Heading(i * 95 + tip.X) * 36 * size, size * e.Between(0.55f, 0.8f), e.Spread(180), e.Between(0.8f, 1)))
                {
                    e.Blossom(((Rgb)0xF9A4C4).Pale(e.Between(0, 0.8f)), 0xD8306C);
                }
            }
        }
    }
}
