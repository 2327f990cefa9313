namespace Pexlor;

// The parts of the split view, and keeping loose pieces within reach.
public sealed partial class BoardState
{
    /// <summary>How many cells further a piece that is brought in may go to find a free one.</summary>
    private const int FreeCellReach = 4;

    public bool isPortrait { get; private set; }

    /// <summary>The first portrait part with a piece still to lock; the last part once the puzzle is complete.</summary>
    public int presentPartPortrait { get; private set; }

    /// <summary>The first landscape part with a piece still to lock; the last part once the puzzle is complete.</summary>
    public int presentPartLandscape { get; private set; }

    public IReadOnlyList<BoardPart> Parts => isPortrait ? Layout.PartPicesPortrait : Layout.PartPicesLandscape;

    public int PresentPartIndex => isPortrait ? presentPartPortrait : presentPartLandscape;

    public BoardPart PresentPart => Parts[PresentPartIndex];

    public bool IsInPresentPart(PiceDetails piece) =>
        (isPortrait ? piece._PiceBelongsPartPortrait : piece._PiceBelongsPartLandscape) == PresentPartIndex;

    /// <summary>Changes to the other orientation's parts; the tray and the loose pieces follow.</summary>
    public void SetOrientation(bool portrait)
    {
        if (portrait == isPortrait)
        {
            return;
        }

        isPortrait = portrait;
        MovementOfPieceRelateWithCurrentPart();
        Announce();
    }

    /// <summary>Brings every loose group that lies wholly beyond an area onto the nearest free cell inside it.</summary>
    public void allPieceUpdatePos(BoardArea reachable)
    {
        var strays = looseGroups.FindAll(group => !HasPieceIn(group, reachable));
        foreach (var group in strays)
        {
            BringInto(reachable, group.Members);
        }

        if (strays.Count > 0)
        {
            Announce();
        }
    }

    private void getPresentPart()
    {
        int FirstOpen(IReadOnlyList<BoardPart> parts, int part)
        {
            while (part < parts.Count - 1 && parts[part].Pieces.All(number => totalPiecesList[number]._IsFixed))
            {
                part++;
            }

            return part;
        }

        presentPartPortrait = FirstOpen(Layout.PartPicesPortrait, presentPartPortrait);
        presentPartLandscape = FirstOpen(Layout.PartPicesLandscape, presentPartLandscape);
    }

    /// <summary>What the present part needs must not lie out of sight: lone pieces return to the tray, groups move in.</summary>
    private void MovementOfPieceRelateWithCurrentPart()
    {
        if (!InParts)
        {
            return;
        }

        var window = Layout.AreaOf(PresentPart.Window);
        foreach (var group in looseGroups)
        {
            var needed = group.Members.Where(IsInPresentPart).ToList();
            if (needed.Count == 0 || needed.Exists(piece => window.Contains(piece.BodyCentre)))
            {
                continue;
            }

            if (group.IsLone)
            {
                needed[0].Group = null;
            }
            else
            {
                BringInto(window, needed);
            }
        }

        ForgetDissolvedGroups();
    }

    private static bool HasPieceIn(PieceGroup group, BoardArea area) => group.Members.Any(piece => area.Contains(piece.BodyCentre));

    /// <summary>Moves a group the shortest way that puts the middlemost of the given members on a cell inside the area.</summary>
    private void BringInto(BoardArea area, IReadOnlyList<PiceDetails> members)
    {
        var middle = members.Aggregate(Vector2.Zero, (sum, piece) => sum + piece.BodyCentre) / members.Count;
        var handle = members.MinBy(piece => Vector2.Distance(piece.BodyCentre, middle))!;
        Place(handle, FreeCellNear(Layout.NearestCellCentre(handle.BodyCentre, within: area), area), handle.Turns);
    }

    /// <summary>Pieces that come in from the same side would otherwise hide one another. Where all is taken, the cell itself.</summary>
    private Vector2 FreeCellNear(Vector2 cell, BoardArea area)
    {
        var steps = Enumerable.Range(-FreeCellReach, 2 * FreeCellReach + 1);
        return steps.SelectMany(x => steps.Select(y => Layout.NearestCellCentre(cell + new Vector2(x, y) * Layout.BoxSize, within: area)))
            .OrderBy(near => Vector2.Distance(near, cell))
            .FirstOrDefault(near => LoosePieceAt(near) is null, cell);
    }
}
