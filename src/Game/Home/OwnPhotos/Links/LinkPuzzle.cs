namespace Pexlor;

/// <summary>The small game that a friend's link opens. It is never saved; the photo stays, and can be played again like any other.</summary>
public sealed class LinkPuzzle : PhotoPuzzle
{
    private const int Pieces = 24;
    private const int Gift = 15;

    // Not public: to any other door, the photo is a photo like any other.
    internal LinkPuzzle()
    {
    }

    public override IsFromPuzzle Origin => IsFromPuzzle.SharedPuzzle;

    public override bool IsSaved => false;

    public static void Play(PhotoName photo) => PuzzleLauncher.Instance.Play(new PuzzleOrder(new SaveName(photo.Stamp, Pieces)) { Kind = new LinkPuzzle() });

    public override int CoinsFor(int pieces, bool rotates) => Gift + base.CoinsFor(pieces, rotates);
}
