/*
 * Paints small square pictures chosen by number. Vignette lays the background, then passes the
 * first six kinds to View, which builds a landscape from sky to subject, and the other six to
 * Portrait, which sets one subject in the middle. Placement goes through the disposable returned
 * by At: while it is held, drawing happens in the moved and scaled space, so where a using ends
 * matters. Ship and Lighthouse can also be called on their own.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Little pictures for frames and stamps. Each covers 100 units to every side of the origin, its subject the middle 60.</summary>
internal static class Vignettes
{
    /// <summary>
    /// Six views and six portraits. A new picture needs this number, the split at 6 in Vignette and
    /// a case in the right switch to change together, or it will fall into a default.
    /// </summary>
    public const int Count = 12;

    public static void Vignette(this Easel e, int kind)
    {
        var tint = e.Pick(Palette.Mellow);
        // The sky of a view runs from top to bottom, while a portrait gets rings of one pale tint
        // around the origin.
        e.Fill(Box(-100, -100, 200, 200),
            kind % Count < 6 ? Ink.Down(-60, 30, e.Pick<Rgb>([0x4C9CDC, 0xE8805C, 0x58B8C0]), 0xFBE8BC)
            : Ink.Around(0, 0, 90, tint.Pale(0.75f), tint.Pale(0.15f)));
        // Kinds wrap at Count, so 13 becomes view 1, the lighthouse, and 20 becomes 8 and so
        // portrait 2, the bloom. A negative kind would reach View and end in its default case.
        if (kind % Count < 6)
        {
            View(e, kind % Count);
        }
        else
        {
            Portrait(e, kind % Count - 6);
        }
    }

    /// <summary>A ship under full sail, about 100 units high, with its waterline on the origin.</summary>
    public static void Ship(this Easel e, Rgb stripe)
    {
        e.Dab(38, -16, 66, -30, 1.6f, 0x4A2E1C);
        e.Fill(Outline("M20-78L63-30Q42-36 30-26Q32-54 20-78z"), Palette.Cream, Soft.Lifted(0));
        // The middle mast is the tallest and comes last, so its sails lie over those of its
        // neighbours. Each mast is designed at full size and shrunk by its own scale.
        foreach (var (x, scale) in (ReadOnlySpan<(float, float)>)[(-27, 0.74f), (19, 0.84f), (-4, 1)])
        {
            using var mast = e.At(x, -8, scale);
            e.Dab(0, 0, 0, -94, 1.8f, 0x4A2E1C);
            e.Fill(Poly(0, -94, 15, -90, 0, -87), stripe);
            e.Fill(Outline("M-10-82H11Q18-70 13-57Q0-62-12-57Q-7-70-10-82z"), Palette.Cream, Soft.Lifted(1.5f));
            e.Fill(Outline("M-15-54H16Q26-36 18-16Q0-24-17-16Q-9-36-15-54z"), Ink.Stripes(5, 90, Palette.Cream, stripe), Soft.Lifted(1.5f));
        }

        e.Fill(Outline("M-48-26H-28V-16Q0-10 26-17L46-21Q40-4 28 3H-34Q-44-6-48-26z"), Ink.Stripes(3, 0, 0x8A5228, 0x6A3C1E), Soft.Lifted(0));
        // Seven portholes stand 9 apart, from x = -30 to x = 24.
        for (int port = -3; port <= 3; port++)
        {
            e.Dot(port * 9 - 3, -7, 1.5f, 0xF5CC5C);
        }
    }

    /// <summary>A striped lighthouse on the origin, about 120 units high.</summary>
    public static void Lighthouse(this Easel e)
    {
        e.Fill(Poly(-17, 0, -10, -90, 10, -90, 17, 0), Ink.Stripes(18, 0, 0xD9382F, 0xFFFAEE), Soft.Lifted(0));
        e.Fill(Box(-7, -106, 14, 16), 0xFFF0A0);
        e.Fill(Poly(-12, -105, 0, -118, 12, -105) + Box(-14, -93, 28, 4), 0x34384C);
    }

    private static void View(Easel e, int kind)
    {
        // The block closes here so that the shift and the small scale apply to the cloud alone and
        // not to the land.
        using (e.At(e.Spread(40), -28, 0.3f))
        {
            e.Cloud(0xFFFDF6, 0xD0C8E0);
        }

        var land = kind is 0 or 1 ? ((Ink)0x2678B0).Streaked(0.5f, 9, 1.6f) : Ink.Down(20, 70, 0xA0C858, 0x3F8A3C).Mottled(0.2f, 8);
        // The mountain stands at y = 32, below the horizon at 26, and is drawn before the land,
        // which then covers its foot.
        if (kind == 2)
        {
            using (e.At(0, 32, 0.82f))
            {
                e.Mountain(0x7C88B8);
            }
        }

        e.Fill(Box(-100, 26, 200, 80), land);
        // Held until the method returns, so every subject stands at y = 40 and is drawn at 0.68 of
        // its size. The lighthouse, 118 units high, comes out at about 80 and ends near y = -40.
        using var place = e.At(0, 40, 0.68f);
        switch (kind)
        {
            case 0:
                e.Ship(0xD9382F);
                break;
            case 1:
                e.Fill(Blob(-50, 12, -24, -8, 20, -10, 52, 12, 0, 18), Houses.Stonework(0x8A7C74, 9), Soft.Lifted(0));
                e.Glow(0, -100, 60, 0xFFE890, 1);
                e.Lighthouse();
                break;
            case 2:
                e.Plant(Box(-110, 0, 220, 34), 30, 0.5f, () => e.Fir(0x2C7448));
                break;
            case 3:
                e.Cottage(0xFBEBC8, e.Pick(Palette.Mellow), 0x2D86B8);
                break;
            case 4:
                using (e.At(0, 0, 0.92f))
                {
                    e.Castle(0xE8D8BC, 0x3F68B0);
                }

                break;
            default:
                // Nested inside the place above, so both scales multiply: the balloon hangs at 40
                // - 88 * 0.68, about y = -20, at roughly 0.31 of its size.
                using (e.At(0, -88, 0.46f))
                {
                    e.Balloon(e.Pick(Palette.Bright), Palette.Cream, e.Pick(Palette.Bright));
                }

                break;
        }
    }

    /// <summary>
    /// Receives 0 to 5, as the caller has already taken off 6; 5 is the owl in the default case.
    /// </summary>
    private static void Portrait(Easel e, int kind)
    {
        switch (kind)
        {
            case 0:
                using (e.At(0, 0, 0.47f, e.Spread(20)))
                {
                    e.Butterfly(e.Pick(Palette.Bright), e.Pick(Palette.Blossoms), e.Roll(12));
                }

                break;
            case 1:
                // The bough passes just below y = 31 at x = 10, where the bird is set next, so
                // perch and bird have to be moved together.
                e.Bough([7, 4], -100, 44, 0, 34, 100, 30);
                using (e.At(10, 31, 0.52f))
                {
                    e.Songbird(e.Pick([Plumage.Robin, Plumage.BlueTit, Plumage.Goldfinch, Plumage.Bluebird]));
                }

                break;
            case 2:
                // The leaves come before the bloom, which covers the point where they meet.
                e.Around(7, _ => e.Fill(Leaf(54, 26), e.Pick(Palette.Greens), Soft));
                using (e.At(0, 0, 0.74f))
                {
                    e.AnyBloom(e.Pick(Palette.Blossoms));
                }

                break;
            case 3:
                using (e.At(0, 46, 0.88f))
                {
                    e.Toadstool(0xD9382F);
                }

                break;
            case 4:
                using (e.At(0, 0, 0.82f))
                {
                    e.Scallop(0xE8683C);
                }

                break;
            default:
                using (e.At(0, 66, 0.72f))
                {
                    e.Owl(0x9A6A40);
                }

                break;
        }
    }
}
