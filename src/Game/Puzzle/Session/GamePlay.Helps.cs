namespace Pexlor;

// What the board's own helps let others know.
public sealed partial class GamePlay
{
    public BoardLessons Lessons => field ??= Node.Get<BoardLessons>()!;

    public BoardPowers Powers => field ??= Node.Get<BoardPowers>()!;

    /// <inheritdoc cref="BoardLessons.Shown"/>
    public string? ShownHelp => Lessons.Shown;

    public bool isHelpShow => ShownHelp is not null;

    /// <summary>Closes whatever help shows; every control does so before it acts.</summary>
    public void OnDisableHelp()
    {
        Lessons.Close();
        if (Kind.IsMatch && IsHiddenPieceHelpDue)
        {
            DestroyHiddenPieceHelp();
        }
    }
}
