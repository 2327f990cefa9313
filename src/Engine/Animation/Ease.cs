namespace Pexlor.Engine;

/// <summary>The pace of a motion: "In" starts slowly, "Out" ends slowly.</summary>
public enum Ease
{
    QuadOut, QuadIn, QuadInOut, Linear, CubicOut, CubicIn, CubicInOut, SineOut, SineIn, SineInOut, BackOut, BackIn, BounceOut, ElasticOut,
}
