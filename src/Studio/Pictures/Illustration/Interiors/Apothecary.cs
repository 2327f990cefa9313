/*
 * Paints a candlelit workroom from the wall forwards: window, shelves on both sides, a table, and
 * then what stands on it. Draw sets up the room and calls Stock for the contents of a shelf,
 * Cauldron for the centrepiece and Table for the rest. Lighting is the last stage, because it
 * works on what has already been painted. Stock and Table share the Potions colours.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A wizard's workroom, lit by candles and by what is in the bottles.</summary>
internal sealed class Apothecary : Illustrated
{
    private static readonly Rgb Oak = 0x7A4C30;
    /// <summary>
    /// Table picks from these by position, up to index 5, so reordering or shortening the list
    /// changes or breaks its bottles; Stock picks at random.
    /// </summary>
    private static readonly Rgb[] Potions = [0x30D870, 0x28B0F0, 0xC048F0, 0xF83868, 0xF8A820, 0x20E0D0];

    public override string Name => "interiors_5";

    public override string Title => "The wizard’s pantry";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Houses.Stonework(0x6C6488, 58), Flat.Rough(0.15f, 9));
        var window = Circle(750, 250, 195);
        e.Fill(window, Ink.Wash(130, 0x141C60, 0x3440A8, 0x8858C0), Sunk(14), () =>
        {
            e.Starfield(window, 15);
            e.Glow(750, 235, 220, 0xC8D8FF);
            e.Fill(Circle(750, 235, 128), Ink.Wash(44, 0xA8A8B0, 0xDCD8C0, 0xE8E4D0));
        });
        using (e.At(750, 250))
        {
            // Twenty stones of 17.2 degrees in steps of 18 leave narrow joints. The inner radius
            // of 192 overlaps the window's 195, so no gap opens at its edge.
            e.Around(20, _ => e.Fill(Sector(192, 240, -8.6f, 8.6f), ((Ink)e.Vary(0x9C90A8)).Mottled(0.25f, 12), Plank));
        }

        foreach (float left in (float[])[-6, 1016])
        {
            // The cast applies to left alone, and whole-number division gives 0 for -6 and 1 for
            // 1016. The right side is thus one row ahead, and its books do not stand level with
            // those on the left.
            e.Shelves(SKRect.Create(left, -6, 490, 680), 4, Oak, Ink.Wood(0x34202C, true), (row, width) => Stock(e, row + (int)left / 1000, width));
            e.Fill(Box(left, 670, 490, 420), Ink.Wood(Oak.Dark(0.4f)), Plank);
            e.Drawers(SKRect.Create(left + 8, 676, 474, 400), 4, 5, () => e.Vary(Oak, 0.2f));
        }

        // The cast gives the two branches a common type; the chosen action is then called at once.
        e.WallShelf(560, 462, 380, Oak, () => e.Row(380, 127, 1.55f, i => (i == 1 ? () => e.Owl(0xA87444) : (Action)e.Candle)()));

        e.Fill(Poly(250, 840, 1250, 840, 1400, 985, 100, 985), Ink.Wood(0xA06C40), Flat.Lifted(14));
        e.Curtain(Box(98, 982, 1304, 120, 8), ((Ink)0x442C88).Dotted(0xF0C860, 46, 10, 5), new Vector2(750, -700));
        Cauldron(e);
        Table(e);
        // The light pools have fixed positions: green over the brew, warm by the candle on the
        // books, pale at the window. Whoever moves one of these things has to move its light.
        e.Illuminate(new Rgb(0.8f, 0.76f, 0.92f), (750, 720, 330, new Rgb(0.1f, 0.45f, 0.2f)), (300, 760, 350, new Rgb(0.5f, 0.33f, 0)),
            (750, 340, 300, new Rgb(0.2f, 0.2f, 0.02f)));
        e.Bloom(0.45f, 16, 0.82f);
    }

    private static void Stock(Easel e, int row, float width)
    {
        // One row in three holds books with candles among them and the others hold potions, so row
        // 1 on the left matches rows 0 and 3 on the right.
        if (row % 3 == 1)
        {
            e.Books(width, 145, e.Candle);
            return;
        }

        e.Row(width, 76, 1.22f, _ =>
        {
            // Picked once per bottle so that the glow behind it has the same colour.
            var potion = e.Pick(Potions);
            e.Glow(0, -34, 80, potion, 0.6f);
            e.Bottle(potion);
        });
    }

    private static void Cauldron(Easel e)
    {
        // The origin is the foot of the cauldron until the method ends, so the brew at -190 sits
        // at the rim.
        using var place = e.At(750, 935);
        e.Shade(Oval(14, -4, 150, 20), 0.9f, 8);
        e.BothSides(() => e.Fill(Taper([36, 18], 76, -50, 100, 4) + Ring(150, -140, 24, 9), 0x8A5428, Metal));
        e.Fill(Turned(50, 14, 122, 52, 146, 116, 122, 186), 0xB86830, Metal.Lifted(10).Rough(0.14f, 8));
        e.Fill(Oval(0, -190, 128, 28), Ink.Wash(18, 0x20B858, 0x70F870, 0xE0FFA0));
        e.Fill(Oval(0, -190, 130, 29).Edge(16), Palette.Brass, Metal);
        // Steam tints what is already there towards green, by at most 0.6. Cloud noise breaks it
        // up and the height thins it: full strength at -200, half at -320, none at -440.
        e.Retouch(Taper([190, 170, 230], 0, -200, -20, -300, 20, -420), (p, under) =>
            under.To(0x90FFB0, 0.6f * Step(-0.3f, 0.6f, Clouds(p / 44)) * Step(-440, -200, p.Y)), 16);
        foreach (var (middle, radius) in e.Pack(Poly(-100, -190, 100, -190, 190, -420, -190, -420), 20, 5, 34))
        {
            e.Ball(middle.X, middle.Y, radius, 0x90F8B0, Glossy with { Opacity = 0.6f, Lift = 0 });
            e.Sparkle(middle.X + e.Spread(70), middle.Y + e.Spread(30), e.Between(4, 12), 0xD0FF90);
        }
    }

    private static void Table(Easel e)
    {
        // BookPile draws the pile and returns a number that lifts the second origin, so the candle
        // stands on top. It must run inside the first placement, or the books would land
        // elsewhere.
        using (e.At(330, 920))
        using (e.At(0, -e.BookPile(3, 210), 1.7f))
        {
            e.Candle();
        }

        using (e.At(1090, 935))
        {
            e.Glow(0, -130, 210, 0xB060F8, 0.8f);
            e.Ball(0, -130, 88, Ink.Wash(50, 0x2C1880, 0x9848E8, 0xF8A0E0), Glossy, () => e.Starfield(Circle(0, -130, 88), 13));
            // The stand reaches up to 62 while the ball ends at 42, so painting it second makes
            // the ball sit in it.
            e.Fill(Turned(70, 0, 60, 14, 34, 26, 44, 44, 62, 62), Palette.Brass, Metal);
        }

        foreach (var (x, y, scale, potion) in (ReadOnlySpan<(float, float, float, int)>)
            [(510, 950, 1.7f, 3), (200, 970, 1.2f, 1), (940, 965, 1.1f, 4), (1260, 960, 1.6f, 5)])
        {
            using (e.At(x, y, scale))
            {
                e.Bottle(Potions[potion]);
            }
        }
    }
}
