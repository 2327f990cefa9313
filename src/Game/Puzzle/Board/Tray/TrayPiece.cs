namespace Pexlor;

/// <summary>One piece of the tray and its way to its slot. It gets its objects when it first comes into sight.</summary>
internal sealed class TrayPiece(PiceDetails piece)
{
    private const float GlideRate = 18;

    private PieceCluster? cluster;
    private Vector2 goal;

    public PiceDetails Piece => piece;

    /// <summary>Its lane and row; between two while it glides.</summary>
    public Vector2 Cell { get; private set; }

    public bool IsOffered { get; set; }

    public void SendTo(Vector2 cell, bool glides)
    {
        goal = cell;
        if (!glides)
        {
            Cell = cell;
        }
    }

    /// <summary>Glides on; false when it was there already.</summary>
    public bool Advance(float seconds)
    {
        if (Cell == goal)
        {
            return false;
        }

        Cell = Vector2.Distance(Cell, goal) < 0.01f ? goal : Vector2.Lerp(goal, Cell, MathF.Exp(-GlideRate * seconds));
        return true;
    }

    public void Show(Node container, SharpPieces sharp, Vector2 position, float scale)
    {
        cluster ??= new PieceCluster(new Node($"{piece._PiceName}", container), [piece], piece, sharp);
        var node = cluster.Node;
        node.ActiveSelf = true;
        node.AnchorMin = node.AnchorMax = Vector2.UnitY;
        node.AnchoredPosition = position;
        node.Scale = new Vector2(scale);
        node.Rotation = piece.Angle;
    }

    public void Hide() => cluster?.Node.ActiveSelf = false;
}
