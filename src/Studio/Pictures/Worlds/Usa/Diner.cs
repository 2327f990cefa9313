using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Polished old cars before a diner, whose neon lies on the wet ground.</summary>
internal sealed class Diner() : WorldPainting("usa_9", "Late at the diner")
{
    private static readonly Substance Chrome = new() { Colour = 0xD0D8E0, Mirror = 0.55f, Gloss = 1 };

    protected override void Compose(World w)
    {
        w.Look(V(-0.6f, 2.2f, -13.2f), V(-0.2f, 3.2f, 2), 57);
        w.Weather = Weather.Dusk with { CloudSeed = 12, SoftClouds = true, Cover = 0.35f, Sky = [0xE87890, 0x6C4CA0, 0x28348C, 0x101848], Skylight = (Pigment)0x8088E0 * 0.5f, Bloom = 0.3f };
        var asphalt = Substances.Mottled(0x20242C, 0x484C58, 1.4f);
        w.Level(0, asphalt with { Mirror = 0.3f, Gloss = 0.8f, Relief = p => 0.012f * Rough(p * 5, 3) + 0.02f * Ramp(0.5f, 0.6f, Rough(p * 0.9f, 3)) });
        foreach (var x in Every(3.4f, -12, 12))
        {
            w.Box(V(x, 0, -1.6f), 0.1f, 0.012f, 4.6f, 0xC8C8C0);
        }

        AddDiner(w);
        foreach (var (x, z, turn, paint, trim) in new[]
        {
            (-4.3f, -2.6f, -20f, 0x18A8A0, 0xF8F4E8), (1.3f, -3.6f, 16, 0xD82838, 0xF8F4E8), (6.4f, -1.9f, 160, 0xF0B8C8, 0xF8F4E8),
        })
        {
            w.Put(Car(paint, trim), V(x, 0, z), 1.02f, turn);
        }

        AddSign(w, V(-5.5f, 0, 0.4f));
        foreach (var (x, power) in new[] { (-5f, 26f), (2, 30), (8, 22) })
        {
            w.Light(V(x, 5.5f, -8.5f), 0xFFD8B8, power, 1.2f);
        }

        Trees.Wood(w, Every(4.5f, -26, 26).Select(x => V(x, 0, 17 + Spread(3))), () => Trees.Fir(), Trees.Firs, 0.7f);
        using (w.At(V(0, 0, 30)))
        {
            House.Row(w, -44, 44, () => House.Boarded(Pick<Pigment>([0x6C5C90, 0x8C5068, 0x48688C])) with { Floors = Chance(0.5f) ? 2 : 3, Lit = 0.6f, Roof = Substances.Tiles(0x302C48) });
        }

        w.Put(Creatures.Villager(2), V(-1.4f, 0, 0.1f), 1, -20, 0xF0B830);
        w.Put(Creatures.Villager(1), V(3.6f, 0, -0.1f), 1, 26, 0x48A8D0);
    }

    private static void AddDiner(World w)
    {
        using var frame = w.At(V(0.5f, 0, 4.6f));
        Substance red = Substances.Glowing(0xFF3858, 3.2f), blue = Substances.Glowing(0x40D8FF, 2.8f);
        w.Box(V(0, 0, -2.6f), 17, 0.22f, 1.6f, Substances.Stones(0x70707C, 0xA8A8B0, 0.5f));
        w.Cushion(Up(0.85f), V(7.6f, 0.85f, 2.1f), Chrome with { Pattern = s => Fract(s.P.Y * 4.2f) < 0.2f ? 0xB82838 : 0xD0D8E0 }, 0.18f);
        w.Box(V(0, 1.62f, 1.2f), 14.6f, 2, 0.2f, Substances.Patterned(s => ((Floor(s.U * 3) + Floor(s.V * 3)) & 1) == 0 ? 0xE8F0E8 : 0x48B0A8));
        w.Box(V(0, 1.6f, 0), 14.8f, 0.06f, 3.6f, Substances.Wood(0xB07848));
        w.Cushion(Up(3.95f), V(7.9f, 0.4f, 2.4f), Chrome, 0.25f);
        w.Cushion(Up(4.35f), V(7.2f, 0.2f, 1.9f), Substances.Paint(0xB82838, 0.6f), 0.25f);
        foreach (var x in Every(1.46f, -7.3f, 7.4f))
        {
            w.Box(V(x, 1.6f, -1.95f), 0.12f, 2.05f, 0.14f, Chrome);
        }

        foreach (var (y, tube) in new[] { (3.72f, red), (4.12f, blue) })
        {
            w.Rod(V(-7.5f, y, -2.5f), V(7.5f, y, -2.5f), 0.045f, tube);
        }

        // Guests at the counter, in the light.
        w.Box(V(0.6f, 1.6f, -0.4f), 11, 0.75f, 0.5f, Substances.Paint(0xD83848, 0.6f));
        w.Box(V(0.6f, 2.35f, -0.45f), 11.2f, 0.07f, 0.75f, Chrome);
        foreach (var (index, x) in new[] { -5.8f, -3.9f, -2.7f, -0.9f, 1.2f, 2.5f, 4.6f, 5.9f }.Index())
        {
            if (index % 4 == 3)
            {
                w.Turned(V(x, 1.6f, -1.15f), Chrome, [(0.2f, 0), (0.05f, 0.05f), (0.05f, 0.4f), (0.24f, 0.44f), (0.24f, 0.52f), (0, 0.54f)]);
            }
            else
            {
                w.Put(Creatures.Villager(index * 2 + 1), V(x, 1.28f, -1.1f), 0.95f, index % 3 * 60 - 60, Cycle(Substances.Brights, index * 3));
            }
        }

        w.Put(Creatures.Villager(1), V(1.9f, 1.6f, 0.4f), 1, 0, 0xF8F8F8);
        foreach (var x in Every(2.4f, -6, 6.1f))
        {
            w.Turned(V(x, 3.2f, -0.9f), Substances.Glowing(0xFFE8B0, 2), [(0.2f, 0), (0.14f, 0.1f), (0.03f, 0.2f)]);
            w.Rod(V(x, 3.4f, -0.9f), V(x, 3.7f, -0.9f), 0.01f, Substances.Iron);
            w.Light(V(x, 3, -1), 0xFFD8A0, 3.4f, 0.3f);
            w.Light(V(x, 3.9f, -3.2f), x * 0.42f % 2 < 0.5f ? 0xFF5068 : 0x50C8FF, 2.2f, 0.5f);
        }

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

    private static void AddSign(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -6);
        w.Rod(Origin, Up(5), 0.12f, Chrome);
        w.Cushion(V(1.1f, 5.6f, 0), V(2.6f, 0.85f, 0.16f), Substances.Paint(0x182868, 0.6f), 0.25f);
        Lettering.Write(w, "DINER", V(-0.95f, 5.12f, -0.24f), 0.95f, 0.055f, Substances.Glowing(0xFF4868, 3.4f));
        w.Tube(60, Substances.Glowing(0x40E0FF, 3), t => V(1.1f, 5.6f, -0.2f) + V(2.55f * MathF.CopySign(Pow(Abs(Cos(t * Tau)), 0.35f), Cos(t * Tau)), 0.82f * MathF.CopySign(Pow(Abs(Sin(t * Tau)), 0.35f), Sin(t * Tau)), 0), _ => 0.035f, 6);
        foreach (var turn in Steps(5))
        {
            w.Rod(V(-0.9f, 7, -0.1f), V(-0.9f, 7, -0.1f) + Dial(turn + 0.25f, 0.55f), 0.1f, Substances.Glowing(0xFFE060, 3), 0.01f);
        }

        w.Rod(V(-0.9f, 6.2f, 0), V(-0.9f, 7, 0), 0.06f, Substances.Paint(0xA8B0C0));
        w.Light(V(1, 5.6f, -1.6f), 0xFF6888, 7, 0.7f);
    }

    /// <summary>A long car with fins, heading to the right.</summary>
    private static Model Car(Pigment paint, Pigment trim)
    {
        var m = new Model();
        Substance body = Substances.Paint(paint, 0.95f) with { Mirror = 0.04f }, glass = Substances.Paint(0x88B8D0, 0.95f) with { Mirror = 0.12f };
        m.Cushion(V(0, 0.655f, 0), V(2.45f, 0.26f, 0.9f), body, 0.35f);
        m.Cushion(V(0.95f, 0.82f, 0), V(1.4f, 0.17f, 0.82f), body, 0.45f);
        m.Cushion(V(-1.4f, 0.84f, 0), V(1, 0.15f, 0.8f), body, 0.4f);
        m.Cushion(V(-0.3f, 1.15f, 0), V(0.98f, 0.27f, 0.7f), glass, 0.5f);
        m.Cushion(V(-0.35f, 1.4f, 0), V(0.86f, 0.07f, 0.68f), Substances.Paint(trim, 0.9f), 0.5f);
        foreach (var side in BothSides)
        {
            m.Bough(Substances.Paint(trim, 0.9f), 0.035f, 0.035f, V(0.7f, 0.94f, side * 0.66f), V(0.5f, 1.2f, side * 0.66f), V(0.36f, 1.4f, side * 0.62f));
            m.Bough(Substances.Paint(trim, 0.9f), 0.06f, 0.06f, V(-1.25f, 0.94f, side * 0.66f), V(-1.14f, 1.2f, side * 0.66f), V(-0.95f, 1.4f, side * 0.62f));
            m.Rod(V(-0.2f, 0.94f, side * 0.71f), V(-0.22f, 1.4f, side * 0.68f), 0.025f, Chrome);
        }

        foreach (var side in BothSides)
        {
            m.Box(V(0.1f, 0.6f, side * 0.895f), 4.3f, 0.13f, 0.03f, Substances.Paint(trim, 0.9f));
            m.Box(V(0.1f, 0.74f, side * 0.9f), 4.5f, 0.025f, 0.03f, Chrome);
            m.Flat(body, V(-1.2f, 0.9f, side * 0.84f), V(-2.35f, 0.9f, side * 0.84f), V(-2.6f, 1.26f, side * 0.84f));
            m.Turned(V(-2.38f, 0.95f, side * 0.84f), Substances.Glowing(0xFF3020, 1.6f), [(0, -0.1f), (0.06f, 0), (0.04f, 0.1f), (0, 0.16f)]);
            foreach (var x in new[] { -1.45f, 1.5f })
            {
                using var wheel = m.At(V(x, 0.35f, side * 0.87f), tilt: 90);
                m.Ring(Origin, 0.26f, 0.1f, 0x18181C, 32);
                m.Ring(Up(-side * 0.07f), 0.23f, 0.045f, 0xF8F4E8, 32);
                m.Egg(Up(-side * 0.05f), V(0.2f, 0.08f, 0.2f), Chrome, 20);
            }

            using var lamp = m.At(V(2.38f, 0.74f, side * 0.66f), roll: -90);
            m.Drum(Origin, 0.15f, 0.08f, Chrome);
            m.Egg(Up(0.07f), V(0.115f, 0.04f, 0.115f), Substances.Glowing(0xFFF0C8, 2), 16);
        }

        m.Cushion(V(2.5f, 0.42f, 0), V(0.1f, 0.1f, 0.95f), Chrome, 0.4f);
        m.Cushion(V(-2.5f, 0.42f, 0), V(0.1f, 0.1f, 0.95f), Chrome, 0.4f);
        foreach (var z in Every(0.1f, -0.45f, 0.46f))
        {
            m.Box(V(2.44f, 0.5f, z), 0.06f, 0.24f, 0.035f, Chrome);
        }

        m.Egg(V(2.25f, 1.02f, 0), V(0.16f, 0.035f, 0.03f), Chrome, 10);
        return m;
    }
}
