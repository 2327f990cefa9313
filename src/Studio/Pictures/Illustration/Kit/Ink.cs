/*
 * Wraps a function from point to colour, so that flat colours, gradients and patterns are all used
 * alike. The static members build an ink from nothing; the instance ones return a new ink that
 * asks the one they are called on for its colour and then alters it, so in a chain the last call
 * is applied last. No colour is worked out before At is called for a point.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

/// <summary>The colour of a surface at every point, in the units of whatever is being drawn.</summary>
internal sealed class Ink(Func<Vector2, Rgb> at)
{
    public Func<Vector2, Rgb> At { get; } = at;

    public static implicit operator Ink(Rgb colour) => new(_ => colour);

    public static implicit operator Ink(int hex) => (Rgb)hex;

    /// <summary>
    /// Needs two stops or more, as Rgb.Along also reads the stop after the chosen one. Beyond top
    /// and bottom the end colours carry on.
    /// </summary>
    public static Ink Down(float top, float bottom, params Rgb[] stops) => new(p => Rgb.Along((p.Y - top) / (bottom - top), stops));

    public static Ink Across(float left, float right, params Rgb[] stops) => new(p => Rgb.Along((p.X - left) / (right - left), stops));

    public static Ink Around(float x, float y, float radius, params Rgb[] stops) =>
        new(p => Rgb.Along(Vector2.Distance(p, new Vector2(x, y)) / radius, stops));

    /// <summary>Colours that wander into each other in patches of about this size.</summary>
    public static Ink Wash(float size, params Rgb[] stops) => new(p => Rgb.Along(0.5f + 0.8f * Clouds(p / size, 5), stops));

    public static Ink Wood(Rgb colour, bool upright = false, float seed = 0) => new(p =>
    {
        var (along, across) = upright ? (p.Y, p.X) : (p.X, p.Y);
        // Moves along the grain to another stretch of the noise, so that each seed gives a
        // different board.
        along += seed * 917;
        float rings = Fraction(across / 13 + 2.6f * Noise(along / 230, across / 45) + 0.25f * Noise(along / 35, across / 9));
        // Darkens slowly up to 0.8 of a ring, then fades quickly. It is 0 at both ends, so no seam
        // shows where Fraction wraps.
        float late = Step(0, 0.8f, rings) * Step(1, 0.8f, rings);
        return colour.Tone(0.06f - 0.15f * late + 0.07f * Noise(along / 26, across * 0.8f) + 0.08f * Noise(along / 300, across / 25));
    });

    public static Ink Stripes(float width, float degrees, params Rgb[] colours)
    {
        var direction = Heading(degrees);
        return new(p =>
        {
            // Counts in stripes and wraps after the last colour: with width 24 and six colours, 60
            // units along gives 2.5, the middle of the third stripe.
            float place = Fraction(Vector2.Dot(p, direction) / width / colours.Length) * colours.Length;
            // The last unit of a stripe blends into the next. The remainder keeps the index in
            // range if Fraction rounds up to 1.
            return colours[(int)place % colours.Length].To(colours[((int)place + 1) % colours.Length], Step(1 - 1 / width, 1, Fraction(place)));
        });
    }

    public static Ink Checks(float width, params Rgb[] colours)
    {
        var warp = Stripes(width, 90, colours);
        var weft = Stripes(width, 0, colours);
        return new(p => warp.At(p).To(weft.At(p), 0.5f));
    }

    /// <summary>Staggered rows of spots, or of little blossoms if they are given petals.</summary>
    public Ink Dotted(Rgb colour, float spacing, float radius, int petals = 0) => new(p =>
    {
        float row = p.Y / spacing / 0.87f;
        // Half of the row number shifts every other row by half a spacing.
        var offset = new Vector2(Fraction(p.X / spacing + Floor(row) / 2) - 0.5f, (Fraction(row) - 0.5f) * 0.87f) * spacing;
        float distance = offset.Length();
        if (petals == 0)
        {
            return At(p).To(colour, Step(0.5f, -0.5f, distance - radius));
        }

        // Swings between half the radius and all of it, once per petal.
        float reach = radius * (0.5f + 0.5f * Abs(Cos(Atan2(offset.X, offset.Y) * petals / 2)));
        return At(p).To(colour, Step(0.5f, -0.5f, distance - reach) * Step(-0.5f, 0.5f, distance - radius * 0.22f));
    });

    public Ink Mottled(float amount, float size) => new(p => At(p).Tone(amount * Clouds(p / size)));

    public Ink Streaked(float amount, float width, float height) => new(p => At(p).Tone(amount * Clouds(new Vector2(p.X / width, p.Y / height), 3)));

    public Ink Woven(float amount = 0.1f, float thread = 3) => new(p =>
    {
        float slubs = Noise(p.X / thread * 1.5f, p.Y / thread / 7) + Noise(p.X / thread / 7, p.Y / thread * 1.5f);
        return At(p).Tone(amount * 0.55f * (slubs + Sin(p.X * PI / thread) * Sin(p.Y * PI / thread)));
    });
}
