/*
 * Stacks a garden scene in depth: large sunflowers and border flowers close to the eye, a picket
 * fence at z 2.3, a field of smaller sunflowers, then a house and trees. Compose places the front
 * sunflowers, the bird house and the butterflies by picture fraction, and the fence and border by
 * world position. AddBirdHouse nests frames, so roof boards and bird move with the house.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Sunflowers and cottage flowers crowd a picket fence, with butterflies and a bird house.</summary>
internal sealed class Sunflowers() : WorldPainting("gardens_6", "Sunflowers by the fence")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.3f, 0), V(0, 1.38f, 4), 52);
        w.Weather = Weather.Day with { Sun = (-142, 36), CloudSeed = 61, Skylight = (Pigment)0xD0DCFF * 0.7f };
        w.Level(0, Grounds.Lawn);

        var sunflowers = Several(5, Blooms.Sunflower);
        foreach (var (x, y, distance) in new[]
        {
            (0.16f, 0.25f, 2.1f), (0.39f, 0.4f, 2.5f), (0.07f, 0.56f, 2.6f), (0.88f, 0.42f, 2.2f), (0.35f, 0.13f, 3.1f),
            (0.25f, 0.54f, 3.2f), (0.95f, 0.15f, 3), (0.74f, 0.55f, 3.2f),
        })
        {
            var head = w.InAir(x, y, distance);
            // The table gives where each flower head should appear; the foot goes 1.6 below it.
            // That drop belongs to scale 1, so another scale would shift the heads.
            w.Put(Pick(sunflowers), head - Up(1.6f), 1, Spread(28), Vary(0xFFCC10, 0.1f));
        }

        foreach (var place in w.Scatter(1300, 5.5f, 26))
        {
            w.Put(Pick(sunflowers), place, Rand(0.55f, 0.78f), Spread(35), Vary(0xFFC810, 0.15f));
        }

        var paint = Substances.Wood(0x78C0D8, 6);
        // Pickets 0.095 wide every 0.15 leave gaps of 0.055.
        foreach (var x in Every(0.15f, -1.5f, 1.5f))
        {
            w.Box(V(x, 0, 2.3f), 0.095f, 0.92f, 0.02f, paint);
            // The pointed tip lies at z 2.29, flush with the front of the 0.02 deep picket, and
            // has the same half width of 0.0475.
            w.Flat(paint, V(x - 0.0475f, 0.92f, 2.29f), V(x + 0.0475f, 0.92f, 2.29f), V(x, 0.99f, 2.29f));
        }

        // The rail's front face is at 2.325 - 0.015 = 2.31, exactly the back of the pickets.
        w.Box(V(0, 0.76f, 2.325f), 3.2f, 0.07f, 0.03f, paint);
        Blooms.Meadow(w, w.Scatter(260, 2.8f, 5.5f), 0.3f);
        Model[] border = [Blooms.Daisies(), Blooms.Daisies(8), Blooms.Daisies(5, 0x38281C)];
        // Thirty steps spread the border from -1.15 to about 1.07, in front of the fence.
        foreach (var t in Steps(30))
        {
            w.Plant(Pick(border), V(t * 2.3f - 1.15f, 0.2f, Rand(1.85f, 2.05f)),
                1, Pick<Pigment>([0xFFFFFF, 0xF868B0, 0xF03028, 0xA870F0]));
        }

        foreach (var x in new[] { -1.02f, 0.98f })
        {
            w.Plant(Blooms.Lupins(), V(x, 0.1f, 2.05f), 1, 0x6870F8);
        }

        AddBirdHouse(w, w.InAir(0.62f, 0.38f, 2.7f));

        w.Put((House.Boarded(0xC83020) with { Width = 9 }).Build(), V(1, 0, 48), 0.8f, 25);
        Trees.Wood(w, w.Scatter(40, 55, 90), () => Trees.Broadleaf(), Trees.Greens, 0.8f);
        foreach (var (x, y, colour) in new[] { (0.5f, 0.17f, 0xFF7818), (0.79f, 0.17f, 0x30A0FF), (0.52f, 0.66f, 0xFF5030) })
        {
            Creatures.Flutter(w, x, y, 1.8f, 0.15f, colour);
        }
    }

    private static void AddBirdHouse(World w, Vector3 foot)
    {
        // The origin is the floor of the box: the post starts 2 below and ends there, and the
        // front wall lies at z -0.11.
        using var frame = w.At(foot, 22);
        var boards = Substances.Planks(0.055f, true, 0xF8F0DC);
        w.Box(Up(-2), 0.05f, 2, 0.05f, Substances.Timber);
        w.Box(Up(-0.02f), 0.32f, 0.02f, 0.34f, Substances.Timber);
        w.Box(Origin, 0.24f, 0.24f, 0.22f, boards);
        // The gable rises 0.12 over a half width of 0.12, a slope of 45 degrees that the roof
        // boards must match.
        w.Flat(boards, V(-0.12f, 0.24f, -0.11f), V(0.12f, 0.24f, -0.11f), V(0, 0.36f, -0.11f));
        w.Egg(V(0, 0.2f, -0.11f), V(0.04f, 0.04f, 0.004f), 0x20140C);
        foreach (var side in BothSides)
        {
            // This frame closes at the end of each pass, so the second board is not placed
            // relative to the first.
            using var roof = w.At(V(side * 0.085f, 0.275f, 0), roll: -side * 45);
            w.Box(Origin, 0.27f, 0.02f, 0.3f, Substances.Planks(0.05f, true, 0xE03428));
        }

        // Still inside the house frame: the bird sits before the front wall, above the platform,
        // which reaches to z -0.17.
        using var bird = w.At(V(-0.04f, 0.045f, -0.16f), -20, roll: 25);
        w.Egg(Origin, V(0.06f, 0.043f, 0.04f), Substances.Patterned(s => s.V > 0.58f ? 0x4888C8 : 0xFFD838));
        w.Ball(V(0.055f, 0.02f, 0), 0.031f, Substances.Patterned(s => s.V > 0.66f ? 0x2878E0 : 0xFFFFFF));
        w.Ball(V(0.068f, 0.024f, -0.026f), 0.005f, Substances.Iron);
        w.Rod(V(0.08f, 0.015f, 0), V(0.102f, 0.008f, 0), 0.007f, Substances.Iron, 0);
        w.Rod(V(-0.04f, 0, 0), V(-0.13f, 0.01f, 0), 0.016f, 0x3870B8, 0.008f);
    }
}
