using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Signs whose letters are bent from rods, facing the eye.</summary>
internal static class Lettering
{
    /// <summary>The strokes of each letter: runs of points in a square, from the lower left corner.</summary>
    private static readonly Dictionary<char, (float X, float Y)[][]> Letters = new()
    {
        ['A'] = [[(0, 0), (0.45f, 1), (0.9f, 0)], [(0.18f, 0.38f), (0.72f, 0.38f)]],
        ['D'] = [[(0, 0), (0, 1), (0.45f, 0.97f), (0.78f, 0.75f), (0.85f, 0.5f), (0.78f, 0.25f), (0.45f, 0.03f), (0, 0)]],
        ['E'] = [[(0.75f, 0), (0, 0), (0, 1), (0.75f, 1)], [(0, 0.52f), (0.6f, 0.52f)]],
        ['H'] = [[(0, 0), (0, 1)], [(0.85f, 0), (0.85f, 1)], [(0, 0.5f), (0.85f, 0.5f)]],
        ['I'] = [[(0.4f, 0), (0.4f, 1)]],
        ['N'] = [[(0, 0), (0, 1), (0.85f, 0), (0.85f, 1)]],
        ['R'] = [[(0, 0), (0, 1), (0.5f, 0.98f), (0.78f, 0.86f), (0.78f, 0.64f), (0.5f, 0.52f), (0, 0.5f)], [(0.4f, 0.5f), (0.82f, 0)]],
        ['V'] = [[(0, 1), (0.45f, 0), (0.9f, 1)]],
        ['7'] = [[(0, 1), (0.85f, 1), (0.3f, 0)]],
    };

    /// <summary>Writes from a lower left corner on; a letter is <paramref name="size"/> high and takes a little less in width.</summary>
    public static void Write(Model m, string text, Vector3 corner, float size, float thickness, Substance ink)
    {
        foreach (var letter in text)
        {
            foreach (var stroke in Letters[letter])
            {
                foreach (var (from, to) in stroke.Zip(stroke.Skip(1)))
                {
                    m.Rod(corner + V(from.X * size * 0.68f, from.Y * size, 0), corner + V(to.X * size * 0.68f, to.Y * size, 0), thickness, ink, sides: 6);
                    m.Ball(corner + V(to.X * size * 0.68f, to.Y * size, 0), thickness, ink, 6);
                }
            }

            corner += V(size * 0.94f, 0, 0);
        }
    }
}
