namespace Pexlor.Engine;

/// <summary>
/// Whether somebody sits at the game. Nobody does while it is paused or another window has the focus, nor once no input has come for three minutes.
/// Nothing stops for that but what counts a player's time.
/// </summary>
public static class Attendance
{
    private const double PatienceSeconds = 180;

    private static double lastSign;
    private static double silentSince;
    private static double? hiddenSince;

    /// <summary>The player is away, since <see cref="AwaySince"/>.</summary>
    public static event Action? Left;

    public static event Action<TimeAway>? Returned;

    public static bool IsAway => AwaySince is not null;

    /// <summary>The <see cref="Clock.RealTime"/> at which the player left: where the game was merely left alone, that of the last input.</summary>
    public static double? AwaySince { get; private set; }

    /// <summary>Whether the window has the focus; the host says so.</summary>
    public static bool HasFocus
    {
        get;
        set
        {
            field = value;
            Note();
        }
    } = true;

    /// <summary>The player did something. Not every desktop tells that a window has the focus again, but a press in it does.</summary>
    internal static void Note(bool isPress = false)
    {
        lastSign = Clock.RealTime;
        if (isPress && !HasFocus)
        {
            HasFocus = true;
        }
    }

    /// <summary>Raises the events, in a frame of their own: what a return sets off should not come between a press and what it meant.</summary>
    internal static void Refresh()
    {
        var now = Clock.RealTime;
        var isHidden = Runtime.IsPaused || !HasFocus;
        hiddenSince ??= isHidden ? now : null;
        var isAway = isHidden || now - lastSign >= PatienceSeconds;
        if (isAway == IsAway)
        {
            return;
        }

        if (isAway)
        {
            (AwaySince, silentSince) = (isHidden ? now : lastSign, lastSign);
            Runtime.Raise(Left, "A handler of the player's leaving");
            return;
        }

        var away = new TimeAway(Hidden: now - hiddenSince ?? 0, Silent: now - silentSince);
        AwaySince = hiddenSince = null;
        Runtime.Raise(Returned, away, "A handler of the player's return");
    }

    internal static void Reset()
    {
        HasFocus = true;
        AwaySince = hiddenSince = null;
    }
}
