namespace Pexlor;

// What lies on what.
public sealed partial class BoardState
{
    /// <summary>
    /// The loose groups that cover a piece: a locked one, and so could be taken for placed, or another loose one, which they may hide.
    /// Of a heap that is only the uppermost, as the others are not in sight.
    /// </summary>
    /// <param name="inAir">The pieces on their way. They hide nothing yet, and are ready to wear their rim where they land.</param>
    public IReadOnlySet<PieceGroup> FindCovering(IReadOnlySet<PiceDetails> inAir)
    {
        var cells = looseGroups.ToDictionary(group => group, group => group.Members.Select(piece => Layout.NearestCellCentre(piece.BodyCentre)).ToList());
        var tops = new Dictionary<Vector2, PieceGroup>();
        foreach (var group in looseGroups.Where(group => !inAir.Contains(group.Members[0])))
        {
            cells[group].ForEach(cell => tops[cell] = group);
        }

        var (covering, taken) = (new HashSet<PieceGroup>(), new HashSet<Vector2>());
        foreach (var group in looseGroups)
        {
            // A group on its side lies between the cells, and may well share one with its neighbour.
            var isOnCells = group.IsLone || group.Members[0].Turns == 0;
            var isInAir = inAir.Contains(group.Members[0]);
            if ((isOnCells && cells[group].Exists(cell => taken.Contains(cell) && (isInAir || tops[cell] == group))) || group.Members.Any(LiesOnLocked))
            {
                covering.Add(group);
            }

            taken.UnionWith(cells[group]);
        }

        return covering;
    }

    private static bool IsOverPicture(PiceDetails piece) => BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize).Contains(piece.BodyCentre);

    private bool LiesOnLocked(PiceDetails piece) => IsOverPicture(piece) && OwnerOfCellAt(piece.BodyCentre)._IsFixed;
}
