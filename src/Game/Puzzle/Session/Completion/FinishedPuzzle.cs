namespace Pexlor;

/// <summary>A solved puzzle as its result shows it. Its coins are already paid.</summary>
public sealed record FinishedPuzzle(PuzzleStart Puzzle, Texture Picture, PuzzleLayout Layout, float Seconds, int Streak, int Combo, int Coins)
{
    private readonly List<object> extras = [];

    public int Pieces => Layout.totalPiecesList.Count;

    /// <summary>What a watched video pays on top.</summary>
    public int VideoCoins => 3 * Coins;

    /// <summary>Keeps something else that the finish has booked, such as a chest, for whoever shows it on the result.</summary>
    public void Add(object booked) => extras.Add(booked);

    public T? Find<T>() where T : class => extras.OfType<T>().FirstOrDefault();
}
