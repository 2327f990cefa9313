using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Flooded and ripening steps of rice round the hills, with huts and palms.</summary>
internal sealed class Terraces() : WorldPainting("mountains_7", "The rice terraces")
{
    private const float Rise = 1.9f;

    private static readonly (float X, float Z)[] Yards = [(-36, 128), (-17, 147), (-58, 143), (52, 203), (73, 186), (7, 300), (33, 146)];

    protected override void Compose(World w)
    {
        w.Look(V(0, 70, 0), V(0, 48, 200), 56);
        w.Weather = Weather.Day with { Sun = (-116, 35), CloudSeed = 41, Visibility = 9000, Sunlight = (Pigment)0xFFE8C0 * 1.8f };
        Pigment[] crops = [0x78C028, 0xF0C828, 0x48A030, 0x58B0D8, 0xB0D030, 0xE8A030, 0x88C8E0];
        var rock = Grounds.Alpine(200, 300);
        var paddies = Substances.Patterned(s =>
        {
            var level = Hills(s.P.X, s.P.Z) / Rise;
            var plot = Cell(s.P.X / 46 + Floor(level) * 3.3f, s.P.Z / 46);
            var crop = Cycle(crops, plot.Id * 53) * (0.72f + 0.3f * Wobble(s.P.X * 2.4f, s.P.Z * 2.4f) + 0.25f * Rough(s.P.X * 0.2f, s.P.Z * 0.2f));
            var bank = Blend(0x4C8424, 0xA07840, Rough(s.P * 0.9f) * 2 - 0.6f);
            if (ToYard(s.P.X, s.P.Z) < 8)
            {
                return Grounds.Grass(s.P);
            }

            return Blend(Fract(level) is > 0.72f or < 0.09f || plot.Border < 0.02f ? bank : crop, rock.Pattern!(s) * 0.7f, Ramp(520, 640, s.P.Z));
        });
        w.Land(80, 2800, paddies, (x, z) =>
        {
            var level = Hills(x, z) / Rise;
            return (Floor(level) + Ramp(0.78f, 1, Fract(level))) * Rise + Grounds.Range(x, z, 1000, 2000, 300, 5.6f)
                + 200 * Pow(1 - Hypot(x - 260, z - 2100) / 620, 1.3f);
        }, 1500);

        var thatch = Substances.Wood(0xC89850, 0.5f);
        foreach (var (x, z) in Yards)
        {
            var hut = House.Boarded(Pick<Pigment>([0xC84828, 0xB87838, 0x2888A8])) with
            {
                Floors = 1,
                Width = 7,
                Roof = Chance(0.5f) ? thatch : Substances.Tiles(0xD85830),
                Pitch = 1.1f,
                Overhang = 1
            };
            w.Put(hut.Build(), w.On(x, z), 1.2f, Spread(50));
            Trees.Wood(w, Several(3, () => V(x, 0, z) + Around(Rand(0.08f, 0.42f), Rand(9, 12))).Select(p => w.On(p.X, p.Z)), Trees.Palm, Trees.Greens, 1.4f);
        }

        Trees.Wood(w, w.Scatter(9000, 110, 1200).Where(p => p.Z > 520 || (Rough(p.X * 0.02f, p.Z * 0.02f) > 0.72f && ToYard(p.X, p.Z) > 13)), () =>
            Trees.Broadleaf(0.28f), [.. Trees.Greens, .. Trees.Greens, 0xF0B028], 1);
        Creatures.Flock(w, 0.7f, 0.2f, 22, 5);
    }

    private static float ToYard(float x, float z) => Yards.Min(yard => Hypot(x - yard.X, z - yard.Z));

    /// <summary>The hills, with a level yard dug out for each hut.</summary>
    private static float Hills(float x, float z)
    {
        var height = Slopes(x, z);
        foreach (var yard in Yards)
        {
            var away = Hypot(x - yard.X, z - yard.Z);
            if (away < 13)
            {
                height = Mix((Floor(Slopes(yard.X, yard.Z) / Rise) + 0.4f) * Rise, height, Ramp(8, 13, away));
            }
        }

        return height;
    }

    private static float Slopes(float x, float z) =>
        44 * Rough(x * 0.009f + 3, z * 0.009f, 3) + 26 * Bell(Hypot(x + 52, z - 150), 62) + 30 * Bell(Hypot(x - 85, z - 240), 80) - 16;
}
