namespace Pexlor;

/// <summary>All of a player's treasures, and how pieces find their slots.</summary>
public sealed class TreasureHoard(List<PuzzlePieceData> treasures)
{
    private const int CoinsForPicture = 50;

    public IReadOnlyList<PuzzlePieceData> All => treasures;

    /// <summary>The treasure that deserves the player's eye: one that can be claimed, else one that has been begun.</summary>
    public PuzzlePieceData? Foremost =>
        treasures.Find(treasure => treasure.status == PuzzleStatus.completed) ?? treasures.Find(treasure => treasure is { status: PuzzleStatus.running, piecesPlaced.Count: > 0 });

    /// <summary>What makes up for the pictures that a treasure promises and the catalogue no longer has.</summary>
    public static int CoinsBeside(int pictures) => CoinsForPicture * Math.Max(0, DiscoveryScreenManager.TreasureChestImageCount - pictures);

    public PuzzlePieceData? Find(int id) => treasures.Find(treasure => treasure.id == id);

    /// <summary>Puts pieces into empty slots, and whatever one treasure cannot hold into the next. Answers for the first; none without pieces.</summary>
    public TreasureGain? Fill(int pieces)
    {
        TreasureGain? first = null;
        while (pieces > 0)
        {
            var gain = FillOne(Choose(), pieces);
            pieces -= gain.Added.Count;
            first ??= gain;
        }

        return first;
    }

    /// <summary>Marks a full treasure as claimed; false for any other.</summary>
    public bool Close(int id)
    {
        var index = treasures.FindIndex(treasure => treasure.id == id && treasure.status == PuzzleStatus.completed);
        if (index >= 0)
        {
            treasures[index] = treasures[index] with { status = PuzzleStatus.downloaded };
        }

        return index >= 0;
    }

    private PuzzlePieceData Choose()
    {
        var open = treasures.FindAll(treasure => treasure.status < PuzzleStatus.completed);
        if (open.Count > 0)
        {
            return Rng.Pick(open);
        }

        treasures.Add(new PuzzlePieceData(treasures.Select(treasure => treasure.id).Append(0).Max() + 1, PuzzlePieceData.Slots, [], PuzzleStatus.notStarted));
        return treasures[^1];
    }

    private TreasureGain FillOne(PuzzlePieceData treasure, int pieces)
    {
        var empty = Enumerable.Range(1, treasure.totalPieces).Except(treasure.piecesPlaced).ToArray();
        Rng.Shared.Shuffle(empty);
        var gain = new TreasureGain(treasure.id, treasure.totalPieces, treasure.piecesPlaced, [.. empty.Take(pieces)]);
        treasures[treasures.IndexOf(treasure)] = treasure with { piecesPlaced = [.. gain.Before, .. gain.Added], status = gain.IsCompleted ? PuzzleStatus.completed : PuzzleStatus.running };
        return gain;
    }
}
