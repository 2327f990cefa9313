/*
 * Composes a glass window of a peacock with a fan of five rings of plumes. Draw works from the
 * outermost ring inwards, then puts the bird on top, and adds flowers, border and bloom. The bird
 * and its plumes share one placement at (750, 820), so the fan opens from the body. Plume receives
 * the ring number as well as a girth, because it has to undo the scale that Draw has set for that
 * ring.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A peacock in glass, his tail spread over the whole window.</summary>
internal sealed class Peacock : Illustrated
{
    public override string Name => "glass_2";

    public override string Title => "The peacock";

    public override bool IsCover => true;

    protected override void Draw(Easel e)
    {
        e.Pane(Sheet, Ink.Around(750, 800, 1050, 0xFFF0A0, 0xFFF0A0, 0xFCD060, 0xF88838, 0xC83870), 4.5f, 52);
        e.Pane(Ridge(-60, 900, 400, 880, 1100, 880, 1560, 900), Ink.Down(880, 1080, 0x58B848, 0x106848), 4.5f, 40, 2);
        using (e.At(750, 820))
        {
            for (int ring = 0; ring < 5; ring++)
            {
                int count = 17 - ring * 2;
                // Places run evenly from -1 to 1, so 17 plumes in the first ring stand 0.125 * 96
                // = 12 degrees apart. Sorting by distance from the middle paints the outer ones
                // first and leaves the central plume on top.
                foreach (float side in Enumerable.Range(0, count).Select(i => 2f * i / (count - 1) - 1).OrderByDescending(side => Abs(side)))
                {
                    using (e.At(0, 0, 1 - ring * 0.165f, side * (96 - ring)))
                    {
                        // Inner rings are scaled down, to 0.34 for the last, so a growing girth
                        // makes up for part of the lost width.
                        Plume(e, ring, 1 + ring * 0.17f);
                    }
                }
            }

            Bird(e);
        }

        foreach (float x in (float[])[110, 290, 480, 1020, 1210, 1390])
        {
            using var place = e.At(x, 985 + e.Spread(20), e.Between(0.85f, 1.15f), e.Spread(40));
            var colour = e.Pick<Rgb>([0xF04880, 0xF87838, 0xC058E0]);
            e.Around(4, _ => e.Pane(Leaf(112, 50), 0x80D040), 0.5f);
            e.Around(6, _ => e.Pane(Petal(74, 60), Ink.Around(0, 0, 74, 0xFFF4E0, colour.Pale(0.3f), colour)));
            e.Jewel(0, 0, 15, 0xFCC028);
        }

        e.GlassBorder(0x1848C0, 0x18A0A0, 0xF8B828, 0x7830B0);
        e.Bloom(0.4f, 9);
    }

    private static void Plume(Easel e, int ring, float girth)
    {
        var green = Rgb.Along(ring / 4f + e.Spread(0.1f), 0x089078, 0x28B058, 0x18A8A8, 0x88C830, 0xD8D038);
        // Cancels the ring's scale so that the lead keeps one thickness: for ring 4 it is 13.2,
        // and 13.2 * 0.34 = 4.5. The factor 0.165 must match the one in Draw.
        float lead = 4.5f / (1 - ring * 0.165f);
        float half = 74 * girth;
        e.BothSides(() =>
        {
            var vane = Outline($"M0 0L{half * 0.9f}-560Q{half * 1.25f}-680 0-745z");
            e.Pane(vane, Ink.Down(-745, -480, green.Tone(0.3f), green, green.Dark(0.4f)), lead);
            for (float y = -470; y > -620; y -= 44)
            {
                // The intersection trims the barbs to the vane. Four are drawn, at y -470, -514,
                // -558 and -602.
                e.Fill(Line(lead * 0.7f, 0, y, half * 1.2f, y - 80) & vane, 0x221C24);
            }
        });
        using var eye = e.At(0, -600, girth);
        // The eye's placement scales by girth once more, so the lead is divided by it to keep the
        // same width.
        e.Pane(Petal(112, 92).Moved(0, -112, 1, 180).Moved(0, 8), 0xF8B028, lead / girth);
        e.Pane(Oval(0, -30, 29, 32), 0x30D0E0, lead / girth);
        e.Jewel(0, -26, 16, 0x2428C0);
    }

    private static void Bird(Easel e)
    {
        e.BothSides(() =>
        {
            e.Pane(Line(13, 26, 110, 30, 190) + Line(11, 6, 204, 30, 188, 58, 202), 0xE8A040);
            for (int i = 0; i < 4; i++)
            {
                e.Pane(Leaf(190 - i * 30, 56).Moved(52, -70, 1, 168 - i * 9), i % 2 == 0 ? 0xE88828 : 0xFCD890);
            }
        });
        for (int i = -2; i <= 2; i++)
        {
            // Five crest feathers spread from -46 to 30 degrees, leaning back a little. Their
            // roots are at the head, and the body painted next covers them.
            var tip = new Vector2(-6, -350) + Heading(i * 19 - 8) * 92;
            e.Dab(new Vector2(-6, -350), tip, 5, 5, 0x221C24);
            e.Jewel(tip.X, tip.Y, 11, 0x2060F0);
        }

        var body = Blob(0, 140, 70, 80, 84, -30, 44, -140, 20, -240, 30, -300, 40, -340, 4, -376, -38, -350, -46, -270, -52, -160, -86, -40, -68, 80);
        e.Pane(body, Ink.Down(-380, 140, 0x2878F8, 0x1040D8, 0x2420A8), 5, 30);
        // Drawn again over the finished pane to strengthen the contour; beak, cheek and eye follow
        // so that it does not cross them.
        e.Fill(body.Edge(8), 0x221C24);
        e.Pane(Poly(34, -350, 88, -326, 34, -318), 0xFCC848);
        e.Pane(Leaf(58, 32).Moved(-20, -344, 1, 98), 0xFFF8E8, 3.5f);
        e.Eye(8, -340, 8, 0x402818);
    }
}
