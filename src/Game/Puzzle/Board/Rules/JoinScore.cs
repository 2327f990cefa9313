namespace Pexlor;

/// <summary>
/// Counts streaks and combos, and says which moves earn a badge or a word of praise. In a solo puzzle each piece counts once: at the move
/// in which it first joins or locks. A miss ends the streak, and so does a hint, whose pieces count for nothing.
/// </summary>
public sealed class JoinScore
{
    private const int LocksPerPraise = 3;
    private const int LeastCombo = 4;
    private const int LeastStreak = 2;

    private readonly HashSet<PiceDetails> counted = [];
    private bool isSetSatisfactionCount;

    /// <summary>The first puzzle shows no badges and praises the very first lock.</summary>
    public bool IsTutorial
    {
        get;
        set
        {
            field = value;
            satisfactionCount = value ? LocksPerPraise - 1 : 0;
        }
    }

    /// <summary>In a match every join counts once, however many pieces it brings together, and there is no combo badge.</summary>
    public bool IsMatch { get; set; }

    /// <summary>What has been counted since the last praise.</summary>
    public int satisfactionCount { get; private set; }

    /// <summary>The streak as it stands.</summary>
    public int comboCount { get; private set; }

    /// <summary>The largest group that found its place or a neighbour in one move.</summary>
    public int localComboCount { get; private set; }

    /// <summary>The longest streak of this game.</summary>
    public int localStreakCount { get; private set; }

    /// <summary>What has been joined or locked before play begins: in an earlier sitting, or by a lesson.</summary>
    public void Begin(BoardState board) => counted.UnionWith(board.totalPiecesList.Where(piece => piece._IsFixed || piece.Group is { IsLone: false }));

    /// <summary>In a match with turned pieces, a streak ends only when the player drags on after a miss.</summary>
    public void BeginDrag(bool isRotateMode)
    {
        if (IsMatch && isRotateMode && !isSetSatisfactionCount)
        {
            EndStreak();
        }
    }

    public Cheer Count(DropResult drop, bool isRotateMode) => IsMatch ? CountInMatch(drop, isRotateMode) : CountAlone(drop);

    private Cheer CountAlone(DropResult drop)
    {
        var found = drop.Locked.Count > 0 ? drop.Locked : drop.Joined ? drop.Piece.Group!.Members : [];
        var laid = found.Count(counted.Add);
        if (drop.IsHintPower || drop.IsMiss)
        {
            EndStreak();
        }

        if (drop.PartCompleted)
        {
            satisfactionCount = 0;
        }

        if (drop.IsHintPower || found.Count == 0)
        {
            return default;
        }

        var size = drop.Dropped.Count;
        comboCount += laid;
        localComboCount = Math.Max(localComboCount, size);
        localStreakCount = Math.Max(localStreakCount, comboCount);
        if (drop.Locked.Count > 0 && size >= LeastCombo && !IsTutorial)
        {
            return new Cheer(Streak: 0, Combo: size);
        }

        satisfactionCount += laid;
        var praise = satisfactionCount >= LocksPerPraise;
        satisfactionCount %= LocksPerPraise;
        return new Cheer(Streak: laid > 0 && comboCount >= LeastStreak && !IsTutorial ? comboCount : 0, Combo: 0, praise);
    }

    private Cheer CountInMatch(DropResult drop, bool isRotateMode)
    {
        isSetSatisfactionCount = drop.Joined;
        if (drop.IsHintPower || (!drop.Joined && !isRotateMode))
        {
            EndStreak();
        }

        if (drop.PartCompleted)
        {
            satisfactionCount = 0;
        }

        if (!drop.Joined)
        {
            return default;
        }

        var size = drop.Dropped.Count;
        if (drop.Locked.Count > 0 && size > 1)
        {
            comboCount = 0;
        }

        var streak = drop.Locked.Count > 0 ? comboCount : 0;
        comboCount++;
        satisfactionCount = (satisfactionCount + 1) % LocksPerPraise;
        localComboCount = Math.Max(localComboCount, size);
        localStreakCount = Math.Max(localStreakCount, comboCount - 1);
        return new Cheer(streak, Combo: 0, Praise: satisfactionCount == 0);
    }

    private void EndStreak()
    {
        comboCount = 0;
        satisfactionCount = IsTutorial && localComboCount == 0 ? LocksPerPraise - 1 : 0;
    }

    /// <summary>What a move earned. A streak or combo of 0 shows no badge.</summary>
    public readonly record struct Cheer(int Streak, int Combo, bool Praise = false);
}
