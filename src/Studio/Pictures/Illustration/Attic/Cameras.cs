/*
 * Covers a wooden floor with scattered snapshots and lays eight cameras on top. A camera's
 * position in the table is also its kind, which Camera turns into a body shape and trim, working
 * around its own centre. Both body shapes finish with Lens, which draws at one fixed size and
 * scales it to the radius asked for.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Old cameras lying on a heap of holiday pictures.</summary>
internal sealed class Cameras() : Drawing("attic_5", "Cameras and snapshots")
{
    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x6C4428, 120);
        foreach (var place in e.Scatter(Sheet, 165))
        {
            // Disposed at the end of each pass, so one print's place and turn do not carry over to
            // the next.
            using var print = e.At(place, 1.15f, e.Spread(35));
            e.Fill(Box(-76, -76, 152, 172, 3), ((Ink)0xF8F0DC).Mottled(0.06f, 20), Paper.Lifted(7));
            // The picture is 132 square on a card of 152 by 172, which leaves 10 at the top and
            // sides and 30 below for the scribbled line.
            e.Fill(Arranging.Slab(66, 66), null, Flat, () => e.Vignette(e.Roll(Vignettes.Count)));
            e.Fill(Line(1.6f, -40, 82, -28, 76, -20, 85, -6, 77, 4, 84, 34, 80), 0x384880);
        }

        (float X, float Y, float Turn, Rgb Colour)[] cameras =
        [
            (250, 210, -12, 0xD83830), (770, 170, 6, 0x28A098), (1270, 250, 14, 0xF0B030), (490, 560, 8, 0x3068B8),
            (1030, 590, -9, 0x8C4C28), (220, 900, 12, 0x70A840), (760, 930, -6, 0xE87898), (1310, 890, 10, 0xE87428),
        ];
        foreach (var (kind, (x, y, turn, colour)) in cameras.Index())
        {
            e.Put(x, y, 1.55f, turn, () => Camera(e, kind, colour));
        }
    }

    private static void Camera(Easel e, int kind, Rgb colour)
    {
        var chrome = ((Ink)0xC8CCD4).Streaked(0.12f, 40, 1);
        var hide = ((Ink)colour).Mottled(0.3f, 2);
        var body = Enamel with { Rounding = 5, Lift = 20 };
        // Kinds 3 and 7 get the tall body with two lenses and return before the wide body is
        // drawn.
        if (kind % 4 == 3)
        {
            e.BothSides(() => e.Fill(Box(56, -10, 20, 40, 4), Ink.Stripes(2.5f, 0, 0xD8DCE0, 0x70747C), Enamel));
            e.Fill(Arranging.Slab(62, 104, 10), hide, body);
            e.Fill(Box(-44, -100, 88, 22, 4) + Box(-42, -74, 84, 166, 40), chrome, Enamel);
            Lens(e, 0, -34, 33);
            Lens(e, 0, 46, 40);
            return;
        }

        e.Fill(Box(-92, -82, 34, 20, 3) + Box(62, -78, 28, 16, 3), Ink.Stripes(2.5f, 90, 0xE0E4E8, 0x70747C), Enamel.Lifted(10));
        e.Fill(Box(36, -76, 14, 14, 4), 0xE02828, Enamel);
        // Even kinds gain a raised hump. For odd kinds the tiny circle lies inside the slab, so
        // the union leaves the outline unchanged.
        e.Fill(Arranging.Slab(108, 66, 16) + (kind % 2 == 0 ? Poly(-42, -60, -24, -96, 24, -96, 42, -60) : Circle(0, 0, 1)), chrome, body);
        e.Fill(Box(-108, -28, 216, 80), hide, Paper.Lifted(1));
        if (kind % 4 == 1)
        {
            // Five stripes of 5 fill the band's height of 25 exactly.
            e.Fill(Box(-108, 2, 216, 25), Ink.Stripes(5, 0, Palette.Bright[..5]));
        }

        e.Fill(Box(-94, -56, 36, 20, 3), Ink.Across(-94, -58, 0x284878, 0x98D0F0), Sunk(3));
        e.Fill(Box(58, -56, 36, 20, 3), Ink.Checks(2.5f, 0xFFFFFF, 0xC8B880), Sunk(2));
        e.Ball(-76, 30, 7, 0xD8DCE0, Metal);
        Lens(e, 0, 8, 56);
    }

    /// <summary>
    /// The rim is drawn at a radius of about 50, so a radius of 56 gives a scale of 1.12.
    /// </summary>
    private static void Lens(Easel e, float x, float y, float radius) => e.Put(x, y, radius / 50, () =>
    {
        e.Fill(Polar(a => 49 + Cos(a * 45), 360), 0x2C2A34, Enamel.Lifted(12));
        e.Fill(Ring(0, 0, 42, 7), 0xD0D4DC, Metal.Lifted(2));
        e.Around(24, i => e.Dab(0, -36, 0, i % 3 == 0 ? -31 : -34, 1, 0xFFFFFF));
        e.Ball(0, 0, 28, Ink.Around(6, 8, 34, 0x080810, 0x101028, 0x7040B0, 0x1888A8, 0x102038), Glossy.Lifted(0));
        e.Fill(Sector(17, 22, 110, 170), 0xA0E8F0, Faint(0.6f, 0.6f));
    });
}
