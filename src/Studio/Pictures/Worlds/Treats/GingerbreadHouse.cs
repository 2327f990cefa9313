/*
 * Places three cottages from one plan in a garden of sweets, with a paved path leading to the
 * nearest. Compose lays the land first, since things further back take their height from it.
 * Cottage returns a model assembled from walls, roof and sweets, using AddWindow for the windows
 * and Pipe for lines of icing beads. AddGingerbreadMan draws straight into the world instead.
 * Gingerbread and Icing are made once and shared by the models.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A house of gingerbread and sweets in a garden of lollipops and sugar snow.</summary>
internal sealed class GingerbreadHouse() : WorldPainting("treats_6", "The gingerbread house")
{
    private static Substance Gingerbread { get; } = Substances.Mottled(0xA05820, 0xC88038, 2.5f) with { Relief = p => 0.02f * Rough(p * 8) };

    private static Substance Icing { get; } = Substances.Paint(0xFCF8F4, 0.4f);

    protected override void Compose(World w)
    {
        w.Look(V(0, 7, -19), V(0, 3.7f, 0), 50);
        w.Weather = Bakery.WindowLight with
        {
            Sun = (-135, 34),
            Skylight = (Pigment)0xD8D8FF * 0.55f,
            Sky = [0xC0E4F8, 0x58A8F0, 0x3880E0],
            CloudSeed = 3,
            Cover = 0.36f,
            CloudLit = 0xFFE8F0,
            CloudShade = 0xE088B8,
        };
        var sugar = new Substance { Colour = 0xEEEAF0, Relief = p => 0.3f * Rough(p.X * 1.3f, p.Z * 1.3f, 5) };
        // The ground stays at 0 up to z 5 and rises behind it, so things in front can be given
        // height 0 while those further back need On.
        w.Land(6, 200, sugar, (x, z) => Ramp(5, 50, z) * 7 * Rough(x * 0.05f, z * 0.05f, 2), 140);
        Model gumdrop = Bakery.Gumdrop(), peppermint = Bakery.Peppermint();
        w.Put(Cottage(gumdrop, peppermint), V(0.6f, 0, 2), 1, 24);
        w.Put(Cottage(gumdrop, peppermint), w.On(-13, 24), 0.85f, -25);
        w.Put(Cottage(gumdrop, peppermint), w.On(17, 24), 0.75f, 30);

        foreach (var z in Every(0.62f, -8.6f, -1.2f))
        {
            // The middle of the path sways between x -1.8 and 0. Slabs and peppermints both follow
            // it.
            var middle = -0.9f + 0.9f * Sin(z * 0.6f + 0.7f);
            foreach (var x in Every(0.62f, -0.62f, 0.62f))
            {
                w.Egg(V(middle + x, 0.05f, z), V(0.3f, 0.13f, 0.3f), Substances.Paint(Pick(Substances.Brights), 0.8f));
            }

            foreach (var side in BothSides)
            {
                w.Put(peppermint, V(middle + side * 1.3f, 0, z), 0.29f, Rand(0, 360));
            }
        }

        foreach (var (x, z, size) in new[]
        {
            (-7.2f, 1.5f, 1.75f), (-5.2f, -1.2f, 1.1f), (7.6f, 1.8f, 1.9f), (9.5f, 6, 1.4f), (-9.5f, 6, 1.3f), (-5.4f, 8, 1.7f),
        })
        {
            // The size also picks the colour: 1.1 gives 11.5, which wraps to the second of the
            // five. Changing a size may therefore change its colour.
            w.Put(Bakery.Lollipop(Cycle<Pigment>([0xFF8A24, 0xE82838, 0x9357D1, 0x2F7DE0, 0xF2529E], size * 10 + 0.5f), 0xFFFFFF),
                w.On(x, z), size, Spread(20));
        }

        // The filter keeps trees from hiding the cottages at the sides. The two appended places
        // come after it and so are kept regardless.
        foreach (var place in w.Scatter(70, 30, 80).Where(p => Abs(p.X) < 8 || p.Z > 28).Append(V(6.4f, 0, -2.6f)).Append(V(-7.4f, 0, -3)))
        {
            var icing = Substances.Paint(Pick<Pigment>([0x48B060, 0x78C868, 0x38A888]), 0.35f);
            using var tree = w.Stretched(place, V(1, 2.1f, 1));
            Bakery.Swirl(w, Origin, 1.25f, icing);
            foreach (var t in Steps(22))
            {
                // The dots are flattened to 0.062 because the frame stretches height by 2.1, which
                // brings them back to about 0.13 and makes them round.
                w.Egg(Around(t * 8.4f, 1.3f * (1 - t * 0.8f), 0.35f + t * 1.15f),
                    V(0.13f, 0.062f, 0.13f), Substances.Paint(Pick(Substances.Brights), 0.8f), 10);
            }
        }

        // The path with its border reaches at most about 2.49 from x -0.9, so 2.6 keeps the
        // gumdrops off it.
        foreach (var place in w.Scatter(260, 9.5f, 40).Where(p => Abs(p.X + 0.9f) > 2.6f))
        {
            w.Plant(gumdrop, place, 0.27f, Pick(Substances.Brights));
        }

        foreach (var place in w.Scatter(1300, 9, 28))
        {
            Bakery.Sprinkle(w, place + Up(0.03f), 0.17f);
        }

        AddGingerbreadMan(w, V(3, 0, -4.4f), 12);
        AddGingerbreadMan(w, V(-4.2f, 0, -4.6f), -15);
    }

    private static void Pipe(Model m, Vector3 from, Vector3 to, float bead = 0.13f)
    {
        // Beads sit 1.5 radii apart and so overlap into a line. The step is a fraction of the
        // length: a bead of 0.2 over 6 units gives 0.05. The two points must differ, because their
        // distance is the divisor.
        foreach (var t in Every(bead * 1.5f / Vector3.Distance(from, to), 0, 1))
        {
            m.Ball(Mix(from, to, t), bead, Icing, 10);
        }
    }

    private static Model Cottage(Model gumdrop, Model peppermint)
    {
        var m = new Model();
        m.Box(Origin, 6, 4, 6, Gingerbread);
        m.Flat(Gingerbread, V(-3, 4, -3), V(3, 4, -3), V(0, 7.6f, -3));
        m.Box(V(1.6f, 5, 1), 1, 3.2f, 1, Substances.Bricks(0xE85878, 0.5f));
        Bakery.Swirl(m, V(1.6f, 8.15f, 1), 0.72f, Icing);
        foreach (var side in BothSides)
        {
            m.Put(Bakery.CandyCane(0xE81828), V(side * 1.05f, 0, -3.25f), 0.85f, side > 0 ? 180 : 0);
            m.Rod(V(side * 3, 0, -3), V(side * 3, 4, -3), 0.24f, Substances.Patterned(s =>
                Fract(s.U + s.V * 6) < 0.5f ? 0x28A858 : 0xFFFFFF, 0.8f), sides: 12);
            AddWindow(m, V(side * 2.05f, 1.1f, -3.02f));
            // The turn brings the front wall's coordinates round to a side wall. This works
            // because the house is as deep as it is wide; a change to one size needs the other.
            using (m.At(Origin, -side * 90))
            {
                AddWindow(m, V(-1.4f, 1.1f, -3.02f));
                AddWindow(m, V(1.4f, 1.1f, -3.02f));
                Pipe(m, V(-3, 0.1f, -3.05f), V(3, 0.1f, -3.05f), 0.2f);
            }

            foreach (var t in Steps(22))
            {
                // One drip follows the slope of the gable and the other runs along the eaves.
                foreach (var drip in new[] { V(side * 3.6f * t, 7.6f - 4.3f * t, -3.5f), V(side * 3.65f, 3.4f, t * 7 - 3.4f) })
                {
                    m.Rod(drip, drip - Up(Rand(0.3f, 0.8f)), 0.14f, Icing, 0.02f);
                }
            }

            // The gable rises 3.6 over a half width of 3, a slope of about 50.2 degrees. Centred
            // here, a slab 5.8 long runs from the ridge to just past the wall. The rest of the
            // loop body is measured on this slope, so the side decorations have to come before it.
            using var roof = m.At(V(side * 1.85f, 5.45f, 0), roll: -side * 50.2f);
            m.Box(Origin, 5.8f, 0.25f, 7, Icing);
            Pipe(m, V(-2.9f, 0.15f, -3.5f), V(2.9f, 0.15f, -3.5f), 0.22f);
            foreach (var row in Every(1, 0, 6))
            {
                // Odd rows shift by 0.4, half the spacing, so the sweets overlap like tiles.
                foreach (var z in Every(0.8f, -3 + row % 2 * 0.4f, 3.1f))
                {
                    m.Egg(V(row * 0.78f - 2.35f, 0.3f, z), V(0.42f, 0.13f, 0.39f),
                        Substances.Paint(Cycle(Substances.Brights, row + z * 0.6f), 0.7f));
                }
            }
        }

        foreach (var z in Every(0.82f, -3.3f, 3.3f))
        {
            m.Put(gumdrop, V(0, 7.8f, z), 0.38f, tint: Pick(Substances.Brights));
        }

        Landmarks.Arch(m, V(0, 0, -3.03f), 1.6f, 2.8f, Substances.Bricks(0x5C2C10, 0.8f) with { Gloss = 0.6f });
        m.Ball(V(0.5f, 1.2f, -3.1f), 0.13f, Substances.Gold);
        m.Put(peppermint, V(0, 5.2f, -2.85f), 0.75f, tilt: -90);
        foreach (var turn in Steps(16))
        {
            // There are sixteen steps, so turn * 16 is a whole number and each ball takes the next
            // colour.
            m.Ball(V(0, 5.2f, -3.05f) + Dial(turn, 0.95f), 0.15f, Substances.Paint(Cycle(Substances.Brights, turn * 16), 0.8f));
        }

        foreach (var x in Every(0.9f, -2.7f, 1.8f))
        {
            // Each loop is 0.9 wide and starts where the last one ends, making an unbroken garland
            // from -2.7 to 2.7.
            m.Rope(V(x, 3.8f, -3.03f), V(x + 0.9f, 3.8f, -3.03f), 0.4f, 0.06f, Icing);
        }

        return m;
    }

    private static void AddWindow(Model m, Vector3 sill)
    {
        using var frame = m.At(sill);
        m.Box(Origin, 1, 1.4f, 0.04f, Substances.Glowing(0xFFB030, 0.7f));
        // The same three steps place upright and level bars: the outer two make the frame, and the
        // thinner one at 0 makes the cross.
        foreach (var step in Every(1, -1, 1))
        {
            Pipe(m, V(step * 0.5f, 0, 0), V(step * 0.5f, 1.4f, 0), step == 0 ? 0.06f : 0.1f);
            Pipe(m, V(-0.5f, 0.7f + step * 0.7f, 0), V(0.5f, 0.7f + step * 0.7f, 0), step == 0 ? 0.06f : 0.1f);
        }
    }

    private static void AddGingerbreadMan(World w, Vector3 foot, float turn)
    {
        using var frame = w.At(foot, turn, 8);
        w.Cushion(Up(1.2f), V(0.45f, 0.6f, 0.14f), Gingerbread, 0.6f);
        w.Cushion(Up(2.1f), V(0.46f, 0.44f, 0.15f), Gingerbread, 0.9f);
        w.Rope(V(-0.22f, 2, -0.14f), V(0.22f, 2, -0.14f), 0.13f, 0.03f, Icing);
        foreach (var side in BothSides)
        {
            w.Ball(V(side * 0.15f, 2.22f, -0.13f), 0.06f, Icing);
            // Here side means up or down: it sets two buttons, at 1.45 and 1.05, on the middle
            // line.
            w.Ball(V(0, 1.25f + side * 0.2f, -0.15f), 0.1f, Substances.Paint(side > 0 ? 0xE82030 : 0x38B048, 0.8f));
            foreach (var (y, roll) in new[] { (1.5f, 78), (0.9f, 155) })
            {
                // Arms and legs share one shape that points up in its own frame. A roll of 78
                // degrees lays it nearly level as an arm, and 155 turns it down as a leg; the sign
                // mirrors it.
                using var limb = w.At(V(side * 0.15f, y, 0), roll: -side * roll);
                w.Cushion(Up(0.45f), V(0.22f, 0.52f, 0.13f), Gingerbread, 0.7f);
                w.Tube(12, Icing, t => V(t * 0.36f - 0.18f, 0.68f + 0.04f * Sin(t * 13), -0.12f), _ => 0.028f);
            }
        }
    }
}
