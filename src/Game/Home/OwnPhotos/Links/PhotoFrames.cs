namespace Pexlor;

/// <summary>The five frames for a photo that is shown off.</summary>
public static class PhotoFrames
{
    private const int Count = 5;

    /// <summary>The path of one of them, by chance.</summary>
    public static string Any() => $"Pictures/Photos/frame{Rng.Range(1, Count + 1)}";

    /// <summary>A stored photo under a frame; none when either cannot be read. Any thread.</summary>
    public static Texture? Around(PhotoName photo, string framePath)
    {
        using var frame = Texture.FromResource(framePath);
        using var picture = PhotoStore.Load(photo.Stamp, frame?.Width ?? 0);
        return frame is null || picture is null ? null : Texture.Draw(frame.Width, frame.Height, canvas =>
        {
            canvas.DrawImage(picture.Image, SKRect.Create(frame.Width, frame.Height), new SKSamplingOptions(SKFilterMode.Linear));
            canvas.DrawImage(frame.Image, 0, 0, SKSamplingOptions.Default);
        });
    }
}
