namespace Pexlor;

/// <summary>Pieces that workers press for one density while the frames go on. It owns their images until they are taken.</summary>
internal sealed class PressRun : IDisposable
{
    // The frames are painted on all cores too, and must find some free.
    private static readonly ParallelOptions MostCores = new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount * 3 / 4) };

    private (PiceDetails Piece, int Turns, PieceSprite Sprite)[] pressed = [];
    private volatile bool isAbandoned;

    public PressRun(PiecePress press, IEnumerable<PiceDetails> pieces, float density)
    {
        var orders = pieces.Select(piece => (Piece: piece, piece.Turns, Sprite: default(PieceSprite))).ToArray();
        MainQueue.Run(() => Parallel.For(0, orders.Length, MostCores, PressOne), _ =>
        {
            (pressed, IsDone) = (orders, true);
            if (isAbandoned)
            {
                Dispose();
            }
        });

        void PressOne(int index)
        {
            if (!isAbandoned)
            {
                orders[index].Sprite = press.Press(orders[index].Piece, density, orders[index].Turns);
            }
        }
    }

    public bool IsDone { get; private set; }

    public (PiceDetails Piece, int Turns, PieceSprite Sprite)[] Take() => Interlocked.Exchange(ref pressed, []);

    public void Dispose()
    {
        isAbandoned = true;
        Array.ForEach(Take(), piece => piece.Sprite.Image?.Dispose());
    }
}
