/*
 * Writes a large JPEG, drops it on the game as a player would, and then drags and zooms in the
 * crop view on every frame.
 */
namespace Pexlor.Benchmarks;

/// <summary>The crop screen with a photograph of 24 megapixels.</summary>
internal static class PhotoBenchmarks
{
    public static string PhotoPath => Path.Combine(Folders.Cache, "large.jpg");

    /// <summary>Sixteen pictures side by side, for as much detail as a photograph has.</summary>
    public static void WritePhoto()
    {
        using var picture = PuzzlePictures.Load(BoardSamples.Picture)!;
        using var large = Texture.Draw(6000, 4000, canvas =>
        {
            for (var i = 0; i < 16; i++)
            {
                // Fills a grid of four by four: picture 6 lies in column 2 and row 1, at 3000,
                // 1000.
                canvas.DrawImage(picture.Image, SKRect.Create(i % 4 * 1500, i / 4 * 1000, 1500, 1000), SKSamplingOptions.Default);
            }
        });
        File.WriteAllBytes(PhotoPath, large.EncodeJpeg());
    }

    [BenchmarkScene("photo-crop")]
    private static Action<int> ZoomingAndMoving(HeadlessHost host)
    {
        host.StartGame(new GameOptions { Scene = "photo-intro" });
        WritePhoto();
        Input.DropFile(PhotoPath);
        // The crop view is looked up only after this run, which gives the dropped file time to
        // open.
        host.Run(2);
        var middle = Scene.Find<CropView>()!.Node.PixelBounds.Center;
        // The pointer is never released, so each later move is a drag.
        Input.Press(middle);
        return frame =>
        {
            var pointer = middle + 120 * new Vector2(MathF.Sin(frame / 9f), MathF.Sin(frame / 13f));
            Input.Move(pointer);
            // Forty frames one way and forty back cancel out, so the zoom does not drift.
            Input.Wheel(pointer, new Vector2(0, frame % 80 < 40 ? 0.22f : -0.22f));
        };
    }
}
