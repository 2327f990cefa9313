using System.Runtime.CompilerServices;

namespace Pexlor;

/// <summary>Presses pieces out of a picture: cut edge, bevel and a hair of shadow, at any density. Safe on any thread.</summary>
public sealed unsafe class PiecePress
{
    /// <summary>Pixels by which a piece reaches under its neighbour, so that the mat never shines through a seam.</summary>
    private const float Overlap = 0.35f;

    /// <summary>The rounded edge fades out, and so is wider than a flat band that looks as strong.</summary>
    private const float BevelSpread = 2.8f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    /// <summary>The picture, then its halves: a linear filter skips pixels when it shrinks by more than two.</summary>
    private readonly Lazy<Texture>[] levels = new Lazy<Texture>[4];

    public PiecePress(Texture picture, PieceLook look)
    {
        (Picture, Look) = (picture, look);
        levels[0] = new(picture);
        for (var level = 1; level < levels.Length; level++)
        {
            var larger = levels[level - 1];
            levels[level] = new(() => larger.Value.Scaled((larger.Value.Width + 1) / 2, (larger.Value.Height + 1) / 2));
        }
    }

    public Texture Picture { get; }

    public PieceLook Look { get; }

    /// <summary>The picture's own pixels to a board unit.</summary>
    public float Density => Picture.Width / PuzzleLayout.BoardSize.X;

    /// <summary>The copy of the picture that is best drawn at a density.</summary>
    public Texture PictureFor(float density) => levels[Math.Clamp((int)MathF.Log2(Density / density / 1.05f), 0, levels.Length - 1)].Value;

    public PieceFrame FrameOf(PiceDetails piece, float density, int turns) => PieceFrame.Around(piece, density, turns, HairWidth(density) + 1);

    /// <summary>Presses a piece into an image of its own, which the caller disposes.</summary>
    public PieceSprite Press(PiceDetails piece, float density, int turns)
    {
        var frame = FrameOf(piece, density, turns);
        using var bitmap = new SKBitmap(Texture.Format(frame.Size.Width, frame.Size.Height));
        Press(piece, frame, bitmap.GetPixels(), bitmap.RowBytes);
        bitmap.SetImmutable();
        return new PieceSprite(SKImage.FromBitmap(bitmap), SKRect.Create(frame.Size), frame.ToPiece);
    }

    /// <summary>Presses a piece into memory that begins at its frame's upper left corner.</summary>
    public void Press(PiceDetails piece, in PieceFrame frame, nint pixels, int rowBytes)
    {
        Print(frame, pixels, rowBytes);
        var edge = new Edge(
            Bevel: Math.Max(1.8f, Look.Bevel * BevelSpread * frame.Density),
            Line: Math.Max(0.15f, Look.Bevel * 0.25f * frame.Density),
            Hair: HairWidth(frame.Density));
        using var field = new RimField(piece._MaskSprite, frame, edge.Reach);
        for (var y = 0; y < frame.Size.Height; y++)
        {
            ShadeRow(field.Row(y), (uint*)(pixels + y * rowBytes), edge);
        }
    }

    private static Vector4 Opaque(SKColor color) => new(color.Blue, color.Green, color.Red, 255);

    private static float Opacity(SKColor color) => color.Alpha / 255f;

    private float HairWidth(float density) => Math.Max(1.2f, Look.Hair * density);

    private void Print(in PieceFrame frame, nint pixels, int rowBytes)
    {
        var picture = PictureFor(frame.Density);
        var place = Matrix3x2.CreateScale(PuzzleLayout.BoardSize / picture.Size)
            * Matrix3x2.CreateTranslation(-PuzzleLayout.BoardSize / 2)
            * frame.FromPicture;
        using var surface = SKSurface.Create(Texture.Format(frame.Size.Width, frame.Size.Height), pixels, rowBytes);
        using var shader = picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Smooth, place.ToSkia());
        using var paint = new SKPaint { Shader = shader };

        // Card shows where a picture is transparent.
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.DrawPaint(paint);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void ShadeRow(ReadOnlySpan<RimField.Sample> samples, uint* row, Edge edge)
    {
        var (light, dark, line, hair) = (Opaque(Look.Light), Opaque(Look.Dark), Opaque(Look.Line), Opaque(Look.Locked.Color));
        var (lightness, darkness) = (Opacity(Look.Light), Opacity(Look.Dark));
        var (lineOpacity, hairOpacity) = (Opacity(Look.Line), Opacity(Look.Locked.Color));
        var reach = edge.Reach;
        var inside = false;
        for (var x = 0; x < samples.Length; x++)
        {
            var sample = samples[x];
            inside ^= sample.Crosses;
            if (sample.Nearness == 0)
            {
                if (!inside)
                {
                    row[x] = 0;
                }

                continue;
            }

            var distance = reach - sample.Nearness / RimField.Steps;
            var depth = inside ? distance : -distance;
            var lit = sample.Lit / (float)sbyte.MaxValue;
            var color = new Vector4(row[x] & 255, (row[x] >> 8) & 255, (row[x] >> 16) & 255, 255);

            var slope = float.ClampNative(1 - depth / edge.Bevel, 0, 1);
            slope = slope * slope * (3 - 2 * slope) * lit;

            // No light reaches into the cut, which would turn it grey.
            var cut = float.ClampNative(edge.Line + 0.5f - float.MaxNative(depth, 0), 0, 1);
            color = slope > 0 ? Vector4.Lerp(color, light, slope * lightness * (1 - cut)) : Vector4.Lerp(color, dark, -slope * darkness);
            color = Vector4.Lerp(color, line, cut * lineOpacity);

            var shade = float.ClampNative(1 + depth / edge.Hair, 0, 1);
            var cover = float.ClampNative(depth + 0.5f + Overlap, 0, 1);
            color = Vector4.Lerp(hair * (shade * shade * hairOpacity * (0.55f - 0.45f * lit)), color, cover) + new Vector4(0.5f);
            row[x] = (uint)((int)color.X | ((int)color.Y << 8) | ((int)color.Z << 16) | ((int)color.W << 24));
        }
    }

    /// <summary>Widths in pixels: the bevel and half the cut line inside the outline, the shadow outside.</summary>
    private readonly record struct Edge(float Bevel, float Line, float Hair)
    {
        public float Reach => Math.Max(Bevel, Hair);
    }
}
