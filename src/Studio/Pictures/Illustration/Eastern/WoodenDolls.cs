/*
 * Sets three rows of dolls on cloth-covered steps before a tiled screen. Draw works from the
 * highest step to the lowest, so each step hides the foot of the cloth behind it and its dolls
 * stand in front. Doll paints one figure upwards from its feet at the origin: shadow, body, then
 * head. Colour comes from a count that runs on through the rows, the other variations from the
 * easel's random choices.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Turned dolls in bright kimonos, on red steps before a golden screen.</summary>
internal sealed class WoodenDolls() : Drawing("eastern_3", "Little wooden dolls")
{
    protected override void Draw(Easel e)
    {
        // Cells of 100 by 100 match slabs with a half side of 50, so the leaves of the screen meet
        // without gaps.
        e.Grid(SKRect.Create(0, 0, 1500, 600), 15, 6, _ => e.Fill(Arranging.Slab(50, 50), ((Ink)e.Vary(0xE8B848, 0.09f)).Mottled(0.16f, 12), Paper.Lifted(1)));
        e.PlumTwig(56, 0xFAB8CC, -30, 170, 160, 70, 380, 90, 660, 20);
        e.PlumTwig(56, 0xFFF0F0, 1530, 190, 1340, 80, 1100, 80, 820, 30);
        int count = 0;
        foreach (var (y, spacing, scale) in (ReadOnlySpan<(float, float, float)>)[(370, 165, 1.3f), (690, 185, 1.45f), (1030, 214, 1.65f)])
        {
            e.Fill(Box(-20, y - 34, 1540, 60), ((Ink)0xE04030).Mottled(0.12f, 4), Flat.Lifted(4));
            // The cloth hangs 400 down, well past the next step: from 388 to 788 for the first,
            // whose successor starts at 656.
            e.Fill(Box(-20, y + 18, 1540, 400), Prints.Links(62, 0x9C1820, 0xC83830).Woven());
            e.Fill(Box(-20, y + 12, 1540, 34), Prints.Chevrons(9, 0x1C7860, 0xF4CC68, 0x60309C, 0xFBF0DC), Plank);
            e.Put(0, y, 1, () => e.Row(1500, spacing, scale, _ => Doll(e, Palette.Bright[count++ * 3 % 8])));
        }
    }

    private static void Doll(Easel e, Rgb colour)
    {
        var lacquer = Glossy with { Gloss = 0.45f, Lift = 9 };
        var sash = e.Pick<Rgb>([0xF4CC68, 0xFBF0DC, 0x282450]);
        float girth = e.Between(40, 50);
        e.Shade(Oval(10, -2, 52, 9), 0.9f, 4);
        // The profile goes in pairs of half width and height, from the foot up to a neck at 116.
        // The head, centred at 143 and 42 in half height, overlaps it by 15.
        e.Fill(Turned(girth - 9, 0, girth, 20, girth - 2, 66, 34, 100, 14, 116), e.Print(colour, 21), lacquer, () =>
        {
            e.Fill(Poly(-24, -116, 0, -78, 24, -116), Palette.Cream);
            e.Fill(Line(7, -24, -114, 2, -80) + Line(7, 24, -114, -12, -66), colour.Dark(0.5f));
            e.Fill(Box(-60, -70, 120, 23), sash, Paper.Lifted(1.5f));
            e.Dab(-60, -58, 60, -58, 3.5f, 0xD82830);
            e.Put(0, -58, 0.2f, () => e.Blossom(0xF890B0, 0xD82830));
        });
        // The frame lasts until the method ends, so bun, face and flower tilt together.
        using var head = e.At(0, -143, 1, e.Spread(9));
        // The dark shade is listed twice, which gives it two chances in three.
        Rgb hair = e.Pick<Rgb>([0x221C28, 0x221C28, 0x54281C]);
        e.Ball(e.Chance(0.5f) ? 0 : 24, -42, e.Between(12, 19), hair, lacquer);
        e.Fill(Oval(0, 0, 47, 42), 0xFCE4C4, lacquer with { Depth = 0.7f }, () =>
        {
            // Hair is a slab larger than the head with an opening cut for the face, either a
            // straight fringe or a parted one.
            e.Fill(Arranging.Slab(60, 60) - (e.Chance(0.5f) ? Box(-32, -11, 64, 70, 6) : Outline("M0-24Q10-2 37 2V60H-37V2Q-10-2 0-24z")), hair);
            e.BothSides(() =>
            {
                e.Fill(Taper([1, 3, 1], 9, 8, 16, 11, 24, 7), Palette.Soot);
                e.Fill(Circle(22, 21, 7), 0xF88088, Faint(0.6f, 2));
            });
            e.Fill(Heart(4.5f).Moved(0, 26), 0xD82030);
        });
        e.Put(-29, -24, 0.32f, () => e.Blossom(colour.Pale(0.55f), colour));
    }
}
