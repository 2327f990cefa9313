using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Skaters on a frozen pond in the low sun, with the village round its bank.</summary>
internal sealed class SkatingPond() : WorldPainting("winter_4", "The skating pond")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 5.2f, 0), V(0, 3.4f, 40), 54);
        w.Weather = Weather.Golden with { Sun = (-128, 17), CloudSeed = 19, Sky = [0xFFC890, 0xF0B8C0, 0x88A8E8, 0x4070C8] };
        w.Land(4, 2200, Substances.Snow, (x, z) => Ramp(0.95f, 1.15f, Hypot(x / 14, (z - 22) / 14) + 0.1f * Wobble(x * 0.3f, z * 0.3f)) * 0.7f - 0.25f
            + Ramp(46, 300, z) * 62 * Rough(x * 0.006f, z * 0.006f), 320);
        w.Level(0, Substances.Patterned(s => Blend(Blend(0x3888B8, 0x88C8E0, Rough(s.P.X * 0.5f, s.P.Z * 0.5f, 5)), 0xFFFFFF,
            0.6f * Ramp(0.012f, 0, Abs(Fract(Wobble(s.P.X * 0.25f, s.P.Z * 0.25f) * 5) - 0.5f) - 0.012f)), 0.8f) with
        { Mirror = 0.14f }, 60);
        var count = 0;
        House Plan() => House.Boarded(Cycle<Pigment>([0xD83424, 0xF4B830, 0x2C88C0, 0x48A068, 0xF08050], count++)) with { Snowy = true, Lit = 0.7f, Shutters = true };
        foreach (var x in Every(8.4f, -25, 26))
        {
            w.Put(Plan().Build(), w.On(x, 50 - Abs(x) * 0.32f), 0.85f, x * 1.2f + Spread(15));
        }

        foreach (var x in Every(12, -42, 44))
        {
            w.Put(Plan().Build(), w.On(x, Rand(85, 125)), 1, Spread(40));
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF8D8A8), Substances.Paint(0xC83028), true, 0.6f), w.On(-7, 74), 0.8f, 20);
        Trees.Wood(w, [.. w.Scatter(1500, 58, 420).Where(p => p.Z > 130 || Chance(0.35f)), w.On(-11.5f, 21) with { X = -13 }, w.On(14.5f, 27)], () =>
            Trees.Fir(true), Trees.Firs, 0.85f);
        foreach (var (x, colour) in new[] { (-8f, 0xD82828), (7.5f, 0x20884C) })
        {
            using var pitch = w.At(w.On(x, 36.5f), x * 3);
            Fairground.Stall(w, colour, 3, true);
        }

        foreach (var x in Every(7, -14, 8))
        {
            Outdoors.Lamppost(w, w.On(x, 38), 1);
            Outdoors.Bunting(w, V(x, 3.7f, 38), V(x + 7, 3.7f, 38), 0.6f, 0.5f);
        }

        AddSkaters(w);
    }

    private static void AddSkaters(World w)
    {
        // Alone, each in a way of their own.
        (float X, float Z, float Turn, float Size, Func<Figure, Figure> Move)[] alone =
        [
            (-3.2f, 12.9f, 32f, 1f, Glide), (3.5f, 13, -40, 1, Arabesque), (-6.6f, 17.2f, 60, 1, Pirouette), (6.9f, 18.3f, -20, 1, Stroll),
            (1.9f, 17.6f, 100, 1, Wave), (-3.7f, 21.8f, -70, 1, Stroll), (4.2f, 22.6f, 65, 1, Glide), (-8.4f, 23.8f, 15, 1, Wave),
            (0.2f, 25.5f, -110, 1, Arabesque), (8.6f, 25.4f, 80, 1, Glide), (-5.2f, 28.4f, 110, 1, Glide), (3.4f, 29, -30, 1, Pirouette), (-1.6f, 30.4f, 20, 1, Wave), (6.4f, 30.6f, -80, 0.7f, Glide),
        ];
        foreach (var (index, (x, z, turn, size, move)) in alone.Index())
        {
            w.Put(move(Dressed(index)).Build(), V(x, 0, z), size, turn);
        }

        // A pair hand in hand, and three children in a chain.
        using (w.At(V(0.35f, 0, 12.9f), 12))
        {
            w.Put((Glide(Dressed(20)) with { Hands = (V(-0.62f, 1.28f, -0.1f), V(0.37f, 1.02f, -0.16f)), Look = V(-38, 0, 0) }).Build(), V(-0.38f, 0, 0), 1.04f);
            w.Put((Glide(Dressed(15)) with { Hands = (V(-0.39f, 1.05f, -0.16f), V(0.62f, 1.35f, 0)), Look = V(38, 0, 0) }).Build(), V(0.42f, 0, 0));
        }

        using (w.At(V(-0.9f, 0, 20.6f), -14))
        {
            foreach (var (index, x) in new[] { -0.85f, 0, 0.85f }.Index())
            {
                w.Put((Glide(Dressed(22 + index)) with { HeadSize = 1.4f, Hands = (V(-0.62f, 1.05f, -0.1f), V(0.62f, 1.05f, -0.1f)), Look = V(index * -25 + 25, 5, 0) }).Build(), V(x, 0, index == 1 ? 0 : 0.15f), 0.69f);
            }
        }

        // One has sat down on the ice, and another holds on to a chair.
        w.Put((Dressed(27) with
        {
            HeadSize = 1.4f,
            Hips = V(0, 0.15f, 0),
            Lean = V(0, 16, 0),
            Feet = (V(-0.24f, 0.1f, -0.74f), V(0.22f, 0.12f, -0.76f)),
            Hands = (V(-0.4f, 0.08f, 0.22f), V(0.38f, 0.62f, -0.3f)),
        }).Build(), V(-1.5f, 0, 15.6f), 0.74f, 24);
        using (w.At(V(5.7f, 0, 14.9f), 38))
        {
            w.Put((Stroll(Dressed(28)) with { HeadSize = 1.4f, Lean = V(0, -14, 0), Hands = (V(-0.2f, 1.02f, -0.44f), V(0.2f, 1.02f, -0.44f)) }).Build(), Origin, 0.72f);
            AddChair(w, V(0, 0, -0.52f));
        }

        // A sledge ride, with the dog behind.
        using (w.At(V(-6.4f, 0, 14.2f), 68))
        {
            w.Put((Stroll(Dressed(29)) with { Hands = (V(-0.14f, 0.98f, 0.22f), V(0.3f, 1.05f, -0.2f)), Look = V(-40, 0, 0) }).Build(), Origin);
            AddSledge(w, V(0, 0, 1.75f));
            w.Rope(V(-0.14f, 0.95f, 0.24f), V(0, 0.2f, 1.22f), 0.1f, 0.008f, 0xD8C8A0);
            w.Put((Dressed(30) with { HeadSize = 1.45f, Footwear = null, Hips = V(0, 0.42f, 0), Feet = (V(-0.13f, 0.42f, -0.56f), V(0.13f, 0.42f, -0.56f)), Hands = (V(-0.2f, 0.55f, -0.35f), V(0.45f, 1.25f, -0.1f)) }).Build(), V(0, 0, 1.85f), 0.66f);
        }

        w.Put(Dog(), V(2.15f, 0, 13.2f), 1.15f, 150);

        // Those who only watch.
        foreach (var (index, (x, z, turn)) in new[] { (-9.6f, 34.6f, 15f), (-5.9f, 34.4f, -20), (-5.1f, 34.5f, 20), (5.2f, 34.4f, 10), (9.8f, 34.8f, -30), (0.4f, 36.2f, 5) }.Index())
        {
            w.Put((Dressed(33 + index) with { Footwear = null, Hands = index % 2 == 0 ? (V(-0.12f, 1.12f, -0.27f), V(0.12f, 1.12f, -0.27f)) : (V(-0.25f, 0.88f, 0), V(0.42f, 1.62f, -0.08f)) }).Build(), w.On(x, z), 1, turn);
        }
    }

    private static Figure Glide(Figure who) => who with
    {
        Hips = V(0, 0.87f, 0),
        Lean = V(0, -12, 0),
        Sway = V(0, 0, -0.1f),
        Look = V(0, 8, 0),
        Feet = (V(-0.08f, 0.11f, -0.08f), V(0.2f, 0.26f, 0.56f)),
        Hands = (V(-0.55f, 1.12f, -0.2f), V(0.56f, 1.2f, 0.12f)),
    };

    private static Figure Stroll(Figure who) => who with
    {
        Hips = V(0, 0.89f, 0),
        Lean = V(0, -9, 0),
        Sway = V(0, 0, -0.07f),
        Look = V(10, 6, 0),
        Feet = (V(-0.1f, 0.11f, -0.18f), V(0.13f, 0.15f, 0.3f)),
        Hands = (V(-0.06f, 0.98f, 0.2f), V(0.06f, 1, 0.2f)),
    };

    private static Figure Arabesque(Figure who) => who with
    {
        Hips = V(0, 0.92f, 0),
        Lean = V(0, -48, 0),
        Look = V(0, 30, 0),
        Feet = (V(-0.04f, 0.11f, 0.02f), V(0.12f, 1.08f, 0.82f)),
        Hands = (V(-0.62f, 1.2f, -0.5f), V(0.62f, 1.25f, -0.45f)),
    };

    private static Figure Pirouette(Figure who) => who with
    {
        Hips = V(0, 0.94f, 0),
        Look = V(-15, 8, 0),
        Feet = (V(-0.02f, 0.11f, 0), V(0.06f, 0.56f, -0.08f)),
        Hands = (V(-0.1f, 1.92f, -0.02f), V(0.1f, 1.92f, -0.02f)),
    };

    private static Figure Wave(Figure who) => who with
    {
        Hips = V(0, 0.89f, 0),
        Lean = V(0, 0, 5),
        Look = V(12, 4, 0),
        Feet = (V(-0.16f, 0.11f, -0.1f), V(0.18f, 0.11f, 0.2f)),
        Hands = (V(-0.42f, 1, -0.12f), V(0.44f, 1.72f, -0.06f)),
    };

    /// <summary>Clothes for the cold, no two alike.</summary>
    private static Figure Dressed(int index)
    {
        var (coat, wool, second) = (Cycle(Substances.Brights, index * 3 + 0.5f), Cycle(Substances.Brights, index * 5 + 2.5f), index % 3 == 0 ? 0xFFFFFF : Cycle(Substances.Pastels, index * 5 + 1.5f));
        var knit = Substances.Patterned(s => Fract(s.V * 5) < 0.5f ? wool : second);
        var cloth = (index % 4) switch
        {
            // Patterned jerseys, buttoned coats, quilted jackets and plain ones.
            0 => Substances.Patterned(s => s.V is > 0.5f and < 0.72f && Abs(Fract(s.U * 14) - 0.5f) * 0.16f < Abs(Fract(s.V * 9) - 0.5f) * 0.2f ? 0xFFF8F0 : Fract(s.V * 13) < 0.14f ? second : coat),
            2 => new Substance { Pattern = s => coat * (Fract(s.V * 8) < 0.12f ? 0.55f : 1), Gloss = 0.3f },
            _ => Substances.Paint(coat, 0.1f),
        };
        return new Figure
        {
            Skin = Cycle(Figure.Skins, index * 2.3f),
            Hair = Cycle(Figure.Hairs, index * 1.7f),
            Hairdo = Cycle<Hairdo>([Hairdo.Short, Hairdo.Long, Hairdo.Short, Hairdo.Tail, Hairdo.Bob], index),
            HeadSize = 1.2f,
            Top = cloth,
            Sleeves = index % 4 == 0 ? coat : cloth,
            Trousers = Cycle<Pigment>([0x2C3C5C, 0x4C3C54, 0x3C5868, 0x6C4438, 0x34383C], index * 1.4f),
            Skirt = (index % 5) switch { 1 => cloth, 3 => Substances.Paint(wool, 0.1f), _ => cloth },
            Hem = (index % 5) switch { 1 => (0.42f, 0.27f), 3 => (0.24f, 0.29f), _ => (0.15f, 0.215f) },
            Gloves = wool,
            Hat = (index % 6) switch
            {
                2 => m =>
                {
                    m.Tube(16, wool, t => Dial(t * 0.5f, 0.137f), _ => 0.011f, 8);
                    foreach (var side in BothSides)
                    {
                        m.Lump(V(side * 0.132f, 0, 0), V(0.035f, 0.052f, 0.052f), second, 0.3f, 16);
                    }
                }
                ,
                4 => m => Figure.Brimmed(m, wool * 0.5f),
                5 => m =>
                {
                    using var beret = m.At(V(0.03f, 0.1f, 0.02f), roll: -12);
                    m.Egg(Origin, V(0.165f, 0.05f, 0.155f), wool, 24);
                    m.Ball(Up(0.055f), 0.014f, wool);
                }
                ,
                _ => m => Figure.Woolly(m, wool, second),
            },
            Extra = m =>
            {
                using var neck = m.Stretched(Up(0.49f), V(1, 1, 0.9f));
                m.Ring(Origin, 0.075f, 0.036f, knit);
                m.Bough(knit, 0.036f, 0.04f, V(0.06f, -0.01f, -0.07f), V(0.1f, -0.1f, -0.14f), V(0.1f, -0.25f, -0.145f));
                m.Bough(knit, 0.036f, 0.04f, V(-0.05f, 0, 0.08f), V(-0.12f, -0.02f, 0.28f), V(-0.1f, -0.08f, 0.5f));
            },
            Footwear = m =>
            {
                m.Egg(V(0, -0.01f, -0.045f), V(0.05f, 0.048f, 0.11f), 0xF8F4EC, 16);
                m.Rod(V(0, -0.01f, 0.01f), V(0, 0.1f, 0.015f), 0.056f, 0xF8F4EC, 0.058f, 14);
                m.Box(V(0, -0.1f, -0.04f), 0.014f, 0.05f, 0.3f, Substances.Paint(0xB8C4D0, 0.9f));
            },
        };
    }

    private static void AddChair(Model m, Vector3 foot)
    {
        using var frame = m.At(foot);
        foreach (var side in BothSides)
        {
            m.Rod(V(side * 0.18f, 0, 0.16f), V(side * 0.18f, 0.78f, 0.2f), 0.02f, Substances.Timber);
            m.Rod(V(side * 0.18f, 0, -0.18f), V(side * 0.18f, 0.4f, -0.18f), 0.02f, Substances.Timber);
        }

        m.Box(Up(0.38f), 0.42f, 0.04f, 0.42f, Substances.Paint(0xD83830));
        m.Box(V(0, 0.62f, 0.19f), 0.4f, 0.14f, 0.03f, Substances.Paint(0xD83830));
    }

    private static void AddSledge(Model m, Vector3 foot)
    {
        using var frame = m.At(foot);
        foreach (var side in BothSides)
        {
            m.Bough(Substances.Timber, 0.022f, 0.022f, V(side * 0.2f, 0.02f, 0.5f), V(side * 0.2f, 0.02f, -0.35f), V(side * 0.2f, 0.08f, -0.52f), V(side * 0.2f, 0.22f, -0.55f));
            m.Box(V(side * 0.2f, 0.02f, 0.3f), 0.03f, 0.18f, 0.04f, Substances.Timber);
            m.Box(V(side * 0.2f, 0.02f, -0.2f), 0.03f, 0.18f, 0.04f, Substances.Timber);
        }

        m.Box(Up(0.2f), 0.46f, 0.035f, 0.95f, Substances.Planks(0.11f, false, 0xE0A050));
    }

    /// <summary>A shaggy dog that braces its legs against the ice.</summary>
    private static Model Dog()
    {
        var m = new Model();
        var pelt = new Pelt();
        pelt.Add(V(-0.02f, 0.33f, 0), V(0.27f, 0.13f, 0.12f), 6);
        pelt.Add(V(0.19f, 0.37f, 0), V(0.14f, 0.15f, 0.12f));
        pelt.Add(V(0.29f, 0.5f, 0), V(0.09f, 0.13f, 0.08f), -25);
        pelt.Add(V(-0.36f, 0.47f, 0), V(0.05f, 0.16f, 0.05f), 35);
        foreach (var side in BothSides)
        {
            pelt.Add(V(0.27f, 0.15f, side * 0.11f), V(0.045f, 0.16f, 0.045f), 22);
            pelt.Add(V(-0.24f, 0.15f, side * 0.12f), V(0.05f, 0.17f, 0.05f), -24);
        }

        var head = Pelt.Pose(V(0.38f, 0.62f, 0), 28);
        pelt.Frame = head;
        pelt.Add(Origin, V(0.12f, 0.11f, 0.11f));
        pelt.Add(V(0.12f, -0.035f, 0), V(0.09f, 0.05f, 0.055f));
        pelt.AddPair(V(-0.02f, 0.01f, 0.115f), V(0.045f, 0.1f, 0.03f));
        Matrix4x4.Invert(head, out var intoHead);
        pelt.Grow(m, 26000, p =>
        {
            var face = Vector3.Transform(p, intoHead);
            var colour = p.Y < 0.2f || face.X > 0.09f || (p.X > 0.2f && p.Y < 0.48f) ? 0xFFF6E8 : Blend(0xA85C28, 0xD88C48, Rough(p * 9));
            return (face.X > 0 && face.Length() < 0.25f ? 0.022f * Ramp(0.015f, 0.04f, Vector3.Distance(face with { Z = Abs(face.Z) }, V(0.1f, 0.03f, 0.05f))) : 0.05f, colour);
        }, p => p.Y < 0.25f ? V(-0.2f, -1, 0) : V(-1, -0.6f, 0));
        using (m.At(V(0.38f, 0.62f, 0), 28))
        {
            m.Egg(V(0.205f, -0.02f, 0), V(0.022f, 0.02f, 0.026f), Substances.Paint(0x181210, 0.8f), 14);
            foreach (var side in BothSides)
            {
                m.Ball(V(0.102f, 0.03f, side * 0.05f), 0.016f, Substances.Paint(0x140C08, 0.9f), 14);
                m.Ball(V(0.115f, 0.036f, side * 0.053f), 0.004f, 0xFFFFFF, 8);
            }

            m.Egg(V(0.14f, -0.095f, 0), V(0.035f, 0.01f, 0.022f), 0xF07888, 12);
        }

        m.Ring(V(0.28f, 0.5f, 0), 0.085f, 0.014f, 0xE03838);
        return m;
    }
}
