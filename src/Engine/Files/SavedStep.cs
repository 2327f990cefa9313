namespace Pexlor.Engine;

/// <summary>A scope whose changes to files and preferences are saved all together; see <see cref="SafeFile.Together"/>.</summary>
public sealed class SavedStep : IDisposable
{
    [ThreadStatic]
    private static ChangeSet? open;

    private readonly ChangeSet changes;
    private bool savesOnLeaving;

    internal SavedStep()
    {
        savesOnLeaving = open is null;
        changes = open ??= new ChangeSet();
    }

    /// <summary>Says whether the whole step stands. It cannot complete before the outermost scope is left.</summary>
    public Task<bool> Saved => changes.Saved;

    /// <summary>The changes being gathered on this thread, if a scope is open.</summary>
    internal static ChangeSet? Open => open;

    public void Dispose()
    {
        if (!savesOnLeaving)
        {
            return;
        }

        savesOnLeaving = false;
        open = null;
        if (changes.Changes.Count == 0)
        {
            changes.Answer(true);
        }
        else
        {
            SafeFile.Writer.Add(changes);
        }
    }
}
