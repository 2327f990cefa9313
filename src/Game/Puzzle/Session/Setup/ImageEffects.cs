namespace Pexlor;

/// <summary>The looks that a picture can be given before it is cut. Saved games name them.</summary>
public static class ImageEffects
{
    /// <summary>How much of black to white the brightness slider adds over its whole way.</summary>
    private const float BrightnessReach = 0.44f;

    /// <summary>The share of the contrast slider's value that takes effect; all of it would flatten the darks into one.</summary>
    private const float ContrastReach = 0.8f;

    private static readonly Vector3 Luminance = new(0.2126f, 0.7152f, 0.0722f);

    private static readonly OrderedDictionary<string, Grade> Grades = new()
    {
        [FilterDetails.None.filter_name] = new(Saturation: 1, Gain: Vector3.One, Lift: Vector3.Zero),
        ["Vivid"] = new(1.45f, new(1.08f), new(-0.03f)),
        ["Warm"] = new(1.05f, new(1.08f, 0.99f, 0.8f), new(0.05f, 0.02f, 0)),
        ["Cool"] = new(0.9f, new(0.84f, 0.98f, 1.06f), new(0, 0.02f, 0.08f)),
        ["Pastel"] = new(0.8f, new(0.76f), new(0.25f, 0.23f, 0.24f)),
        ["Dusk"] = new(0.75f, new(0.96f, 0.76f, 0.78f), new(0.06f, 0.02f, 0.15f)),
        ["Sepia"] = new(0, new(1, 0.92f, 0.76f), new(0.12f, 0.04f, 0)),
        ["Mono"] = new(0, new(1.14f), new(-0.06f)),
    };

    public static IReadOnlyList<string> Names => Grades.Keys;

    /// <summary>A copy of a picture, under the same name, with the effect in its pixels. Safe on any thread.</summary>
    public static Texture Apply(Texture picture, FilterDetails effect)
    {
        using var filter = SKColorFilter.CreateColorMatrix(MatrixOf(effect));
        using var paint = new SKPaint { ColorFilter = filter, BlendMode = SKBlendMode.Src };
        var changed = Texture.Draw(picture.Width, picture.Height, canvas => canvas.DrawImage(picture.Image, 0, 0, SKSamplingOptions.Default, paint));
        changed.Name = picture.Name;
        return changed;
    }

    /// <summary>As <see cref="Apply"/>, for a caller that has no further use for the plain picture.</summary>
    public static Texture? Exchange(Texture? picture, FilterDetails effect)
    {
        if (picture is null || effect.ChangesNothing)
        {
            return picture;
        }

        using (picture)
        {
            return Apply(picture, effect);
        }
    }

    private static float[] MatrixOf(FilterDetails effect)
    {
        var grade = Grades[effect.filter_name];
        var contrast = 1 + (effect.filter_ContrastValue - 1) * ContrastReach;
        var brightness = (effect.filter_BrightnessValue - 1) * BrightnessReach;

        float[] Row(int channel, Vector3 own)
        {
            var weights = Vector3.Lerp(Luminance, own, grade.Saturation) * grade.Gain[channel] * contrast;
            return [weights.X, weights.Y, weights.Z, 0, (grade.Lift[channel] - 0.5f) * contrast + 0.5f + brightness];
        }

        return [.. Row(0, Vector3.UnitX), .. Row(1, Vector3.UnitY), .. Row(2, Vector3.UnitZ), 0, 0, 0, 1, 0];
    }

    /// <summary>Saturation first; then red, green and blue are each multiplied by their gain and raised by their lift.</summary>
    private readonly record struct Grade(float Saturation, Vector3 Gain, Vector3 Lift);
}
