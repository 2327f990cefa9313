namespace Pexlor;

/// <summary>Counts streaks and combos, and says which moves earn a badge or a word of praise.</summary>
public sealed class JoinScore
{
    private const int LocksPerPraise = 3;
    private const int LeastCombo = 4;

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

    /// <summary>In a match every join counts, locked or not, and there is no combo badge.</summary>
    public bool IsMatch { get; set; }

    /// <summary>Counted locks since the last praise.</summary>
    public int satisfactionCount { get; private set; }

    /// <summary>The streak: counted locks in a row.</summary>
    public int comboCount { get; private set; }

    /// <summary>The largest group that was dropped and joined in this game.</summary>
    public int localComboCount { get; private set; }

    /// <summary>The longest streak of this game.</summary>
    public int localStreakCount { get; private set; }

    /// <summary>Turning a piece into place takes several moves, so in rotate mode a streak ends only when the player drags on after a miss.</summary>
    public void BeginDrag(bool isRotateMode)
    {
        if (isRotateMode && !isSetSatisfactionCount)
        {
            EndStreak();
        }
    }

    public Cheer Count(DropResult drop, bool isRotateMode)
    {
        var locked = drop.Locked.Count > 0;
        var counts = IsMatch ? drop.Joined : locked;
        isSetSatisfactionCount = false;
        if (drop.IsHintPower || (!counts && !isRotateMode))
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
        if (locked && (size > 1 || IsTutorial))
        {
            comboCount = 0;
        }

        var cheer = new Cheer(Streak: locked ? comboCount : 0, Combo: locked && size >= LeastCombo && !IsTutorial && !IsMatch ? size : 0);

        isSetSatisfactionCount = cheer.Combo == 0;
        if (isSetSatisfactionCount && counts)
        {
            comboCount++;
            satisfactionCount = (satisfactionCount + 1) % LocksPerPraise;
            cheer = cheer with { Praise = satisfactionCount == 0 };
        }

        localComboCount = Math.Max(localComboCount, size);
        localStreakCount = Math.Max(localStreakCount, comboCount - 1);
        return cheer;
    }

    private void EndStreak()
    {
        comboCount = 0;
        satisfactionCount = IsTutorial && localComboCount == 0 ? LocksPerPraise - 1 : 0;
    }

    /// <summary>What a move earned. A streak or combo of 0 shows no badge.</summary>
    public readonly record struct Cheer(int Streak, int Combo, bool Praise = false);
}
