using System.Collections;

namespace Pexlor;

/// <summary>The level event's strip among the rooms and on a result: it shows a level won, a level failed, or a run going back to its start.</summary>
public sealed class LevelProgressBar : Component
{
    private const float StepSeconds = 0.3f;

    [Child("Title")] private Text txt_Title = null!;
    [Child("Note")] private Node levelrewardsmessage = null!;
    [Child("Progress")] private LevelPath path = null!;

    private Node CurrentScreen = null!;
    private PlayedLevel? played;

    public bool IsMoving { get; private set; } = true;

    private static LevelTournamentManager Manager => LevelTournamentManager.Instance;

    /// <summary>Puts the strip in the place of a line that the screen can do without.</summary>
    /// <param name="line">What gives way.</param>
    /// <param name="screen">The screen that it is on.</param>
    /// <param name="played">On a result, the level just played.</param>
    public static LevelProgressBar Replace(Node line, Node screen, PlayedLevel? played = null)
    {
        var bar = Template.Spawn(played is null ? "Levels/RoomsStrip" : "Levels/ResultStrip", line.Parent, "LevelProgress")!.GetBelow<LevelProgressBar>()!;
        (bar.CurrentScreen, bar.played) = (screen, played);
        bar.Node.Parent!.SiblingIndex = line.SiblingIndex;
        line.ActiveSelf = false;
        return bar;
    }

    /// <summary>Takes the marks of paid rewards off the path.</summary>
    public void MarkRewards() => path.MarkRewards(Manager.CurrentTournamentDetails);

    protected override void Start()
    {
        if (Manager.CurrentTournamentDetails is { } joined)
        {
            StartRoutine(Show(joined, Manager.GetCurrentProgressStatus()));
        }
        else
        {
            IsMoving = Node.ActiveSelf = false;
        }
    }

    private IEnumerator Show(LevelTournament joined, int progress)
    {
        txt_Title.Id = joined.TitleId;
        levelrewardsmessage.ActiveSelf = joined.IsInARow;
        path.Lay(joined, played is { IsWon: true } ? progress - 1 : progress);
        if (played is not null)
        {
            yield return played.IsWon ? SetProgressOfEvent(progress) : LevelFailedParticle(progress + 1);
        }

        if (Manager.isEventProgressReset)
        {
            yield return LevelResetAnimation(progress);
        }

        IsMoving = false;
    }

    private IEnumerator SetProgressOfEvent(int progress)
    {
        yield return Wait.Seconds(0.7);
        Sound.Play("bar-fill");
        yield return Wait.Seconds(StepSeconds);
        path.Show(progress);
        path[progress].Cheer();
        yield return Wait.Seconds(0.8);
    }

    private IEnumerator LevelFailedParticle(int level)
    {
        yield return Wait.Seconds(0.5);
        path[level].Flash(0.8f);
    }

    private IEnumerator LevelResetAnimation(int progress)
    {
        yield return Wait.Seconds(played is null ? 1 : 0.5);
        Sound.Play("whoosh-out");
        for (var level = progress; level > 0; level--)
        {
            path.Show(level - 1);
            path[level].Flash(StepSeconds);
            Sound.Play("piece-return");
            yield return Wait.Seconds(StepSeconds);
        }

        // Under another screen the next match may have begun, whose level is not this strip's to drop.
        yield return Wait.Seconds(0.5);
        yield return Wait.Until(() => StackManager.Instance.PeekScreen() == CurrentScreen);
        if (Manager.ResetProgressTournamentLevels())
        {
            LevelTournamentManager.ShowLossScreen();
        }
    }
}
