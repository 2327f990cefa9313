namespace Pexlor;

/// <summary>Everything that says which puzzle to put on the table.</summary>
public sealed record PuzzleOrder(SaveName Choice)
{
    /// <summary>The unchanged picture, when somebody has it or is loading it already; otherwise it is loaded by its name.</summary>
    public Task<Texture?>? Picture { get; init; }

    /// <summary>Without one, a saved game keeps its own.</summary>
    public FilterDetails? Effect { get; init; }

    /// <summary>The mirror variant of a new game; without one, it is drawn.</summary>
    public int? Flip { get; init; }

    /// <summary>Left out, the kind that owns the choice's save name.</summary>
    public PuzzleKind Kind { get; init; } = PuzzleKind.OfSave(Choice);
}
