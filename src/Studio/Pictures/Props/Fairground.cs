using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Stalls, tents and other things that travel with a fair.</summary>
internal static class Fairground
{
    /// <summary>A market stall with its shelves full, lit from within if it is given power.</summary>
    public static void Stall(World w, Pigment colour, float power, bool snowy = false, bool tied = false)
    {
        var boards = Substances.Planks(0.2f, true, 0xB87C44);
        w.Box(V(0, 0, -0.9f), 3, 0.95f, 0.5f, Substances.Planks(0.25f, true, colour, 0xF8ECD0));
        w.Box(V(0, 0, 0.9f), 3, 2.6f, 0.1f, boards);
        w.Flat(boards, V(-1.5f, 2.6f, -1.1f), V(1.5f, 2.6f, -1.1f), V(0, 3.45f, -1.1f));
        Outdoors.Awning(w, V(0, 2.65f, -1.1f), 3.1f, 0.6f, colour);
        foreach (var side in BothSides)
        {
            w.Box(V(side * 1.5f, 0, -0.1f), 0.08f, 2.6f, 2, boards);
            Outdoors.FairyLights(w, V(side * 1.8f, 2.4f, -1.45f), V(0, 3.4f, -1.45f), 0, 0.04f);
            using var roof = w.At(V(side * 0.88f, 3.05f, -0.1f), roll: -side * 30);
            w.Cushion(Origin, V(1.08f, snowy ? 0.13f : 0.05f, 1.3f), snowy ? Substances.Snow : colour, 0.2f);
        }

        foreach (var (y, z) in new[] { (0.95f, -0.95f), (1.3f, 0.6f), (1.8f, 0.6f) })
        {
            w.Box(V(0, y, z), 2.9f, 0.04f, 0.55f, Substances.Timber);
            foreach (var x in Every(0.27f, -1.25f, 1.3f))
            {
                if (Chance(0.5f))
                {
                    w.Ball(V(x, y + 0.15f, z), 0.11f, Substances.Paint(Pick(Substances.Brights), 0.8f));
                }
                else
                {
                    Parcel(w, V(x, y + 0.04f, z), 0.19f, tied);
                }
            }
        }

        if (power > 0)
        {
            w.Light(V(0, 2.1f, -0.9f), 0xFFC078, power, 0.25f);
        }
    }

    /// <summary>A sledge with two parcels, and some light on it.</summary>
    public static void Sledge(World w, Vector3 foot, bool tied = false)
    {
        using var frame = w.At(foot, Spread(25));
        var red = Substances.Paint(0xD82828);
        w.Box(Up(0.3f), 1.3f, 0.05f, 0.6f, Substances.Planks(0.12f, false, 0xD8A060));
        foreach (var z in new[] { -0.3f, 0.3f })
        {
            w.Bough(red, 0.03f, 0.03f, V(-0.8f, 0.03f, z), V(0.5f, 0.03f, z), V(0.95f, 0.25f, z), V(0.75f, 0.5f, z));
            Outdoors.Railing(w, V(-0.5f, 0, z), V(0.45f, 0, z), 0.3f, 0.45f, 0.04f, red);
        }

        Parcel(w, V(-0.3f, 0.35f, 0), 0.48f, tied);
        Parcel(w, V(0.3f, 0.35f, 0), 0.36f, tied);
        w.Light(V(0, 1.8f, -1.2f), 0xFFD0A0, 2);
    }

    /// <param name="tied">Whether it is near enough to want printed paper and a real bow.</param>
    public static void Parcel(Model m, Vector3 foot, float size, bool tied = false)
    {
        using var frame = m.At(foot, Spread(35), scale: size);
        var height = Rand(0.6f, 1.2f);
        var paper = Pick(Substances.Brights);
        if (tied)
        {
            using var smaller = m.At(Origin, scale: 0.6f);
            Apart((int)(foot.X * 90 + foot.Z * 13 + height * 1000), () => Gift(m, Origin, 1.7f, height * 1.5f, bow: true));
            return;
        }

        m.Box(Origin, 1, height, 1, Substances.Paint(paper));
        m.Box(Origin, 1.02f, height + 0.01f, 0.18f, Substances.Gold);
        m.Box(Origin, 0.18f, height + 0.02f, 1.02f, Substances.Gold);
        foreach (var side in BothSides)
        {
            m.Egg(V(side * 0.16f, height + 0.08f, 0), V(0.17f, 0.1f, 0.1f), Substances.Gold, 8);
        }
    }

    /// <summary>A parcel in printed paper, tied with a ribbon.</summary>
    public static void Gift(Model w, Vector3 foot, float size, float height, bool bow)
    {
        var (first, kind) = (Rand(0, 8), Floor(Rand(0, 5)));
        Pigment ground = Cycle(Substances.Brights, first), print = Chance(0.6f) ? 0xFFF6E6 : Cycle(Substances.Pastels, first);
        Pigment Paper(Spot s)
        {
            float x = Fract(s.U * 1.7f + Floor(s.V * 1.7f) * 0.5f) - 0.5f, y = Fract(s.V * 1.7f) - 0.5f;
            return Blend(ground, print, kind switch
            {
                0 => Hypot(x, y) < 0.22f ? 1 : 0,
                1 => Floor((s.U + s.V) * 3) & 1,
                2 => Floor(s.V * 4 + Abs(Fract(s.U * 2) - 0.5f) * 2.4f) & 1,
                3 => Hypot(x, y) < 0.38f - 0.24f * Abs(Sin(MathF.Atan2(x, y) * 2.5f)) ? 1 : 0,
                _ => ((Floor(s.U * 3) & 1) + (Floor(s.V * 3) & 1)) * 0.3f,
            });
        }

        using var frame = w.At(foot, Rand(0, 90));
        var ribbon = Substances.Paint(Chance(0.3f) ? 0xF0B830 : Cycle(Substances.Brights, first + 4), 0.7f);
        var (depth, width) = (size * Rand(0.75f, 1), size * 0.13f);
        w.Box(Origin, size, height, depth, Substances.Patterned(Paper, 0.3f));
        w.Box(Origin, size + 0.03f, height + 0.015f, width, ribbon);
        w.Box(Origin, width, height + 0.03f, depth + 0.03f, ribbon);
        foreach (var turn in Steps(bow ? 6 : 0))
        {
            using var loop = w.At(Up(height), turn * 360 + Spread(12), roll: Rand(12, 30));
            w.Sheet(20, 1, ribbon, (u, v) => V(size * 0.34f * Sin(u * Pi), size * 0.07f * Sin(u * Tau) + 0.08f,
                (v - 0.5f) * width * (0.4f + 0.8f * Sin(u * Pi))));
        }

        w.Ball(Up(height + 0.1f), bow ? width * 0.55f : 0.01f, ribbon);
    }

    /// <summary>A striped roof of radius one with a scalloped hem and a pennant, resting at height zero.</summary>
    public static void TentRoof(Model m, int stripes, float glow, params Pigment[] colours)
    {
        var cloth = Substances.Stripes(stripes, colours) with { Glow = glow };
        m.Sheet(stripes * 4, 8, cloth, (u, v) => Around(u, 1 - v, 0.3f * v + 0.32f * v * v * v - 0.015f * Abs(Sin(u * stripes * Pi))));
        m.Sheet(stripes * 6, 1, cloth, (u, v) => Around(u, 1, -v * (0.07f + 0.05f * Abs(Sin(u * stripes * Pi)))));
        m.Rod(Up(0.55f), Up(0.82f), 0.007f, Substances.Gold);
        m.Flat(Substances.Leaf(0xFFCB2E), Up(0.82f), Up(0.71f), V(0.22f, 0.75f, 0));
    }

    public static Model Tent(float glow, params Pigment[] colours)
    {
        var m = new Model();
        m.Drum(Origin, 0.95f, 0.5f, Substances.Stripes(40, colours) with { Glow = glow }, sides: 40);
        m.Flat(glow > 0 ? Substances.Glowing(0xFFA038, 1.6f) : 0x38182C, V(-0.2f, 0, -0.96f), V(0.2f, 0, -0.96f), V(0, 0.42f, -0.96f));
        using var roof = m.At(Up(0.52f));
        TentRoof(m, 24, glow, colours);
        foreach (var turn in Steps(glow > 0 ? 12 : 0))
        {
            Outdoors.FairyLights(m, Around(turn, 1, 0.02f), Up(0.6f), 0.115f, 0.009f);
        }

        return m;
    }

    public static void Balloons(Model m, Vector3 knot, int count)
    {
        foreach (var t in Steps(count))
        {
            var middle = knot + Around(t * count * 0.382f, 0.72f * MathF.Sqrt(t), 2.5f - t * 0.9f + Spread(0.12f));
            m.Rod(knot, middle, 0.003f, 0xF0F0F0, sides: 3);
            using var frame = m.Along(middle, middle - knot);
            var rubber = Substances.Paint(Cycle(Substances.Brights, t * count + 0.5f), 0.85f) with { Glow = 0.12f };
            m.Turned(Origin, rubber, [(0.01f, -0.27f), (0.13f, -0.14f), (0.195f, 0.03f), (0.14f, 0.18f), (0, 0.23f)]);
        }
    }
}
