namespace Pexlor;

/// <summary>What the player has been told of a wrong clock: at the home of a refused profile, and once in a run of a download.</summary>
public sealed class ClockWarning
{
    /// <summary>The message of the last failure to do with the player's id or profile.</summary>
    public string LastFailure { get; set; } = "";

    public bool IsToldAtHome { get; set; }

    public bool IsToldOfDownload { get; set; }

    /// <summary>False while the popup about a download is open.</summary>
    public bool IsClosed { get; set; }

    public void TellAtHome() => IsToldAtHome = IsToldAtHome || DateTimeInAccurate.OpenFor(new(Failure.Refused, LastFailure));

    /// <summary>Says whether the clock is why a download failed, and the player now learns it.</summary>
    public bool TellOfDownload(BackEndException error)
    {
        if (IsToldOfDownload || !DateTimeInAccurate.OpenFor(error))
        {
            return false;
        }

        (IsToldOfDownload, IsClosed) = (true, false);
        return true;
    }

    /// <summary>Lets the next refused profile be told again.</summary>
    public void Forget() => (LastFailure, IsToldAtHome) = ("", false);
}
