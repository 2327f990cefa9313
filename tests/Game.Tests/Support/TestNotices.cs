namespace Pexlor.Tests;

/// <summary>What a notice hides of the screen in front. A picture, and the ground beside a card, may be hidden for a moment.</summary>
internal static class TestNotices
{
    public static List<string> HiddenBy(ScreenNotice notice)
    {
        var place = notice.Card.PixelBounds;
        var screen = StackManager.Instance.PeekScreen()!;
        var words = screen.AllBelow<Text>().Where(text => text.IsLive && text.Value != "" && text.LinesRect.Transformed(text.Node.LocalToPixels).Overlaps(place)).Select(text => text.Node);
        var buttons = screen.AllBelow<Button>().Where(button => button.IsLive && button.Interactable && button.Node.PixelBounds.Overlaps(place)).Select(button => button.Node)
            .Where(node => node.GetBelow<RawImage>() is null && node.Get<Image>()?.Skin is not null);
        var trays = screen.AllBelow<TrayView>().Select(tray => tray.Node).Where(tray => tray.PixelBounds.Overlaps(place));
        return [.. words.Concat(buttons).Concat(trays).Where(node => Mask.Shows(node) && CanvasGroup.AlphaOf(node) > 0).Select(node => node.Path)];
    }
}
