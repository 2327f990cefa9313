namespace Pexlor;

/// <summary>The tweens of a show, which a click can bring to their end all at once.</summary>
public sealed class Hurry(Component owner)
{
    private readonly List<Tween> running = [];
    private int waits;

    public bool IsRunning => running.Exists(tween => !tween.IsDone);

    public Tween Add(Tween tween)
    {
        running.RemoveAll(older => older.IsDone);
        running.Add(tween);
        return tween;
    }

    public void After(float seconds, Action then) => Add(new Tween(owner, $"wait {waits++}", seconds, () => _ => { })).OnComplete(then);

    /// <summary>Ends them in the order in which they began, with all that they go on to start.</summary>
    public void Finish()
    {
        while (running.Find(tween => !tween.IsDone) is { } next)
        {
            running.Remove(next);
            next.Complete();
        }
    }
}
