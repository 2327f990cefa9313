using System.Collections;

namespace Pexlor;

/// <summary>A teaching hand that goes to a target, taps it and returns, again and again.</summary>
public sealed class HandAnimaion : Component
{
    /// <summary>The icons of the hand while it taps and while it moves.</summary>
    public string clickSprite = "gesture-tap", defaultSprite = "hand-pointing-up";

    public Node DestPos = null!;
    public Image img_current = null!;

    /// <summary>Ends the cycle at its next turn.</summary>
    public bool BreakAnimation;

    private Vector2 StartPos;

    public void EnableHandAnimation()
    {
        StopAllRoutines();
        StartRoutine(Cycle());
    }

    protected override void Enable() => StartPos = Node.AnchoredPosition;

    protected override void Disable()
    {
        StopAllRoutines();
        Tween.Kill(Node);
        Node.AnchoredPosition = StartPos;
    }

    private IEnumerator Cycle()
    {
        img_current.Icon = defaultSprite;
        while (!BreakAnimation)
        {
            yield return Node.MoveToWorld(DestPos.WorldPosition, 1);
            img_current.Icon = clickSprite;
            yield return Wait.Seconds(0.5);
            img_current.Icon = defaultSprite;
            if (!BreakAnimation)
            {
                yield return Node.MoveTo(StartPos, 1).After(0.5f);
            }
        }
    }
}
