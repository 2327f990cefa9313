using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

/// <summary>How a shape takes the light, which always comes from the upper left.</summary>
internal sealed record Finish
{
    public static readonly Finish Flat = new();
    public static readonly Finish Paper = new() { Rounding = 1, Depth = 0.5f, Lift = 3 };
    public static readonly Finish Plank = new() { Rounding = 2, Depth = 0.8f, Lift = 7 };
    public static readonly Finish Enamel = new() { Rounding = 3, Gloss = 0.7f, Lift = 4 };
    public static readonly Finish Soft = new() { Rounding = 999, Depth = 0.85f, Lift = 5 };
    public static readonly Finish Cushion = Soft with { Rounding = 16, Lift = 8 };
    public static readonly Finish Glossy = Soft with { Depth = 1, Gloss = 0.8f };
    public static readonly Finish Metal = Glossy with { Mirror = 1, Lift = 4 };

    /// <summary>How far in from the outline the surface curves. Beyond the shape's own thickness it is wholly round.</summary>
    public float Rounding { get; init; }

    /// <summary>How steep the curve gets; below 0 the surface is hollow.</summary>
    public float Depth { get; init; } = 1;

    public float Gloss { get; init; }

    public float Mirror { get; init; }

    /// <summary>The height above what lies behind, which sets the cast shadow.</summary>
    public float Lift { get; init; }

    /// <summary>The depth of a recess, whose rim shades what is inside.</summary>
    public float Recess { get; init; }

    public float Opacity { get; init; } = 1;

    /// <summary>Softens the outline by this much.</summary>
    public float Blur { get; init; }

    /// <summary>A slope of the surface at each point, added to the rounding.</summary>
    public Func<Vector2, Vector2>? Slope { get; init; }

    public static Finish Sunk(float depth) => new() { Recess = depth };

    public static Finish Faint(float opacity, float blur = 0) => new() { Opacity = opacity, Blur = blur };

    public Finish Lifted(float lift) => this with { Lift = lift };

    public Finish Rough(float amount, float size) =>
        this with { Slope = p => amount * new Vector2(Clouds(p / size, 3), Clouds(p / size + new Vector2(31, 7), 3)) };

    /// <summary>The colour of a surface whose normal leans by <paramref name="lean"/> from the viewer.</summary>
    public Rgb Light(Rgb colour, Vector2 lean)
    {
        float steepness = lean.LengthSquared();
        if (steepness > 0.98f)
        {
            lean *= Sqrt(0.98f / steepness);
            steepness = 0.98f;
        }

        var normal = new Vector3(lean, Sqrt(1 - steepness));
        float facing = Vector3.Dot(normal, new Vector3(-0.46f, -0.56f, 0.69f)) - 0.69f;
        float bounce = Step(0.62f, 1, 0.55f * lean.X + 0.83f * lean.Y);
        var lit = colour.Tone(facing * (facing > 0 ? 0.75f : 0.68f)) + colour * (bounce * 0.16f);
        if (Mirror > 0)
        {
            lit = lit.Tone(Mirror * 0.3f * Sin(facing * 9 + lean.X * 2));
        }

        if (Gloss == 0)
        {
            return lit;
        }

        float aim = Vector3.Dot(normal, new Vector3(-0.35f, -0.43f, 0.832f));
        float gleam = 0.8f * Step(0.972f, 0.992f, aim) + 0.2f * Step(0.85f, 1, aim) + 0.14f * steepness * steepness * steepness;
        return lit.To(new Rgb(1.06f, 1.05f, 1.02f), Min(1, gleam * Gloss));
    }
}
