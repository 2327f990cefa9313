/*
 * Builds a wet street at dusk, with two rows of houses, a tower at the far end, strings of
 * lanterns and people under umbrellas. Compose sets the eye and the weather, then calls the Add
 * methods, which place things in the world, while Lantern, Umbrella, Cat and Stroller return
 * models for others to place. Frames opened with At nest, street then house then sign, and each
 * ends with its using scope, so coordinates inside them are local. The index handed down to houses
 * and people picks their colours, prints and poses by remainder, so equal indices look much alike.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Paper lanterns and umbrellas in an old street, on a rainy evening.</summary>
internal sealed class LanternRain() : WorldPainting("japan_10", "Lanterns in the rain")
{
    /// <summary>
    /// Shared by curtains, crests, robes and sashes. A stroller's sash is taken three entries after
    /// the robe, which in a list of six is a different colour; a list of three would make them
    /// match.
    /// </summary>
    private static readonly Pigment[] Cloths = [0xC83C48, 0x3C6CA8, 0xE8A838, 0x48886C, 0x8C5CA8, 0xE87C98];

    protected override void Compose(World w)
    {
        w.Look(V(0.1f, 1.75f, 0.6f), V(0, 2.35f, 14), 58);
        w.Weather = Weather.Dusk with
        {
            Cover = 0.45f,
            CloudSeed = 6,
            SoftClouds = true,
            Stars = 0,
            Sky = [0xF0A08C, 0xB878A8, 0x6068B0, 0x384890],
            CloudLit = 0xE8A0B0,
            CloudShade = 0x5C5C98,
            Skylight = (Pigment)0x98A8F0 * 0.75f,
            Haze = 0x9888B8,
            Visibility = 130,
        };
        var paving = Substances.Stones(0x4C5460, 0x808894, 0.42f);
        w.Level(0, paving with { Mirror = 0.34f, Gloss = 0.9f, Relief = p => 0.009f * Rough(p * 5, 3) });
        foreach (var side in BothSides)
        {
            // The two rows are turned opposite ways, so that the local -Z of both faces the middle
            // of the street. Local X therefore runs away from the eye on one side and towards it
            // on the other.
            using var street = w.At(V(side * 3.9f, 0, 18), side * 90);
            foreach (var (index, x) in Every(5.2f, -15.6f, 16).Index())
            {
                // Houses are 5.3 wide but stand 5.2 apart, so neighbours overlap slightly and
                // leave no slit between them.
                AddHouse(w, x, index + (side > 0 ? 2 : 0));
            }
        }

        AddPagoda(w, V(0.3f, 0, 52));
        AddLanterns(w);
        AddPeople(w);

        // Fine and short, and softer the farther away.
        var drop = new Substance { Colour = 0xE4ECFC, Glow = 0.12f, Thin = 0.5f };
        for (var i = 0; i < 900; i++)
        {
            var at = w.InAir(Rand(), Rand(), Rand(4, 22));
            // Drops get thicker with distance so that the far ones do not vanish: the radius is
            // about 0.0009 at Z = 4 and 0.003 at Z = 22. Three sides are enough for something so
            // thin.
            w.Rod(at, at + V(0.012f, Rand(0.06f, 0.13f), 0), 0.0007f * (0.7f + at.Z * 0.16f), drop, sides: 3);
        }

        for (var i = 0; i < 110; i++)
        {
            // Rings where drops fall.
            w.Ring(V(Spread(3), 0.006f, Rand(3.4f, 12)), Rand(0.03f, 0.09f), 0.002f, new Substance { Colour = 0xA8B4D0, Mirror = 0.4f }, 20);
        }
    }

    private static void AddLanterns(World w)
    {
        // One model serves all the strings; the tint given to Put colours each copy.
        var lantern = Lantern();
        foreach (var z in Every(3.4f, 6.2f, 31))
        {
            Vector3 left = V(-3.7f, 4.5f, z), right = V(3.7f, 4.5f, z);
            w.Rope(left, right, 0.4f, 0.01f, Substances.Iron);
            foreach (var (index, t) in Every(0.2f, 0.1f, 0.91f).Index())
            {
                // The sag of 0.4 must equal that of the rope above, or the lanterns would float
                // beside it. The stops are 0.1, 0.3 and so on to 0.9; the limit of 0.91 leaves
                // room for rounding. Adding z to the index shifts the colours from one string to
                // the next.
                w.Put(lantern, Hanging(left, right, 0.4f, t) - Up(0.08f), 0.5f, tint: Cycle<Pigment>([0xFF6C38, 0xFFAC50, 0xFF6C38, 0xF0587C], index + z));
            }

            // A single light in the middle of each string stands in for its five lanterns.
            w.Light(V(0, 3.7f, z), 0xFFA060, 4.2f, 0.6f);
        }
    }

    /// <summary>Houses with a shop below, whose eaves are lit from under them.</summary>
    private static void AddHouse(World w, float x, int index)
    {
        using var frame = w.At(V(x, 0, 0));
        Substance wood = Substances.Planks(0.22f, true, Cycle<Pigment>([0x94603C, 0x7C5038, 0xA87040], index)), beam = Substances.Wood(0x5C3C28);
        var paper = Substances.Patterned(s => (Pigment)0xFFCC88 * (0.75f + 0.4f * Rough(s.P * 1.3f))) with { Glow = 0.85f };
        // With a depth of 4 about Z = 2, the front wall lies at Z = 0. Windows, bars and posts are
        // set around that plane and stick out by small steps, so that they do not sink into the
        // wall.
        w.Box(V(0, 0, 2), 5.3f, 5.4f, 4, wood);
        foreach (var (y, height) in new[] { (0.5f, 1.85f), (3.45f, 1.25f) })
        {
            w.Box(V(0, y, 0), 3.9f, height, 0.1f, paper);
            // The test on y tells the upper floor, at 3.45, from the shop, at 0.5: its bars stand
            // closer together, but it has three rails where the shop has five.
            foreach (var bar in Every(y > 1 ? 0.26f : 0.39f, -1.95f, 2))
            {
                w.Box(V(bar, y, -0.06f), 0.04f, height, 0.05f, beam);
            }

            foreach (var rail in Every(y > 1 ? 0.5f : 0.25f, 0, 1))
            {
                // Taking the rail's own thickness of 0.05 from the height keeps the last one level
                // with the top of the paper: 0.5 + 1.8 + 0.05 = 2.35 in the shop.
                w.Box(V(0, y + rail * (height - 0.05f), -0.07f), 4, 0.05f, 0.06f, beam);
            }
        }

        foreach (var post in BothSides)
        {
            w.Box(V(post * 2.45f, 0, -0.06f), 0.2f, 5.4f, 0.2f, beam);
        }

        AddEaves(w, 2.75f, 1.15f, index);
        AddEaves(w, 5.15f, 1.25f, index + 1);
        // Both lights hang in front of the wall and under the edge of their eaves, so that they
        // reach the rafters from below.
        w.Light(V(0, 2.3f, -0.75f), 0xFFB070, 2.6f, 0.5f);
        w.Light(V(0, 4.75f, -0.8f), 0xFFB070, 1.5f, 0.5f);
        var curtain = Cycle(Cloths, index * 2);
        foreach (var t in Steps(4))
        {
            // Four cloths, 0.6 wide, start 0.65 apart, which leaves a slit of 0.05 between them.
            // The wave is multiplied by v, so the upper edge stays straight and only the hanging
            // end swings; t * 9 gives each cloth its own phase.
            w.Sheet(8, 8, Substances.Cloth(s => Hypot(s.U - 0.5f, s.V - 0.5f) < 0.22f ? 0xF8F0E0 : curtain) with { Glow = 0.12f }, (u, v) =>
                V(-1.3f + t * 2.6f + u * 0.6f, 2.5f - v * 0.7f, -0.2f - 0.05f * Sin(u * Pi * 2 + t * 9) * v));
        }

        // Even and odd houses are mirrored: the lantern goes to one side, the flowers and the sign
        // to the other.
        w.Put(Lantern(), V(index % 2 == 0 ? 1.9f : -1.9f, 2.45f, -0.75f), 0.75f, tint: 0xFF6C38);
        w.Put(Blooms.Pot(), V(index % 2 == 0 ? -1.9f : 1.9f, 0, -0.5f), 0.95f, tint: Pick(Blooms.Potted));
        w.Put(Blooms.Pot(), V(index % 2 == 0 ? -1.2f : 1.3f, 0, -0.42f), 0.62f, tint: Pick(Blooms.Potted));

        // A sign with the house's crest.
        using var board = w.At(V(index % 2 == 0 ? -2.5f : 2.5f, 1.5f, -0.62f));
        // The board is thin along the front and deep across it, so its faces look up and down the
        // street. The crest is thicker than the board, 0.035 against 0.025 from the middle, and so
        // shows on both faces.
        w.Box(Origin, 0.05f, 0.95f, 0.42f, Substances.Wood(0xE0B878));
        w.Egg(Up(0.6f), V(0.035f, 0.14f, 0.14f), Cycle(Cloths, index + 1.0f), 20);
        w.Egg(Up(0.6f), V(0.045f, 0.06f, 0.06f), 0xFFF4E0, 16);
        w.Box(Up(0.15f), 0.06f, 0.05f, 0.28f, 0x4C3024);
    }

    /// <summary>Rows of round tiles on rafters.</summary>
    private static void AddEaves(World w, float y, float reach, int index)
    {
        var slate = Cycle<Pigment>([0x6C7C9C, 0x607494, 0x788498], index);
        // The shade changes in nine steps along each tile row. It depends only on the step and the
        // index, so the steps line up from row to row as courses.
        var tile = Substances.Patterned(s => slate * (0.75f + 0.5f * Hash(Floor(s.V * 9), index)), 0.5f);
        // The roof rises by half its reach from the outer edge to just inside the wall at Z =
        // 0.15. Tiles and rafters use the same slope, shifted up by 0.04 or down by 0.07, so all
        // three must change together.
        w.Flat(slate * 0.6f, V(-2.7f, y, -reach), V(2.7f, y, -reach), V(2.7f, y + reach * 0.5f, 0.15f), V(-2.7f, y + reach * 0.5f, 0.15f));
        foreach (var x in Every(0.27f, -2.56f, 2.6f))
        {
            w.Rod(V(x, y + 0.04f, -reach - 0.02f), V(x, y + reach * 0.5f + 0.04f, 0.15f), 0.07f, tile, sides: 10);
            w.Egg(V(x, y + 0.04f, -reach - 0.03f), V(0.075f, 0.075f, 0.02f), slate * 1.2f, 12);
        }

        foreach (var x in Every(0.45f, -2.5f, 2.6f))
        {
            w.Beam(V(x, y - 0.07f, -reach + 0.05f), V(x, y + reach * 0.5f - 0.07f, 0.1f), 0.08f, Substances.Wood(0xA06C40));
        }

        w.Box(V(0, y - 0.1f, -reach + 0.06f), 5.4f, 0.09f, 0.09f, Substances.Wood(0xA06C40));
    }

    /// <summary>The street ends at a tower of five roofs.</summary>
    private static void AddPagoda(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 12);
        foreach (var floor in Every(1, 0, 4))
        {
            // Each storey is 3.3 higher and 0.38 narrower in measure than the last: the lowest has
            // a width of 3.4, the fifth 1.88.
            var (y, wide) = (floor * 3.3f, 3.4f - floor * 0.38f);
            w.Box(Up(y), wide * 1.5f, 2.8f, wide * 1.5f, Substances.Paint(0xD8503C));
            foreach (var x in Every(0.36f, -0.54f, 0.55f))
            {
                // Each box is slightly deeper than the tower, 1.52 against 1.5, so one box makes a
                // lit window both in front and behind.
                w.Box(V(x * wide, y + 0.6f, 0), wide * 0.24f, 1.5f, wide * 1.52f, Substances.Glowing(0xFFC880, 0.8f));
            }

            w.Sheet(96, 14, Substances.Paint(0x5C6C94, 0.3f), (u, v) =>
            {
                // Square in plan, with corners that turn up.
                var (x, z) = (Cos(u * Tau), Sin(u * Tau));
                // Pushes the circle out to a square: in the middle of a side the factor is 1, at
                // 45 degrees it is 1.414, which lands on the corner (1, 1).
                var square = 1 / Max(Abs(x), Abs(z));
                // This is 1 at the four corners and 0 in the middle of each side; the twelfth
                // power keeps the lift close to the corners. As 96 columns are a multiple of 8, a
                // column falls on each corner (u = 1/8 is column 12) and keeps it sharp.
                var corner = Pow(Abs(Sin(u * Tau * 2)), 12);
                // From the eaves (v = 0) to the top (v = 1) the roof narrows and climbs by 1.1. It
                // ends 3.7 above its floor, past the start of the next storey at 3.3 and within
                // its walls, so no gap opens between them. The lift of the corners fades to
                // nothing on the way up.
                return V(x * square, 0, z * square) * Mix(wide * 1.35f, wide * 0.55f, v) + Up(y + 2.6f + 1.1f * Pow(v, 1.4f) + 0.35f * corner * Pow(1 - v, 2));
            });
            w.Light(V(0, y + 1.5f, -wide * 1.3f), 0xFFA860, 5, 0.6f);
        }

        w.Rod(Up(16.5f), Up(21), 0.1f, Substances.Gold, 0.03f);
        foreach (var ring in Every(0.5f, 17.5f, 19.6f))
        {
            w.Ring(Up(ring), 0.32f, 0.06f, Substances.Gold, 20);
        }
    }

    /// <summary>
    /// The origin is at the top and the body hangs below it, so a caller gives the point of
    /// hanging.
    /// </summary>
    private static Model Lantern()
    {
        var m = new Model();
        // The paper is white so that the tint decides its colour. The sine draws a darker rib
        // about every 0.12 of the height, and the second factor falls from 1.2 in the middle to
        // 0.95 at both ends.
        var paper = new Substance { Tinted = true, Glow = 1.4f, Pattern = s => (Pigment)0xFFFFFF * ((Abs(Sin(s.V * 26)) < 0.24f ? 0.7f : 1) * (1.2f - 0.5f * Abs(s.V - 0.5f))) };
        m.Turned(Up(-0.62f), paper, [(0.15f, 0), (0.32f, 0.12f), (0.37f, 0.3f), (0.32f, 0.48f), (0.15f, 0.6f)]);
        m.Drum(Up(-0.68f), 0.17f, 0.07f, Substances.Iron);
        m.Drum(Up(-0.04f), 0.17f, 0.07f, Substances.Iron);
        m.Rod(Up(-0.68f), Up(-0.9f), 0.02f, 0xE8B040);
        return m;
    }

    private static void AddPeople(World w)
    {
        // Lies between the eye at Z = 0.6 and the nearest people at about 6, so it lights the side
        // that is seen.
        w.Light(V(0, 2, 1.6f), 0xFFDCB8, 9, 0.8f);

        // They come towards the eye, alone and in pairs; only some walk the other way.
        foreach (var (index, (x, z, turn, size)) in new[]
        {
            (-1.5f, 6.15f, -14f, 1f), (1.7f, 6.5f, 16, 1), (0.45f, 9.1f, 4, 0.98f), (-2.1f, 10.4f, -30, 1.02f), (2.4f, 10.6f, 24, 0.97f), (0.95f, 12.6f, 168, 1), (-0.6f, 14.6f, 10, 1), (1.9f, 16.5f, -8, 1), (-1.8f, 18.4f, 190, 1),
        }.Index())
        {
            // Figure and umbrella are separate models that share one coordinate space. They need
            // the same place, size and turn, or the handle leaves the hand.
            w.Put(Stroller(index), V(x, 0, z), size, turn);
            w.Put(Umbrella(index), V(x, 0, z), size, turn, Cycle<Pigment>([0xE84838, 0x4C88C8, 0xF4B838, 0xF4E8D8, 0xD8689C, 0x58A080, 0x9C70C0], index));
        }

        // Two share one umbrella.
        w.Put((Robed(13, 0x48886C) with { Look = V(-38, 0, -6), Hands = (V(-0.22f, 1, -0.16f), V(0.2f, 0.98f, -0.16f)) }).Build(), V(2.06f, 0, 6.75f), 0.99f, 10);
        w.Put(Cat(), V(-2.35f, 0, 6.3f), 1.35f, 48);

        // A child with an umbrella of her own jumps over a puddle.
        w.Put((Robed(11, 0xF4B838) with { HeadSize = 1.5f, Hairdo = Hairdo.Bob, Hands = (V(-0.5f, 1.2f, -0.1f), V(0.2f, 1.22f, -0.2f)), Look = V(-14, 6, 0) }).Build(), V(-0.12f, 0.02f, 6), 0.62f, -20);
        w.Put(Umbrella(1), V(-0.12f, 0.02f, 6), 0.62f, -20, 0xF07898);
    }

    private static Model Stroller(int index)
    {
        var who = Robed(index, Cycle(Cloths, index * 1.0f));
        // Only the free left hand changes for every third figure. The right one must stay at (0.2,
        // 1.22, -0.2), where the handle of the umbrella passes. The pose has to be set before
        // Build turns the figure into a model.
        return (index % 3 == 1 ? who with { Hands = (V(-0.12f, 1.06f, -0.24f), V(0.2f, 1.22f, -0.2f)) } : who).Build();
    }

    /// <summary>A long printed robe with a broad sash and wide sleeves.</summary>
    private static Figure Robed(int index, Pigment ground)
    {
        Pigment print = Cycle<Pigment>([0xFFF4E0, 0xF8D070, 0xF8B8C8, 0xE8F0F8], index), sash = Cycle(Cloths, index + 3.0f);
        Pigment Print(float u, float v)
        {
            // Blossoms, waves or arrows.
            float x = Fract(u + Floor(v) * 0.5f) - 0.5f, y = Fract(v) - 0.5f;
            // Remainder 0 gives flowers of five petals, as the size of cos(2.5a) peaks five times
            // in a turn and swells the radius from 0.24 to 0.34. Remainder 1 gives arcs about the
            // edge of the cell, 2 zigzags, 3 four dots round a smaller one, and 4 checks of half a
            // cell.
            return (index % 5) switch
            {
                3 => Hypot(Abs(x) - 0.16f, Abs(y) - 0.16f) < 0.12f || Hypot(x, y) < 0.09f ? print : ground,
                4 => ((Floor(u * 2) + Floor(v * 2)) & 1) == 0 ? ground : Blend(ground, print, 0.45f),
                0 => Hypot(x, y) < 0.24f + 0.1f * Abs(Cos(MathF.Atan2(y, x) * 2.5f)) ? print : ground,
                1 => Fract(Hypot(x, y + 0.5f) * 3.2f) < 0.35f && Hypot(x, y + 0.5f) < 0.72f ? print : ground,
                _ => Fract(v * 0.5f + Abs(Fract(u * 1.0f) - 0.5f)) < 0.3f ? print : ground,
            };
        }

        // One side is folded over the other, and shows its lining at the edge.
        var robe = Substances.Patterned(s => Abs(s.U - 0.7f - 0.05f * s.V) < 0.006f ? print : Print(s.U * 9, s.V * 6) * (s.U > 0.7f + 0.05f * s.V && s.U < 0.76f ? 0.88f : 1));
        // The pale collar is centred on u = 0.75 and widens with v, from a half-width of 0.022 at
        // 0.62 to 0.14 at 1.
        var bodice = Substances.Patterned(s => s.V > 0.62f && Abs(s.U - 0.75f) < 0.035f * (s.V - 0.55f) * 9 ? 0xFFF8EC : Print(s.U * 9, s.V * 4));
        var sleeve = Substances.Patterned(s => Print(s.U * 4, s.V * 4));
        // The index varies the pose without chance, so a figure comes out the same each time. Its
        // parity sets the forward foot together with sway and lean, which must agree for the step
        // to look balanced. The first part of Look spreads between -23 and 23: index 3 gives 51 %
        // 47 - 23 = -19.
        return new Figure
        {
            Skin = Cycle<Pigment>([0xF8D4B8, 0xF4C8A8, 0xECBC98], index),
            Hair = 0x241C20,
            Hairdo = index % 4 == 3 ? Hairdo.Short : Hairdo.Bun,
            HeadSize = 1.2f,
            Top = bodice,
            Sleeves = sleeve,
            Trousers = ground * 0.6f,
            Skirt = robe,
            Hem = (0.81f, 0.2f),
            Shoes = Substances.Wood(0xB07840),
            Hips = V(0, 0.95f, 0),
            Feet = index % 2 == 0 ? (V(-0.06f, 0.06f, -0.07f), V(0.07f, 0.07f, 0.05f)) : (V(-0.07f, 0.07f, 0.05f), V(0.06f, 0.06f, -0.07f)),
            Sway = V(index % 2 == 0 ? -0.03f : 0.03f, 0, -0.04f),
            Lean = V(index % 2 == 0 ? 6 : -6, -3, index % 3 - 1),
            Hands = (V(-0.22f, 1, -0.16f), V(0.2f, 1.22f, -0.2f)),
            Look = V(index * 17 % 47 - 23, index % 3 * 3 - 3, index % 2 * 8 - 4),
            Hat = index % 4 == 3 ? null : m =>
            {
                // A comb and blossoms in the hair.
                foreach (var t in Steps(3))
                {
                    // Steps starts at exactly 0, so the first lump alone gets the pale colour.
                    m.Lump(V(0.085f, 0.1f - t * 0.09f, -0.035f + t * 0.05f), new Vector3(0.026f), t == 0 ? 0xF8E8EC : 0xF07890, 0.5f, 10);
                }
            },
            Extra = m =>
            {
                m.Sheet(36, 3, Substances.Patterned(s => Abs(s.V - 0.5f) < 0.09f ? 0xF8E8C0 : sash, 0.2f), (u, v) => V(Cos(u * Tau) * 0.163f, 0.09f + v * 0.19f, Sin(u * Tau) * 0.128f));
                // Figures face -Z, so this knot of the sash sits on the back.
                m.Cushion(V(0, 0.2f, 0.15f), V(0.12f, 0.11f, 0.05f), sash, 0.5f);
                // The sleeve on the right hangs higher because that arm is raised to the umbrella.
                // These are fixed places and do not follow Hands.
                foreach (var side in BothSides)
                {
                    // What hangs from the arms.
                    m.Cushion(side < 0 ? V(-0.26f, 0.02f, -0.06f) : V(0.25f, 0.11f, -0.09f), V(0.04f, 0.17f, 0.1f), sleeve, 0.5f);
                }
            },
        };
    }

    /// <summary>A cat of three colours that sits out the rain, heading to the right.</summary>
    private static Model Cat()
    {
        var m = new Model();
        var pelt = new Pelt { Softness = 0.008f };
        pelt.Add(V(-0.05f, 0.12f, 0), V(0.15f, 0.12f, 0.12f));
        pelt.Add(V(0.02f, 0.23f, 0), V(0.1f, 0.16f, 0.09f), 14);
        pelt.AddPair(V(0.1f, 0.09f, 0.045f), V(0.028f, 0.1f, 0.028f));
        pelt.AddPair(V(0.06f, 0.04f, 0.1f), V(0.09f, 0.04f, 0.035f));
        pelt.Add(V(-0.12f, 0.035f, -0.12f), V(0.12f, 0.03f, 0.03f));
        var head = Pelt.Pose(V(0.07f, 0.42f, 0), 18);
        // Shapes added after this are placed relative to the tilted head, those before it relative
        // to the cat.
        pelt.Frame = head;
        pelt.Add(Origin, V(0.078f, 0.075f, 0.085f));
        pelt.Add(V(0.055f, -0.022f, 0), V(0.035f, 0.026f, 0.036f));
        pelt.AddPair(V(-0.005f, 0.078f, 0.048f), V(0.016f, 0.042f, 0.026f));
        // The fur is asked about points in the cat's space, so the inverse brings them back to the
        // head, where the eyes have simple coordinates.
        Matrix4x4.Invert(head, out var intoHead);
        pelt.Grow(m, 26000, p =>
        {
            var face = Vector3.Transform(p, intoHead);
            var patch = Rough(p * 7 + V(3, 0, 0), 2);
            var colour = p.X > 0.08f && p.Y < 0.36f ? 0xFFFAF0 : patch > 0.56f ? 0xE08838 : patch < 0.43f ? 0x342C2C : 0xFFFAF0;
            // Gives the length and colour of a hair. On the face it shrinks to nothing near an
            // eye, so that the eye stays bare: 0.02 from its centre it is half of 0.011. Taking
            // the size of Z lets one eye stand for both; its centre must match the eggs placed
            // below.
            return (face.Length() < 0.13f ? 0.011f * Ramp(0.014f, 0.026f, Vector3.Distance(face with { Z = Abs(face.Z) }, V(0.069f, 0.014f, 0.035f))) : 0.02f, colour);
        }, p => p.Y < 0.3f ? V(-0.3f, -1, 0) : V(-1, -0.3f, 0));
        // Repeats the place and tilt given to Pose, so that eyes and nose sit on the furred head.
        using (m.At(V(0.07f, 0.42f, 0), 18))
        {
            foreach (var side in BothSides)
            {
                m.Egg(V(0.069f, 0.014f, side * 0.035f), V(0.014f, 0.017f, 0.016f), Substances.Paint(0xA8C848, 0.9f), 14);
                // The pupil reaches X = 0.085, just past the eye at 0.083, and so is not buried in
                // it.
                m.Egg(V(0.081f, 0.014f, side * 0.037f), V(0.004f, 0.013f, 0.005f), 0x101010, 10);
            }

            m.Egg(V(0.091f, -0.012f, 0), V(0.006f, 0.006f, 0.009f), 0xE87888, 10);
        }

        // The head's frame is closed by now, so collar and bell are placed in the cat's own space.
        m.Ring(V(0.06f, 0.345f, 0), 0.062f, 0.009f, 0xD83838);
        m.Ball(V(0.125f, 0.335f, 0), 0.013f, Substances.Gold, 10);
        return m;
    }

    /// <summary>Of oiled paper on many ribs, which takes the tint; held in the hand on the right.</summary>
    private static Model Umbrella(int index)
    {
        var m = new Model();
        m.Rod(V(0.2f, 1.05f, -0.22f), V(0.14f, 2.14f, -0.12f), 0.014f, Substances.Timber);
        // Opens a frame at the end of the stick for all that follows: the top is built with a
        // radius of about 1 and shrunk to 0.74. The index only chooses which way it leans.
        using var top = m.At(V(0.14f, 2.16f, -0.12f), tilt: 5, roll: index % 2 == 0 ? 6 : -4, scale: 0.74f);
        // The rim is widest where the cosine peaks, 24 times a turn, which is where the ribs below
        // end; between them it draws in. Changing the number of ribs means changing both 24s here
        // as well, and keeping the 96 columns a multiple of it.
        m.Sheet(96, 12, Substances.Petal() with { Thin = 0.7f, Glow = 0.16f, Pattern = s => s.V is > 0.66f and < 0.8f ? 0xFFFFFF : (Pigment)0xC4C4C4 * (0.85f + 0.15f * Sin(s.U * Tau * 24)) },
            (u, v) => Around(u, v * (1 + 0.012f * Cos(u * Tau * 24) * v), -0.34f * v * (0.6f + 0.4f * v)));
        foreach (var turn in Steps(24))
        {
            // A rib runs straight while the paper bulges above it, so it stays underneath: halfway
            // out it is at about -0.18 and the paper at -0.14.
            m.Rod(Up(-0.02f), Around(turn, 0.99f, -0.345f), 0.006f, Substances.Timber, sides: 4);
        }

        m.Turned(Up(-0.03f), 0x302420, [(0.06f, 0), (0.05f, 0.05f), (0, 0.08f)]);
        return m;
    }
}
