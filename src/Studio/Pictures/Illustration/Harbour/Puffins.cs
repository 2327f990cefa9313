/*
 * Paints a coastal view from the sky down to the foreground: clouds, sea, a headland with
 * buildings, ships, then turf with puffins on it and thrift in front. Draw places the parts, with
 * smaller and farther things first. Puffin paints one bird around a point at its feet and, when
 * asked, fills its bill through SandEel. Bill supplies the colour for a point of the bill, and
 * both passes over the bill use it so that their bands meet.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Puffins among the thrift, high over a bay with sails.</summary>
internal sealed class Puffins() : Drawing("harbour_8", "Puffins on the cliff")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 420, 0x4898E0, 0xA8D8F4, 0xFCE8C8).Streaked(0.15f, 150, 16));
        e.Plant(Box(0, 90, 1560, 280), 210, 1.1f, () => e.Cloud(0xFFFDF6, 0xB0C0E8));
        e.Fill(Box(-20, 400, 1540, 700), Ink.Down(400, 850, 0x2068B0, 0x1898B8, 0x38C8C0).Streaked(0.45f, 40, 4));
        // Sorting by y paints nearer waves over farther ones. The factor (y - 380) / 210 is held
        // between 0.25 and 1.2: y = 420 gives 0.19 and is raised to 0.25, y = 590 gives 1, and the
        // upper limit holds from y = 632 down.
        foreach (var place in e.Scatter(Box(0, 420, 1500, 400), 46).OrderBy(place => place.Y))
        {
            // Small under the horizon, wider towards the cliff.
            using var wave = e.At(place, e.Between(0.64f, 0.96f) * Math.Clamp((place.Y - 380) / 210, 0.25f, 1.2f), e.Spread(0));
            // The placement is released at the end of each pass, so the next wave starts again
            // from the scene's own coordinates.
            e.Wavelet(0xE8F8FF);
        }

        e.Apart(8, () =>
        {
            e.Plant(Box(0, 408, 1060, 70), 26, 0.24f, () => e.Wavelet(0xF4FCFF));
            e.Plant(Box(0, 560, 1500, 230), 120, 0.7f, () => e.Fill(Oval(0, 0, 46, 5).Ragged(9), 0xF4FCFF, Faint(0.75f, 1)));
            e.Put(620, 446, 0.34f, () => e.Ship(0x2D7CC9));
        });
        e.Fill(Oval(1330, 498, 300, 20).Ragged(18), 0xF0FCFF, Faint(0.9f, 2));
        // The foam goes in before the cliff so that the rock stands in front of it, and the grassy
        // top is drawn as part of the cliff's own fill.
        e.Fill(Poly(1060, 496, 1120, 430, 1150, 330, 1300, 300, 1560, 280, 1600, 500).Ragged(16), Ink.Wash(40, 0x786860, 0xC8B090).Streaked(0.5f, 9, 60),
            Flat.Rough(0.6f, 26),
            () => e.Fill(Oval(1380, 290, 300, 62).Ragged(14), Ink.Wash(20, 0x589838, 0xA0C850)));
        e.Put(1370, 322, 1, () => e.Cottage(0xFFFAEE, 0xD5532F, 0x2D86B8));
        e.Put(1215, 332, 2, () => e.Lighthouse());
        e.Put(110, 520, 1.3f, () => e.Ship(0xD9382F));
        e.Put(980, 470, 0.7f, () => e.Ship(0xF0A020));
        var turf = Ridge(-60, 800, 300, 770, 750, 830, 1150, 790, 1560, 740);
        e.Fill(turf, Ink.Wash(60, 0x3C8038, 0x90B848));
        // The ridge runs past both sides of the picture, so it is cut to the sheet before grass
        // and daisies are spread over it.
        e.Grass(turf & Sheet, 20);
        e.Strew(turf & Sheet, 27, 0.22f, () => e.Daisy(e.Pick<Rgb>([0xFFFFFF, 0xFFFFFF, 0xFFD838, 0xF9A8C4]), 9));
        // A negative scale mirrors the bird, which otherwise faces right.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(40, 815, 0.42f), (450, 805, 0.4f), (905, 830, -0.44f),
            (985, 822, 0.36f), (1465, 775, -0.42f)])
        {
            e.Put(x, y, scale, () => Puffin(e, false));
        }

        // Ordered by size without the sign, from 0.85 to 1.85, so that the nearest bird and its
        // rock come last.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(1340, 800, -0.85f), (300, 860, 1.35f), (1090, 930, -1.4f), (660, 922, 1.85f)])
        {
            // The rock's top lies 24 above the bird's feet, so they rest on it. Its width needs
            // the absolute scale because mirrored birds have a negative one.
            e.Fill(Oval(x, y + 46, 130 * Abs(scale), 70).Ragged(22), Ink.Wash(30, 0x787880, 0xB0A8A0, 0xE0B048).Gritty(0.15f), Soft.Lifted(10).Rough(0.4f, 24));
            // Just the bird at 1.85 passes this test. A mirrored bird fails it at any size,
            // because its scale is negative.
            e.Put(x, y, scale, () => Puffin(e, scale > 1.5f));
        }

        e.Plant(Box(-20, 1050, 1540, 100) + Box(-20, 860, 130, 200) + Box(1330, 920, 190, 140), 34, 1.15f, () =>
        {
            e.Put(0, 0, 0.6f, () => e.Tuft(0x58A048, 5));
            e.Dab(0, 0, 0, -70, 2, 0x689048);
            var pink = e.Pick<Rgb>([0xF070A8, 0xF898C0, 0xE858A0, 0xFCE060]);
            e.Strew(Circle(0, -74, 14), 6, 1, () => e.Ball(0, 0, 5, e.Vary(pink), Soft.Lifted(1.5f)));
        }, 18);
    }

    private static void Puffin(Easel e, bool withCatch)
    {
        Rgb orange = 0xF86818;
        foreach (float x in (float[])[-22, 16])
        {
            // Both values of x and the offsets are whole numbers, so no decimal separator gets
            // into the path text, where the current culture could change it.
            e.Fill(Line(10, x, -46, x, -6) + Outline($"M{x - 5}-17C{x + 14}-19 {x + 32}-12 {x + 50}-10Q{x + 38}-3 {x + 47} 5Q{x + 33} 6 {x + 34} 17Q{x + 14} 12 {x - 2} 6C{x - 12} 2 {x - 12}-12 {x - 5}-17z"), orange, Soft.Lifted(3));
            foreach (float reach in (float[])[-9, 5, 15])
            {
                // Taking off 0.4 of the reach makes the middle toe the longest: 40 ahead of x,
                // against 38.4 and 36.
                e.Dab(x, -6, x + 42 - Abs(reach) * 0.4f, reach, 3, orange.Dark(0.3f));
            }

        }

        var body = Blob(-104, -46, -104, -46, -72, -130, -36, -208, -34, -264, 10, -292, 54, -264, 52, -208, 74, -140, 52, -60, 0, -34, -50, -42);
        e.Fill(body, 0x282838, Soft with { Depth = 0.7f, Lift = 0 }, () =>
        {
            e.Fill(Blob(64, -196, 10, -186, -14, -130, -44, -50, 0, -20, 90, -60), 0xFFFCF4, Faint(1, 1.5f));
            e.Fill(Blob(56, -262, 20, -278, -18, -256, -8, -224, 30, -210, 58, -226), 0xF4F4F0, Faint(1, 1));
        });
        e.Fur(body, 8, p => 195 - p.X * 0.15f, 0.07f, 1.8f);
        e.Put(-22, -180, 1.35f, 22, () => e.FoldedWing(0x282838, 0x303448, 0x383C50, 0x485068));
        e.Fill(Poly(10, -246, 21, -266, 30, -245) + Taper([3, 0], 14, -249, -10, -244), 0x586078);
        e.Dot(21, -250, 8, 0xE83820);
        e.Eye(21, -250, 5.5f, 0x382820, 0.8f);
        var bill = Outline("M48-272Q88-272 106-230Q84-208 48-214Q42-240 48-272z");
        // Painted whole first, so the lower half lies behind the fish.
        e.Fill(bill, new Ink(Bill), Glossy with { Gloss = 0.3f, Lift = 2 });
        if (withCatch)
        {
            // Sand eels droop from the bill, some by their tails, and its upper half lies over them.
            for (int i = 0; i < 6; i++)
            {
                // Gives 0, 5, 4, 3, 2, 1: as 5 and 6 share no factor, each slot is filled once,
                // though not in order. The length below is 62 plus a remainder, so 62, 79, 67, 84,
                // 72, 89, and the catch is the same on every run.
                int place = i * 5 % 6;
                e.Put(56 + place * 7.4f, -238, 1, 9 - place * 5.5f, () => SandEel(e, 62 + i * 17 % 29, place * 5 - 12, i % 3 != 1));
            }

            // Cuts the upper half out of the same outline. The lower edge of the cut passes
            // through the points of the mouth line drawn next, so the two have to change together.
            e.Fill(bill & Poly(30, -290, 120, -290, 120, -230, 104, -230, 80, -235, 48, -234, 30, -234), new Ink(Bill), Glossy with { Gloss = 0.3f, Lift = 2 });
        }

        e.Fill(Line(1.5f, 48, -234, 80, -235, 104, -230), 0x68200C);
        e.Ball(46, -233, 5, 0xF8A828, Soft.Lifted(1));
    }

    /// <summary>A slim silver fish that hangs down from the origin.</summary>
    private static void SandEel(Easel e, float length, float bend, bool headFirst)
    {
        var silver = Ink.Across(bend * 0.8f - 8, bend * 0.8f + 9, 0xFCFEFF, 0xD4E8F4, 0x88B4D4, 0x3C6490).Mottled(0.12f, 5);
        // Widths run from the bill downwards. With the head hanging lowest the body stays full
        // until the snout, otherwise it thins early towards the tail.
        float[] widths = headFirst ? [7, 10, 11.5f, 11.5f, 9.5f, 2.2f] : [9, 12, 12, 9, 5, 2.5f];
        var body = Taper(widths, 0, 0, bend * 0.55f, length * 0.25f, bend, length * 0.5f, bend * 0.95f, length * 0.78f, bend * 0.4f, length);
        if (headFirst)
        {
            // This end carries an eye and a gill line and no fin, hence the early return.
            e.Fill(body, silver, Glossy.Lifted(3));
            e.Dot(bend * 0.8f, length * 0.86f, 2.5f, 0xF8F0C0);
            e.Dot(bend * 0.8f, length * 0.86f, 1.5f, 0x182838);
            e.Dab(bend * 0.98f - 4, length * 0.75f, bend * 0.98f + 4, length * 0.74f, 0.9f, 0x5880A0);
            return;
        }

        // The forked fin starts 5 above the body's end and is joined to it before filling, so no
        // seam shows.
        e.Fill(body + Poly(bend * 0.4f, length - 5, bend * 0.4f - 9, length + 13, bend * 0.4f, length + 6, bend * 0.4f + 9, length + 12), silver, Glossy.Lifted(3));
    }

    /// <summary>The bill's bands, one running softly into the next.</summary>
    private static Rgb Bill(Vector2 p)
    {
        // Distance from a point at the root of the bill makes the bands arcs around it.
        float place = Vector2.Distance(p, new Vector2(20, -240));
        Rgb colour = 0xF8D040;
        // Edges must rise, because each step passed replaces the colour so far. At a distance of
        // 50 the edges at 32 and 48 are passed and 53 is not, which leaves 0xFCD860.
        foreach (var (edge, next) in (ReadOnlySpan<(float, Rgb)>)[(32, 0x586888), (48, 0xFCD860), (53, 0xF04818), (64, 0xFCD860), (67, 0xF04818)])
        {
            colour = colour.To(next, Maths.Step(edge - 0.8f, edge + 0.8f, place));
        }

        return colour;
    }
}
