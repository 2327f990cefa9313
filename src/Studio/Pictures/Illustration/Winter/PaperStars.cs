/*
 * Paints glowing paper stars on strings above three rows of snowy houses at night. Draw goes from
 * far to near: sky, small distant lanterns, the town with haze between its rows, then the large
 * stars, snow and bloom. Lantern and Townhouse draw round their own origin, and Put gives them
 * place and size.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Lit paper stars hanging above a snowy town.</summary>
internal sealed class PaperStars() : Drawing("winter_6", "Stars over the rooftops")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 900, 0x141C58, 0x30389C, 0x9058B0).Mottled(0.25f, 130));
        e.Starfield(Sheet, 22);
        int far = 0;
        foreach (var place in e.Scatter(Box(-20, 40, 1540, 740), 135))
        {
            e.Dab(place.X, -10, place.X, place.Y, 1, 0xB89C78);
            // The arguments run left to right, so the colour reads the counter before the number
            // of points raises it. Lantern 3 takes colour 7 and eight points, lantern 4 colour 4
            // and five points. This counts on Put running the action once.
            e.Put(place.X, place.Y, e.Between(0.3f, 0.42f), () => Lantern(e, Palette.Bright[far * 5 % 8], 5 + far++ % 4));
        }

        e.Haze(0x383080, 0.08f);
        for (int row = 0; row < 3; row++)
        {
            e.Plant(Box(-20, 850 + row * 115, 1560, 30), 70, 1.2f + row * 0.2f, () => e.Fir(0x286868));
            for (float x = -e.Between(0, 60); x < 1560; x += 100 + row * 26)
            {
                e.Put(x, 900 + row * 115 + e.Spread(16), 0.85f + row * 0.2f, () => Townhouse(e));
            }

            // Haze veils what is already painted, so the back row is veiled most often; the
            // strength falls from 0.14 through 0.07 to 0 at the front.
            e.Haze(0x383888, 0.14f - row * 0.07f);
        }

        (float X, float Y, float Scale)[] stars =
            [(90, 110, 0.9f), (560, 90, 0.85f), (990, 100, 0.9f), (1430, 120, 0.95f), (110, 580, 1.05f), (520, 610, 1), (1010, 620, 1.05f), (1410, 590, 1),
                (310, 310, 1.8f), (1210, 330, 1.75f), (765, 370, 2.2f)];
        // The strings get a loop of their own before the stars, so that no string crosses a star's
        // face. The three largest stars end the list and so lie on top.
        foreach (var (x, y, _) in stars)
        {
            e.Dab(x, -10, x, y, 2, 0xE8C888);
        }

        foreach (var (i, (x, y, scale)) in stars.Index())
        {
            e.Put(x, y, scale, () => Lantern(e, Palette.Bright[(i * 3 + 2) % 8], 5 + i % 4));
        }

        e.Snowfall(Sheet, 60);
        e.Bloom(0.45f);
    }

    private static void Lantern(Easel e, Rgb colour, int points)
    {
        e.Glow(0, 0, 170, colour.Pale(0.3f), 0.55f);
        var paper = Ink.Around(0, 0, 105, (Rgb)0xFFF4B8 * 1.15f, colour.To(0xFFD060, 0.3f) * 1.15f, colour, colour.Dark(0.2f));
        // The notch between two points lies half a step round: for five points that is 36 degrees,
        // at 48 from the middle against 104 for the tip.
        var corner = Heading(180f / points) * 48;
        e.Around(points, _ =>
        {
            e.Fill(Poly(0, 0, 0, -104, -corner.X, corner.Y), paper);
            // The right half of a point is the same paper darkened by 0.3, which makes the fold
            // along the middle show.
            e.Fill(Poly(0, 0, 0, -104, corner.X, corner.Y), new Ink(p => paper.At(p).Dark(0.3f)));
            e.BothSides(() =>
            {
                e.Fill(Leaf(19, 7).Moved(2, -30, 1, 24) + Leaf(13, 5).Moved(2, -50, 1, 26), (Rgb)0xFFF8D0 * 1.2f);
                for (int i = 1; i < 8; i++)
                {
                    e.Dot(Vector2.Lerp(corner * 0.86f, new Vector2(0, -92), i / 8f), 1.5f, (Rgb)0xFFF8D0 * 1.2f);
                }
            });
            e.Dab(0, 0, corner.X, corner.Y, 1, colour.Dark(0.4f));
        });
    }

    private static void Townhouse(Easel e)
    {
        float height = e.Between(90, 140);
        // The chimney comes first because the gable has to cover its foot.
        e.Fill(Box(18, -height - 56, 14, 40), 0x8C4838);
        e.Fill(Poly(-52, 60, -52, -height, 0, -height - 56, 52, -height, 52, 60), ((Ink)e.Pick(Palette.Mellow)).Streaked(0.2f, 30, 3), Paper.Lifted(8));
        e.Fill(Line(13, -58, 4 - height, 0, -height - 58, 0, -height - 58, 58, 4 - height), 0xE0E8FC, Soft);
        e.Grid(SKRect.Create(-48, -height - 4, 96, 132), 3, 3, _ => e.Casement(Arranging.Slab(9, 13), e.Chance(0.7f) ? (Rgb)0xFFB838 * 1.3f : 0x283868, 0x4C3030, 2.2f));
    }
}
