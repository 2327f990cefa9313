/*
 * Builds three kinds of boat on one shared hull. AddHull shapes the skin, stern, floor and rails
 * from length, beam, freeboard and floor height; the public methods then add benches, cabin, masts
 * or sails at coordinates chosen to fit those numbers. The waterline is height zero and X runs
 * from stern to bow. Changing the hull's measures in a method therefore means moving its fittings
 * too.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Boats, afloat at height zero with their bows to the right. Hulls take the tint.</summary>
internal static class Boats
{
    public static Model Rowing(float length = 4, float beam = 1.4f)
    {
        var m = new Model();
        AddHull(m, length, beam, 0.45f, 0.08f);
        foreach (var x in new[] { -0.28f, -0.03f, 0.2f })
        {
            // The foremost bench is narrower because the hull closes in towards the bow.
            m.Box(V(x * length, 0.3f, 0), 0.26f, 0.04f, beam * (x > 0.1f ? 0.56f : 0.8f), Substances.Wood(0xD8B078));
        }

        m.Rod(V(-length * 0.3f, 0.38f, 0.25f), V(length * 0.25f, 0.66f, -0.4f), 0.025f, 0xE0BC80);
        m.Blade(V(length * 0.2f, 0.64f, -0.34f), V(length * 0.36f, 0.74f, -0.53f), 0.16f, 0xE0BC80, 0, 0.3f);
        return m;
    }

    public static Model Sailing(params Pigment[] sail)
    {
        var m = new Model();
        AddHull(m, 6.5f, 2.2f, 0.7f, 0.6f);
        m.Cushion(V(-0.2f, 0.8f, 0), V(1.1f, 0.32f, 0.6f), Substances.White);
        var top = V(0.6f, 8.6f, 0);
        m.Rod(V(0.6f, 0.5f, 0), top + Up(0.5f), 0.06f, Substances.Timber);
        m.Rod(V(0.6f, 1.5f, 0), V(-2.9f, 1.5f, -0.5f), 0.05f, Substances.Timber);
        // Spans a triangle: u runs from tack to clew, and v draws both towards the masthead. The
        // belly is zero along u = 0, so that edge stays straight, and its last factor is sin(pi)
        // at v = 1, so the sail still meets in one point. At the foot that factor is about 0.45,
        // which leaves the lower edge curved.
        void Sail(Vector3 tack, Vector3 clew, Pigment[] colours) => m.Sheet(8, 10,
            Substances.Cloth(s => Cycle(colours, s.V * 7) * (Fract(s.V * 7) < 0.05f ? 0.7f : 1)),
            (u, v) => Mix(Mix(tack, clew, u), top, v) - V(u * 0.5f, 0, 0.7f * Sin(u * Pi)) * Sin(Pi * (0.15f + 0.85f * v)));
        Sail(V(0.55f, 1.6f, 0), V(-2.7f, 1.6f, -0.5f), sail);
        Sail(V(3.2f, 1.1f, 0), V(0.9f, 1.3f, -0.6f), [0xFBF4E4]);
        m.Rod(V(-3.1f, 0.8f, 0), top, 0.012f, 0xE0D8C8);
        m.Flat(0xE5383B, top + Up(0.5f), top + Up(0.15f), top + V(-0.9f, 0.3f, 0));
        return m;
    }

    public static Model Fishing(bool lit = false)
    {
        var m = new Model();
        AddHull(m, 8, 2.9f, 1.05f, 0.8f);
        m.Box(V(-1.2f, 0.8f, 0), 2, 1.9f, 1.6f, Substances.Planks(0.2f, true, 0xF6F0E2));
        m.Cushion(V(-1.2f, 2.72f, 0), V(1.25f, 0.09f, 1), Substances.Dyed, 0.2f);
        var pane = lit ? Substances.Glowing(0xFFA840, 1.4f) : Substances.Paint(0x284460, 0.9f);
        foreach (var offset in BothSides)
        {
            // The panes go right through the cabin and are 0.04 larger than it, so they stand out
            // 0.02 from either wall instead of sharing its surface.
            m.Box(V(-1.2f + offset * 0.45f, 1.85f, 0), 0.66f, 0.55f, 1.64f, pane);
            m.Box(V(-1.2f, 1.85f, offset * 0.37f), 2.04f, 0.55f, 0.56f, pane);
            foreach (var x in Every(1.2f, -2, 0.5f))
            {
                m.Egg(V(x, 0.7f, offset * 1.48f), V(0.16f, 0.27f, 0.16f), Substances.Paint(Pick<Pigment>([0xFF6A20, 0xF6F0E2, 0xFFC828])));
            }

            // Tilts the ring upright against the cabin wall. It is opened last because the frame
            // holds until the pass ends, and the panes and fenders need the boat's own frame.
            using var belt = m.At(V(-1.2f, 1.45f, offset * 0.85f), tilt: 90);
            m.Ring(Origin, 0.27f, 0.075f, Substances.Patterned(s => Fract(s.V * 4) < 0.5f ? 0xF04820 : 0xFFFFFF));
        }

        var top = V(1.2f, 6, 0);
        m.Rod(V(1.2f, 0.8f, 0), top, 0.08f, Substances.Wood(0xC8904C), 0.05f);
        m.Rod(V(1.2f, 2, 0), V(2.8f, 3.4f, 0), 0.05f, Substances.Wood(0xC8904C));
        m.Drum(V(-1.7f, 2.7f, 0.3f), 0.15f, 0.8f, Substances.Iron);
        Outdoors.Bunting(m, top, V(3.9f, 1.6f, 0), 0.2f, 0.3f);
        Outdoors.Bunting(m, top, V(-3.8f, 2.8f, 0), 0.2f, 0.3f);
        m.Rod(V(-3.7f, 0.8f, 0), V(-3.8f, 2.8f, 0), 0.04f, Substances.White);
        m.Lump(V(2.2f, 1, 0), V(0.7f, 0.4f, 0.6f), Substances.Mottled(0x1C6A60, 0x48B098, 18));
        m.Put(Outdoors.Barrel(), V(0.4f, 0.8f, -0.5f), 0.9f);
        return m;
    }

    private static void AddHull(Model m, float length, float beam, float freeboard, float floor)
    {
        // Half the width at t: about 0.71 of its full value at the stern, full at t = 0.375, then
        // closing towards the bow.
        float Half(float t) => beam / 2 * Pow(Sin(Pi * Mix(0.2f, 1, t)), 0.65f);
        // A rib angle of zero is the keel, at -0.3, and a quarter turn either way is the rail. The
        // rail rises from its lowest point at t = 0.4 to 1.24 times the freeboard at the stern and
        // 1.54 times at the bow. The t * t * t term pulls the keel back near the bow only, so the
        // stem slants.
        Vector3 Skin(float t, float rib) => V(
            (t - 0.5f) * length - Cos(rib) * length * 0.07f * t * t * t,
            Mix(freeboard * (1 + 1.5f * (t - 0.4f) * (t - 0.4f)), -0.3f, Pow(Cos(rib), 1.3f)),
            Half(t) * Sin(rib));
        // Grey factors leave the hue to the tint. Below 0.06 the hull is dark; above, measuring
        // from V = 0.5 gives both sides the same nine planks.
        var strakes = Substances.Dyed with
        {
            Pattern = s => (Pigment)0xFFFFFF * (s.P.Y < 0.06f ? 0.25f : 0.65f + 0.35f * Fract(Abs(s.V - 0.5f) * 18)),
        };
        m.Sheet(20, 14, strakes, (t, v) => Skin(t, (v - 0.5f) * Pi));
        // Closes the open stern with a flat face along the first rib.
        m.Flat(Substances.Dyed, [.. Every(0.1f, -0.5f, 0.5f).Select(v => Skin(0, v * Pi))]);
        // A low floor lies where the hull is already narrower, so it is drawn in further to stay
        // inside the skin.
        var inset = floor > 0.3f ? 0.93f : 0.76f;
        m.Sheet(20, 1, Substances.Stripes(26, 0xC8A068, 0xB08450), (t, v) =>
            V((t * 0.95f - 0.5f) * length, floor, (2 * v - 1) * Half(t) * inset));
        foreach (var side in BothSides)
        {
            m.Tube(20, Substances.White, t => Skin(t, side * Pi / 2), _ => 0.02f + freeboard * 0.055f);
        }

        // Joins the ends of both rails across the stern, with their thickness.
        m.Rod(Skin(0, -Pi / 2), Skin(0, Pi / 2), 0.02f + freeboard * 0.055f, Substances.White);
    }
}
