namespace Pexlor;

/// <summary>
/// The slots of the tray, which fill lane by lane and then row by row. A place is given as the distance across the
/// tray and the distance along it from its start, in interface units.
/// </summary>
/// <param name="Scale">Interface units to a board unit for the pieces.</param>
/// <param name="Slot">The size of a slot, across and along.</param>
public readonly record struct TrayGrid(int Lanes, float Scale, Vector2 Slot)
{
    public const int MostInOneLane = 140;

    private const float NearSide = 6;

    /// <summary>The scroll bar runs here, clear of the widest piece.</summary>
    private const float FarSide = 23;

    private const float Ends = 14;
    private const float Gap = 4;

    /// <param name="pieceCount">How many are played at a time: all, or those of one part.</param>
    /// <param name="pieceSize">The longest side of any piece, in board units.</param>
    public static TrayGrid For(int pieceCount, TableBands bands, float pieceSize)
    {
        var lanes = pieceCount <= MostInOneLane ? 1 : bands.HasWideTray ? 3 : 2;
        var lane = (bands.TrayThickness - NearSide - FarSide) / lanes;
        var scale = lane / pieceSize;
        return new TrayGrid(lanes, scale, new Vector2(lane, pieceSize * scale + Gap));
    }

    /// <summary>The lane and the row of a slot.</summary>
    public Vector2 CellOf(int slot) => new(slot % Lanes, slot / Lanes);

    public Vector2 CentreOf(Vector2 cell) => new Vector2(NearSide, Ends) + (cell + new Vector2(0.5f)) * Slot;

    public int SlotAt(Vector2 place) =>
        Math.Max(0, (int)((place.Y - Ends) / Slot.Y)) * Lanes + Math.Clamp((int)((place.X - NearSide) / Slot.X), 0, Lanes - 1);

    public float LengthOf(int slots) => 2 * Ends + (slots + Lanes - 1) / Lanes * Slot.Y;
}
