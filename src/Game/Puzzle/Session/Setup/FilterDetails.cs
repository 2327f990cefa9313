namespace Pexlor;

/// <summary>One of the <see cref="ImageEffects"/> with its two adjustments, where 1 changes nothing.</summary>
public sealed record FilterDetails(string filter_name, float filter_BrightnessValue = 1, float filter_ContrastValue = 1)
{
    public const float Least = 0.5f;
    public const float Most = 1.5f;

    public static FilterDetails None { get; } = new("Normal");

    public bool ChangesNothing => this == None;

    /// <summary>The nearest effect that the panel could have made of values from a file.</summary>
    public static FilterDetails Checked(string? name, float brightness, float contrast) =>
        new(ImageEffects.Names.FirstOrDefault(known => known == name, None.filter_name), InRange(brightness), InRange(contrast));

    private static float InRange(float value) => float.IsNaN(value) ? 1 : Math.Clamp(value, Least, Most);
}
