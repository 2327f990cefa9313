namespace Pexlor;

/// <summary>The part of a screen that is kept for notices, where its buttons leave no other.</summary>
public sealed class NoticeSpot : Component
{
    // A column of buttons may appear beside it while a notice is being read.
    protected override void Resized() => Invoke(() => StackManager.Instance.UICanvas.AllBelow<ScreenNotice>().ToList().ForEach(notice => notice.Stand()), 0);
}
