namespace Pexlor.Engine;

/// <summary>The range of glyphs on one line, and its width in units.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);
