/*
 * Grows a maze of hedges round a pavilion. Passages first carves the whole maze as a set of gaps;
 * Compose then walks the grid, plants a hedge wherever a gap is missing and puts flowers or
 * visitors in the cells. The middle is kept clear for the pavilion, which is built last with its
 * columns, flower ring and tent roof.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A maze of clipped hedges with a pavilion at its heart and flowers in its dead ends.</summary>
internal sealed class HedgeMaze() : DailyWorld(11, "The hedge maze")
{
    private const float Pitch = 3.2f;
    /// <summary>
    /// Cells run from -10 to 10, so there are 21 on a side.
    /// </summary>
    private const int Half = 10;

    protected override void Compose(World w)
    {
        w.Look(V(-11, 27, -27), V(0, 0, -1), 46);
        w.Weather = Weather.Day with { Sun = (-110, 50), Cover = 0.2f };
        w.Level(0, Substances.Stones(0xB09068, 0xE0C498, 0.35f));
        var (leaves, flowers) = (Trees.Bush(0, 0.1f), Trees.Bush(1.6f, 0.12f));
        var open = Passages();
        for (var x = -Half; x <= Half; x++)
        {
            for (var z = -Half; z <= Half; z++)
            {
                var cell = V(x, 0, z) * Pitch;
                // Looks only towards +x and +z, so a hedge shared by two cells is planted once.
                // Gaps are keyed by the sum of both cells: (2, 3) and (3, 3) give (5, 6).
                foreach (var (dx, dz) in new[] { (1, 0), (0, 1) }.Where(way => !open.Contains((2 * x + way.Item1, 2 * z + way.Item2))))
                {
                    var middle = cell + V(dx, 0, dz) * Pitch / 2;
                    var green = Gradient(Rough(x * 0.2f, z * 0.2f) * 2.4f - 0.7f, 0x206838, 0x408828, 0x80A830);
                    // The test ignores t, so a hedge is planted whole or, within 5.6 of the
                    // middle, left out.
                    foreach (var t in Every(0.125f, -0.5f, 0.5f).Where(_ => middle.Length() > 5.6f))
                    {
                        w.Plant(leaves, middle + V(dz, 0, dx) * Pitch * t, 0.55f, green, 0);
                        w.Plant(leaves, middle + V(dz, 0, dx) * Pitch * t + Up(0.5f), 0.55f, green, 0);
                    }
                }

                // A cell with one way out is a dead end. It always gets the larger flowers outside
                // the pavilion's clearing, while other cells have a 25% chance of small ones.
                var ways = new[] { (1, 0), (0, 1), (-1, 0), (0, -1) }.Count(way => open.Contains((2 * x + way.Item1, 2 * z + way.Item2)));
                if (cell.Length() > 6 && (ways == 1 || Chance(0.25f)))
                {
                    w.Plant(flowers, cell, ways == 1 ? 1.15f : 0.75f, Pick<Pigment>([.. Blooms.Potted, 0xFFD028, 0x6890F8]));
                }
                else if (cell.Length() > 4 && Chance(0.22f))
                {
                    Creatures.Crowd(w, [cell]);
                }
            }
        }

        w.Drum(Origin, 3, 0.4f, Substances.Stones(0xB86848, 0xF0D0B0, 0.4f));
        foreach (var turn in Steps(8))
        {
            w.Drum(Around(turn, 2.4f), 0.15f, 3.4f, Substances.White);
        }

        foreach (var turn in Steps(30))
        {
            // The colour advances a third of a step per bush, so it changes after every three.
            w.Plant(flowers, Around(turn, 3.9f), 0.6f, Cycle<Pigment>([0xF02838, 0xFFD028], turn * 10));
        }

        using (w.At(Up(3.4f), scale: 3))
        {
            Fairground.TentRoof(w, 16, 0, 0x2878D0, 0xFFF6E6);
        }

        Trees.Wood(w, [w.OnLand(0.03f, 0.3f), w.OnLand(0.97f, 1.05f), w.OnLand(0.9f, 0.2f)], () => Trees.Broadleaf(0.16f), [0xFFA8C8, 0xE8B0F8], 0.62f);
    }

    /// <summary>A walk that visits every cell once. A gap between two cells is the sum of their places.</summary>
    private static HashSet<(int, int)> Passages()
    {
        HashSet<(int, int)> open = [], seen = [(0, 0)];
        var trail = new Stack<(int X, int Z)>([(0, 0)]);
        // The walk goes on from the newest cell and steps back when no unseen neighbour is left,
        // ending once the trail is empty. Each new cell opens just one gap, 440 for 441 cells, so
        // a single route joins any two of them.
        while (trail.TryPeek(out var here))
        {
            var fresh = new (int X, int Z)[] { (here.X + 1, here.Z), (here.X - 1, here.Z), (here.X, here.Z + 1), (here.X, here.Z - 1) }
                .Where(next => Abs(next.X) <= Half && Abs(next.Z) <= Half && !seen.Contains(next)).ToList();
            if (fresh.Count == 0)
            {
                trail.Pop();
                continue;
            }

            var step = Pick(fresh);
            seen.Add(step);
            open.Add((here.X + step.X, here.Z + step.Z));
            trail.Push(step);
        }

        return open;
    }
}
