/*
 * Fills a wooden tray of 5 by 5 compartments, each with a backdrop, a floor and one vehicle. Draw
 * turns the compartment number into a kind from 0 to 11, a paint and a flag for the first round of
 * kinds. Car looks up the outline and windows for the kind, has Load paint whatever sits behind
 * the body, and then adds body, glass, trim and wheels over it. Car and Load must agree on what
 * each kind number means.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Tin cars, vans and lorries, each in its own compartment.</summary>
internal sealed class TinCars() : Drawing("attic_4", "The toy car collection")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wood(0xC08848));
        e.Grid(SKRect.Create(8, 8, 1484, 1064), 5, 5, i =>
        {
            var back = Palette.Mellow[(i * 2 + i / 5) % 9].Pale(0.45f);
            // Five columns is an odd number, so the parity of i alone alternates sky and printed
            // paper like a chequerboard.
            e.Fill(Arranging.Slab(140, 98, 3), i % 2 == 0 ? Ink.Down(-90, 60, 0x68B0E0, back.Pale(0.6f)) : e.Print(back, 30), Sunk(13), () =>
            {
                if (i % 2 == 0)
                {
                    e.Put(e.Spread(80), -50, 0.5f, () => e.Cloud(0xFFFFFF, 0xC8D4F0));
                    e.Plant(Box(-140, 50, 280, 20), 56, 0.95f, () => e.Tree(e.Pick(Palette.Greens), 5));
                }

                e.Fill(Box(-140, 66, 280, 34), Ink.Wood(0xA87038, false, i));
                e.Shade(Oval(8, 84, 120, 8), 0.9f, 4);
                // Stepping by 5 modulo 12 shows the twelve kinds once in compartments 0 to 11 and
                // again in 12 to 23; compartment 24 is kind 0 once more. The i / 12 term shifts
                // the paint for repeats, so the three cars of kind 0 take colours 0, 5 and 2.
                e.Put(0, 86, i % 3 == 0 ? -1.17f : 1.17f, () => Car(e, i * 5 % 12, Palette.Bright[(i * 3 + i / 12) % 8], i < 12));
            });
        });
    }

    /// <summary>
    /// Coordinates have the ground at y = 0 and the front at positive x, where the headlamp is. The
    /// last outline serves kind 11 but would also catch any higher number, which would then miss
    /// the extras tested by kind.
    /// </summary>
    private static void Car(Easel e, int kind, Rgb paint, bool first)
    {
        var (outline, windows) = kind switch
        {
            0 => ("M-100-18Q-104-60-66-66Q-50-108 0-106Q36-104 50-68Q98-64 102-18z", "M-52-66Q-42-94-10-96V-66zM-2-96Q28-94 38-66H-2z"),
            1 => ("M-102-18V-96Q-102-116-80-116H66Q100-112 104-60V-18z", "M-90-102h36v30h-36zM-46-102h36v30h-36zM-2-102h36v30h-36zM44-102H70Q88-96 92-72H44z"),
            2 => ("M-104-18V-66H-6V-108H36Q52-104 58-70Q100-70 104-44V-18z", "M4-98H34Q44-94 47-70H4z"),
            3 => ("M-108-40Q-80-74-44-70L-34-54H6L16-66Q90-64 108-38Q104-18 80-18H-70z", "M8-64L2-84L8-86L24-65z"),
            4 => ("M-100-18V-132Q-100-146-86-146H84Q98-146 98-132L102-18z",
                "M-90-136h38v26h-38zM-44-136h38v26h-38zM2-136h38v26h-38zM48-136h40v26h-40zM-90-86h38v26h-38zM-44-86h38v26h-38zM2-86h38v26h-38zM48-86h42v34h-42z"),
            5 => ("M-108-20L-112-72L-62-62L-44-96H24L48-62Q100-62 108-44V-20z", "M-50-62L-38-88H-12V-62zM-5-88H20L37-62H-5z"),
            6 => ("M-108-18V-80H28V-108H66Q96-104 102-62V-18z", "M36-99H64Q84-95 90-66H36z"),
            7 => ("M-92-24V-58H-66V-124H8V-66H88Q100-64 100-48V-24z", "M-56-114H-2V-70H-56z"),
            8 => ("M-102-18Q-106-58-70-64L-46-102H26L54-66Q100-64 104-44V-18z", "M-58-66L-38-94H-12V-66zM-4-94H22L42-66H-4z"),
            9 => ("M-106-18V-112Q-106-122-94-122H40Q60-120 74-78Q104-72 106-46V-18z", "M34-112H42Q56-104 64-78H34z"),
            10 => ("M-108-18V-40H44V-106H74Q100-100 106-58V-18z", "M52-97H72Q90-92 95-66H52z"),
            _ => ("M-112-26Q-96-54-40-54L-26-72H12L26-54Q92-50 114-28Q108-18 84-18H-98z", "M2-54L-2-70L8-72L20-56z"),
        };
        // These three kinds ignore the palette and use fixed liveries, one for the first round and
        // another for the second.
        paint = kind switch { 6 => first ? 0xE02A24 : 0xF0A818, 8 => first ? 0xF8C020 : 0x383C48, 9 => first ? 0xF4F4F0 : 0xF8DC50, _ => paint };
        // Comes before the body so that the bodywork hides the lower part of the load.
        Load(e, kind);
        var tin = Glossy with { Rounding = 9, Lift = 8 };
        e.Fill(Outline(outline), paint, tin, () =>
        {
            // Kinds 1 and 5 get a cream upper half down to -64. Kind 4 gets a band from -104 to
            // -92, between its two rows of windows, and the others a thin line at -52.
            e.Fill(kind is 1 or 5 ? Box(-120, -130, 240, 66) : Box(-120, kind == 4 ? -104 : -52, 240, kind == 4 ? 12 : 5), Palette.Cream);
            e.Fill(Box(-6, -62, 50, 40, 6).Edge(1.2f), paint.Dark(0.7f));
            if (kind == 8)
            {
                e.Fill(Box(-120, -58, 240, 14), Ink.Checks(7, 0x202028, 0xFFF8E8));
            }
            else if (kind == 9)
            {
                e.Fill(Box(-120, -54, 240, 9), 0x28A060);
                // Two bars of 12 by 36 share the centre (-44, -82) and form an even cross.
                e.Fill(Box(-50, -100, 12, 36) + Box(-62, -88, 36, 12), 0x28A060);
            }
            else if (kind == 11)
            {
                e.Dot(-52, -38, 13, Palette.Cream);
                e.Fill(Line(4, -57, -45, -47, -45, -52, -31), Palette.Soot);
            }
            else if (kind is 0 or 1 or 3)
            {
                e.Put(kind == 3 ? -10 : -26, -39, 1, () => e.FolkRosette(16, [0xFFFFFF, 0xFCD040, 0xF868A0], Flat, 2));
            }
        });
        e.Fill(Outline(windows), Ink.Stripes(13, 120, 0x68A8D0, 0x88C4E4, 0xD0ECF8), Sunk(2));
        // Window frames, bumpers and door handle are joined into one shape, so they share a single
        // metal finish.
        e.Fill(Outline(windows).Edge(2.2f) + Box(-113, -25, 26, 9, 4) + Box(88, -25, 26, 9, 4) + Box(0, -57, 12, 3), 0xD8DCE4, Metal.Lifted(2));
        e.Ball(99, -45, 7, 0xFFF0A0, Glossy.Lifted(1));
        // Wheels have radius 22 and centre -22, so they touch the ground line. They follow the
        // body in order to cover its lower edge.
        e.BothSides(() => e.Put(kind == 7 ? 64 : 60, -22, 1, () =>
        {
            e.Fill(Sector(20, 33, -92, 92), paint.Dark(0.2f), tin.Lifted(3));
            e.Fill(Circle(0, 0, 22), 0x28242C, Soft with { Rounding = 4 });
            e.Dot(0, 0, 15, Palette.Cream);
            e.Ball(0, 0, 10, 0xC8D0D8, Metal.Lifted(1));
        }));
        if (kind == 7)
        {
            e.Put(-54, -40, 1, () =>
            {
                // Covers the small rear wheel left by the mirroring. That wheel's centre is about
                // 20.6 away, so its tyre reaches 42.6, just inside the points at 43.
                e.Fill(Star(18, 43, 38), 0x28242C, Soft with { Rounding = 6, Lift = 3 });
                e.Dot(0, 0, 24, 0xF8C020);
                e.Around(6, _ => e.Dot(0, -15, 3, 0x8C5A18));
                e.Ball(0, 0, 9, 0xC8D0D8, Metal.Lifted(1));
            });
        }
    }

    /// <summary>
    /// Paints cargo and roof fittings in the car's coordinates, placed to sink slightly behind the
    /// body filled afterwards. Kinds 0 and 4 match no branch and carry nothing.
    /// </summary>
    private static void Load(Easel e, int kind)
    {
        if (kind == 2)
        {
            // The toys stand at -60 while the side of the truck rises to -66, so their feet are
            // hidden.
            e.Put(-100, -60, 1, () => e.Row(92, 44, 0.62f, i => e.Toy(e.Pick([1, 5, 7, 9]))));
        }
        else if (kind == 3)
        {
            e.Put(-14, -22, 0.85f, () => e.Teddy(0xC8843C));
        }
        else if (kind == 1)
        {
            e.Fill(Leaf(190, 20).Moved(-100, -124, 1, 90), Ink.Stripes(12, 90, e.Pick(Palette.Bright), Palette.Cream), Enamel);
        }
        else if (kind == 6)
        {
            e.Fill(Line(4, -118, -98, 34, -98) + Line(4, -118, -84, 34, -84), 0xE8ECF0, Metal.Lifted(3));
            // Ten rungs from -108 to 27 join the two rails, whose far end at 34 slips behind the
            // cab starting at 28.
            for (float x = -108; x < 30; x += 15)
            {
                e.Fill(Line(3, x, -98, x, -84), 0xE8ECF0);
            }

            e.Ball(48, -112, 9, 0x3090F0, Glossy.Lifted(1));
        }
        else if (kind == 7)
        {
            e.Fill(Line(7, 62, -62, 62, -104), 0x50545C, Metal.Lifted(2));
            e.Fill(Box(-74, -130, 90, 9, 4), 0xF8F4EC, Enamel.Lifted(3));
        }
        else if (kind == 8)
        {
            e.Fill(Box(-28, -118, 40, 18, 4), 0xFFF8E8, Enamel.Lifted(2));
            e.Fill(Box(-24, -112, 32, 6), Ink.Checks(4, 0x202028, 0xFFF8E8));
        }
        else if (kind == 9)
        {
            // The lamp reaches down to -115 and the roof is at -122, so only its dome shows above
            // the body.
            e.Ball(16, -124, 9, 0x3090F0, Glossy.Lifted(1));
        }
        else if (kind == 10)
        {
            // The tank's underside at -40 meets the top of the chassis exactly, so a change to
            // either outline has to be matched in the other.
            e.Fill(Box(-114, -102, 152, 62, 30), Ink.Stripes(40, 90, 0xE8ECF0, e.Pick(Palette.Bright)), Metal.Lifted(4));
            e.Fill(Box(-54, -110, 30, 10, 4), 0xB8C0C8, Metal.Lifted(1));
        }
        else if (kind == 11)
        {
            // The ball reaches down to -67 and the cockpit's top edge is at -72, so it looks like
            // a head sunk into the seat.
            e.Ball(-12, -80, 13, e.Pick(Palette.Bright), Glossy.Lifted(2));
            e.Fill(Box(-114, -74, 30, 8, 3) + Box(-104, -70, 7, 30), 0x30343C, Enamel.Lifted(2));
        }
        else if (kind == 5)
        {
            e.Put(-14, -96, 0.8f, () => e.Present(56, 34, e.Pick(Palette.Bright)));
        }
    }
}
