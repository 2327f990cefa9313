/*
 * Paints a reading corner at night: window and curtains, floor, two bookcases that overlap the
 * curtains, then the rug, the chair and the things around it. Window and SideTable each move the
 * origin, to the window's middle line and to the table's foot, so their shapes are given relative
 * to those points. The lighting comes after the furniture, and the lamp's glow after the dimming
 * so that it is not dimmed itself.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>An armchair and a lamp between bookcases, with a moonlit window behind.</summary>
internal sealed class Library : Illustrated
{
    private static readonly Rgb Walnut = 0x8A5430;

    public override string Name => "interiors_1";

    public override string Title => "One more chapter";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, ((Ink)0x2C6460).Dotted(0x6C9C80, 44, 14, 4));
        Window(e);
        e.Floor(850, 0xA86C3C);
        // The cases end at 480 and begin again at 1020, while the curtains span 460 to 1040, so
        // painting the cases after Window tucks 20 units of cloth behind each.
        foreach (float left in (float[])[-10, 1020])
        {
            e.Shelves(SKRect.Create(left, -10, 490, 880), 5, Walnut, Ink.Wood(0x4A2A1A, true), (_, width) => e.Books(width, 150, e.Ornament));
        }

        e.Vine(Curve(470, -10, 490, 120, 465, 260, 485, 400), 0x5DA53E, 44);
        e.Vine(Curve(1040, -10, 1015, 100, 1035, 240), 0x5DA53E, 44);
        e.RagRug(760, 1000, 600, 105, 0xB5382F, 0xE9DABA, 0x27797A, 0xE0AE45, 0x2F5690);
        using (e.At(690, 1010, 1.12f))
        {
            e.Armchair(0xB8302F);
            // Cushion and cat are placed in the chair's frame and move with it; the cushion comes
            // first, so the cat can lie in front of it.
            using (e.At(-50, -250, 1, -12))
            {
                e.Fill(Box(-66, -62, 132, 124, 22), Ink.Checks(13, 0xE8B440, 0xF4E6C4, 0x27797A, 0xF4E6C4).Woven(), Soft.Lifted(10));
            }

            using (e.At(8, -150, 0.92f))
            {
                e.SleepingCat(0xF0A84C, 0xC4601E);
            }
        }

        SideTable(e);
        // The second At needs the height of the pile, so BookPile runs while its argument is
        // worked out: it paints six books at the outer origin and its result, negated, lifts the
        // cup onto them. Both frames end after the cup.
        using (e.At(300, 1020))
        using (e.At(0, -e.BookPile(6, 190), 1.2f))
        {
            e.Cup(0x2F70B8);
        }

        using (e.At(100, 1060, 2.4f))
        {
            e.PottedPlant(1);
        }

        using (e.At(1370, 1060))
        {
            e.BookPile(4, 200);
        }

        // The first light sits by the lamp on the side table, whose x is 1090 as well; move them
        // together.
        e.Illuminate(new Rgb(0.74f, 0.72f, 0.82f), (1090, 620, 520, new Rgb(0.6f, 0.45f, 0.15f)), (250, 400, 450, new Rgb(0.35f, 0.27f, 0.1f)));
        e.Glow(1090, 560, 300, Palette.Candlelight, 0.55f);
        e.Bloom(0.35f, 14, 0.85f);
    }

    private static void Window(Easel e)
    {
        var opening = Arch(550, 50, 400, 520);
        // The view is painted as the content of the opening, from the sky forwards to the glazing
        // bars, which must stay last to lie in front of it.
        e.Fill(opening, Ink.Down(50, 520, 0x1C2C78, 0x4468C0, 0xE8A0A0), Sunk(10), () =>
        {
            e.Starfield(opening, 20);
            e.Glow(680, 190, 170, 0xC8D8FF);
            e.Ball(680, 190, 44, ((Ink)0xFFFFF0).Mottled(0.15f, 14), Flat);
            e.Fill(Ridge(500, 470, 700, 440, 1000, 480), 0x34508C);
            e.Plant(Box(540, 480, 420, 100), 48, 1.1f, () => e.Fir(0x285878));
            e.Fill(Box(745, 50, 10, 520) + Box(550, 260, 400, 9) + Box(550, 410, 400, 9), Palette.Cream, Paper);
        });
        // Uses the same opening as the view, so frame and glass cannot drift apart.
        e.Fill(opening.Edge(22), Ink.Wood(Palette.Cream), Plank);
        // 750 is the middle of the window, 550 + 400 / 2, so one curtain described to the right of
        // zero serves for both sides.
        using (e.At(750, 0))
        {
            e.BothSides(() =>
            {
                e.Curtain(Outline("M90-10H290V720H205Q195 560 235 430Q120 260 90-10z"), ((Ink)0xE0A438).Dotted(0xF8E0A0, 30, 8, 5),
                    new Vector2(290, 470));
                // The tie band crosses at the curtain's narrowest point, 235, 430, and is painted
                // over the cloth.
                e.Fill(Line(17, 231, 424, 256, 437, 292, 434), 0xA83828, Soft);
            });
        }
    }

    private static void SideTable(Easel e)
    {
        // Holds to the end of the method, with y = 0 at the floor and negative values going up.
        using var place = e.At(1090, 1010);
        e.Shade(Oval(14, -4, 90, 14), 0.8f, 6);
        // Numbers come in pairs of half width and height above the origin: the foot is 70 at 0,
        // and the stem ends at 196, where the tabletop sits.
        e.Fill(Turned(70, 0, 56, 12, 14, 30, 24, 70, 11, 110, 19, 150, 12, 196), Ink.Wood(Walnut, true), Glossy.Lifted(9));
        // The same oval, darker and 10 units lower than the top, reads as the thickness of the
        // wood.
        e.Fill(Oval(0, -196, 135, 28), Walnut.Dark(0.4f), Plank);
        e.Fill(Oval(0, -206, 135, 28), Ink.Wood(Walnut.Tone(0.3f)), Plank.Lifted(0));
        e.Fill(Turned(42, 208, 30, 220, 10, 232, 24, 276, 8, 330, 7, 400), Palette.Brass, Metal.Lifted(8));
        // The shade is painted after the stem, which reaches up to 400, and so hides the end of
        // it.
        e.Fill(Outline("M-130-380Q-120-500 0-510Q120-500 130-380Q0-356-130-380z"), new Ink(p =>
        {
            // Dividing by 24 makes the pieces of glass about 24 units wide.
            var (middle, luck, border, _) = Cell(p / 24);
            // The limit is in cell units: -17.5 * 24 = -420, so pieces centred below that height
            // form a coloured border and those above stay amber. A luck of 0.5 picks entry 2 of
            // the palette.
            var glass = middle.Y > -17.5f ? Palette.Bright[(int)(luck * 5)] : Rgb.Along(luck, 0xFFC040, 0xFFF0B0);
            // The edges are given in reverse, so the dark seam is full where border is under 0.04
            // and gone above 0.07.
            return (glass * 1.1f).To(0x4A2C14, Step(0.07f, 0.04f, border));
        }), Glossy with { Depth = 0.5f, Gloss = 0.3f });
        using (e.At(-76, -200, 0.8f))
        {
            e.Cup(0xB5382F);
        }
    }
}
