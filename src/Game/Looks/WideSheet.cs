namespace Pexlor;

/// <summary>On a screen's root: gives it the wide stage while the window is wide. Otherwise it covers the stage.</summary>
public sealed class WideSheet : Component
{
    private const float Widest = 1600;
    private const float Clearance = 48;
    private const float LeastColumn = 238;

    public const float Margin = 28;
    public const float Gap = 16;

    /// <summary>The width of the wide stage, or of a list of pictures below it.</summary>
    public static float Width => Canvas.IsWide ? Math.Min(Widest, Canvas.WindowSize.X) : Math.Max(Canvas.StageSize.X, Canvas.WindowSize.X - 2 * Clearance);

    /// <summary>For lists of pictures: grows with the window below the wide stage too, so that the list gains columns one by one.</summary>
    public bool Grows { get; set; }

    /// <summary>The least distance from the window's sides in the wide form, for cards with round corners that end where the stage does.</summary>
    public float Edge { get; set; }

    /// <summary>How many pictures stand side by side on the wide stage.</summary>
    public static int ColumnsIn(float width) => Math.Max(1, (int)((width + Gap) / (LeastColumn + Gap)));

    public static float ColumnWidth(float width) => (width + Gap) / ColumnsIn(width) - Gap;

    protected override void Enable()
    {
        Fit();
        Screen.Resized += Fit;
    }

    protected override void Disable() => Screen.Resized -= Fit;

    private void Fit()
    {
        var width = Canvas.IsWide ? Math.Min(Width, Canvas.WindowSize.X - 2 * Edge) : Grows ? Width : Canvas.StageSize.X;
        Node.SizeDelta = Node.SizeDelta with { X = width - Canvas.StageSize.X };
    }
}
