/*
 * Paints a lizard over a field of flowers and then turns the whole picture into tiles. The body,
 * head, legs and toes are joined into one shape, so a single outline and a single colour ramp run
 * over them all. Mosaic.Lay must come last, because it works on what has already been painted, the
 * checked border included.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A spotted lizard among suns and flowers, laid in small tiles.</summary>
internal sealed class MosaicLizard() : Drawing("glass_8", "The mosaic lizard")
{
    private static readonly Rgb Outlines = 0x201848;

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(750, 540, 900, 0xFCF0C0, 0xFCC848, 0xF07830, 0xC83048));
        foreach (var (place, radius) in e.Pack(Sheet, 150, 46))
        {
            // Flowers are drawn at a fixed size of about 100 and scaled to their packed radius.
            // The placement ends with each pass of the loop.
            using var sun = e.At(place, radius / 100);
            int first = e.Roll(8);
            e.Fill(Circle(0, 0, 96), e.Pick<Rgb>([0xFFF8E8, 0xA02858, 0xF8A8B8]));
            // The roll is made once, outside the action, so a flower's petals share one colour.
            // Large flowers get ten narrow petals, the others six broad ones.
            e.Around(radius > 80 ? 10 : 6, _ => e.Fill(Petal(88, radius > 80 ? 36 : 56), ((Rgb[])[0xE03030, 0xF88820, 0x8840B0, 0xE85898])[first % 4]));
            e.Fill(Circle(0, 0, 28), 0xFCD838);
        }

        // Points as x, y pairs from neck to tail tip. Both the body and the curve for the spots
        // use them, so the spots follow any change of pose.
        float[] spine = [1130, 330, 930, 440, 700, 500, 470, 640, 260, 720, 130, 560, 210, 340, 380, 260, 450, 350, 370, 410];
        var lizard = Taper([120, 230, 220, 130, 86, 62, 44, 30, 14], spine) + Blob(1040, 320, 1140, 210, 1340, 170, 1380, 230, 1280, 380, 1120, 440);
        foreach (var xy in (float[][])[[960, 400, 860, 250, 900, 140], [1000, 450, 1090, 610, 1230, 630], [640, 500, 590, 340, 670, 240], [620, 580, 720, 760, 640, 890]])
        {
            // The leg's last stretch gives the direction of the foot, and five toes fan around it
            // from -76 to 76 degrees.
            float way = Degrees(new Vector2(xy[4] - xy[2], xy[5] - xy[3]));
            lizard += Taper([100, 68, 52], xy);
            for (int toe = -2; toe <= 2; toe++)
            {
                lizard += (Line(24, 0, 0, 0, -76) + Circle(0, -82, 19)).Moved(xy[4], xy[5], 1, way + toe * 38);
            }
        }

        // The outline straddles the edge, and the body fill then covers its inner half.
        e.Fill(lizard.Edge(28), Outlines);
        e.Fill(lizard, Ink.Across(100, 1400, 0x58C838, 0x18B8B0, 0x1870D8, 0x18B8C8, 0x68D040), Flat, () => e.Along(Curve(spine), 108, share =>
        {
            // Spots stay at 66 for the first tenth of the spine and shrink to 8 by three quarters,
            // in step with the narrowing tail.
            float size = Mix(66, 8, Step(0.1f, 0.75f, share));
            e.Fill(Circle(0, 0, size * 0.85f), 0xFFFFFF);
            e.Fill(Circle(0, 0, size * 0.66f), 0xF86820);
            e.Fill(Circle(0, 0, size * 0.32f), 0xFCE040);
        }));
        foreach (var eye in (Vector2[])[new(1210, 222), new(1280, 330)])
        {
            e.Fill(Circle(eye, 44), Outlines);
            e.Fill(Circle(eye, 33), 0xFFFFFF);
            e.Fill(Circle(eye, 17), Outlines);
        }

        e.Fill(Box(11, 11, 1478, 1058).Edge(44), Ink.Checks(44, 0x1850B0, 0x68D8E0));
        Mosaic.Lay(e, 11, 0x787068);
    }
}
