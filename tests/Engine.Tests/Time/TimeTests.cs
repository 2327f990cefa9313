/*
 * Tests delayed calls, routines, pauses and the main queue by running a headless host for a set
 * time. A Probe on a node records its calls in order, and its Story shows them as "note" and
 * "choose" with a number. Steps is the routine that the tests start: it notes at once, waits, then
 * chooses its mark, so the story tells how far each routine got.
 */
using System.Collections;

namespace Pexlor.Engine.Tests;

public sealed class TimeTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly Probe probe = new Node("probe").Add<Probe>();

    public void Dispose() => host.Dispose();

    [Fact]
    public void DelayedCallsKeepTheirOrderOnInactiveObjectsAndEndWithThem()
    {
        // The call due at 0.19 comes first, and the two due at 0.2 keep the order in which they
        // were made. The plain Note is cancelled before it runs, so both notes come from the
        // repeating call, at 0.5 and 1.5. Destroying the node after 2 seconds stops the one due at
        // 2.5.
        probe.Invoke(() => probe.Choose(2), 0.2);
        probe.Invoke(() => probe.Choose(3), 0.2);
        probe.Invoke(() => probe.Choose(1), 0.19);
        probe.Invoke(probe.Note, 0);
        probe.CancelInvoke(nameof(probe.Note));
        probe.InvokeRepeating(nameof(probe.Note), 0.5, 1);
        probe.Invoke("Misspelt", 0);
        probe.Node.ActiveSelf = false;
        host.Run(2);
        probe.Node.Destroy();
        host.Run(2);

        Assert.Equal("choose1 choose2 choose3 note note", probe.Story);
        Assert.Contains(host.Logged, entry => entry.Message.Contains("Misspelt"));
    }

    [Fact]
    public void StoppedGameTimeHoldsOnlyWhatCountsGameTime()
    {
        Clock.Scale = 0;
        probe.StartRoutine(Steps(Wait.Seconds(1), 1));
        probe.StartRoutine(Steps(Wait.RealSeconds(1), 2));
        // A routine runs up to its first wait inside StartRoutine, before any frame.
        Assert.Equal("note note", probe.Story);
        host.Run(2);
        Assert.Equal("note note choose2", probe.Story);
        Clock.Scale = 1;
        host.Run(1.1);
        Assert.Equal("note note choose2 choose1", probe.Story);
    }

    [Fact]
    public void RoutinesNestAndEndWhenTheirObjectIsDeactivated()
    {
        probe.StartRoutine(Steps(Steps(null, 1), 2));
        var late = probe.StartRoutine(Steps(Wait.Seconds(1), 3));
        // One step finishes the inner routine and the outer one that waits for it. Deactivating
        // then ends the third for good, and the fourth, started while the node is inactive, does
        // not even note.
        host.Step();
        probe.Node.ActiveSelf = false;
        probe.StartRoutine(Steps(null, 4));
        probe.Node.ActiveSelf = true;
        host.Run(2);

        Assert.Equal("note note note choose1 choose2", probe.Story);
        Assert.True(late.IsDone);
    }

    [Fact]
    public void ALongGapIsAPauseWithItsSeconds()
    {
        var away = new List<double>();
        Runtime.Resumed += away.Add;
        var before = Clock.TrustedUtcNow;
        host.Step(120);
        // The gap has already been reported, so this call must not report it a second time.
        Runtime.Resume();
        Runtime.Resumed -= away.Add;

        Assert.Equal([120], away);
        Assert.Equal(0, Clock.GameTime);
        Assert.Equal(before.AddMinutes(2), Clock.TrustedUtcNow);
    }

    [Fact]
    public void CompletionsNeverArriveInsideTheCall()
    {
        // The task is complete already, and its result still has to wait for the next step.
        MainQueue.When(Task.FromResult(7), probe.Choose);
        Assert.Empty(probe.Calls);
        host.Step();
        Assert.Equal("choose7", probe.Story);
    }

    [Fact]
    public void ManyCompletionsAtOnceAreSpreadOverTheFramesThatAreShown()
    {
        for (var i = 0; i < 3; i++)
        {
            MainQueue.Post(() =>
            {
                // Makes each completion slow enough to use up the time that one frame gives to
                // them.
                Thread.Sleep(10);
                probe.Note();
            });
        }

        Runtime.Step(0, () => { });
        Assert.Equal("note", probe.Story);
        host.Step();
        Assert.Equal("note note note", probe.Story);
    }

    private IEnumerator Steps(object? wait, int mark)
    {
        probe.Note();
        yield return wait;
        probe.Choose(mark);
    }
}
