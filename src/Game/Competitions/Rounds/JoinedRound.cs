namespace Pexlor;

/// <summary>A place for one joined round. The preferences hold the round; its boards are only kept in memory.</summary>
public sealed class JoinedRound(RoundKeys keys, string mark)
{
    private const int WithoutPrize = 2;

    public bool Exists => Start.Length > 0;

    public string Start => Text(keys.Start);

    public string End => Text(keys.End);

    public string PlayerId => Text(keys.Player);

    public int Score
    {
        get => Int(keys.Score);
        set => Set(keys.Score, value);
    }

    public bool IsPaid => Int(keys.Paid) > 0;

    /// <summary>It is over for the player, who has won nothing: should the date turn out to be wrong, they can go on with it.</summary>
    public bool WasWithoutPrize => Int(keys.Paid) == WithoutPrize;

    /// <summary>A guest's, who has gone on to an account or tried to. Their row may be gone.</summary>
    public bool HasGuestLeft
    {
        get => Int(keys.GuestLeft) > 0;
        set => Set(keys.GuestLeft, value ? 1 : 0);
    }

    public bool IsOpen => SecondsLeft > 0;

    public bool IsOver => Exists && !IsOpen && !IsAhead;

    /// <summary>It begins after the present date: either that is wrong, or it was on joining.</summary>
    public bool IsAhead => StoredCountdown.Read(Start) > StoredCountdown.Now;

    /// <summary>What is left follows from the stored end, so neither a pause nor a restart can put that off.</summary>
    public double SecondsLeft => Exists && !IsAhead ? StoredCountdown.Until(StoredCountdown.Read(End)).TotalSeconds : 0;

    public Dictionary<TabStatus, RoundBoard> Boards { get; } = [];

    public HashSet<TabStatus> BoardsOnTheirWay { get; } = [];

    /// <summary>No other device of the player's can pay the prize any more.</summary>
    public bool IsPrizeReserved { get; set; }

    /// <summary>Changes with the round, so that a late answer cannot be taken for one about the next.</summary>
    public object Stamp { get; private set; } = new();

    public string Text(string key, string fallback = "") => Prefs.GetString(key + mark, fallback);

    public int Int(string key) => Prefs.GetInt(key + mark);

    public void Set(string key, string value) => Prefs.SetString(key + mark, value);

    public void Set(string key, int value) => Prefs.SetInt(key + mark, value);

    public void MarkPaid(bool hasPrize) => Set(keys.Paid, hasPrize ? 1 : WithoutPrize);

    public void Forget()
    {
        using var step = SafeFile.Together();
        foreach (var key in keys.OfRound(mark))
        {
            Prefs.DeleteKey(key);
        }

        Clear();
    }

    /// <summary>Leaves this place to the next round. Whatever was in the other is forgotten.</summary>
    public void MoveTo(JoinedRound place)
    {
        using var step = SafeFile.Together();
        foreach (var (key, newKey) in keys.OfRound(mark).Zip(keys.OfRound(place.Mark)))
        {
            Prefs.Rename(key, newKey);
        }

        Clear();
        place.Clear();
    }

    private string Mark => mark;

    private void Clear()
    {
        Boards.Clear();
        BoardsOnTheirWay.Clear();
        (IsPrizeReserved, Stamp) = (false, new());
    }
}
