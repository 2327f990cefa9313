/*
 * Builds models of fruit, fruit slices and mint leaves. Each builder starts an empty Model, adds
 * turned bodies, balls, blades or stems to it and hands it back, so nothing is kept between calls.
 * The two slices share one drum builder and differ in the function that colours their top face.
 * The pumpkin and the method that finds points on its skin read the same outline and must agree on
 * the ribs.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Fruit, each of about radius one and resting on height zero.</summary>
internal static class Fruit
{
    /// <summary>
    /// X is the radius and Y the height, from the axis below to the axis above. Pumpkin turns it
    /// into the body and OnPumpkin searches it.
    /// </summary>
    private static readonly Vector3[] PumpkinSide = [V(0, 0.1f, 0), V(0.6f, 0.05f, 0), V(0.92f, 0.7f, 0), V(0.6f, 1.35f, 0), V(0, 1.25f, 0)];

    private static Substance Green { get; } = Substances.Leaf(0x4C9C30);

    public static Model Apple(Pigment skin, Pigment blush)
    {
        var m = new Model();
        var peel = Substances.Patterned(s =>
            Blend(skin, blush, Ramp(0.4f, 0.8f, Rough(s.P * V(5, 0.7f, 5)) * 0.6f + Wobble(s.P) * 0.4f)), 0.7f);
        m.Turned(Origin, peel, [(0, 0.15f), (0.45f, 0.03f), (0.9f, 0.6f), (1, 1.2f), (0.7f, 1.72f), (0.3f, 1.76f), (0, 1.5f)]);
        m.Bough(Substances.Timber, 0.04f, 0.055f, Up(1.5f), V(0.03f, 1.85f, 0), V(0.15f, 2.1f, 0));
        return m;
    }

    public static Model Citrus(Pigment colour, float length = 1)
    {
        var m = new Model();
        var peel = Substances.Paint(colour, 0.55f) with { Relief = p => 0.012f * Wobble(p * 16) };
        m.Egg(Up(0.9f), V(length, 0.9f, 0.9f), peel, 24);
        // A length over 1 gives a bulge of peel, as on a lemon: 1.3 puts radius 0.22 at x = 1.24.
        // Otherwise a small green stalk end sits there.
        m.Ball(V(length - 0.06f, 0.9f, 0), length > 1 ? 0.22f : 0.1f, length > 1 ? peel : Green);
        return m;
    }

    /// <summary>A slice of orange or lemon, lying flat.</summary>
    public static Model CitrusSlice(Pigment colour) => Slice(colour, (turn, reach) =>
        reach is > 0.82f and < 0.92f or < 0.09f || (reach < 0.9f && Abs(Fract(turn * 10) - 0.5f) * reach < 0.025f)
            ? 0xFFF0C8
            : colour * (0.7f + 0.5f * Wobble(turn * 130, reach * 6)));

    public static Model KiwiSlice() => Slice(0x7A5C30, (turn, reach) =>
        Abs(reach - 0.36f - 0.14f * Hash(Floor(turn * 28))) < 0.045f && Fract(turn * 28) < 0.5f
            ? 0x181008
            : Gradient(reach * 1.1f + 0.2f * Wobble(turn * 60, 0), 0xF8F8C8, 0xF0F4B0, 0x88B820, 0x70B020, 0x58A018));

    /// <summary>Stands on its leaves with its point up.</summary>
    public static Model Strawberry()
    {
        var m = new Model();
        // Distance from the middle of a seed's cell, with 13 cells around and 12 up. Odd rows
        // shift by half a cell, and because 13 is whole the pattern meets itself where U wraps.
        static float Seed(Spot s) => Hypot(Fract(s.U * 13 + Floor(s.V * 12) * 0.5f) - 0.5f, (Fract(s.V * 12) - 0.5f) * 0.6f);
        var skin = Substances.Patterned(s => Gradient(Seed(s) * 3.3f, 0xFFE060, 0xF0C040, 0x980810, 0xE81820), 0.8f);
        m.Turned(Origin, skin, [(0, 0.1f), (0.75f, 0.2f), (0.95f, 0.8f), (0.55f, 1.75f), (0, 2.15f)]);
        foreach (var turn in Steps(8))
        {
            m.Blade(Origin, Around(turn, 1.05f, 0.1f), 0.4f, Green, -0.1f);
        }

        return m;
    }

    public static Model Raspberry(Pigment colour)
    {
        var m = new Model();
        m.Egg(Up(0.85f), V(0.7f, 0.85f, 0.7f), colour * 0.4f);
        foreach (var t in Steps(64))
        {
            // Over 64 balls, 24.45 turns put each one 0.382 of a turn past the last, near the
            // golden angle, so they form no columns.
            m.Ball(Around(t * 24.45f, 0.78f * Pow(1 - t * t, 0.5f), 0.25f + t * 1.5f), 0.23f, Substances.Paint(Vary(colour), 0.7f));
        }

        return m;
    }

    public static Model Blueberry()
    {
        var m = new Model();
        m.Egg(Up(0.85f), V(1, 0.85f, 1), Substances.Mottled(0x283070, 0x6078B8, 1.5f, 0.4f));
        m.Ring(Up(1.65f), 0.25f, 0.09f, 0x1C2048, 5);
        return m;
    }

    public static Model Cherry()
    {
        var m = new Model();
        m.Turned(Origin, Substances.Paint(0xC80818, 0.9f), [(0, 0), (0.7f, 0.25f), (1, 1), (0.6f, 1.7f), (0, 1.6f)]);
        m.Bough(0x6C8C28, 0.06f, 0.07f, Up(1.5f), V(0.2f, 2.8f, 0), V(0.9f, 3.9f, 0));
        return m;
    }

    /// <summary>A bunch that lies on its side.</summary>
    public static Model Grapes(Pigment colour)
    {
        var m = new Model();
        foreach (var t in Steps(60))
        {
            var around = Around(t * 22.9f, 0.85f * Pow(1 - t, 0.6f));
            // X runs from -1.2 at the broad end towards 1.6 at the tip. The circle's X serves as
            // height, which lays the bunch down.
            m.Ball(V(t * t * 1.4f + t * 1.4f - 1.2f, 1 + around.X, around.Z), 0.3f, Substances.Paint(Vary(colour, 0.35f), 0.6f));
        }

        m.Blade(V(-1.3f, 1.5f, 0), V(-0.4f, 2.1f, 0.8f), 1.1f, Green);
        return m;
    }

    /// <summary>The point of a pumpkin's skin, or of a layer above it, that faces the eye at this place to the side and height.</summary>
    public static Vector3 OnPumpkin(float x, float y, float lift)
    {
        // Twenty halvings narrow the range to about 5e-7. They rely on height growing along this
        // stretch of the outline; a height outside it settles at the nearer end.
        float low = 0.25f, high = 0.75f;
        for (var i = 0; i < 20; i++)
        {
            var middle = (low + high) / 2;
            (low, high) = Model.Through(PumpkinSide, middle).Y < y ? (middle, high) : (low, middle);
        }

        var radius = Model.Through(PumpkinSide, low).X;
        // Turn 0.75 faces the eye. The clamp keeps Asin within its domain and holds the turn
        // between about 0.55 and 0.95.
        var turn = 0.75f + MathF.Asin(Math.Clamp(x / radius, -0.95f, 0.95f)) / Tau;
        // Repeats the 11 ribs of depth 0.13 that Pumpkin passes to Turned; change both together or
        // the layer leaves the skin.
        return Around(turn, radius * (1 + 0.13f * Abs(Sin(turn * 11 * Pi))) + lift, y);
    }

    /// <summary>The skin takes the tint.</summary>
    public static Model Pumpkin()
    {
        var m = new Model();
        var skin = Substances.Dyed with { Pattern = s => (Pigment)0xFFFFFF * (0.5f + 0.5f * Pow(Abs(Sin(s.U * 11 * Pi)), 0.5f)) };
        m.Turned(Origin, skin, [.. PumpkinSide.Select(point => (point.X, point.Y))], 11, 0.13f);
        m.Bough(0x5C6430, 0.14f, 0.07f, Up(1.2f), V(0.03f, 1.55f, 0), V(0.25f, 1.75f, 0));
        return m;
    }

    public static Model Mint()
    {
        var m = new Model();
        var leaf = Green with { Pattern = s => Blend(0x38902C, 0x88C850, Fract(s.V * 6 - Abs(s.U - 0.5f) * 4)) };
        foreach (var turn in Steps(3))
        {
            m.Blade(Origin, Around(turn * 0.8f, 1.3f, 0.4f), 0.75f, leaf, steps: 8);
        }

        return m;
    }

    private static Model Slice(Pigment rind, Func<float, float, Pigment> flesh)
    {
        var m = new Model();
        // The top face lies at 0.16, so the limit just below it leaves the side and underside as
        // rind. 1 - V gives the reach, 0 in the middle and 1 at the rim.
        m.Drum(Origin, 1, 0.16f, Substances.Patterned(s => s.P.Y < 0.159f ? rind : flesh(s.U, 1 - s.V), 0.7f) with { Glow = 0.06f });
        return m;
    }
}
