namespace Pexlor;

/// <summary>Answers where a notice hides no button and no words. Rectangles are measured from the middle of the stage.</summary>
internal static class FreePlace
{
    /// <summary>Wide enough for a notice beside a popup, and no wider, or it would not be noticed there.</summary>
    private const float Widest = 1800;

    private const float Margin = 20;
    private const float Gap = 8;
    private const float Step = 8;

    /// <summary>How much worse it is to hide a part of a button than of words.</summary>
    private const float ButtonWeight = 8;

    /// <summary>Where notices may stand: the part of the screen that is kept for them, or else all of it.</summary>
    public static Rect Area => StackManager.Instance.PeekScreen()?.GetBelow<NoticeSpot>() is { Node.IsActive: true } spot
        ? OnStage(spot.Node, spot.Node.Rect)
        : Rect.Around(Vector2.Zero, Stage.Size with { X = Canvas.IsWide ? Math.Min(Widest, Canvas.WindowSize.X) : Stage.Width }).Grown(-Margin);

    private static Node Stage => StackManager.Instance.UICanvas;

    /// <summary>The lowest free place. Where there is none, the one that hides least.</summary>
    /// <param name="size">The notice's.</param>
    /// <param name="isAtRight">Whether it stands at the right rather than in the middle, if it can.</param>
    /// <param name="others">Where notices stand that are being read.</param>
    public static Rect Find(Vector2 size, bool isAtRight, IEnumerable<Rect> others)
    {
        var taken = InFront().SelectMany(screen => screen.Tree()).Select(node => (Node: node, Weight: WeightOf(node)))
            .Where(part => part.Weight > 0 && part.Node.IsActive && CanvasGroup.AlphaOf(part.Node) > 0 && Mask.Shows(part.Node))
            .Select(part => (Area: OnStage(part.Node, part.Node.Get<Text>()?.LinesRect ?? part.Node.Rect), part.Weight))
            .Concat(others.Select(other => (Area: other, Weight: ButtonWeight)))
            .Select(part => (Area: part.Area.Grown(Gap), part.Weight)).ToList();

        // In line with what stands on a wide sheet, and only then further out, as beside a popup.
        var area = Area;
        var (left, middle, right) = (area.Min.X + size.X / 2, area.Center.X, area.Max.X - size.X / 2);
        var inLine = Canvas.IsWide ? Math.Min(right, WideSheet.Width / 2 - WideSheet.Margin - size.X / 2) : right;
        float[] inner = isAtRight && Canvas.IsWide ? [inLine, middle] : [middle, inLine];

        // Half off a wide sheet only where that hides nothing at all.
        return Places(inner).Concat(Places([right, left]).Where(place => !Canvas.IsWide || Hidden(place) == 0)).MinBy(Hidden);

        // Rounded, so that of two places which hide the same the first is taken.
        float Hidden(Rect place) => MathF.Round(taken.Sum(part => part.Weight * Shared(part.Area, place)));

        IEnumerable<Rect> Places(float[] columns) => Enumerable.Range(0, 1 + (int)Math.Max(0, (area.Height - size.Y) / Step))
            .SelectMany(step => columns.Select(x => Rect.Around(new Vector2(x, area.Min.Y + size.Y / 2 + step * Step), size)));
    }

    // Below a tab, the home's bar can be pressed too.
    private static IEnumerable<Node> InFront()
    {
        var stack = StackManager.Instance.GameWindowStack.ToList();
        return stack.Take(1 + stack.TakeWhile(screen => screen.Get<ScreenStyle>() is { Kind: ScreenKind.Tab } or { PassesInput: true }).Count());
    }

    // A picture may be half hidden for a moment, and the ground beside a card, which can often be pressed too, shows nothing.
    private static float WeightOf(Node node) =>
        node.Get<Text>() is { Value: not "" } ? 1
        : node.Get<StaysInSight>() is not null || (node.Get<Control>() is { Face: { Skin: not null } or { Icon: not null } } && node.GetBelow<RawImage>() is null) ? ButtonWeight
        : 0;

    // Where it will be once its screen has slid in.
    private static Rect OnStage(Node node, Rect part)
    {
        var slide = node.GetAbove<WideSheet>() is { } sheet ? Stage.FromWorld(sheet.Node.ToWorld(sheet.Node.Rect.Center)) with { Y = 0 } : Vector2.Zero;
        var area = Matrix3x2.Invert(Stage.LocalToWorld, out var toStage) ? part.Transformed(node.LocalToWorld * toStage) : default;
        return new Rect(area.Min - slide, area.Max - slide);
    }

    private static float Shared(Rect a, Rect b)
    {
        var size = Vector2.Max(Vector2.Min(a.Max, b.Max) - Vector2.Max(a.Min, b.Min), Vector2.Zero);
        return size.X * size.Y;
    }
}
