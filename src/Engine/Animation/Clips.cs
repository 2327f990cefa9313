/*
 * Plays timed sequences read from the template. Read turns each Clip element into steps sorted by
 * time, with their targets and operations looked up once; Play picks a clip, and Update moves its
 * time on through RunTo, which runs each step that has come due. Motion steps start tweens, which
 * then run by themselves and are kept in a list so that they can be killed or completed. Only one
 * clip plays at a time, and its state is in playing, nextStep and time. Steps and the closing
 * operation may call back into Play or Stop, which RunTo allows for.
 */
using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>Named animations written in the template: tweens, switches, sounds and calls, each at its time.</summary>
public sealed class Clips : Component, ITemplateContent
{
    private readonly Dictionary<string, Clip> clips = [];
    private readonly List<Tween> tweens = [];
    private Clip? playing;
    private int nextStep;
    private float time;

    public float Speed { get; set; } = 1;

    /// <summary>The clip that plays whenever the component is enabled.</summary>
    public string? OnEnable { get; set; }

    public bool IsPlaying => playing is not null;

    /// <summary>Starts a clip in place of the one that is playing.</summary>
    public void Play(string name)
    {
        // Kills the old clip's tweens where they are, without completing them, so that they do not
        // pull against the new clip.
        Stop();
        // An unknown name leaves playing null, so the RunTo below does nothing.
        if (!clips.TryGetValue(name, out playing))
        {
            Log.Error($"{this} has no clip \"{name}\"");
        }

        (nextStep, time) = (0, 0);
        // Steps at time 0 run at once, not with the next Update.
        RunTo(0);
    }

    public void Stop()
    {
        playing = null;
        tweens.ForEach(tween => tween.Kill());
        tweens.Clear();
    }

    /// <summary>Jumps to the end: everything is shown and called, but no sound is played.</summary>
    public void Skip() => RunTo(float.MaxValue, skipping: true);

    void ITemplateContent.Read(XElement element, Action<string> report)
    {
        foreach (var clip in element.Elements("Clip"))
        {
            // The sort is stable, so steps with the same time run in the order of the template.
            var steps = clip.Elements().Select(step => ReadStep(step, report)).OrderBy(step => step.At).ToArray();
            var done = clip.Attribute("onComplete") is { } operation ? Operation.Bind(Node, operation.Value, null, report) : null;
            // The length is the latest end, not the end of the last step: a fade at 0.5 for 0.3
            // seconds and a switch at 0.6 give 0.8. A clip without steps has length 0 and is done
            // as soon as it is played. A repeated name replaces the earlier clip.
            clips[(string?)clip.Attribute("name") ?? ""] = new Clip(steps, steps.Select(step => step.At + step.Seconds).DefaultIfEmpty().Max(), done);
        }
    }

    protected override void Enable()
    {
        if (OnEnable is not null)
        {
            Play(OnEnable);
        }
    }

    protected override void Update() => RunTo(time + Clock.Delta * Speed);

    protected override void Disable()
    {
        // What was on its way has arrived when it is seen again. A clip that plays on enabling starts anew instead.
        if (playing is { } clip && OnEnable is null)
        {
            // Only motions are carried out; switches, sounds, calls and the closing operation that
            // were still to come are dropped. Completing the earlier tweens before each motion
            // lets the later one have the last word on a shared target.
            foreach (var motion in clip.Steps.Skip(nextStep).Where(step => step.IsMotion))
            {
                tweens.ForEach(tween => tween.Complete());
                motion.Run();
            }

            tweens.ForEach(tween => tween.Complete());
        }

        Stop();
    }

    private void RunTo(float moment, bool skipping = false)
    {
        if (playing is not { } clip)
        {
            return;
        }

        time = moment;
        // A step may stop this clip or start another, and the comparison then ends the loop.
        while (playing == clip && nextStep < clip.Steps.Length && clip.Steps[nextStep].At <= time)
        {
            // The counter moves on before the step runs: a step that calls Play sets it to 0 for
            // the new clip, and that must not be changed afterwards.
            var step = clip.Steps[nextStep++];
            if (skipping)
            {
                // Earlier motions must arrive before the next step, or they would still be under
                // way when it acts on the same target.
                tweens.ForEach(tween => tween.Complete());
            }

            if (!(skipping && step.IsSound))
            {
                step.Run();
            }
        }

        // Also leaves when a step has switched clips, since time then belongs to the other one.
        if (playing != clip || time < clip.Length)
        {
            return;
        }

        // Cleared before the closing operation is called, so that the operation can start a clip
        // that stays.
        playing = null;
        tweens.ForEach(tween => tween.Complete());
        clip.Done?.Invoke(null);
    }

    private Step ReadStep(XElement element, Action<string> report)
    {
        var path = (string?)element.Attribute("target") ?? "";
        var (at, seconds) = ((float?)element.Attribute("at") ?? 0, (float?)element.Attribute("seconds") ?? 0);
        var name = (string?)element.Attribute("name") ?? "";
        // A missing target is reported and leaves an empty step at the same time, so the rest of
        // the clip keeps its timing.
        if (Node.Find(path) is not { } target)
        {
            report($"{this}: no object at \"{path}\"");
            return new Step(at, 0, () => { });
        }

        switch (element.Name.LocalName)
        {
            case "Switch":
                return new Step(at, 0, () => target.ActiveSelf = (bool?)element.Attribute("active") ?? true);
            case "Sound":
                if (!AudioClip.Exists(name))
                {
                    report($"{this}: no sound \"{name}\"");
                }

                return new Step(at, 0, () => Sound.Play(name), IsSound: true);
            case "Call":
                // Bound while the template is read, so problems are reported then. Without an
                // operation the step does nothing.
                var operation = Operation.Bind(target, name, null, report);
                return new Step(at, 0, () => operation?.Invoke(null));
            default:
                var passes = (int?)element.Attribute("loops") ?? 1;
                // Three loops of 0.5 seconds count as 1.5. A loop count of zero or less adds
                // nothing to the clip's length, so such a motion is completed when the rest is
                // over.
                return new Step(at, seconds * Math.Max(0, passes), ReadMotion(element, target, seconds, passes), IsMotion: true);
        }
    }

    private Action ReadMotion(XElement element, Node target, float seconds, int passes)
    {
        // Rotate and Fade take only the X of the parsed value. Unlike a missing target, an unknown
        // step name throws and ends the reading.
        Func<Vector2, float, Tween> motion = element.Name.LocalName switch
        {
            "Move" => target.MoveTo,
            "Scale" => target.ScaleTo,
            "Size" => target.SizeTo,
            "Rotate" => (value, length) => target.RotateTo(value.X, length),
            "Fade" => (value, length) => target.FadeTo(value.X, length),
            var other => throw new FormatException($"a clip has no step called {other}"),
        };
        var to = TemplateValues.Parse<Vector2>((string?)element.Attribute("to") ?? "0");
        Vector2? from = element.Attribute("from") is { } start ? TemplateValues.Parse<Vector2>(start.Value) : null;
        var ease = TemplateValues.Parse<Ease>((string?)element.Attribute("ease") ?? nameof(Ease.QuadOut));
        var backAndForth = (bool?)element.Attribute("backAndForth") ?? false;
        return () =>
        {
            if (from is not null)
            {
                // A tween of no length, completed at once, puts the target at its starting value
                // before the real motion begins.
                motion(from.Value, 0).Complete();
            }

            // Speed is read when the step starts, so a later change does not alter a running
            // tween. One second takes 0.5 at Speed 2; the lower bound keeps a Speed of 0 from
            // dividing by zero and makes it 1000.
            tweens.Add(motion(to, seconds / Math.Max(Speed, 0.001f)).Eased(ease).Looped(passes, backAndForth));
        };
    }

    private sealed record Step(float At, float Seconds, Action Run, bool IsSound = false, bool IsMotion = false);

    private sealed record Clip(Step[] Steps, float Length, Action<object?>? Done);
}
