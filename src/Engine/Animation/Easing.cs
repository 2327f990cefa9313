namespace Pexlor.Engine;

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>How far a motion has come after the share <paramref name="t"/> of its time.</summary>
    public static float At(this Ease ease, float t) => t <= 0 ? 0 : t >= 1 ? 1 : ease switch
    {
        Ease.QuadIn => t * t,
        Ease.CubicIn => t * t * t,
        Ease.SineIn => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.BackIn => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.QuadOut => Out(Ease.QuadIn, t),
        Ease.CubicOut => Out(Ease.CubicIn, t),
        Ease.SineOut => Out(Ease.SineIn, t),
        Ease.BackOut => Out(Ease.BackIn, t),
        Ease.QuadInOut => InOut(Ease.QuadIn, t),
        Ease.CubicInOut => InOut(Ease.CubicIn, t),
        Ease.SineInOut => InOut(Ease.SineIn, t),
        Ease.BounceOut => 1 - MathF.Abs(MathF.Cos(t * t * MathF.PI * 3.5f)) * (1 - t) * (1 - t * t),
        Ease.ElasticOut => 1 - MathF.Pow(2, -10 * t) * MathF.Cos(t * MathF.PI * 6.5f),
        _ => t,
    };

    private static float Out(Ease easeIn, float t) => 1 - easeIn.At(1 - t);

    private static float InOut(Ease easeIn, float t) => t < 0.5f ? easeIn.At(t * 2) / 2 : 0.5f + Out(easeIn, t * 2 - 1) / 2;
}
