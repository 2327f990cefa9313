/*
 * Paints a still life in layers, from the table up: boards, a parchment with its map, a rope,
 * heaps of coins, beads, gems and last a spyglass. Draw sets the order, and what comes later
 * covers what came before. Chart paints the map from inside the parchment's fill, which confines
 * it to the ragged outline. Coin and Gem draw one piece around their own origin, and Strew calls
 * them back wherever a piece is to lie.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A pirate's chart on the captain's table, weighed down with gold.</summary>
internal sealed class TreasureMap : Illustrated
{
    public override string Name => "fantasy_2";

    public override string Title => "The treasure map";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x70421F, 150);
        var parchment = Box(60, 50, 1380, 980, 20).Ragged(16);
        // The edge fills and the retouch follow Chart inside this callback, so the browned rim and
        // the folds lie over the map too.
        e.Fill(parchment, Ink.Wash(260, 0x58B0B0, 0x88C8B8, 0xC8DCB0), Paper.Lifted(14), () =>
        {
            Chart(e);
            e.Fill(parchment.Edge(70), 0xE8C888, Faint(0.95f, 12));
            e.Fill(parchment.Edge(16), 0x70380C, Faint(0.9f, 6));
            // Fraction(p.X / 500) drops from nearly 1 to 0 at x = 500 and 1000, and the high
            // powers keep the effect close to that jump. At x = 490 the tone gains 0.1 * 0.98^9,
            // about 0.08; at x = 510 it loses 0.12 * 0.98^12, about 0.09, which reads as a fold.
            // The last term darkens a strip just below y = 540.
            e.Retouch(parchment, (p, under) =>
                (under * new Rgb(1, 0.97f, 0.88f))
                .Tone(0.08f * Clouds(p / 40, 5)
                + 0.1f * Pow(Fraction(p.X / 500), 9) - 0.12f * Pow(1 - Fraction(p.X / 500), 12) - 0.1f * Pow(1 - Fraction(p.Y / 540), 14)));
        });
        foreach (var (place, degrees, _) in Curve(-20, 330, 50, 160, 190, 50, 420, 20, 640, -20).Walk(17))
        {
            e.Fill(Oval(0, 0, 11, 25).Moved(place.X, place.Y, 1, degrees + 48), Ink.Stripes(2, degrees - 40, 0xE0BC78, 0xB88C4C), Soft.Lifted(8));
        }

        foreach (var hoard in (Shape[])[Oval(1430, 1040, 270, 190), Oval(1470, 1060, 170, 130), Oval(1480, 40, 150, 110)])
        {
            e.Strew(hoard, 50, 1, () => Coin(e));
        }

        foreach (var (place, _, _) in Curve(1120, 1090, 1200, 960, 1330, 990, 1400, 850, 1520, 800).Walk(25))
        {
            e.Ball(place.X, place.Y, 13, 0xF8ECE4, Glossy.Lifted(7));
        }

        e.Strew(Oval(1370, 980, 190, 110) + Oval(1440, 60, 70, 60), 90, 1, () => Gem(e, e.Pick<Rgb>([0xE01838, 0x18B060, 0x2060E8, 0xA038D8])));
        // This frame holds until Draw ends, so anything added below is placed relative to the
        // spyglass.
        using var spyglass = e.At(-20, 850, 1, 24);
        // The thinnest tube comes first, and each wider one covers its end by 10 units: 250 + 140
        // = 390 reaches past 380.
        foreach (var (x, length, radius) in (ReadOnlySpan<(float, float, float)>)[(380, 130, 22), (250, 140, 30), (0, 260, 40)])
        {
            var barrel = Metal with { Rounding = 0, Lift = 16, Slope = p => new Vector2(0, p.Y / (radius + 6)) };
            e.Fill(Box(x, -radius, length, radius * 2), x == 0 ? ((Ink)0x882820).Gritty(0.15f) : Palette.Brass,
                barrel with { Mirror = x == 0 ? 0 : 1 });
            e.Fill(Box(x + length - 20, -radius - 4, 22, radius * 2 + 8, 4), Palette.Brass, barrel.Lifted(4));
        }
    }

    private static void Chart(Easel e)
    {
        // The rays share their centre with the compass rose painted last. At 1500 long they pass
        // the parchment's far corner, about 1384 away.
        using (e.At(1230, 290))
        {
            e.Around(32, _ => e.Dab(0, 0, 0, -1500, 1.1f, 0x6A4828, 0.45f));
        }

        e.Plant(Sheet, 62, 1, () => e.Wavelet(0x286878));
        var island = Blob(330, 330, 520, 170, 800, 160, 1010, 300, 960, 470, 1120, 620, 1020, 800, 800, 830, 720, 680, 590, 690, 540, 820, 360, 740,
            400, 520).Ragged(44);
        foreach (var coast in (Shape[])[island, Oval(200, 590, 70, 50).Ragged(24), Oval(1300, 570, 66, 54).Ragged(24)])
        {
            e.Island(coast, Ink.Wash(90, 0x68A848, 0xA8C860, 0xD8D078), 0xB8F0D8);
        }

        // The intersection trims the river to the island and a 3-unit rim, so its wide mouth meets
        // the sea without running into it.
        var river = Taper([4, 10, 24], 700, 400, 620, 480, 670, 570, 648, 720).Ragged(8) & (island + island.Edge(3));
        e.Fill(river + Oval(520, 480, 50, 26).Ragged(12), Ink.Down(640, 695, 0x48A8C0, 0xA0DCD0), Sunk(2));
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(600, 290, 0.9f), (830, 300, 1), (720, 370, 1.8f), (860, 400, 0.9f)])
        {
            using (e.At(x, y, scale))
            {
                e.Mountain(0xB88458, 2);
            }
        }

        e.Fill(Taper([16, 8, 2], 720, 198, 712, 240, 730, 280, 716, 330), 0xF04818);
        using (e.At(750, 190, 0.5f))
        {
            e.Cloud(0xF8F0E0, 0x988888);
        }

        var trail = Curve(560, 740, 470, 680, 500, 590, 440, 450, 560, 380, 720, 450, 860, 500, 800, 610, 900, 690);
        foreach (var grove in (Shape[])[Oval(450, 330, 70, 60), Oval(980, 590, 70, 50), Oval(590, 590, 34, 50), Oval(740, 560, 30, 40),
            Oval(200, 595, 44, 22), Oval(1300, 580, 40, 24), Oval(430, 730, 30, 24), Oval(950, 350, 30, 50), Oval(850, 790, 60, 16)])
        {
            e.Plant(grove, 34, 0.8f, e.Palm);
        }

        // A dash of 11 in each step of 24 leaves gaps in the trail.
        foreach (var (place, degrees, _) in trail.Walk(24))
        {
            e.Dab(place, place + Heading(degrees) * 11, 6, 6, 0xB81818);
        }

        e.Fill(Line(15, 915, 685, 975, 745) + Line(15, 975, 685, 915, 745), 0xC81818, Paper);
        foreach (var (x, y, scale, stripe) in (ReadOnlySpan<(float, float, float, Rgb)>)
            [(650, 950, 1.8f, 0xC83028), (230, 320, -1.3f, 0x303040), (1190, 780, -0.9f, 0x2858A8)])
        {
            using (e.At(x, y, scale))
            {
                e.Ship(stripe);
            }
        }

        using (e.At(960, 965, 0.8f))
        {
            e.Serpent(0x308858);
        }

        using (e.At(1230, 290, 1.5f))
        {
            e.CompassRose();
        }
    }

    private static void Coin(Easel e)
    {
        var gold = e.Vary(0xF0B430, 0.08f);
        e.Fill(Circle(0, 0, 34), gold, Metal with { Rounding = 2.5f, Lift = 7 });
        e.Around(20, _ => e.Ball(0, -27, 2.2f, gold, Soft.Lifted(1)));
        e.Fill(Star(e.Pick([4, 6, 8]), 21, 10), gold, Metal.Lifted(2));
    }

    private static void Gem(Easel e, Rgb colour)
    {
        // Equal inner and outer radii turn the four-pointed star into an octagon, which the eight
        // 45-degree facets below then cover.
        e.Fill(Star(4, 34, 34), colour, Flat.Lifted(9));
        e.Around(8, _ => e.Fill(Poly([Vector2.Zero, Heading(0) * 34, Heading(45) * 34]), colour.Tone(e.Spread(0.5f))));
        e.Fill(Star(4, 19, 19), Ink.Down(-19, 19, colour.Pale(0.6f), colour));
        e.Sparkle(-12, -14, 16, 0xFFFFFF);
    }
}
