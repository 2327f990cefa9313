namespace Pexlor;

/// <summary>What the player's hand needs of the view that shows a board and its tray. Pixels are the window's.</summary>
public interface ITable
{
    /// <summary>An object whose local coordinates are board units; effects are spawned on top of its children.</summary>
    Node piceHolder { get; }

    /// <summary>An unmasked object in front of board and tray, for pieces in the air.</summary>
    Node AirLayer { get; }

    /// <summary>What can be seen of the table now, between the tools and the tray, in board units.</summary>
    BoardArea VisibleArea { get; }

    /// <summary>Pixels to a board unit for the pieces in the tray.</summary>
    float TrayPixelsPerUnit { get; }

    /// <summary>The opacity of the locked pieces.</summary>
    float LockedAlpha { get; set; }

    /// <summary>Moves the whole view's board by pixels, as far as it may go.</summary>
    void PanBy(Vector2 pixels);

    /// <summary>Shows the whole board again.</summary>
    void ResetZoom(float seconds);

    bool IsOverTray(Vector2 pixel);

    /// <summary>The tray piece nearest to a pixel of the tray.</summary>
    PiceDetails? TrayPieceAt(Vector2 pixel);

    /// <summary>The tray slot nearest to a pixel; beyond the last piece, the number of pieces.</summary>
    int TraySlotAt(Vector2 pixel);

    /// <summary>The pixel of a tray slot's middle, where a piece's centre comes to rest; it may be scrolled out of sight.</summary>
    Vector2 TraySlotCentre(int slot);

    /// <summary>Shows the tray as it would be with a piece put into a slot, which stays empty; none shows it as it is.</summary>
    void ShowTraySlot(PiceDetails piece, int? slot);

    /// <summary>Leaves pieces out of board and tray while they are in the air, or shows them again.</summary>
    void SetInAir(IReadOnlyList<PiceDetails> pieces, bool inAir);

    /// <summary>
    /// Makes an object show pieces in board units, upright and lying to each other as in the picture, with the centre of
    /// <paramref name="pivot"/> at its origin. The result sets how high they are held, from 0 (lying) to 1.
    /// </summary>
    Action<float> ShowPieces(Node node, IReadOnlyList<PiceDetails> pieces, PiceDetails pivot);
}
