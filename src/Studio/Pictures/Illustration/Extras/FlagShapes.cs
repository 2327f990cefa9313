/*
 * Builds flags as text: each method returns a fragment of SVG, and callers join fragments into a
 * drawing. Later fragments paint over earlier ones, so the order of joining matters. Box, Disc,
 * Area and Line write single elements, and the others work out positions and build on them. Turned
 * and Around wrap shapes drawn about the origin in a moved and rotated group.
 */
namespace Pexlor.Studio.Illustration;

/// <summary>The few shapes that flags are made of, as SVG on a cloth of 64 by 43.</summary>
internal static class FlagShapes
{
    private const float Width = 64;
    private const float Height = 43;

    public static string Box(float x, float y, float width, float height, string colour) =>
        $"""<rect x="{x:0.##}" y="{y:0.##}" width="{width:0.##}" height="{height:0.##}" fill="{colour}"/>""";

    public static string Disc(float x, float y, float radius, string colour) => $"""<circle cx="{x:0.##}" cy="{y:0.##}" r="{radius:0.##}" fill="{colour}"/>""";

    public static string Area(string path, string colour) => $"""<path d="{path}" fill="{colour}"/>""";

    public static string Line(string path, string colour, float width) => $"""<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}"/>""";

    // Each band reaches to the far edge, so that no seam shows between two of them.
    public static string Rows(params string[] colours) => string.Concat(colours.Select((colour, i) => Box(0, Height * i / colours.Length, Width, Height, colour)));

    /// <summary>
    /// Three colours start at 0, 21.33 and 42.67, each as wide as the whole cloth. The overrun on
    /// the right has to be cut off by the surrounding drawing.
    /// </summary>
    public static string Columns(params string[] colours) => string.Concat(colours.Select((colour, i) => Box(Width * i / colours.Length, 0, Width, Height, colour)));

    /// <summary>
    /// With an odd count the first colour is also the last.
    /// </summary>
    public static string Stripes(int count, string first, string second) => Rows([.. Enumerable.Range(0, count).Select(i => i % 2 == 0 ? first : second)]);

    public static string Nordic(string colour, float width) => Line("M23 0V43M0 21.5H64", colour, width);

    /// <summary>
    /// The bite is painted, not cut, so ground must match what lies behind. For radius 10 it is a
    /// disc of 8.2 moved 2.7 right, which reaches past the edge and opens that side.
    /// </summary>
    public static string Crescent(float x, float y, float radius, string colour, string ground) => Disc(x, y, radius, colour) + Disc(x + (0.27f * radius), y, 0.82f * radius, ground);

    /// <summary>
    /// Straight sides of 0.7 of the width end in a half circle, so a shield 20 wide is 24 tall.
    /// </summary>
    public static string Shield(float middle, float top, float width, string colour) =>
        Area($"M{middle - (width / 2):0.##} {top}h{width}v{0.7f * width:0.##}a{width / 2} {width / 2} 0 0 1 {-width} 0z", colour);

    /// <summary>
    /// Five squares to a row is odd, so taking the even numbers alternates down the columns too: 13
    /// squares, with all four corners filled.
    /// </summary>
    public static string Chequers(float x, float y, float side, string colour) =>
        string.Concat(Enumerable.Range(0, 25).Where(i => i % 2 == 0).Select(i => Box(x + (i % 5 * side), y + (i / 5 * side), side, side, colour)));

    /// <summary>
    /// Corners alternate between the tip and the waist, 36 degrees apart for five points. With no
    /// turn the first tip points straight up; for radius 10 the next corner lies 2.35 right and
    /// 3.24 above the centre.
    /// </summary>
    public static string Star(float x, float y, float radius, string colour, float turn = 0, int points = 5, float waist = 0.4f) =>
        Area("M" + string.Join('L', Enumerable.Range(0, 2 * points).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn + (180f * i / points)));
            var reach = i % 2 == 0 ? radius : radius * waist;
            return $"{x + (reach * sin):0.##} {y - (reach * cos):0.##}";
        })) + "z", colour);

    /// <summary>Shapes drawn around the origin, turned about the middle of the cloth.</summary>
    public static string Turned(float degrees, string shapes) => $"""<g transform="translate(32 21.5) rotate({degrees})">{shapes}</g>""";

    /// <summary>
    /// Angles are whole degrees, multiplied before dividing so that rounding does not add up: seven
    /// copies stand at 0, 51, 102, 154 and so on.
    /// </summary>
    public static string Around(float x, float y, int count, string shapes) =>
        string.Concat(Enumerable.Range(0, count).Select(i => $"""<g transform="translate({x} {y}) rotate({360 * i / count})">{shapes}</g>"""));
}
