/*
 * Each scene builds its nodes once and returns an action that changes as little as its load needs,
 * from nothing at all to a whole table of sprites. Measurement.Take calls that action with a
 * rising frame number before it steps and draws, so the motion depends on the frame number and not
 * on the clock.
 */
namespace Pexlor.Benchmarks;

/// <summary>The renderer under its typical loads.</summary>
internal static class DrawingBenchmarks
{
    [BenchmarkScene("sprites-drag")]
    private static Action<int> DragOneSprite(HeadlessHost host)
    {
        var dragged = Sprites().Children[^1];
        return frame => dragged.AnchoredPosition = Circling(frame, 450);
    }

    [BenchmarkScene("sprites-pan")]
    private static Action<int> PanAllSprites(HeadlessHost host)
    {
        var table = Sprites();
        return frame => table.AnchoredPosition = Circling(frame, 60);
    }

    [BenchmarkScene("menu-idle")]
    private static Action<int> IdleMenu(HeadlessHost host)
    {
        Template.Spawn("Samples/GalleryPopup");
        return _ => { };
    }

    [BenchmarkScene("menu-pulse")]
    private static Action<int> PulsingButton(HeadlessHost host)
    {
        var button = Template.Spawn("Samples/GalleryPopup")!.Find("Stage/Popup/Card")!.Children[^1];
        // The scale swings between 0.96 and 1.04, about once in 57 frames.
        return frame => button.Scale = new Vector2(1 + (0.04f * MathF.Sin(frame / 9f)));
    }

    [BenchmarkScene("menu-popup")]
    private static Action<int> OpeningPopup(HeadlessHost host)
    {
        var popup = Template.Spawn("Samples/GalleryPopup")!.Find("Stage/Popup")!;
        var card = popup.Find("Card")!;
        return frame =>
        {
            // Runs from 0 to exactly 1 over frames 0 to 17, then starts again at 18. The alpha is
            // full from frame 9 on, while the card grows until the last.
            var share = frame % 18 / 17f;
            popup.Group().Alpha = Math.Min(1, 2 * share);
            card.Scale = new Vector2(float.Lerp(0.86f, 1, share));
        };
    }

    [BenchmarkScene("menu-scroll")]
    private static Action<int> ScrollingList(HeadlessHost host)
    {
        var list = Template.Spawn("Samples/GalleryPopup")!.GetBelow<ScrollView>()!;
        Scene.Find("Stage/Popup")!.DestroyNow();
        var picture = Texture.Draw(512, 368, canvas => canvas.Clear(SKColors.Teal));
        for (var i = 0; i < 120; i++)
        {
            // Copies the first three children in turn, and all copies share one picture, so the
            // list is long without costing 120 textures.
            list.Content.Children[i % 3].Copy().GetBelow<RawImage>()!.Texture = picture;
        }

        // The share swings over the whole range from 0 to 1, starting in the middle.
        return frame => list.Share = 0.5f + (0.5f * MathF.Sin(frame / 90f));
    }

    [BenchmarkScene("celebration")]
    private static Action<int> RaysAndShower(HeadlessHost host)
    {
        var window = Template.Spawn("Samples/GalleryEffects")!;
        // The window is off for one frame in 300, at 0, 300 and so on.
        return frame => window.ActiveSelf = frame % 300 > 0;
    }

    /// <summary>
    /// One turn takes about 188 frames, so a radius of 450 means 15 units a frame and one of 60
    /// means 2.
    /// </summary>
    private static Vector2 Circling(int frame, float radius) => new Vector2(MathF.Cos(frame / 30f), MathF.Sin(frame / 30f)) * radius;

    private static Node Sprites()
    {
        var table = new Node("Table", Template.FromText("""<Node><Canvas fit="window" /><Backdrop /></Node>"""));
        for (var i = 0; i < 1700; i++)
        {
            var color = SKColor.FromHsv(i % 360, 60, 90);
            var piece = new Node("Sprite", table) { Size = new Vector2(56), AnchoredPosition = new Vector2(Rng.Range(-860f, 860), Rng.Range(-520f, 520)) };
            // Every sprite has a texture of its own, even where hues repeat after 360.
            piece.Add<RawImage>().Texture = Texture.Draw(48, 48, canvas => Icons.Draw(canvas, "puzzle", new SKRect(0, 0, 48, 48), color));
        }

        return table;
    }
}
