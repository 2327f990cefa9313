/*
 * Lets the player try an image effect with brightness and contrast, and holds the result in Tried
 * without applying it to anything. Open fills the controls from an effect and Close clears Tried,
 * which is also how the owner tells whether the panel is open. Each change of a control goes
 * through OnEffectChanged, which replaces Tried and raises OnTried. The swatches show every effect
 * on a small copy of the plain picture.
 */
namespace Pexlor;

/// <summary>The image effects with their two sliders. The screen around it shows what is tried, and decides what applying means.</summary>
public sealed class EffectPanel : Component
{
    private const float SliderMost = 100;
    private const int SwatchWidth = 300;

    [Child("Effects")] private ToggleGroup effects = null!;
    [Child("Brightness/Slider")] private Slider Brightness = null!;
    [Child("Contrast/Slider")] private Slider Contrast = null!;

    public event Action? OnTried;

    /// <summary>What is being tried out; none while the panel is closed.</summary>
    public FilterDetails? Tried { get; private set; }

    private IEnumerable<RawImage> Swatches => effects.Node.AllBelow<RawImage>();

    public void Open(FilterDetails effect, Texture? plainPicture)
    {
        (Tried, Node.ActiveSelf) = (effect, true);
        effects.Show(ImageEffects.Names.ToList().IndexOf(effect.filter_name));
        Brightness.Show(ToSlider(effect.filter_BrightnessValue));
        Contrast.Show(ToSlider(effect.filter_ContrastValue));
        ShowSwatches(plainPicture);
    }

    public void Close() => (Tried, Node.ActiveSelf) = (null, false);

    public void ShowSwatches(Texture? plainPicture)
    {
        if (Tried is null || plainPicture is null)
        {
            return;
        }

        // Scaling once keeps the work per effect small; an 800 by 600 picture becomes 300 by 225.
        using var small = plainPicture.Scaled(SwatchWidth, SwatchWidth * plainPicture.Height / plainPicture.Width);
        // Swatches and names are paired by position, so the swatches must stand in the order of
        // the names.
        foreach (var (swatch, name) in Swatches.Zip(ImageEffects.Names))
        {
            swatch.Texture?.Dispose();
            swatch.Texture = ImageEffects.Apply(small, new FilterDetails(name));
        }
    }

    protected override void Disable()
    {
        foreach (var swatch in Swatches)
        {
            swatch.Texture?.Dispose();
        }
    }

    /// <summary>
    /// The inverse of FromSlider: the neutral value 1 lies midway between 0.5 and 1.5 and lands on
    /// 50.
    /// </summary>
    private static float ToSlider(float value) => (value - FilterDetails.Least) / (FilterDetails.Most - FilterDetails.Least) * SliderMost;

    /// <summary>
    /// Rounded to two decimals, so slider 73 gives 1.23.
    /// </summary>
    private static float FromSlider(Slider slider) => MathF.Round(float.Lerp(FilterDetails.Least, FilterDetails.Most, slider.Value / SliderMost), 2);

    private void OnEffectChanged()
    {
        Tried = new FilterDetails(ImageEffects.Names[effects.Index], FromSlider(Brightness), FromSlider(Contrast));
        Runtime.Raise(OnTried, this);
    }
}
