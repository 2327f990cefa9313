using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Pexlor;

/// <summary>For each pixel of a piece's frame, how near the outline is and how the edge there faces the light.</summary>
internal sealed unsafe class RimField : IDisposable
{
    /// <summary>Nearness is kept in this many steps to the pixel.</summary>
    public const float Steps = 128;

    private const int MostLinesPerCurve = 32;

    /// <summary>Towards the light, which stands at the upper left.</summary>
    private static readonly Vector2 Light = Vector2.Normalize(new Vector2(-0.8f, -1));

    private readonly Sample* samples;
    private readonly int width;
    private readonly int height;
    private readonly float reach;
    private readonly float outwards;

    /// <param name="reach">The pixels on either side of the outline that are measured.</param>
    public RimField(PieceMask mask, in PieceFrame frame, float reach)
    {
        (width, height, this.reach) = (frame.Size.Width, frame.Size.Height, reach);
        samples = (Sample*)NativeMemory.Alloc((nuint)(width * height), (nuint)sizeof(Sample));
        new Span<Sample>(samples, width * height).Clear();

        Span<Vector2> points = stackalloc Vector2[mask.Curves.Length];
        var toPixels = Matrix3x2.CreateScale(1, -1) * frame.FromPiece;
        for (var index = 0; index < points.Length; index++)
        {
            points[index] = Vector2.Transform(mask.Curves[index], toPixels);
        }

        // A mirrored cut runs the other way round.
        var area = 0f;
        for (var index = 1; index < points.Length; index++)
        {
            area += points[index - 1].X * points[index].Y - points[index].X * points[index - 1].Y;
        }

        outwards = MathF.Sign(area);

        points[^1] = points[0];
        for (var index = 0; index + 3 < points.Length; index += 3)
        {
            TraceCurve(points[index], points[index + 1], points[index + 2], points[index + 3]);
        }
    }

    public ReadOnlySpan<Sample> Row(int y) => new(samples + y * width, width);

    public void Dispose() => NativeMemory.Free(samples);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void TraceCurve(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var length = Vector2.Distance(a, b) + Vector2.Distance(b, c) + Vector2.Distance(c, d);
        var lines = Math.Clamp((int)(MathF.Sqrt(length) * 1.3f), 2, MostLinesPerCurve);
        var from = a;
        for (var line = 1; line <= lines; line++)
        {
            var t = (float)line / lines;
            var u = 1 - t;
            var to = line == lines ? d : u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d;
            MarkCrossings(from, to);
            Measure(from, to);
            from = to;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void MarkCrossings(Vector2 from, Vector2 to)
    {
        var first = Math.Max(0, (int)MathF.Ceiling(Math.Min(from.Y, to.Y) - 0.5f));
        var end = Math.Min(height, (int)MathF.Ceiling(Math.Max(from.Y, to.Y) - 0.5f));
        for (var y = first; y < end; y++)
        {
            var x = float.Lerp(from.X, to.X, (y + 0.5f - from.Y) / (to.Y - from.Y));
            samples[y * width + Math.Clamp((int)MathF.Ceiling(x - 0.5f), 0, width - 1)].Crosses ^= true;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Measure(Vector2 from, Vector2 to)
    {
        var line = to - from;
        var squared = line.LengthSquared();
        if (squared < 1e-8f)
        {
            return;
        }

        var lit = (sbyte)(sbyte.MaxValue * outwards * Vector2.Dot(new Vector2(line.Y, -line.X), Light) / MathF.Sqrt(squared));
        var perLength = line / squared;
        var min = Vector2.Max(Vector2.Min(from, to) - new Vector2(reach - 0.5f), Vector2.Zero);
        var max = Vector2.Min(Vector2.Max(from, to) + new Vector2(reach - 0.5f), new Vector2(width - 1, height - 1));
        var (left, right, bottom) = ((int)min.X, (int)max.X, (int)max.Y);
        for (var y = (int)min.Y; y <= bottom; y++)
        {
            var row = samples + y * width;
            var down = y + 0.5f - from.Y;
            for (var x = left; x <= right; x++)
            {
                var across = x + 0.5f - from.X;
                var along = float.ClampNative(across * perLength.X + down * perLength.Y, 0, 1);
                var (dx, dy) = (across - line.X * along, down - line.Y * along);
                var nearness = float.ConvertToIntegerNative<int>((reach - MathF.Sqrt(dx * dx + dy * dy)) * Steps);
                if (nearness > row[x].Nearness)
                {
                    (row[x].Nearness, row[x].Lit) = ((ushort)nearness, lit);
                }
            }
        }
    }

    public struct Sample
    {
        /// <summary>The reach less the distance to the outline; 0 beyond the reach.</summary>
        public ushort Nearness;

        /// <summary>From 127, where the nearest edge faces the light, to -127.</summary>
        public sbyte Lit;

        /// <summary>The outline passes between this pixel and the one to its left.</summary>
        public bool Crosses;
    }
}
