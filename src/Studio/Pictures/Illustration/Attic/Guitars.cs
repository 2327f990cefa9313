/*
 * Hangs two interlocking rows of guitars on a brick wall, then adds the wire, the lighting, the
 * bulbs and a shelf of plectrum-like petals. Draw gives each guitar a paint and a kind, and Guitar
 * derives the body, decoration and fittings from the kind. Guitar paints from the body outwards to
 * the strings, so its later steps must stay on top.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Guitars and ukuleles hung close together on old bricks, under a string of lights.</summary>
internal sealed class Guitars() : Drawing("attic_1", "A wall of guitars")
{
    protected override void Draw(Easel e)
    {
        e.Bricks(Sheet, 0x9C4C38, 40);
        Rgb[] paints = [0x18A0A0, 0xE89830, 0xD82830, 0xF4D890, 0x2868C8, 0x78B040, 0xE86898];
        for (int i = 0; i < 7; i++)
        {
            // Stepping by 3 through seven paints uses each once, in the order 2, 5, 1, 4, 0, 3, 6.
            // The half turn points these necks down into the gaps of the lower row, which is
            // shifted by 125.
            e.Put(i * 250, 222, 0.84f, 180 + e.Spread(4), () => Guitar(e, paints[(i * 3 + 2) % 7], i + 1));
        }

        for (int i = 0; i < 6; i++)
        {
            e.Put(125 + i * 250, 852, 0.95f, e.Spread(3), () => Guitar(e, paints[i], i));
        }

        var wire = Curve(-20, 470, 250, 560, 500, 480, 750, 560, 1000, 480, 1250, 560, 1520, 470);
        e.Fill(wire.Edge(3), 0x203828, Paper);
        // Runs after the guitars and wire but before the bulbs, so the bulbs are painted over the
        // lit scene at their own brightness.
        e.Illuminate(new Rgb(0.92f, 0.88f, 0.86f), (750, 520, 650, new Rgb(0.24f, 0.2f, 0.12f)));
        e.Along(wire, 74, _ =>
        {
            e.Glow(10, 0, 54, Palette.Candlelight, 0.8f);
            e.Ball(10, 0, 10, (Rgb)0xFFE8A0 * 1.3f, Glossy.Lifted(0));
        });
        e.Fill(Box(-20, 1056, 1540, 40), Ink.Wood(0x8C5C34), Plank.Lifted(12));
        e.Plant(Box(10, 1057, 1480, 3), 44, 1, () => e.Fill(Petal(34, 32).Moved(0, 0, 1, e.Spread(40)), e.Pick(Palette.Bright), Enamel));
    }

    private static void Guitar(Easel e, Rgb paint, int kind)
    {
        // The remainder picks the model: 2 is electric, 1 is acoustic with painted rosettes, and 0
        // is a plain acoustic.
        bool electric = kind % 3 == 2;
        var body = electric
            ? Blob(0, -105, 36, -104, 62, -150, 82, -110, 68, -20, 108, 70, 84, 148, 0, 168, -84, 148, -110, 66, -70, -24, -90, -130, -66, -186, -40, -122)
            : Blob(0, -150, 62, -142, 86, -92, 68, -22, 112, 60, 96, 142, 0, 172, -96, 142, -112, 60, -68, -22, -86, -92, -62, -142);
        var grain = Ink.Wood(paint.Tone(0.1f), true, kind);
        e.Fill(body, grain, Enamel with { Rounding = 7, Lift = 22 }, () =>
        {
            e.Fill(body.Edge(34), paint.Dark(0.8f), Faint(0.85f, 12));
            e.Fill(body.Edge(8), Palette.Cream);
            if (kind % 3 == 1)
            {
                e.BothSides(() => e.Put(62, 92, 1, () => e.FolkRosette(36, Palette.Blossoms, Flat, 2)));
            }
        });
        if (electric)
        {
            e.Fill(Blob(-34, -96, 34, -92, 56, -104, 50, -16, 84, 84, 40, 62, -42, 50), Palette.Cream, Enamel);
            e.Grid(SKRect.Create(-30, -76, 60, 120), 1, 3, _ => e.Fill(Arranging.Slab(27, 8, 8), 0x30303C, Enamel));
            e.Along(Curve(48, 84, 74, 130), 20, _ => e.Ball(0, 0, 8, Palette.Brass, Metal));
        }
        else
        {
            // Taking the edge band off the body before intersecting keeps this plate clear of the
            // rim.
            e.Fill(Petal(92, 58).Moved(18, -62, 1, 150) & (body - body.Edge(16)), Ink.Wash(6, 0x401410, 0xA04818), Paper.Lifted(1));
            // An even count lets the two colours alternate right round. Sectors of 13 degrees
            // slightly exceed 360 / 28, about 12.86, which closes the seams.
            e.Put(0, -48, 1, () => e.Around(28, i => e.Fill(Sector(36, 47, 0, 13), i % 2 == 0 ? Palette.Cream : paint.Dark(0.7f))));
            e.Fill(Circle(0, -48, 35), 0x54301C, Sunk(14));
        }

        e.Fill(Box(-44, 66, 88, 22, 6), electric ? 0xB8C0C8 : 0x3C2018, Enamel);
        e.Fill(Poly(-20, -84, -15, -420, 15, -420, 20, -84), Ink.Wood(0x4C2C20, true), Plank.Lifted(12));
        for (int fret = 1; fret < 19; fret++)
        {
            // Each fret shortens the string by the semitone ratio, about 0.944. The full length is
            // 496, from 76 at the bridge to -420 at the nut, so fret 12 falls near -172, halfway
            // along.
            float y = 76 - 496 * Pow(0.944f, fret);
            e.Dab(-16, y, 16, y, 2, 0xE0D8C0);
            // Even frets get a radius of 0, so only odd ones show a marker.
            e.Dot(0, y - 9, fret % 2 * 3, 0xFFFFFF);
        }

        e.BothSides(() => e.Grid(SKRect.Create(26, -506, 20, 72), 1, 3, _ => e.Fill(Oval(0, 0, 9, 7) + Box(-16, -2, 12, 4), 0xE8E0D0, Metal)));
        e.Fill(Outline("M-15-418L-24-436L-27-514Q0-528 27-514L24-436L15-418z"), grain, Enamel.Lifted(12));
        for (int i = 0; i < 6; i++)
        {
            // Heights run -446, -470, -494 and back again, matching the three rows of tuning
            // buttons. The outer strings take the nearest pegs, so strings do not cross.
            var peg = new Vector2(i < 3 ? -15 : 15, -446 - Math.Min(i, 5 - i) * 24);
            e.Ball(peg.X, peg.Y, 4, 0xD8D8D8, Metal.Lifted(1));
            e.Dab(i * 7 - 17.5f, 78, i * 4.6f - 11.5f, -420, 1.1f, 0xFFF4D8);
            e.Dab(i * 4.6f - 11.5f, -420, peg.X, peg.Y, 1.1f, 0xFFF4D8);
        }
    }
}
