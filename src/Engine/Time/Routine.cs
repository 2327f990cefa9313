using System.Collections;

namespace Pexlor.Engine;

/// <summary>An iterator that runs over several frames, until it ends or its object is deactivated or destroyed.</summary>
public sealed class Routine
{
    private static readonly List<Routine> Running = [];

    private readonly Stack<IEnumerator> steps = new();
    private readonly Component owner;
    private readonly string? name;
    private object? awaited;
    private double due;
    private long yieldedIn;

    private Routine(Component owner, IEnumerator body, string? name)
    {
        this.owner = owner;
        this.name = name;
        steps.Push(body);
    }

    public bool IsDone { get; private set; }

    public void Stop() => IsDone = true;

    internal static Routine Start(Component owner, IEnumerator body, string? name)
    {
        var routine = new Routine(owner, body, name);
        if (!owner.Node.IsActive)
        {
            Log.Warn($"{owner} cannot start a routine while its object is inactive");
            routine.Stop();
            return routine;
        }

        Running.Add(routine);
        routine.Advance();
        return routine;
    }

    internal static void Stop(Component owner, string? name)
    {
        foreach (var routine in Running)
        {
            if (routine.owner == owner && (name is null || routine.name == name))
            {
                routine.Stop();
            }
        }
    }

    internal static void RunAll(bool endOfFrame)
    {
        for (int i = 0, count = Running.Count; i < count && i < Running.Count; i++)
        {
            var routine = Running[i];
            if (!routine.IsDone && routine.IsReady(endOfFrame))
            {
                routine.Advance();
            }
        }

        if (endOfFrame)
        {
            Running.RemoveAll(static routine => routine.IsDone);
        }
    }

    internal static void Reset() => Running.Clear();

    private bool IsReady(bool endOfFrame)
    {
        if (awaited == Wait.EndOfFrame)
        {
            return endOfFrame;
        }

        if (endOfFrame || yieldedIn == Clock.Frame)
        {
            return false;
        }

        return awaited switch
        {
            Wait { Condition: { } condition } => Holds(condition),
            Wait wait => (wait.InRealTime ? Clock.RealTime : Clock.GameTime) + 1e-6 >= due,
            Routine other => other.IsDone,
            Tween tween => tween.IsDone,
            _ => true,
        };
    }

    private bool Holds(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
    }

    private void Advance()
    {
        try
        {
            while (!IsDone && !Step())
            {
            }
        }
        catch (Exception exception)
        {
            Fail(exception);
        }
    }

    /// <summary>Moves the innermost iterator on; true when the routine now waits for something.</summary>
    private bool Step()
    {
        var step = steps.Peek();
        if (!step.MoveNext())
        {
            steps.Pop();
            IsDone |= steps.Count == 0;
            return false;
        }

        if (step.Current is IEnumerator inner)
        {
            steps.Push(inner);
            return false;
        }

        awaited = step.Current;
        yieldedIn = Clock.Frame;
        if (awaited is Wait wait)
        {
            due = (wait.InRealTime ? Clock.RealTime : Clock.GameTime) + wait.Duration;
        }

        return true;
    }

    private void Fail(Exception exception)
    {
        Stop();
        Runtime.Fault($"A routine of {owner}", exception);
    }
}
