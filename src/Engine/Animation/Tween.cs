namespace Pexlor.Engine;

/// <summary>
/// Moves one property of one target over time, hidden or not. A newer tween of the same property replaces the older;
/// one whose target is gone ends without a word. <see cref="Tweens"/> has the usual ones.
/// </summary>
public sealed class Tween
{
    private static readonly List<Tween> Running = [];
    private static readonly Dictionary<(object Target, string Property), Tween> ByProperty = [];

    private readonly (object Target, string Property) key;
    private readonly Func<Action<float>> begin;
    private readonly float duration;
    private Action<float>? apply;
    private Action? started, completed;
    private Ease ease;
    private float delay, elapsed;
    private int loops = 1;
    private bool backAndForth, inRealTime;

    /// <param name="target">The object or component (or anything else) whose property moves.</param>
    /// <param name="property">Any name; tweens of one target and name replace each other.</param>
    /// <param name="seconds">The length of one pass.</param>
    /// <param name="begin">Called after the delay: reads the start value and returns what shows an eased share of the way.</param>
    public Tween(object target, string property, float seconds, Func<Action<float>> begin)
    {
        key = (target, property);
        duration = Math.Max(0, seconds);
        this.begin = begin;
        ByProperty.GetValueOrDefault(key)?.Kill();
        ByProperty[key] = this;
        Running.Add(this);
    }

    public bool IsDone { get; private set; }

    internal static bool AnyRunning => Running.Count > 0;

    private bool TargetIsGone => key.Target is Node { IsDestroyed: true } or Component { IsDestroyed: true };

    /// <summary>Stops the tweens of a target where they are; those of an object include its components'.</summary>
    public static void Kill(object target, string? property = null)
    {
        foreach (var tween in Running)
        {
            if (tween.BelongsTo(target) && (property is null || tween.key.Property == property))
            {
                tween.Kill();
            }
        }
    }

    /// <summary>Jumps the tween of one property of a target to its end.</summary>
    public static void Complete(object target, string property) =>
        Running.Find(tween => !tween.IsDone && tween.key.Target == target && tween.key.Property == property)?.Complete();

    public static bool IsRunning(object target) => Running.Exists(tween => !tween.IsDone && tween.BelongsTo(target));

    public Tween After(float seconds) => With(ref delay, seconds);

    public Tween Eased(Ease value) => With(ref ease, value);

    public Tween InRealTime() => With(ref inRealTime, true);

    /// <summary>Runs a number of passes, or without end for -1; back and forth, every second pass runs backwards.</summary>
    public Tween Looped(int passes = -1, bool backAndForth = false) => With(ref loops, passes).With(ref this.backAndForth, backAndForth);

    public Tween OnStart(Action action) => With(ref started, started + action);

    public Tween OnComplete(Action action) => With(ref completed, completed + action);

    public void Kill()
    {
        if (!IsDone)
        {
            ByProperty.Remove(key);
        }

        IsDone = true;
    }

    /// <summary>Jumps to the end, callbacks included.</summary>
    public void Complete() => Advance(loops < 0 ? 0 : float.MaxValue);

    internal static void RunAll()
    {
        for (int i = 0, count = Running.Count; i < count && i < Running.Count; i++)
        {
            Running[i].Advance(Running[i].inRealTime ? Clock.RealDelta : Clock.Delta);
        }

        Running.RemoveAll(static tween => tween.IsDone);
    }

    internal static void Reset()
    {
        Running.Clear();
        ByProperty.Clear();
    }

    private bool BelongsTo(object target) => key.Target == target || (key.Target as Component)?.Node == target;

    private Tween With<T>(ref T setting, T value)
    {
        setting = value;
        return this;
    }

    private void Advance(float seconds)
    {
        if (TargetIsGone)
        {
            Kill();
        }

        if (IsDone || (elapsed += seconds) < delay)
        {
            return;
        }

        try
        {
            Show(elapsed - delay);
        }
        catch (Exception exception)
        {
            Kill();
            Runtime.Fault($"A tween of {key.Target}", exception);
        }
    }

    private void Show(float time)
    {
        if (apply is null)
        {
            started?.Invoke();
            apply = begin();
        }

        var atEnd = duration == 0 || (loops >= 0 && time + 1e-5f >= duration * loops);
        var pass = atEnd ? Math.Max(0, loops - 1) : (int)(time / duration);
        var share = atEnd ? 1 : time / duration - pass;
        apply(ease.At(backAndForth && pass % 2 == 1 ? 1 - share : share));
        if (!atEnd || IsDone)
        {
            return;
        }

        Kill();
        if (!TargetIsGone)
        {
            completed?.Invoke();
        }
    }
}
