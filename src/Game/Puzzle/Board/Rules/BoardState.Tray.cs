namespace Pexlor;

// What the tray offers, and in which order.
public sealed partial class BoardState
{
    private readonly List<PiceDetails> trayOrder;
    private readonly List<PiceDetails> tray = [];

    /// <summary>The pieces of the present part that are not on the board; with the edges filter, its border pieces only.</summary>
    public IReadOnlyList<PiceDetails> Tray => tray;

    /// <summary>The numbers of all pieces off the board in tray order, whatever their part and the filter.</summary>
    public IEnumerable<int> TrayOrder => trayOrder.Where(piece => piece._IsInScroll).Select(piece => piece._PiceName);

    /// <summary>The edges filter is on. It goes off by itself with the last border piece.</summary>
    public bool cornerStatus { get; private set; }

    /// <summary>A piece's place in <see cref="Tray"/>; -1 when it is not offered.</summary>
    public int TraySlotOf(PiceDetails piece) => tray.IndexOf(piece);

    /// <summary>Switches the edges filter; false when it stays off because the tray has no border piece.</summary>
    public bool onEdges()
    {
        if (!cornerStatus && !tray.Exists(piece => piece._IsCornerPice))
        {
            return false;
        }

        cornerStatus = !cornerStatus;
        Announce();
        return true;
    }

    /// <summary>Lays a lone piece into the tray, from the board or from another slot. Groups and locked pieces stay.</summary>
    /// <param name="slot">Its place among the other pieces of <see cref="Tray"/>; none for the place it had.</param>
    public bool PuttingBackPice(PiceDetails piece, int? slot = null)
    {
        if (piece._IsFixed || piece.Group is { IsLone: false })
        {
            return false;
        }

        LayIntoTray([piece], slot);
        return true;
    }

    /// <summary>Lays lone pieces into the tray side by side, from a slot on, as one move.</summary>
    internal void LayIntoTray(IReadOnlyList<PiceDetails> pieces, int? slot)
    {
        var laid = pieces.ToHashSet();
        foreach (var piece in pieces)
        {
            piece.Group = null;
        }

        ForgetDissolvedGroups();
        tray.RemoveAll(laid.Contains);
        if (slot is { } wanted && tray.Count > 0)
        {
            trayOrder.RemoveAll(laid.Contains);
            trayOrder.InsertRange(wanted < tray.Count ? trayOrder.IndexOf(tray[Math.Max(wanted, 0)]) : trayOrder.IndexOf(tray[^1]) + 1, pieces);
        }

        Announce();
    }

    private void PiceListMaintainer()
    {
        tray.Clear();
        tray.AddRange(trayOrder.Where(piece => piece._IsInScroll && IsInPresentPart(piece)));
        cornerStatus &= tray.Exists(piece => piece._IsCornerPice);
        if (cornerStatus)
        {
            tray.RemoveAll(piece => !piece._IsCornerPice);
        }
    }
}
