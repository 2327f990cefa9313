/*
 * Sets four beehives before a brick wall, with roses on the wall, trees behind it and flowers all
 * round. Compose stacks each hive from boxes in a frame of its own, and a counter shared by all
 * four varies their heights and colours. The hive positions are kept in an array because the
 * meadow is filtered against them afterwards. Bee builds one model, which Compose then places many
 * times in the air in front of the camera.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Painted beehives in a cottage garden, and their bees out among the lupins.</summary>
internal sealed class Beehives() : DailyWorld(43, "The bee garden")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 1.7f, 0), V(0, 1.05f, 8), 52);
        w.Weather = Weather.Day with { Sun = (-145, 38), CloudSeed = 11 };
        w.Level(0, Grounds.Lawn);
        w.Box(V(0, 0, 11), 30, 2.1f, 0.4f, Substances.Bricks(0xC86844, 0.3f));
        Trees.Wood(w, w.Scatter(22, 16, 34), () => Trees.Broadleaf(0.12f), [.. Trees.Greens, 0xFFE0EA], 0.55f);
        var (roses, lupins) = (Trees.Bush(1.8f, 0.06f), Blooms.Lupins());
        foreach (var place in Several(70, () => V(Spread(6.5f), 0, 10.5f)))
        {
            // The colour follows X, so roses near each other tend to match and form clumps along
            // the wall.
            w.Plant(roses, place + Up(Rand(0, 2.2f) * Wobble(place.X * 0.8f, 0)), 0.55f, Cycle<Pigment>([0xF84070, 0xFFE0A0, 0xFF90B8], place.X / 2));
        }

        var count = 0;
        Vector3[] hives = [V(-2.2f, 0, 6.2f), V(-0.75f, 0, 5.6f), V(0.75f, 0, 6), V(2.15f, 0, 5.7f)];
        foreach (var foot in hives)
        {
            using var hive = w.At(foot, foot.X * 6 + 18);
            w.Box(Origin, 0.6f, 0.45f, 0.6f, Substances.Timber);
            w.Box(V(0, 0.45f, -0.1f), 0.86f, 0.04f, 1, Substances.White);
            // Read before the loop below moves the counter on. The counts 0, 3, 7 and 11 give the
            // four hives 3, 4, 4 and 4 storeys.
            var storeys = 3 + count % 2;
            for (var storey = 0; storey < storeys; storey++)
            {
                // Each storey is 0.255 high but they are 0.27 apart, which leaves a thin dark
                // joint between them.
                w.Box(Up(0.5f + storey * 0.27f), 0.78f, 0.255f, 0.78f, Substances.Planks(0.13f, false, Cycle(Substances.Brights, count++ * 3 + 2)));
                // The strip is 0.05 deeper than the storey, so it stands out by 0.025 at front and
                // back as a handle.
                w.Box(Up(0.64f + storey * 0.27f), 0.2f, 0.035f, 0.83f, Substances.White);
            }

            // Set at -0.4, just in front of the hive's face at -0.39, so that the wall doesn't
            // hide it.
            Landmarks.Arch(w, V(0, 0.5f, -0.4f), 0.2f, 0.12f, 0x201810);
            Landmarks.Pyramid(w, Up(0.62f + storeys * 0.27f), 0.5f, 0.5f, 0.3f, Substances.Tiles(0xC85838, 0.1f));
        }

        foreach (var place in w.Scatter(260, 6.8f, 10))
        {
            w.Plant(lupins, place, 1.2f, Pick<Pigment>([0x7858F0, 0xF068B0, 0x5888F8, 0xFFF0C0]));
        }

        // Keeps flowers more than 0.6 from every hive. The 0.1 moves each cleared circle towards
        // the camera, as the landing board is moved.
        Blooms.Meadow(w, w.Scatter(3600, 2.6f, 9).Where(p => hives.All(hive => Hypot(p.X - hive.X, p.Z - hive.Z + 0.1f) > 0.6f)), 0.6f, 0.8f);
        var bee = Bee();
        for (var i = 0; i < 26; i++)
        {
            // These steps spread the bees evenly, so that none hides another.
            var place = w.InAir(Fract(i * 0.7549f + 0.1f), Mix(0.07f, 0.76f, Fract(i * 0.5698f)), Rand(2, 4));
            // The model lies along X, so a turn near 0 or 180 shows it from the side, flying right
            // or left.
            w.Put(bee, place, 0.045f, Pick([0, 180]) + Spread(30), roll: Spread(25));
        }

        Creatures.Flutter(w, 0.12f, 0.8f, 2.4f, 0.16f, 0x48A0F8);
        Creatures.Flutter(w, 0.84f, 0.84f, 2.4f, 0.16f, 0xFF8020);
    }

    private static Model Bee()
    {
        var m = new Model();
        // The bands repeat about every 0.59 along the body, and 55 percent of each repeat is
        // yellow.
        m.Egg(Origin, V(1, 0.62f, 0.62f), Substances.Patterned(s => Fract(s.P.X * 1.7f) < 0.55f ? 0xFFC010 : 0x201810));
        m.Ball(V(1.1f, 0.05f, 0), 0.42f, 0x201810);
        foreach (var side in BothSides)
        {
            m.Blade(V(0.35f, 0.5f, side * 0.15f), V(-0.75f, 1.6f, side * 0.75f), 0.75f, Substances.Glowing(0xD8ECFF, 0.25f), 0.05f, 0.6f, 8);
            m.Blade(V(0.1f, 0.5f, side * 0.15f), V(-1.15f, 0.95f, side * 0.75f), 0.5f, Substances.Glowing(0xC0E0FF, 0.2f), 0.05f, 0.6f, 8);
            m.Ball(V(1.3f, 0.14f, side * 0.27f), 0.14f, 0xFFFFFF);
            m.Ball(V(1.38f, 0.15f, side * 0.34f), 0.08f, 0x101010);
            m.Bough(0x201810, 0.035f, 0.035f, V(1.25f, 0.4f, side * 0.1f), V(1.45f, 0.75f, side * 0.2f), V(1.75f, 0.85f, side * 0.3f));
        }

        return m;
    }
}
