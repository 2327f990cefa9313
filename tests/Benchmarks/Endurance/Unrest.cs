/*
 * Takes a snapshot of the active graphics after each frame for two seconds, and counts for each
 * node the frames in which its version, alpha or bounds differed from the frame before.
 */
namespace Pexlor.Benchmarks;

/// <summary>Names what keeps changing on a screen that should stand still.</summary>
internal static class Unrest
{
    private const double Seconds = 2;
    private const int MostNamed = 8;

    public static string Find(Hands hands)
    {
        var changes = new Dictionary<Node, int>();
        var seen = Looks();
        for (var until = Clock.RealTime + Seconds; Clock.RealTime < until;)
        {
            hands.Frame();
            var now = Looks();
            // The union includes nodes that have just appeared or vanished; the side that lacks
            // one yields the default look.
            foreach (var node in now.Keys.Union(seen.Keys).Where(node => now.GetValueOrDefault(node) != seen.GetValueOrDefault(node)))
            {
                changes[node] = changes.GetValueOrDefault(node) + 1;
            }

            seen = now;
        }

        // The most restless nodes come first, and the text is empty if nothing changed.
        return string.Join(", ", changes.OrderByDescending(change => change.Value).Take(MostNamed).Select(change => $"{change.Key.Path} × {change.Value}"));
    }

    private static Dictionary<Node, (int Version, float Alpha, Rect Bounds)> Looks() => Scene.All()
        .Where(node => node.IsActive && node.Get<Graphic>() is not null)
        .ToDictionary(node => node, node => (node.Get<Graphic>()!.Version, node.Get<Graphic>()!.Alpha, node.PixelBounds));
}
