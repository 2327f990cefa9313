namespace Pexlor.Engine;

/// <summary>One shaped glyph. <paramref name="Index"/> is its first character in the text; lengths are in ems, y down.</summary>
/// <param name="IsReversed">Whether it stands to the left of the one before it, as in Hebrew and Arabic.</param>
internal readonly record struct Glyph(FontFace Face, ushort Id, int Index, float Advance, SKPoint Offset, bool IsReversed);
