/*
 * Paints a rosette from the outer ring inwards, so smaller rings lie over larger ones, and ends
 * with a disc in the middle. Petal count, petal shape and first colour are random, and the finish
 * comes from the caller.
 */
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Folk ornament, for china, tiles and cloth.</summary>
internal static class Ornaments
{
    /// <summary>Rings of petals, leaves and beads round the origin, different every time.</summary>
    public static void FolkRosette(this Easel e, float radius, IReadOnlyList<Rgb> colours, Finish finish, int rings = 3)
    {
        int count = e.Pick([8, 8, 12]);
        int first = e.Roll(colours.Count);
        for (int ring = 0; ring < rings; ring++)
        {
            // For a radius of 52 and three rings this gives 52, 37.8 and 23.6.
            float reach = radius * (1 - 0.82f * ring / rings);
            var petal = e.Chance(0.5f) ? Leaf(reach, reach * 4.4f / count) : Petal(reach, reach * 4f / count);
            var colour = colours[(first + ring) % colours.Count];
            // Two places on from the main colour, so it takes at least three colours for the
            // accent to stand out.
            var accent = colours[(first + ring + 2) % colours.Count];
            e.Around(count, _ =>
            {
                e.Fill(petal, colour, finish);
                e.Fill(petal.Moved(0, -reach * 0.56f, 0.32f), accent, finish);
                e.Fill(Circle(Heading(180f / count) * reach * 0.95f, reach * 0.05f), accent, finish);
            }, ring * 0.5f);
        }

        e.Fill(Circle(0, 0, radius * 0.13f), colours[(first + rings) % colours.Count], finish);
    }
}
