using System.Globalization;
using System.Text;
using HarfBuzzSharp;

namespace Pexlor.Engine;

/// <summary>A text turned into glyphs, each from a font that has it, independent of size and line breaks. A character that no font has is one dot.</summary>
public sealed class ShapedText
{
    private const int StandIn = '•';
    private static readonly Feature[] Tabular = [Feature.Parse("tnum")];
    private static readonly HarfBuzzSharp.Buffer Buffer = new();
    private readonly string language;
    private readonly int weight;
    private readonly float spacing;

    /// <param name="spacing">Extra room after each letter, as a share of the size.</param>
    /// <param name="language">A tag such as "ja" or "zh-Hant", which chooses the forms of Chinese characters.</param>
    public ShapedText(string value, int weight, float spacing = 0, string language = "en")
    {
        Value = value;
        this.language = language;
        this.weight = weight;
        this.spacing = spacing + Fonts.Thickening(weight);
        lock (Fonts.Gate)
        {
            var start = 0;
            FontFace? face = null;
            var isReversed = false;
            for (var at = 0; at < value.Length;)
            {
                var length = StringInfo.GetNextTextElementLength(value.AsSpan(at));
                var next = FaceFor(value.AsSpan(at, length));
                var turns = isReversed != RightToLeft.At(value, at, isReversed);
                // Figures are runs of their own: the tabular feature would also widen spaces, hyphens and full stops.
                if (face is not null && (next != face || turns || char.IsAsciiDigit(value[at]) != char.IsAsciiDigit(value[start])))
                {
                    Shape(face, start, at, isReversed);
                    start = at;
                }

                face = next;
                isReversed ^= turns;
                at += length;
            }

            if (face is not null)
            {
                Shape(face, start, value.Length, isReversed);
            }
        }
    }

    public string Value { get; }

    /// <summary>In the order in which they are read.</summary>
    internal List<Glyph> Glyphs { get; } = [];

    private FontFace FaceFor(ReadOnlySpan<char> letter)
    {
        var inter = Fonts.Inter(weight);
        Rune.DecodeFromUtf16(letter, out var character, out _);
        return inter.Has(character.Value) || Rune.IsControl(character) || Rune.GetUnicodeCategory(character) == UnicodeCategory.Format
            ? inter
            : Fonts.Fallback(character.Value, weight, language) ?? inter;
    }

    private void Shape(FontFace face, int start, int end, bool isReversed)
    {
        const float Em = FontFace.ShapingUnits;
        Buffer.ClearContents();
        Buffer.AddUtf16(Value, start, end - start);
        Buffer.Direction = isReversed ? Direction.RightToLeft : Direction.LeftToRight;
        Buffer.GuessSegmentProperties();
        face.Shaper.Shape(Buffer, char.IsAsciiDigit(Value[start]) ? Tabular : []);
        var infos = Buffer.GetGlyphInfoSpan();
        var places = Buffer.GetGlyphPositionSpan();
        for (var read = 0; read < infos.Length; read++)
        {
            var i = isReversed ? infos.Length - 1 - read : read;
            var index = (int)infos[i].Cluster;
            if (infos[i].Codepoint == 0 && !char.IsControl(Value[index]))
            {
                AddStandIn(index, isReversed);
                continue;
            }

            var advance = places[i].XAdvance == 0 || char.IsControl(Value[index]) ? 0 : (places[i].XAdvance / Em) + spacing;
            Glyphs.Add(new Glyph(face, (ushort)infos[i].Codepoint, index, advance, new SKPoint(places[i].XOffset / Em, -places[i].YOffset / Em), isReversed));
        }
    }

    // An emoji may be made of several characters, which share its place.
    private void AddStandIn(int index, bool isReversed)
    {
        var inter = Fonts.Inter(weight);
        if ((Glyphs.Count == 0 || Glyphs[^1].Index != index) && inter.Shaper.TryGetNominalGlyph(StandIn, out var dot))
        {
            var advance = (inter.Shaper.GetHorizontalGlyphAdvance(dot) / (float)FontFace.ShapingUnits) + spacing;
            Glyphs.Add(new Glyph(inter, (ushort)dot, index, advance, default, isReversed));
        }
    }
}
