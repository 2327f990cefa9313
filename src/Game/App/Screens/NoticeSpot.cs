namespace Pexlor;

/// <summary>On a screen whose buttons reach down to the tabs: the free place above whose lower edge notices stand there.</summary>
public sealed class NoticeSpot : Component
{
    public static NoticeSpot? Current => StackManager.Instance.PeekScreen()?.GetBelow<NoticeSpot>();

    /// <summary>The middle of the lower edge, where that will be once the screen has slid in.</summary>
    public Vector2 Foot
    {
        get
        {
            Layout.Settle();
            var sheet = Node.GetAbove<WideSheet>()!.Node;
            return StackManager.Instance.UICanvas.ToWorld(sheet.FromWorld(Node.ToWorld(new Vector2(Node.Rect.Center.X, Node.Rect.Min.Y))));
        }
    }

    protected override void Resized() => Invoke(MoveNotices, 0);

    // A column of buttons may appear beside it while a notice is being read.
    private void MoveNotices()
    {
        if (Current == this)
        {
            StackManager.Instance.UICanvas.GetBelow<NoticePlace>()?.Stand();
            StackManager.Instance.UICanvas.GetBelow<Toast>()?.Stand();
        }
    }
}
