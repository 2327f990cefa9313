/*
 * Sets out a fruit stall whose crates are filled from one list of wares. The place in that list
 * decides the tier and column, and Heap fills whichever crate frame is open when it is called.
 * Behind the crates a shelf carries melons, pineapples, melon slices and hanging bananas. Melon
 * and Pineapple return models that are built once and placed several times, while AddMelonSlice
 * and AddBananas draw straight into the world in frames of their own.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Crates of fruit in every colour, stacked in tiers under a striped awning.</summary>
internal sealed class FruitStall() : WorldPainting("treats_4", "The fruit stall")
{
    protected override void Compose(World w)
    {
        w.Look(V(-0.55f, 2.1f, -2.75f), V(0, 1.02f, 0.5f), 54);
        w.Weather = Weather.Day with { Sun = (-158, 50), Sunlight = (Pigment)0xFFF0D8 * 1.5f, Skylight = (Pigment)0xF0E8E8 * 0.65f };
        w.Level(0, Substances.Stones(0x8A7878, 0xD8B898, 0.16f), 400);
        w.Box(V(0, 0, 1.5f), 8, 4, 0.2f, Substances.Bricks(0xB86848, 0.2f));
        using (w.At(V(0, 2.42f, 1.4f), scale: 0.6f))
        {
            Outdoors.Awning(w, Origin, 8, 1.2f, 0x20904C);
        }

        w.Light(V(-0.2f, 2.05f, -1.1f), 0xFFF0D8, 0.9f, 0.5f);
        (Model Model, float Size)[] wares =
        [
            (Fruit.Strawberry(), 0.032f), (Fruit.Citrus(0xFFDC20, 1.2f), 0.046f), (Fruit.Blueberry(), 0.02f),
            (Fruit.Apple(0xFF9838, 0xE84030), 0.048f), (Fruit.Cherry(), 0.023f),
            (Fruit.Grapes(0xA8C848), 0.068f), (Fruit.Apple(0xD01820, 0xF0A030), 0.054f), (Fruit.Citrus(0x68B020, 1.1f), 0.04f),
            (Fruit.Grapes(0x682878), 0.068f), (Fruit.Citrus(0xFF8410), 0.056f),
            (Fruit.Citrus(0xFF9818), 0.05f), (Fruit.Citrus(0x50286C), 0.042f), (Fruit.Apple(0xF0D030, 0xF09030), 0.054f),
            (Fruit.Raspberry(0xE82048), 0.03f), (Fruit.Apple(0x88C028, 0xC8D840), 0.054f),
        ];
        var leaves = Fruit.Mint();
        foreach (var (index, (model, size)) in wares.Index())
        {
            // Five wares fill a tier, lowest and nearest first. Index 7 is tier 1, column 2: x 0,
            // height 0.75, z 0.09. A sixteenth ware would begin a fourth tier.
            var tier = index / 5;
            using var crate = w.At(V((index % 5 - 2) * 0.61f, 0.42f + tier * 0.33f, tier * 0.44f - 0.35f), Spread(2), -24);
            Outdoors.Crate(w, 0.56f, 0.14f, 0.46f, Pick<Pigment>([0xE0B878, 0xC89858, 0x58A0B8, 0xE0B878]));
            // A dark floor inside the crate shows between the fruit instead of bare boards.
            w.Box(Origin, 0.54f, 0.06f, 0.44f, 0x40281C);
            Heap(w, model, size);
            for (var i = 0; i < 3; i++)
            {
                w.Plant(leaves, V(Spread(0.2f), 0.17f + size, Spread(0.16f)), 0.04f, lean: 30);
            }
        }

        var pumpkin = Fruit.Pumpkin();
        foreach (var x in new[] { -1.8f, 1.8f })
        {
            w.Put(Outdoors.Barrel(), V(x, 0, 0.4f), 0.8f);
            w.Put(pumpkin, V(x, 0.69f, 0.4f), 0.24f, tint: 0xFF7810);
        }

        w.Box(V(0, 0, 0.5f), 3.1f, 0.3f, 2.1f, Substances.Planks(0.12f, true, 0x20804C));
        w.Box(V(0, 0, 1.1f), 5.2f, 1.3f, 0.6f, Substances.Planks(0.12f, true, 0xB88850));

        var (melon, pineapple) = (Melon(), Pineapple());
        foreach (var x in new[] { -1.6f, -1.32f, 0.35f, 0.62f, 1.72f, 2 })
        {
            // The shelf's top is at 1.3, where the pineapples stand.
            w.Plant(pineapple, V(x, 1.3f, 1), 0.11f);
        }

        foreach (var (x, turn) in new[] { (-0.92f, 60), (-0.05f, 100), (1.36f, 80) })
        {
            // The roll lays the melon on its side. Its radius is then 0.18, so its centre must be
            // 0.18 above the shelf, at 1.48.
            w.Put(melon, V(x, 1.48f, 1), 0.18f, turn, roll: 90);
        }

        foreach (var (x, turn) in new[] { (-0.5f, 10), (0.92f, -10) })
        {
            AddMelonSlice(w, V(x, 1.49f, 0.93f), turn);
        }

        foreach (var x in new[] { -1.15f, -0.35f, 0.95f })
        {
            AddBananas(w, V(x, 1.98f, 0.9f));
        }
    }

    private static void Heap(World w, Model fruit, float size)
    {
        // Only the grapes, at 0.068, pass this limit; the next largest fruit is 0.056. A new large
        // fruit above 0.06 would be laid like a bunch.
        var isBunch = size > 0.06f;
        var reach = isBunch ? size * 1.5f : size;
        // Limits how far a centre may stray, so that fruit stays within the boards. For size 0.054
        // this is 0.206 by 0.156. The 1 leaves the height free in practice.
        var inside = V(0.26f - reach, 1, 0.21f - reach);
        for (var layer = 0; layer < 2; layer++)
        {
            // The upper layer starts one size further in, half a step of the lower one, so its
            // fruit rests over the gaps. For size 0.05, x starts at -0.225 and then at -0.175.
            var inset = size * (1 + layer);
            foreach (var z in Every(size * 1.95f, inset - 0.23f, 0.25f - inset))
            {
                foreach (var x in Every(size * 2, inset - 0.275f, 0.3f - inset))
                {
                    var middle = V(x, 0.125f + layer * size * 1.35f, z) + AnyDirection() * size * 0.38f;
                    // For a bunch these draws shrink to a turn between -20 and 20 degrees and a
                    // tilt of about 8 at most.
                    var (turn, tilt) = (Rand(0, 360), Spread(65));
                    // Bunches lie beside each other, all the same way round; single fruits lie anyhow.
                    using var place = w.At(Vector3.Clamp(middle, -inside, inside), isBunch ? turn / 9 - 20 : turn, isBunch ? tilt / 8 : tilt);
                    // Lowering the fruit within the turned frame moves it along its own tilted
                    // axis, so it swings about its middle.
                    w.Put(fruit, Up(-size * 0.9f), size * Rand(0.92f, 1.06f));
                }
            }
        }
    }

    private static Model Melon()
    {
        var m = new Model();
        // Twelve whole waves round the melon join without a seam, and the noise shifts their phase
        // to make the stripes ragged.
        m.Egg(Origin, V(1, 1.25f, 1), Substances.Patterned(s =>
            Blend(0x185820, 0x88C058, Ramp(-0.3f, 0.3f, Sin(s.U * Tau * 12 + 5 * Rough(s.P * 6)))), 0.6f), 32);
        return m;
    }

    private static Model Pineapple()
    {
        var m = new Model();
        // Two crossing sets of diagonals cut the skin into diamonds. The result is 0 in the middle
        // of one and 0.5 at its edge; doubled, it runs the full gradient.
        static float Eye(Spot s) => Max(Abs(Fract(s.U * 11 + s.V * 7) - 0.5f), Abs(Fract(s.U * 11 - s.V * 7) - 0.5f));
        m.Cushion(Up(1.3f), V(0.9f, 1.3f, 0.9f), Substances.Patterned(s =>
            Gradient(Eye(s) * 2, 0x604010, 0xF8B828, 0xD88C18, 0x485018), 0.4f), 0.85f);
        foreach (var t in Steps(34))
        {
            // Thirteen turns over 34 leaves spread them evenly round the crown. Later leaves reach
            // less far out and higher, up to about 4.6, so the tuft closes towards the top.
            m.Blade(Up(2.4f), Around(t * 13, 1.1f * (1 - t) + 0.1f, 3 + t * 1.6f), 0.28f, Substances.Leaf(Vary(0x3C8C48)));
        }

        return m;
    }

    private static void AddMelonSlice(World w, Vector3 at, float turn)
    {
        using var frame = w.At(at, turn, 28, scale: 0.21f);
        // V grows from the tip to the rind, and the arms are tried in order: green rind, pale rim,
        // seeds, then flesh for whatever is left.
        var flesh = Substances.Patterned(s => s.V switch
        {
            > 0.94f => 0x287828,
            > 0.85f => 0xE8F4C0,
            > 0.3f and < 0.7f when Hypot(Fract(s.U * 9 + Floor(s.V * 5) * 0.5f) - 0.5f, Fract(s.V * 5 + 0.5f) - 0.5f) < 0.2f => 0x201008,
            _ => (Pigment)0xF83848 * (0.8f + 0.3f * Wobble(s.P * 90)),
        });
        foreach (var side in BothSides)
        {
            // The two half discs meet at the centre and part to 0.2 on either side at the rim,
            // which gives a wedge.
            w.Sheet(30, 1, flesh, (u, v) => Dial(0.5f + u / 2, v, side * 0.2f * v));
        }
    }

    private static void AddBananas(World w, Vector3 hook)
    {
        using var frame = w.At(hook);
        w.Rod(Up(0.03f), Up(0.17f), 0.006f, 0xF0E4C8);
        w.Bough(Substances.Iron, 0.008f, 0.006f, Up(0.12f), Up(0.06f), V(0.03f, 0.02f, 0), V(0.05f, 0.05f, 0));
        w.Turned(Up(-0.03f), 0x6A5A20, [(0.032f, -0.01f), (0.026f, 0.03f), (0.018f, 0.07f), (0, 0.075f)]);
        // Repeating the yellow widens its band, leaving green near the stem and brown near the
        // tip.
        var peel = Substances.Patterned(s => Gradient(s.V, 0x688820, 0xF0D028, 0xFFD428, 0xFFD428, 0xFFD428, 0xF8D028, 0x887020), 0.4f);
        foreach (var turn in Steps(8))
        {
            // The radius swells to 0.1 about two thirds of the way down and then shrinks to 0.075,
            // which curves the banana. The power of 1.3 puts the thickest part, 0.028, at about t
            // 0.59, beyond the middle.
            w.Tube(14, peel, t => Around(turn, 0.1f * Sin(t * 2.3f), -0.27f * t * (0.5f + 0.5f * t)), t =>
                0.006f + 0.022f * Pow(Sin(Pi * Pow(t, 1.3f)), 0.5f), 6);
        }
    }
}
