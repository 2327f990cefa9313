/*
 * Paints an evening street scene by filling a World with camera, weather, ground, buildings, cars
 * and people. Compose sets the view and the wet ground, then hands over to helpers that add the
 * diner with its room, the sign and the passers-by. People start from Guest, are altered through
 * "with" expressions, and are built into models that Put places with a scale and a turn. Several
 * helpers open a frame with At, so their coordinates are local until it is disposed. Code that
 * relies on a frame, such as AddRoom, must therefore run while that frame is open.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Polished old cars before a diner, whose neon lies on the wet ground.</summary>
internal sealed class Diner() : WorldPainting("usa_9", "Late at the diner")
{
    /// <summary>
    /// Shared by nearly all the metal here; where a variant is needed, "with" makes a changed copy,
    /// so this one keeps its values for the other users.
    /// </summary>
    private static readonly Substance Chrome = new() { Colour = 0xD0D8E0, Mirror = 0.55f, Gloss = 1 };

    protected override void Compose(World w)
    {
        w.Look(V(-0.6f, 2.2f, -13.2f), V(-0.2f, 3.2f, 2), 57);
        w.Weather = Weather.Dusk with { CloudSeed = 12, SoftClouds = true, Cover = 0.35f, Sky = [0xE87890, 0x6C4CA0, 0x28348C, 0x101848], Skylight = (Pigment)0x8088E0 * 0.5f, Bloom = 0.3f };
        var asphalt = Substances.Mottled(0x20242C, 0x484C58, 1.4f);
        // The relief adds two layers of noise: a fine grain of 0.012 at five times the scale, and
        // shallow steps of 0.02 where the broad noise passes from 0.5 to 0.6, which breaks up the
        // mirrored neon.
        w.Level(0, asphalt with
        {
            Mirror = 0.3f,
            Gloss = 0.8f,
            Relief = p => 0.012f * Rough(p * 5, 3) + 0.02f * Ramp(0.5f, 0.6f, Rough(p * 0.9f, 3)),
        });

        AddDiner(w);
        w.Put(Car(0x18A8A0, 0xF8F4E8), V(-4.5f, 0, -2.7f), 1.02f, -8);
        w.Put(Car(0xD82838, 0xF8F4E8, isOpen: true), V(1.5f, 0, -3.9f), 1.02f, 9);
        w.Put(Car(0xF0A8C0, 0xF8F4E8), V(7, 0, -2.1f), 1.02f, 170);

        AddSign(w, V(-5.5f, 0, 0.4f));
        // The first pair is written with f suffixes, so the array's type becomes (float, float)
        // and the whole numbers in the later pairs are converted to it.
        foreach (var (x, power) in new[] { (-5f, 26f), (2, 30), (8, 22) })
        {
            w.Light(V(x, 5.5f, -8.5f), 0xFFD8B8, power, 1.2f);
        }

        Trees.Wood(w, Every(4.5f, -26, 26).Select(x => V(x, 0, 17 + Spread(3))), () => Trees.Fir(), Trees.Firs, 0.7f);
        // The block form closes the frame right after the row of houses; AddPassers below places
        // its people in world coordinates and would otherwise land 30 units further back.
        using (w.At(V(0, 0, 30)))
        {
            // The row is given a function instead of a finished house, so wall colour and number
            // of floors can be picked anew when it asks for another one.
            House.Row(w, -44, 44, () => House.Boarded(Pick<Pigment>([0x6C5C90, 0x8C5068, 0x48688C])) with { Floors = Chance(0.5f) ? 2 : 3, Lit = 0.6f, Roof = Substances.Tiles(0x302C48) });
        }

        AddPassers(w);
    }

    private static void AddPassers(World w)
    {
        // The waitress brings an order out on roller skates.
        w.Put((Guest(3) with
        {
            Top = 0xF48CB0,
            Sleeves = 0xF48CB0,
            Skirt = (Pigment)0xF48CB0,
            Hem = (0.22f, 0.3f),
            Trousers = 0xF0C09C,
            Hairdo = Hairdo.Tail,
            Hair = 0xD8A850,
            Skin = 0xF4C8A8,
            Lean = V(0, -6, 0),
            Feet = (V(-0.08f, 0.13f, -0.1f), V(0.16f, 0.34f, 0.42f)),
            Hands = (V(-0.5f, 1.12f, 0.1f), V(0.47f, 1.42f, -0.16f)),
            Look = V(-8, 0, -4),
            Hat = Cap,
            Extra = m =>
            {
                Apron(m);
                // The tray's x and z follow the second hand above, at (0.47, 1.42, -0.16). Its
                // height is measured in the frame that Extra gets, whose origin is not at the
                // feet, so move hand and tray together.
                AddTray(m, V(0.5f, 0.6f, -0.16f));
            },
            Footwear = m =>
            {
                m.Egg(V(0, -0.015f, -0.05f), V(0.05f, 0.045f, 0.11f), 0xF8F4EC, 16);
                foreach (var z in new[] { -0.12f, 0.03f })
                {
                    // Two rollers lie across the shoe. They reach 0.08 + 0.033 = 0.113 below its
                    // origin, which is why her lower foot is set at 0.13 where the other walkers
                    // have 0.06.
                    m.Rod(V(-0.045f, -0.08f, z), V(0.045f, -0.08f, z), 0.033f, 0xE04058, sides: 12);
                }
            },
        }).Build(), V(-1.5f, 0, -5.9f), 1.02f, 14);

        // A pair on their way in, and someone who waits with flowers.
        w.Put((Guest(4) with { Hands = (V(-0.25f, 0.9f, -0.1f), V(0.3f, 0.95f, -0.05f)), Look = V(-35, 0, 0), Feet = (V(-0.1f, 0.06f, -0.12f), V(0.1f, 0.06f, 0.14f)) }).Build(), V(4.15f, 0, 0.5f), 1.04f, 20);
        // White dots on blue: U is cut into 16 cells and V into 5 rows, and each row shifts by
        // half a cell. At U = 0, V = 0.3 the row is 1, both offsets from the cell's centre are 0,
        // and the point is white; at V = 0.1 the row is 0, the offset is 0.5, and it is blue.
        w.Put((Guest(7) with { Hands = (V(-0.3f, 0.95f, -0.05f), V(0.4f, 1.62f, -0.08f)), Look = V(25, 0, 0), Skirt = Substances.Patterned(s => Hypot(Fract(s.U * 16 + Floor(s.V * 5) * 0.5f) - 0.5f, Fract(s.V * 5) - 0.5f) < 0.24f ? 0xFFFFFF : 0x2888C8), Hem = (0.42f, 0.4f) }).Build(), V(4.85f, 0, 0.45f), 0.98f, 12);
        w.Put((Guest(5) with
        {
            Hands = (V(-0.08f, 1.12f, -0.28f), V(0.06f, 1.08f, -0.28f)),
            Look = V(12, 0, 0),
            Extra = m =>
            {
                foreach (var turn in Steps(9))
                {
                    // The stems share a foot between the hands and spread to a radius of 0.08. A
                    // blossom's centre lies at most 0.04 above its stem's tip, inside its radius
                    // of 0.042, so the two stay joined in spite of the wobble.
                    m.Rod(V(0, 0.14f, -0.3f), V(0, 0.36f, -0.33f) + Around(turn, 0.08f), 0.006f, 0x48883C);
                    m.Lump(V(0, 0.38f, -0.33f) + Around(turn, 0.085f, 0.02f * Sin(turn * 30)), new Vector3(0.042f), Cycle<Pigment>([0xE83848, 0xFFD040, 0xFFFFFF], turn * 9), 0.5f, 12);
                }
            },
        }).Build(), V(-3.05f, 0, 0.5f), 1.04f, -14);
    }

    /// <summary>Dressed up for an evening out.</summary>
    private static Figure Guest(int index)
    {
        // Nothing here is drawn at random: clothes, skin and hair follow from the index, so the
        // same index gives the same person again, and callers vary it by overriding properties.
        Pigment first = Cycle<Pigment>([0xE04838, 0x3888D0, 0xF8C038, 0x48A068, 0xF078A0, 0x2CA8A8, 0xF08838], index * 1.0f), second = Cycle<Pigment>([0xFFF8E8, 0x283858, 0xFFF8E8, 0x503828], index);
        // The remainder picks stripes, plain cloth or checks: guest 3 gets stripes, guest 4 plain
        // cloth and guest 5 checks. The "& 1" test also gives 0 or 1 for cells below zero, where
        // "% 2" could give -1.
        var cloth = (index % 3) switch
        {
            0 => Substances.Patterned(s => (Floor(s.U * 22) & 1) == 0 ? first : second),
            1 => Substances.Paint(first, 0.15f),
            _ => Substances.Patterned(s => ((Floor(s.U * 14) + Floor(s.V * 10)) & 1) == 0 ? first : Blend(first, second, 0.6f)),
        };
        // Striped tops get sleeves in the plain first colour, while the other two kinds carry
        // their cloth on to the arms.
        return new Figure
        {
            Skin = Cycle(Figure.Skins, index * 1.6f),
            Hair = Cycle(Figure.Hairs, index * 2.3f),
            Hairdo = Cycle<Hairdo>([Hairdo.Bob, Hairdo.Short, Hairdo.Tail, Hairdo.Curls, Hairdo.Short, Hairdo.Short, Hairdo.Bun, Hairdo.Long], index),
            HeadSize = 1.22f,
            Top = cloth,
            Sleeves = index % 3 == 0 ? first : cloth,
            Trousers = Cycle<Pigment>([0x2C3C5C, 0x5C4838, 0x3C4858], index),
        };
    }

    /// <summary>
    /// Figures face negative z, so the feet go 0.42 forward of the hips and the hands reach forward
    /// too. An even index lifts the second hand to 1.22; an odd one keeps both at table height.
    /// </summary>
    private static Figure Sitting(int index) => Guest(index) with
    {
        Hips = V(0, 0.56f, 0),
        Feet = (V(-0.1f, 0.1f, -0.42f), V(0.1f, 0.1f, -0.42f)),
        Hands = index % 2 == 0 ? (V(-0.18f, 0.8f, -0.36f), V(0.2f, 1.22f, -0.3f)) : (V(-0.16f, 0.8f, -0.38f), V(0.14f, 0.8f, -0.38f)),
    };

    private static void Cap(Model m)
    {
        // Squeezing x to 0.7 turns the round profile into a narrow cap: 0.135 from front to back
        // but only about 0.095 to the side. The stretch ends when the method returns, so later
        // parts of the figure are not squeezed.
        using var hat = m.Stretched(Up(0.1f), V(0.7f, 1, 1));
        m.Turned(Origin, 0xFCFAF4, [(0.12f, 0), (0.135f, 0.075f), (0.1f, 0.08f), (0, 0.06f)]);
    }

    /// <summary>
    /// Here u runs across and v down. The width grows from 0.2 at the waist to 0.34 at the hem
    /// while the height falls from 0.34 to -0.16. The squared v swings the hem forward, and the
    /// squared distance from the middle bends the sides back by up to 0.045, round the body.
    /// </summary>
    private static void Apron(Model m) => m.Sheet(8, 8, 0xFCFAF4, (u, v) =>
        V((u - 0.5f) * Mix(0.2f, 0.34f, v), 0.34f - v * 0.5f, -0.128f - 0.15f * v * v + 0.9f * (u - 0.5f) * (u - 0.5f) * 0.2f));

    private static void AddTray(Model m, Vector3 middle)
    {
        using var frame = m.At(middle);
        m.Drum(Origin, 0.2f, 0.015f, Chrome, 0.21f);
        foreach (var (x, z, colour) in new[] { (-0.08f, 0.03f, 0xF8A8C0), (0.07f, 0.06f, 0x8C5838), (0.01f, -0.09f, 0xFFF0C8) })
        {
            // The shakes stand at 0.015, the thickness of the tray, measured in the frame opened
            // at its middle.
            AddShake(m, V(x, 0.015f, z), colour);
        }
    }

    /// <summary>
    /// Takes a Model, yet AddRoom passes its World, so the same glass serves the waitress's tray
    /// and the tables. The foot is where the glass touches its support.
    /// </summary>
    private static void AddShake(Model m, Vector3 foot, Pigment colour)
    {
        m.Turned(foot, Substances.Paint(colour, 0.8f), [(0.035f, 0), (0.016f, 0.02f), (0.034f, 0.07f), (0.043f, 0.16f)]);
        // The cream is as wide as the rim, 0.043, and its top lies at 0.2; the cherry's lowest
        // point is 0.205 - 0.014 = 0.191, so it sinks in a little and does not float.
        m.Lump(foot + Up(0.17f), V(0.043f, 0.03f, 0.043f), 0xFFFCF4, 0.4f, 12);
        m.Ball(foot + Up(0.205f), 0.014f, 0xE02030, 8);
        m.Rod(foot + V(0.015f, 0.12f, 0), foot + V(0.04f, 0.27f, 0), 0.005f, 0xE04050, sides: 6);
    }

    private static void AddDiner(World w)
    {
        using var frame = w.At(V(0.5f, 0, 4.6f));
        Substance red = Substances.Glowing(0xFF3858, 3.2f), blue = Substances.Glowing(0x40D8FF, 2.8f);
        w.Box(V(0, 0, -2.6f), 17, 0.22f, 1.6f, Substances.Stones(0x70707C, 0xA8A8B0, 0.5f));
        // The pattern decides the colour by height: a red band of about 0.05 returns every 1 /
        // 4.2, roughly 0.24 units, and the rest gets the colour of the chrome again.
        w.Cushion(Up(0.85f), V(7.6f, 0.85f, 2.1f), Chrome with { Pattern = s => Fract(s.P.Y * 4.2f) < 0.2f ? 0xB82838 : 0xD0D8E0 }, 0.18f);
        w.Box(V(0, 1.62f, 1.2f), 14.6f, 2, 0.2f, Substances.Patterned(s => ((Floor(s.U * 3) + Floor(s.V * 3)) & 1) == 0 ? 0xE8F0E8 : 0x48B0A8));
        w.Box(V(0, 1.6f, 0), 14.8f, 0.06f, 3.6f, Substances.Wood(0xB07848));
        w.Cushion(Up(3.95f), V(7.9f, 0.4f, 2.4f), Chrome, 0.25f);
        w.Cushion(Up(4.35f), V(7.2f, 0.2f, 1.9f), Substances.Paint(0xB82838, 0.6f), 0.25f);
        // Ten steps of 1.46 lead from -7.3 to 7.3. The limit of 7.4 lies a little beyond, so
        // rounding cannot cost the last post.
        foreach (var x in Every(1.46f, -7.3f, 7.4f))
        {
            w.Box(V(x, 1.6f, -1.95f), 0.12f, 2.05f, 0.14f, Chrome);
        }

        foreach (var (y, tube) in new[] { (3.72f, red), (4.12f, blue) })
        {
            w.Rod(V(-7.5f, y, -2.5f), V(7.5f, y, -2.5f), 0.045f, tube);
        }

        // Must be called while the diner's frame is open, because the room's coordinates are
        // relative to it.
        AddRoom(w);
        foreach (var x in Every(2.4f, -6, 6.1f))
        {
            w.Turned(V(x, 3.2f, -0.9f), Substances.Glowing(0xFFE8B0, 2), [(0.2f, 0), (0.14f, 0.1f), (0.03f, 0.2f)]);
            w.Rod(V(x, 3.4f, -0.9f), V(x, 3.7f, -0.9f), 0.01f, Substances.Iron);
            w.Light(V(x, 3, -1), 0xFFD8A0, 3.4f, 0.3f);
            // The remainder keeps the sign of x, so the three lamps on the left, with values from
            // -1.51 to -0.5, come out red. Those on the right give 0.504, 1.512 and 0.52, all
            // above 0.5, and come out blue.
            w.Light(V(x, 3.9f, -3.2f), x * 0.42f % 2 < 0.5f ? 0xFF5068 : 0x50C8FF, 2.2f, 0.5f);
        }

        // This frame is nested in the diner's, so the door moves with the building. Its origin is
        // 0.2 above the ground, which is why the doorstep below sits at -0.2.
        using var door = w.At(V(-0.15f, 0.2f, -2.3f));
        foreach (var side in BothSides)
        {
            w.Box(V(side * 0.62f, 0, 0), 0.12f, 2.9f, 0.3f, Chrome);
            w.Box(V(side * 0.28f, 0.12f, -0.05f), 0.5f, 0.5f, 0.08f, Substances.Paint(0xB82838, 0.6f));
            w.Box(V(side * 0.04f, 0.12f, -0.05f), 0.05f, 2.7f, 0.1f, Chrome);
            w.Rod(V(side * 0.12f, 1.1f, -0.16f), V(side * 0.12f, 1.7f, -0.16f), 0.025f, Substances.Gold);
        }

        w.Box(V(0, 2.78f, 0), 1.36f, 0.16f, 0.34f, Chrome);
        w.Box(V(0, -0.2f, -0.7f), 1.7f, 0.16f, 0.8f, Substances.Stones(0x70707C, 0xA8A8B0, 0.4f));
    }

    /// <summary>Booths at the window, the counter behind them, and the wall with what is on offer.</summary>
    private static void AddRoom(World w)
    {
        // Equals the top of the boards laid in AddDiner, 1.6 + 0.06; change both together, since
        // the furniture and people of the room are placed from it.
        const float floor = 1.66f;
        Substance leather = Substances.Paint(0xD83848, 0.6f), top = Substances.Paint(0xF8F4EC, 0.7f);
        foreach (var (index, x) in new[] { -5.6f, -2.9f, 3.2f, 5.9f }.Index())
        {
            foreach (var side in BothSides)
            {
                w.Cushion(V(x + side * 0.78f, floor + 0.24f, -1.2f), V(0.26f, 0.24f, 0.55f), leather, 0.25f);
                w.Cushion(V(x + side * 1.05f, floor + 0.6f, -1.2f), V(0.08f, 0.6f, 0.55f), leather, 0.25f);
                // Four tables with two seats give the indices 0 to 7, so no guest repeats within
                // the booths. The hips end up at 0.56 * 0.98 - 0.05, about 0.5 above the floor,
                // just over the seat's top at 0.48. A turn of 66 instead of 90 degrees faces them
                // to the table but leaves the faces visible from the street.
                w.Put(Sitting(index * 2 + (side > 0 ? 1 : 0)).Build(), V(x + side * 0.72f, floor - 0.05f, -1.3f), 0.98f, side * 66);
            }

            w.Drum(V(x, floor, -1.2f), 0.04f, 0.72f, Chrome);
            w.Box(V(x, floor + 0.7f, -1.2f), 0.72f, 0.04f, 0.95f, top);
            // The table's top is at 0.7 + 0.04 = 0.74 above the floor, where both glasses stand.
            AddShake(w, V(x - 0.14f, floor + 0.74f, -1.5f), Cycle<Pigment>([0xF8A8C0, 0x8C5838, 0xFFF0C8, 0xB8E0A0], index));
            AddShake(w, V(x + 0.16f, floor + 0.74f, -1.42f), Cycle<Pigment>([0x8C5838, 0xFFF0C8, 0xF8A8C0], index));
        }

        w.Box(V(0.2f, floor, 0.25f), 12.6f, 0.95f, 0.45f, leather);
        w.Box(V(0.2f, floor + 0.95f, 0.2f), 12.8f, 0.06f, 0.65f, Chrome);
        foreach (var x in new[] { -4.2f, -1.1f, -0.3f, 0.5f, 4.6f })
        {
            w.Turned(V(x, floor, -0.35f), Chrome, [(0.2f, 0), (0.05f, 0.05f), (0.05f, 0.55f), (0.2f, 0.6f)]);
            w.Cushion(V(x, floor + 0.66f, -0.35f), V(0.2f, 0.06f, 0.2f), leather, 0.6f);
        }

        // Placed on the stool at x = 0.5 from the list above. The hips are raised to 0.82 because
        // the stool's cushion ends at 0.72, well above a booth's seat.
        w.Put((Sitting(9) with { Hips = V(0, 0.82f, 0), Feet = (V(-0.1f, 0.34f, -0.34f), V(0.1f, 0.4f, -0.34f)), Hands = (V(-0.3f, 1.08f, -0.2f), V(0.2f, 1.08f, -0.3f)) }).Build(), V(0.5f, floor - 0.05f, -0.35f), 1, 48);
        foreach (var (index, (x, turn)) in new[] { (-1.2f, -14f), (2, 16) }.Index())
        {
            w.Put((Guest(index + 5) with { Top = 0xF4F8FC, Sleeves = 0xF4F8FC, Hat = Cap, Extra = Apron, Hands = (V(-0.26f, 1.12f, -0.26f), V(0.3f, 1.25f, -0.24f)) }).Build(), V(x, floor, 0.72f), 1.04f, turn);
        }

        // Pies under glass, a menu and shelves with cups.
        foreach (var (index, x) in new[] { -3.4f, -2.4f, 3.1f, 4.1f }.Index())
        {
            // 1.01 is the counter's height of 0.95 plus its 0.06 thick top; the crust's ring sits
            // another 0.1 up, at the pie's rim.
            w.Drum(V(x, floor + 1.01f, 0.2f), 0.19f, 0.1f, Cycle<Pigment>([0xD89848, 0xB83838, 0xF0C860, 0x6C4028], index), 0.21f);
            w.Ring(V(x, floor + 1.11f, 0.2f), 0.19f, 0.025f, 0xE8B868);
        }

        foreach (var x in new[] { -5, 5.4f })
        {
            w.Box(V(x, floor + 1.35f, 1.05f), 2.1f, 0.05f, 0.25f, Chrome);
            foreach (var cup in Every(0.2f, -0.9f, 0.95f))
            {
                w.Drum(V(x + cup, floor + 1.4f, 1), 0.055f, 0.13f, Cycle(Substances.Pastels, cup * 5 + x), 0.07f, 14);
            }
        }
    }

    private static void AddSign(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -6);
        w.Rod(Origin, Up(5), 0.12f, Chrome);
        w.Cushion(V(1.1f, 5.6f, 0), V(2.6f, 0.85f, 0.16f), Substances.Paint(0x182868, 0.6f), 0.25f);
        foreach (var (letter, x) in new[] { ("D", 0f), ("I", 0.69f), ("N", 1.34f), ("E", 2.35f), ("R", 3.27f) })
        {
            Lettering.Write(w, letter, V(x - 0.85f, 5.04f, -0.24f), 1.15f, 0.06f, Substances.Glowing(0xFF4868, 3.4f));
        }

        // Raising cosine and sine to 0.35 pushes an ellipse out towards a rounded rectangle: at an
        // eighth of a turn both reach 0.89 of the half size instead of 0.71. The power is taken of
        // the absolute value and the sign put back, since a fractional power of a negative number
        // is not real.
        w.Tube(60, Substances.Glowing(0x40E0FF, 3), t => V(1.1f, 5.6f, -0.2f) + V(2.55f * MathF.CopySign(Pow(Abs(Cos(t * Tau)), 0.35f), Cos(t * Tau)), 0.82f * MathF.CopySign(Pow(Abs(Sin(t * Tau)), 0.35f), Sin(t * Tau)), 0), _ => 0.035f, 6);
        foreach (var turn in Steps(5))
        {
            w.Rod(V(-0.9f, 7, -0.1f), V(-0.9f, 7, -0.1f) + Dial(turn + 0.25f, 0.55f), 0.1f, Substances.Glowing(0xFFE060, 3), 0.01f);
        }

        // The star's post starts at 6.2, inside the panel that ends at 6.45, so no gap shows
        // between them.
        w.Rod(V(-0.9f, 6.2f, 0), V(-0.9f, 7, 0), 0.06f, Substances.Paint(0xA8B0C0));
        w.Light(V(1, 5.6f, -1.6f), 0xFF6888, 7, 0.7f);
    }

    /// <summary>A long car with fins, heading to the right; an open one with two people in it.</summary>
    private static Model Car(Pigment paint, Pigment trim, bool isOpen = false)
    {
        var m = new Model();
        // Each call builds a new model round its own origin: the wheels rest at height 0, the nose
        // points to positive x, and the caller decides by its turn which way the car heads.
        Substance coat = Substances.Paint(paint, 0.95f) with { Mirror = 0.05f }, white = Substances.Paint(trim, 0.9f), dark = 0x101216;

        // The flank's light flash widens towards the tail.
        var body = coat with { Pattern = s => Abs(s.P.Z) > 0.7f && s.P.X < 1.5f && Abs(s.P.Y - 0.7f) < 0.045f + 0.045f * (1.5f - s.P.X) * 0.55f ? trim : paint };
        // Exponents below 1 square off a circle while 0 and 1 stay put: 0.5 with 0.32 becomes 0.8.
        // The sign is restored afterwards so that both halves match.
        static float Square(float x, float roundness) => MathF.CopySign(Pow(Abs(x), roundness), x);
        m.Sheet(56, 80, body, (u, v) =>
        {
            var x = -2.6f + 5.15f * v;
            // Close to 1 for most of the length and 0 at both tips: in the middle it is 1, at v =
            // 0.95 still about 0.93. Below, it lowers and narrows the section, and the last factor
            // brings the width to 0 at the tips, which closes the body.
            var end = Pow(1 - Pow(Abs(2 * v - 1), 14), 0.3f);
            var roof = 0.99f + 0.03f * Sin(v * Pi) - 0.1f * Ramp(0.75f, 1, v) - 0.06f * Ramp(0.2f, 0, v);
            var (middle, high) = ((0.3f + roof) / 2, (roof - 0.3f) / 2);
            return V(x, middle + Square(Sin(u * Tau), 0.45f) * high * Mix(0.55f, 1, end), Square(Cos(u * Tau), 0.32f) * 0.94f * Mix(0.72f, 1, end) * Min(1, end * 4));
        });
        m.Cushion(V(1.55f, 0.97f, 0), V(0.85f, 0.075f, 0.42f), coat, 0.6f);
        foreach (var side in BothSides)
        {
            // These strips trace the edges of the painted flash, 0.7 plus or minus 0.045 at x =
            // 1.5 and wider towards the tail. Shift the pattern and the strips together.
            m.Bough(Chrome, 0.013f, 0.013f, V(2.3f, 0.74f, side * 0.93f), V(1.5f, 0.745f, side * 0.952f), V(-0.5f, 0.8f, side * 0.952f), V(-2.3f, 0.85f, side * 0.93f));
            m.Bough(Chrome, 0.013f, 0.013f, V(1.5f, 0.655f, side * 0.952f), V(-0.5f, 0.605f, side * 0.952f), V(-2.3f, 0.555f, side * 0.93f));
            m.Rod(V(0.2f, 0.5f, side * 0.945f), V(0.2f, 0.97f, side * 0.93f), 0.006f, dark, sides: 5);
            m.Rod(V(-0.95f, 0.5f, side * 0.945f), V(-0.95f, 0.97f, side * 0.93f), 0.006f, dark, sides: 5);
            m.Rod(V(-0.62f, 0.9f, side * 0.955f), V(-0.82f, 0.9f, side * 0.955f), 0.018f, Chrome);

            // A fin that grows out of the flank, with its lamp.
            m.Sheet(10, 20, coat, (u, v) => V(-0.9f - v * 1.78f, 0.93f + (0.02f + 0.36f * v * v) * Sin(u * Pi), side * (0.84f + 0.07f * Cos(u * Pi))));
            // A roll of 90 lays the local upward axis towards the tail, so the profile's heights
            // become length; the headlamps below use -90 to point forward.
            using (m.At(V(-2.62f, 1.08f, side * 0.84f), roll: 90))
            {
                m.Turned(Origin, Substances.Glowing(0xFF3020, 1.6f), [(0.075f, -0.04f), (0.07f, 0.05f), (0.03f, 0.13f), (0, 0.16f)]);
                m.Ring(Up(0.01f), 0.078f, 0.014f, Chrome);
            }

            foreach (var x in new[] { -1.5f, 1.5f })
            {
                // The dark arch lies at 0.953, just outside the flank's greatest width of 0.94, or
                // the body would cover it. The chrome tube follows the same curve at v = 1.
                m.Sheet(28, 2, dark, (u, v) => V(x + Cos(u * Pi) * 0.44f * v, 0.3f + Sin(u * Pi) * 0.48f * v, side * 0.953f));
                m.Tube(28, Chrome, u => V(x + Cos(u * Pi) * 0.44f, 0.3f + Sin(u * Pi) * 0.48f, side * 0.953f), _ => 0.013f, 6);
                // After the tilt, local up points away from the car, so larger heights lie further
                // out. The tyre reaches 0.26 + 0.1 = 0.36 from the hub, equal to the hub's height,
                // and thus touches the ground. The frame ends with each pass, before the next
                // wheel is placed.
                using var wheel = m.At(V(x, 0.36f, side * 0.87f), tilt: side * 90);
                m.Ring(Up(0.075f), 0.26f, 0.1f, 0x1C1C20, 40);
                m.Ring(Up(0.135f), 0.235f, 0.042f, 0xF8F4E8, 40);
                m.Egg(Up(0.12f), V(0.2f, 0.07f, 0.2f), Chrome, 24);
                m.Ball(Up(0.185f), 0.04f, coat, 12);
            }

            using var lamp = m.At(V(2.47f, 0.76f, side * 0.68f), roll: -90);
            m.Ring(Up(0.04f), 0.125f, 0.03f, Chrome);
            m.Egg(Up(0.04f), V(0.12f, 0.05f, 0.12f), Substances.Glowing(0xFFF0C8, 2), 18);
        }

        // Bumpers wrap round both ends; between the lamps lies the grille.
        foreach (var end in BothSides)
        {
            // The fourth power keeps the bumper almost straight in the middle and bends it back at
            // the corners: x is 2.66 at z = 0 and about 2.43 at z = 1.01, where balls of the
            // tube's own radius round off its ends.
            Vector3 Bow(float z) => V(end * (2.66f - 0.22f * Pow(Abs(z), 4)), 0.42f, z);
            m.Tube(24, Chrome, t => Bow(2.02f * (t - 0.5f)), _ => 0.085f, 14);
            foreach (var side in BothSides)
            {
                m.Ball(Bow(side * 1.01f), 0.085f, Chrome, 18);
                m.Egg(Bow(side * 0.42f) + V(end * 0.05f, 0.05f, 0), V(0.09f, 0.14f, 0.075f), Chrome, 16);
            }
        }

        foreach (var y in Every(0.065f, 0.56f, 0.83f))
        {
            m.Rod(V(2.52f, y, -0.5f), V(2.52f, y, 0.5f), 0.016f, Chrome);
        }

        m.Egg(V(2.25f, 0.98f, 0), V(0.16f, 0.035f, 0.03f), Chrome, 10);
        AddCabin(m, white, isOpen);
        return m;
    }

    /// <summary>
    /// Adds what stands above the body. The windscreen's frame is common to both kinds; the open
    /// car then gets its interior and passengers and returns early, so glass and roof belong to the
    /// closed one alone.
    /// </summary>
    private static void AddCabin(Model m, Substance trim, bool isOpen)
    {
        foreach (var side in BothSides)
        {
            m.Bough(Chrome, 0.025f, 0.025f, V(0.78f, 0.98f, side * 0.72f), V(0.6f, 1.2f, side * 0.7f), V(0.45f, 1.42f, side * 0.64f));
        }

        // Starts and ends exactly at the tops of the two side posts, so the frame has no gaps at
        // its corners.
        m.Bough(Chrome, 0.022f, 0.022f, V(0.45f, 1.42f, -0.64f), V(0.49f, 1.43f, 0), V(0.45f, 1.42f, 0.64f));
        if (isOpen)
        {
            m.Cushion(V(-0.2f, 0.99f, 0), V(0.85f, 0.035f, 0.74f), 0x501C20, 0.3f);
            m.Cushion(V(-0.78f, 1.1f, 0), V(0.09f, 0.17f, 0.7f), trim, 0.5f);
            foreach (var fold in Steps(4))
            {
                m.Cushion(V(-1.02f - fold * 0.5f, 1.04f - fold * 0.04f, 0), V(0.085f, 0.075f, 0.72f), trim, 0.6f);
            }

            using (m.At(V(0.3f, 1.16f, 0.34f), roll: 62))
            {
                m.Ring(Origin, 0.17f, 0.014f, trim);
            }

            // They sit in the body, which hides their legs.
            var driver = Guest(1) with { Hips = V(0, 0.62f, 0), Feet = (V(-0.1f, 0.4f, -0.4f), V(0.1f, 0.4f, -0.4f)), Hands = (V(-0.14f, 0.98f, -0.46f), V(0.14f, 0.98f, -0.46f)), Look = V(30, 0, 0) };
            // The turn of -90 makes the driver's forward direction the car's. Hands 0.46 forward
            // and 0.98 up come to about x = 0.16 and y = 1.22, close to the steering wheel, which
            // shares the driver's z of 0.34.
            m.Put(driver.Build(), V(-0.3f, 0.24f, 0.34f), 1, -90);
            var friend = Guest(2) with { Hips = V(0, 0.62f, 0), Feet = driver.Feet, Hands = (V(-0.5f, 1.25f, -0.2f), V(0.2f, 0.86f, -0.3f)), Look = V(48, 0, 0), Hairdo = Hairdo.Long };
            m.Put(friend.Build(), V(-0.5f, 0.2f, -0.34f), 0.98f, -90);
            return;
        }

        var glass = Substances.Paint(0x28405C, 0.95f) with { Mirror = 0.25f };
        // The glass is a rounded rectangle that tapers upwards, in length from 1.04 to 0.74 and in
        // width from 0.74 to 0.64. It is open at the top, 1.41, where the roof cushion, reaching
        // down to 1.365, covers it.
        m.Sheet(40, 10, glass, (u, v) =>
        {
            var (x, z) = (Cos(u * Tau), Sin(u * Tau));
            return V(-0.28f + MathF.CopySign(Pow(Abs(x), 0.4f), x) * Mix(1.04f, 0.74f, v), 0.96f + 0.45f * v, MathF.CopySign(Pow(Abs(z), 0.4f), z) * Mix(0.74f, 0.64f, v));
        });
        m.Cushion(V(-0.28f, 1.43f, 0), V(0.82f, 0.065f, 0.69f), trim, 0.45f);
        foreach (var side in BothSides)
        {
            m.Rod(V(-0.25f, 0.96f, side * 0.75f), V(-0.27f, 1.42f, side * 0.655f), 0.022f, Chrome);
            m.Bough(trim, 0.07f, 0.06f, V(-1.26f, 0.97f, side * 0.69f), V(-1.16f, 1.2f, side * 0.67f), V(-0.98f, 1.41f, side * 0.61f));
        }
    }
}
