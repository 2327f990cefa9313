namespace Pexlor;

/// <summary>
/// The pieces in sight, pressed for the density at which board or tray shows them, so that they are crisp and drawn by
/// plain copying. While the density is changing the atlas stands in.
/// </summary>
/// <param name="findInSight">With it, workers press these pieces for a new density first, and no frame waits for them.</param>
public sealed class SharpPieces(PieceArt art, Func<List<PiceDetails>>? findInSight = null) : IDisposable
{
    private const double SettleSeconds = 0.08;

    /// <summary>Pieces out of sight are let go when all together have more pixels than this many windows.</summary>
    private const int MostWindows = 3;

    /// <summary>In larger groups most pieces are enclosed and cast no shadow.</summary>
    private const int LargestShadedGroup = 30;

    private readonly Entry[] entries = new Entry[art.Layout.totalPiecesList.Count];
    private readonly List<PiceDetails> missing = [];
    private PressRun? coming;
    private float density;
    private float shownDensity;
    private double changedAt;
    private int round;

    public PieceArt Art => art;

    /// <summary>Whether pieces are pressed for the density that they are shown in.</summary>
    public bool IsSettled => density == shownDensity;

    /// <summary>Told the density in every frame; true when it has come to rest, and the pieces must be drawn anew.</summary>
    public bool Follow(float pixelsPerUnit)
    {
        if (Math.Abs(pixelsPerUnit - shownDensity) > shownDensity * 1e-5f)
        {
            (shownDensity, changedAt) = (pixelsPerUnit, Clock.RealTime);
            AbandonComing();
        }

        if (IsSettled || (density > 0 && Clock.RealTime - changedAt < SettleSeconds))
        {
            return false;
        }

        if (density > 0 && findInSight is not null && art.PuzzleAtlas is not null)
        {
            coming ??= new PressRun(art.Press, findInSight(), shownDensity);
            if (!coming.IsDone)
            {
                return false;
            }
        }

        var ready = coming?.Take() ?? [];
        Dispose();
        density = shownDensity;
        Parallel.ForEach(ready, pressed => Keep(pressed.Piece, pressed.Turns, pressed.Sprite));
        return true;
    }

    /// <summary>Presses those of the pieces in sight that are still missing, on all cores.</summary>
    public void Prepare(List<PiceDetails> inSight)
    {
        if (!IsSettled)
        {
            return;
        }

        round++;
        foreach (var piece in inSight)
        {
            entries[piece._PiceName].UsedIn = round;
            if (!Has(piece))
            {
                missing.Add(piece);
            }
        }

        if (missing.Count == 0)
        {
            return;
        }

        Trim();
        Parallel.ForEach(missing, Press);
        missing.Clear();
    }

    public PieceSprite SpriteOf(PiceDetails piece)
    {
        ref var entry = ref entries[piece._PiceName];
        entry.UsedIn = round;

        // The atlas has only upright pieces, whose light would turn with them.
        var isGoodEnough = Has(piece) && (piece.Turns != 0 || shownDensity < density * 1.1f);
        if (!IsSettled && !isGoodEnough && art.PuzzleAtlas is { } atlas)
        {
            return atlas[piece];
        }

        if (!Has(piece))
        {
            Press(piece);
        }

        return entry.Sprite;
    }

    /// <summary>The shadow of a loose piece at the size shown; none on a graphics card, which stretches the small one for nothing.</summary>
    public PieceSprite? ShadowOf(PiceDetails piece) => IsSettled && Has(piece) ? entries[piece._PiceName].Shadow : null;

    public void Dispose()
    {
        AbandonComing();
        foreach (ref var entry in entries.AsSpan())
        {
            Drop(ref entry);
        }
    }

    private static void Drop(ref Entry entry)
    {
        entry.Sprite.Image?.Dispose();
        entry.Shadow?.Image.Dispose();
        (entry.Sprite, entry.Shadow) = (default, null);
    }

    private bool Has(PiceDetails piece) => entries[piece._PiceName] is { Sprite.Image: not null } entry && entry.Turns == piece.Turns;

    private void AbandonComing()
    {
        coming?.Dispose();
        coming = null;
    }

    private void Press(PiceDetails piece) => Keep(piece, piece.Turns, art.Press.Press(piece, density, piece.Turns));

    private void Keep(PiceDetails piece, int turns, PieceSprite sprite)
    {
        ref var entry = ref entries[piece._PiceName];
        Drop(ref entry);
        (entry.Sprite, entry.Turns) = (sprite, turns);
        if (!Renderer.IsOnGraphicsCard && turns == piece.Turns && piece is { _IsInPieceHolder: true, _IsFixed: false, Group.Members.Count: <= LargestShadedGroup })
        {
            entry.Shadow = art.LyingShadows.Enlarge(piece, density);
        }
    }

    private void Trim()
    {
        var pixels = 0f;
        foreach (ref var entry in entries.AsSpan())
        {
            pixels += entry.Sprite.Pixels + (entry.Shadow?.Pixels ?? 0);
        }

        if (pixels < MostWindows * Screen.Width * Screen.Height)
        {
            return;
        }

        foreach (ref var entry in entries.AsSpan())
        {
            if (entry.UsedIn < round - 1)
            {
                Drop(ref entry);
            }
        }
    }

    private struct Entry
    {
        public PieceSprite Sprite;
        public PieceSprite? Shadow;
        public int Turns;
        public int UsedIn;
    }
}
