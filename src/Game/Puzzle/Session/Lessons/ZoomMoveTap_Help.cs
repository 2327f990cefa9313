/*
 * Leads the player through three cards, with HelpNo as the current step. ShowStep shows the card
 * and starts its demonstration, a routine that moves the board's own view. A press on the table
 * stops the demonstration, and a gesture on the view stops it for the rest of the lesson. The
 * taught gesture or the button moves on through OnCloseButtonPressed, which closes the lesson
 * after the last card.
 */
using System.Collections;

namespace Pexlor;

/// <summary>The zoom lesson: zoom, move, reset. The board shows each step twice by itself, unless the player takes over; doing a step leads to the next.</summary>
public sealed class ZoomMoveTap_Help : Lesson
{
    private const float GlideSeconds = 0.5f;
    private const float TryingSeconds = 1.2f;
    private const int Showings = 2;

    /// <summary>
    /// HelpNo indexes this as well as steps, and picks the routine in ShowStep, so all three have
    /// to keep the same order.
    /// </summary>
    private static readonly ViewGesture[] Taught = [ViewGesture.Zoom, ViewGesture.Pan, ViewGesture.Reset];

    [Child("Steps")] private LessonCard[] steps = [];
    [Child("Hand")] private Node hand = null!;

    private Routine? demonstration;
    /// <summary>
    /// Once set, no later step demonstrates itself, and Closing leaves the view where the player
    /// put it.
    /// </summary>
    private bool hasPlayerMovedView;

    public int HelpNo { get; private set; }

    private PinchZoom Zoom => Game.Zoom;

    public void OnCloseButtonPressed()
    {
        // The timer from OnGesture may still be running when the button is clicked; left alone, it
        // would skip the next step.
        CancelInvoke();
        if (HelpNo == steps.Length - 1)
        {
            Close();
            return;
        }

        HelpNo++;
        ShowStep();
    }

    protected override void Enable()
    {
        base.Enable();
        Game.OnTablePressed += StopDemonstration;
        Zoom.OnGesture += OnGesture;

        if (Game.HasHeadStart)
        {
            (steps[0].MouseText, steps[0].FingerText) = ("txt_lessonCornersMouse", "txt_lessonCornersFinger");
        }

        // A bare mat looks the same at every zoom.
        Game.FadePreview(true);
        ShowStep();
    }

    protected override void Disable()
    {
        base.Disable();
        Game.OnTablePressed -= StopDemonstration;
        Zoom.OnGesture -= OnGesture;
    }

    protected override void LateUpdate() => hand.WorldPosition = Game.Table.piceHolder.WorldPosition;

    protected override void Closing()
    {
        CancelInvoke();
        StopDemonstration();
        Game.FadePreview(Game.isShow);
        if (!hasPlayerMovedView)
        {
            Zoom.ResetZoom(GlideSeconds);
        }

        // The menu is where the lesson can be found again.
        Effects.Spawn("sparkle", Game.Menu.Node);
    }

    private void ShowStep()
    {
        foreach (var (index, step) in steps.Index())
        {
            step.Node.ActiveSelf = index == HelpNo;
        }

        // Two routines would otherwise pull at the same view.
        StopDemonstration();
        if (!hasPlayerMovedView)
        {
            demonstration = StartRoutine(HelpNo switch { 0 => OnHelpAnima(), 1 => OnHelpAnim_1(), _ => OnHelpAnim_2() });
        }
    }

    private void OnGesture(ViewGesture gesture)
    {
        // Close has begun the fade by then, and a gesture must not start the timer again.
        if (!IsOpen)
        {
            return;
        }

        hasPlayerMovedView = true;
        StopDemonstration();
        // At step 0 a zoom moves on after 1.2 seconds, while a pan only ends the demonstration.
        // Further zooms in that time do not restart the wait.
        if (gesture == Taught[HelpNo] && !IsInvoking())
        {
            Invoke(nameof(OnCloseButtonPressed), TryingSeconds);
        }
    }

    private void StopDemonstration()
    {
        if (demonstration is null)
        {
            return;
        }

        demonstration.Stop();
        demonstration = null;
        // A stopped routine never reaches its own last lines, so the hand and the shown move are
        // ended here.
        Zoom.MoveHelpEnd();
        hand.ActiveSelf = false;
    }

    private IEnumerator OnHelpAnima()
    {
        for (var showing = 0; showing < Showings; showing++)
        {
            // Each showing starts from the reset view, and the wait of 1 second outlasts the glide
            // of 0.5.
            Zoom.ResetZoom(GlideSeconds);
            yield return Wait.Seconds(1);
            Zoom.ZoomHelpCalled(issetPos: false);
            yield return Wait.Seconds(1.5);
        }

        Zoom.ResetZoom(GlideSeconds);
    }

    private IEnumerator OnHelpAnim_1()
    {
        Zoom.ZoomHelpCalled(issetPos: true);
        yield return Wait.Seconds(1);
        hand.ActiveSelf = true;
        Zoom.MoveHelpCalled();
        yield return Wait.Until(() => !Tween.IsRunning(Zoom));
        hand.ActiveSelf = false;
    }

    private IEnumerator OnHelpAnim_2()
    {
        for (var showing = 0; showing < Showings; showing++)
        {
            // The view has to be zoomed in first, or the reset after the two taps would change
            // nothing visible.
            Zoom.ZoomHelpCalled(issetPos: true);
            yield return Wait.Seconds(1);
            hand.ActiveSelf = true;
            for (var tap = 0; tap < 2; tap++)
            {
                yield return hand.ScaleTo(0.86f, 0.1f).After(0.05f);
                Effects.Spawn("ring", Node, hand.LocalPosition);
                yield return hand.ScaleTo(1, 0.1f);
            }

            Zoom.ResetZoom(GlideSeconds);
            yield return Wait.Seconds(0.7);
            hand.ActiveSelf = false;
            yield return Wait.Seconds(1);
        }
    }
}
