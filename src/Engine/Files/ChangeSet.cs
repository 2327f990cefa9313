namespace Pexlor.Engine;

/// <summary>Changes that reach the disk all together or not at all; the newest one for each file.</summary>
internal sealed class ChangeSet
{
    private readonly OrderedDictionary<string, FileChange> changes = [];
    private readonly TaskCompletionSource<bool> saved = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly List<TaskCompletionSource<bool>> absorbed = [];

    public ChangeSet(params IEnumerable<FileChange> changes)
    {
        foreach (var change in changes)
        {
            Add(change);
        }
    }

    public IReadOnlyList<FileChange> Changes => changes.Values;

    /// <summary>Whether the last run left this step in the journal, which must then go with it, however little of it remains to be done.</summary>
    public bool IsInJournal { get; init; }

    public bool NeedsJournal => changes.Count > 1 || IsInJournal;

    public Task<bool> Saved => saved.Task;

    public void Add(FileChange change) => changes[change.Path] = change;

    public FileChange? Find(string path) => changes.GetValueOrDefault(path);

    public bool Overlaps(ChangeSet other) => changes.Keys.Any(other.changes.ContainsKey);

    public bool HasSameFiles(ChangeSet other) =>
        changes.Count == other.changes.Count && changes.Keys.All(other.changes.ContainsKey);

    /// <summary>Takes over a later step's changes, and with them the duty to answer for it.</summary>
    public void Absorb(ChangeSet later)
    {
        foreach (var change in later.Changes)
        {
            Add(change);
        }

        absorbed.Add(later.saved);
    }

    public void Answer(bool stands)
    {
        saved.TrySetResult(stands);
        foreach (var other in absorbed)
        {
            other.TrySetResult(stands);
        }
    }
}
