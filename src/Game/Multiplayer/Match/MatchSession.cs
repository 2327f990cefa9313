namespace Pexlor;

/// <summary>One match, from the moment when the opponent is known until its result is closed. Board, books, watch and result are all given the same one.</summary>
public sealed class MatchSession(MatchPlan plan)
{
    static MatchSession() => Runtime.Resetting += () => Present = null;

    /// <summary>The match that is about to begin, is played or shows its result. Other subsystems know it by the names that are written here, and only here.</summary>
    public static MatchSession? Present
    {
        get;
        private set
        {
            field = value;
            Constants.isAIPlayer = value is { IsAgainstComputer: true };
            if (value is not null)
            {
                DataManagerScript.Instance.isFirstTimeGameLaunch = value.IsGentle;
                GameController.Instance.otherPlayerProfileData = value.Opponent;
            }
            else if (DataManagerScript.Existing is { } data)
            {
                data.isFirstTimeGameLaunch = false;
            }
        }
    }

    public MatchPlan Plan => plan;

    public GameMode Mode => plan.Mode;

    public MatchRoom Room => plan.Room;

    /// <summary>Who sits opposite in a match for two. The players of a match for four are in <see cref="StatsHelper"/>.</summary>
    public UserProfileData Opponent { get; init; } = new();

    /// <summary>None when a person sits opposite, and in a match for four.</summary>
    public ComputerRival? Computer { get; init; }

    public bool IsAgainstComputer => Computer is not null;

    /// <summary>Whether people sit opposite. Computer players need no line, and wait for a paused game by themselves.</summary>
    public bool HasPeople => !IsAgainstComputer && !NetworkManager.Client.IsOffline;

    /// <summary>One of a player's first two, which has lessons, and an opponent who waits for them.</summary>
    public bool IsGentle { get; init; }

    /// <summary>The stakes of all players together.</summary>
    public int Pot { get; init; } = plan.Room.Prize;

    /// <summary>What this player pays as the board opens, and gets back when the match turns out to be void.</summary>
    public int Fee { get; set; }

    /// <summary>None until the match is decided on this device.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>Makes this the present match.</summary>
    public void Begin() => Present = this;

    public void Decide(MatchResult result)
    {
        Result = result;
        Begin();
    }

    /// <summary>Nothing of this match may reach into the next. Another that has begun meanwhile stays.</summary>
    public void End()
    {
        if (Present == this)
        {
            Present = null;
        }
    }
}
