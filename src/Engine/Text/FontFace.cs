using HarfBuzzSharp;
using SkiaSharp.HarfBuzz;

namespace Pexlor.Engine;

/// <summary>One typeface, ready for both shaping and drawing.</summary>
internal sealed class FontFace
{
    /// <summary>The shaper counts in whole numbers; this many make one em.</summary>
    public const int ShapingUnits = 4096;

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        Shaper = new Font(face);
        Shaper.SetScale(ShapingUnits, ShapingUnits);
        Shaper.SetFunctionsOpenType();
    }

    public SKTypeface Typeface { get; }

    public Font Shaper { get; }

    public bool Has(int character) => Shaper.TryGetNominalGlyph(character, out _);
}
