/*
 * Builds larger structures from boxes, drums, sheets and turned outlines. The builders of whole
 * structures return a new Model, while Pyramid and Arch add to one that the caller passes, and
 * serve the others as roofs and openings. Repeated sides and sails are drawn in a frame that At
 * opens and turns for each pass, and it must close before the next pass begins. Several structures
 * start below height zero, which keeps them rooted where the ground dips.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Towers, mills and bridges.</summary>
internal static class Landmarks
{
    /// <summary>
    /// Foot is the middle of the eaves. The corners go round in order and the last wraps to the
    /// first, giving four triangles that meet at the peak; a white board closes the underside.
    /// </summary>
    public static void Pyramid(Model m, Vector3 foot, float halfWidth, float halfDepth, float height, Substance roof)
    {
        Vector3[] corners = [V(-halfWidth, 0, -halfDepth), V(halfWidth, 0, -halfDepth),
            V(halfWidth, 0, halfDepth), V(-halfWidth, 0, halfDepth)];
        for (var i = 0; i < 4; i++)
        {
            m.Flat(roof, foot + corners[i], foot + corners[(i + 1) % 4], foot + Up(height));
        }

        m.Box(foot - Up(0.15f), halfWidth * 2 - 0.1f, 0.15f, halfDepth * 2 - 0.1f, Substances.White);
    }

    /// <summary>A doorway or opening with a round head, to be set a little proud of its wall.</summary>
    public static void Arch(Model m, Vector3 foot, float width, float height, Substance substance)
    {
        // The head's centre lies half a width below the top: 1.1 by 2.7 puts it at 2.15 with
        // radius 0.55. Height must be at least half the width. The arc runs right to left,
        // continuing the outline from the right foot.
        var head = Every(0.05f, 0, 0.5f).Select(turn => foot + Up(height - width / 2) + Dial(turn, width / 2));
        m.Flat(substance, [foot - V(width / 2, 0, 0), foot + V(width / 2, 0, 0), .. head]);
    }

    /// <summary>A clock tower, twenty metres up to its spire or onion dome.</summary>
    public static Model ClockTower(Substance wall, Substance roof, bool onion = false, float glow = 0)
    {
        var m = new Model();
        m.Box(Up(-8), 4.4f, 28, 4.4f, wall);
        foreach (var level in new[] { 6, 11.5f, 15.6f, 19.75f })
        {
            m.Box(Up(level), 4.8f, 0.3f, 4.8f, Substances.White);
        }

        foreach (var side in Steps(4))
        {
            using var turned = m.At(Origin, side * 360);
            foreach (var foot in new[] { V(-0.9f, 16.3f, -2.22f), V(0.9f, 16.3f, -2.22f), V(0, 7.5f, -2.22f), V(0, 2, -2.22f) })
            {
                Arch(m, foot, 1.1f, 2.7f, glow > 0 ? Substances.Glowing(0xFFB050, glow) : 0x2A2630);
            }

            // After the tilt, local height points out of the wall, so 0.1, 0.12 and 0.15 place the
            // face, marks and hands one in front of another.
            using var dial = m.At(V(0, 13.7f, -2.2f), tilt: -90);
            m.Drum(Origin, 1.4f, 0.1f, Substances.Glowing(0xFFF2D0, glow * 0.6f));
            m.Ring(Up(0.1f), 1.42f, 0.11f, Substances.Gold);
            foreach (var hour in Steps(12))
            {
                m.Rod(Around(hour, 1, 0.12f), Around(hour, 1.25f, 0.12f), 0.05f, Substances.Iron);
            }

            m.Rod(Up(0.15f), Around(0.08f, 1.05f, 0.15f), 0.06f, Substances.Iron);
            m.Rod(Up(0.15f), Around(0.42f, 0.75f, 0.15f), 0.08f, Substances.Iron);
        }

        if (onion)
        {
            m.Turned(Up(20), roof, [(1.8f, 0), (2.6f, 1.5f), (2, 3), (0.6f, 4.3f), (0.75f, 5.2f), (0.05f, 7)], 12);
        }
        else
        {
            Pyramid(m, Up(20.1f), 2.6f, 2.6f, 7, roof);
        }

        // The onion ends at 20 + 7 and the pyramid at 20.1 + 7, so one ball fits either roof.
        m.Ball(Up(27.2f), 0.35f, Substances.Gold);
        return m;
    }

    /// <summary>A ribbed dome of radius one on a drum with windows.</summary>
    public static Model Dome(Substance wall, Substance roof)
    {
        var m = new Model();
        m.Drum(Up(-3), 1, 3.7f, wall);
        m.Ring(Up(-0.03f), 1.02f, 0.05f, Substances.White);
        m.Ring(Up(0.7f), 1.02f, 0.05f, Substances.White);
        m.Turned(Up(0.7f), roof, [(0.97f, 0), (0.9f, 0.42f), (0.6f, 0.82f), (0.02f, 1.03f)], 16, 0.03f);
        m.Turned(Up(1.68f), Substances.White, [(0.13f, 0), (0.1f, 0.2f), (0.14f, 0.26f), (0.01f, 0.5f)]);
        foreach (var turn in Steps(10))
        {
            using var turned = m.At(Origin, turn * 360);
            Arch(m, V(0, 0.12f, -1.005f), 0.2f, 0.44f, 0x26344C);
            Arch(m, V(0, -0.7f, -1.005f), 0.2f, 0.5f, 0x26344C);
            // This place is about 18 degrees round the drum, half of the 36 between openings, so
            // the rod falls midway.
            m.Rod(V(0.32f, -3, -0.98f), V(0.32f, 0.7f, -0.98f), 0.05f, Substances.White);
        }

        return m;
    }

    /// <summary>A smock mill with its gallery, about twenty metres to the tip of a sail.</summary>
    public static Model Windmill(Pigment cap)
    {
        var m = new Model();
        var thatch = Substances.Patterned(s => Blend(0x6A5236, 0xB4965E, Wobble(s.U * 200, s.V * 9) * 0.6f + Fract(s.V * 12) * 0.4f));
        m.Drum(Up(-2), 3.8f, 6, Substances.Stones(0x9A4A32, 0xC8784C, 0.35f), 3.4f);
        m.Drum(Up(4), 3.2f, 8.5f, thatch, 1.9f, 8);
        m.Turned(Up(12.4f), Substances.Paint(cap), [(2.25f, 0), (2.1f, 1), (1.2f, 2.2f), (0.02f, 2.7f)], 14);
        m.Drum(Up(3.9f), 5, 0.2f, Substances.Timber);
        foreach (var turn in Steps(12))
        {
            // Each rail ends a twelfth of a turn on, where the next begins, so twelve close the
            // ring. Height 4.1 is the top of the gallery floor.
            Outdoors.Railing(m, Around(turn, 4.9f, 4.1f), Around(turn + 1 / 12f, 4.9f, 4.1f), 1, 0.5f, 0.09f, Substances.White);
            m.Beam(Around(turn, 3.5f, 1.8f), Around(turn, 4.8f, 3.9f), 0.14f, Substances.White);
        }

        foreach (var (foot, height) in new[] { (V(0, 0, -3.72f), 2.4f), (V(0, 4.2f, -3.2f), 2), (V(0, 8, -2.62f), 1.2f) })
        {
            Arch(m, foot, 1.3f, height + 0.15f, Substances.White);
            Arch(m, foot - V(0, 0, 0.03f), 1, height, cap);
        }

        m.Rod(Up(13), V(0, 13.3f, -3.8f), 0.35f, 0xC8302A, 0.2f);
        foreach (var turn in Steps(4))
        {
            // Each sail is drawn upright from the hub and then rolled into place; the 36 shifts
            // all four together.
            using var sail = m.At(V(0, 13.3f, -3.5f), tilt: 10, roll: 36 + turn * 360);
            m.Box(Origin, 0.26f, 9, 0.26f, Substances.Timber);
            m.Flat(Substances.Leaf(0xF6E8CC), V(0.1f, 2, 0.1f), V(1.85f, 2, 0.1f), V(1.85f, 8.9f, 0.1f), V(0.1f, 8.9f, 0.1f));
            foreach (var y in Every(0.58f, 1.9f, 9))
            {
                m.Box(V(0.75f, y, 0), 2.3f, 0.08f, 0.08f, Substances.Timber);
            }

            m.Box(V(1.9f, 1.9f, 0), 0.09f, 7.1f, 0.09f, Substances.White);
        }

        return m;
    }

    /// <summary>Stone arches across the picture, with the road at height zero.</summary>
    public static Model Viaduct(int arches, float span, float height, float depth, Pigment stone)
    {
        var m = new Model();
        var wall = Substances.Stones(stone * 0.6f, stone * 1.15f, 0.1f + span * 0.035f);
        // With span 10 the radius is 4.1 and the arc springs from -5.4, so its crown lies at -1.3
        // and leaves masonry under the road.
        float radius = span * 0.41f, spring = -radius - span * 0.13f;
        Vector3 Curve(float turn, float z) => Dial(turn, radius, z) + Up(spring);
        for (var arch = 0; arch < arches; arch++)
        {
            // Dividing by 2f keeps halves, so four arches start at -1.5 spans and the row stays
            // centred.
            using var frame = m.At(V((arch - (arches - 1) / 2f) * span, 0, 0));
            m.Sheet(16, 1, wall, (u, v) => Curve(u / 2, (v - 0.5f) * depth));
            foreach (var side in BothSides)
            {
                var z = side * depth / 2;
                // Half a pier, 0.09 of the span wide, between the arc's foot and the edge of this
                // arch. The neighbouring arch adds the other half.
                m.Box(V(side * (span / 2 + radius) / 2, -height, 0), span / 2 - radius, height, depth, wall);
                // Fills the wall above the arc: one edge follows the curve, and the other keeps
                // its x and z but lies at height zero.
                m.Sheet(16, 1, wall, (u, v) => v == 0 ? Curve(u / 2, z) : Curve(u / 2, z) with { Y = 0 });
                foreach (var turn in Every(1 / 36f, 0, 0.5f))
                {
                    // At the crown, turn 0.25, the roll is 0 and the stone stands upright; at turn
                    // 0 it is -90, so each stone points away from the arc's centre.
                    using var wedge = m.At(Curve(turn, z), roll: turn * 360 - 90);
                    m.Box(Up(-0.02f), radius * 0.16f, span * 0.07f, 0.2f, Vary(Blend(stone, 0xF0E4CC, 0.5f)));
                }
            }
        }

        m.Box(Origin, arches * span, 0.25f, depth + 0.5f, Substances.Plaster(Blend(stone, 0xF0E4CC, 0.4f)));
        return m;
    }

    /// <summary>A humped wooden footbridge across the picture.</summary>
    public static Model Footbridge(float span, Substance paint)
    {
        var m = new Model();
        // The negative sag makes the curve rise, by 1.6 for a span of 10. Deck, rails and posts
        // all use it, so they bend together.
        Vector3 Deck(float t, float z) => Hanging(V(-span / 2, 0, z), V(span / 2, 0, z), -span * 0.16f, t);
        m.Sheet(24, 1, Substances.Stripes(50, 0x9A7650, 0x7A5A3C), (u, v) => Deck(u, v * 2 - 1));
        foreach (var side in BothSides)
        {
            foreach (var (level, radius) in new[] { (-0.08f, 0.17f), (0.5f, 0.05f), (0.95f, 0.075f) })
            {
                m.Tube(24, paint, t => Deck(t, side) + Up(level), _ => radius);
            }

            foreach (var t in Every(0.1f, 0, 1))
            {
                // Posts near the ends reach 3 farther down as piles, and the middle stays open.
                // Foot and length change together, so the tops stay 1.15 above the deck.
                var pile = t is < 0.25f or > 0.75f ? 3 : 0;
                m.Box(Deck(t, side) - Up(pile), 0.15f, 1.15f + pile, 0.15f, paint);
                m.Ball(Deck(t, side) + Up(1.24f), 0.11f, Substances.Gold);
            }
        }

        return m;
    }

    public static Model Pagoda(int tiers, float glow = 0)
    {
        var m = new Model();
        var roof = Substances.Patterned(s => Blend(0x24484C, 0x5A8C88, Abs(Sin(s.U * 70))), 0.4f);
        var red = Substances.Paint(0xD0381F);
        m.Box(Up(-4), 8, 4.3f, 8, Substances.Stones(0x8A867C, 0xC0B8A8, 0.6f));
        for (var tier = 0; tier < tiers; tier++)
        {
            // Half the tier's width, which stays positive for up to nine tiers. The roof's inner
            // edge, top, lies 0.06 inside the next tier's wall, or at 0 to close the last roof in
            // a point.
            var half = 2.8f - tier * 0.34f;
            var top = tier == tiers - 1 ? 0 : half - 0.4f;
            // U runs along the eave and v from the eave to the inner edge, climbing from 2.5 to 4.
            // The cubic term lifts the eave's corners by 0.7 and fades towards its middle and up
            // the slope.
            Vector3 Slope(float u, float v) =>
                V(2 * u - 1, 0, -1) * Mix(half + 1.9f, top, v) + Up(2.5f + 1.5f * v * v + 0.7f * Pow(Abs(2 * u - 1), 3) * (1 - v));
            m.Box(Up(tier * 3.3f), half * 2, top > 0 ? 3.3f : 2.6f, half * 2, Substances.Glowing(glow > 0 ? 0xFFB058 : 0xF6EAD0, glow));
            foreach (var side in Steps(4))
            {
                using var turned = m.At(Up(tier * 3.3f), side * 360);
                m.Sheet(12, 5, roof, Slope);
                m.Tube(12, red, u => Slope(u, 0) - Up(0.08f), _ => 0.11f);
                m.Ball(Slope(0, 0) - Up(0.35f), 0.2f, Substances.Gold);
                foreach (var x in Every(half / 2, -half, half))
                {
                    m.Box(V(x, 0, -half), 0.26f, 2.7f, 0.26f, red);
                }

                Outdoors.Railing(m, V(-half - 0.4f, 0.3f, -half - 0.4f), V(half + 0.4f, 0.3f, -half - 0.4f), 0.9f, 0.4f, 0.1f, red);
            }
        }

        // The last roof peaks at 0.7 above this start, so the rod is rooted inside it.
        m.Rod(Up(tiers * 3.3f), Up(tiers * 3.3f + 4.5f), 0.14f, Substances.Gold, 0.03f);
        foreach (var t in Steps(5))
        {
            m.Ring(Up(tiers * 3.3f + 1.3f + t * 2.2f), 0.4f - t * 0.25f, 0.08f, Substances.Gold, 12);
        }

        return m;
    }
}
