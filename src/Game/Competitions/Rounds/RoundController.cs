namespace Pexlor;

/// <summary>
/// A competition of rounds, into which the player is drawn without being asked. One round is joined at a time; others that were joined before lie aside.
/// One that is over waits there until its result has been seen and its prize paid, and one that was left by a wrong date until that is right again.
/// </summary>
/// <typeparam name="T">The competition.</typeparam>
/// <typeparam name="TEntry">What it knows of the player's row in a round.</typeparam>
public abstract partial class RoundController<T, TEntry> : Singleton<T>
    where T : RoundController<T, TEntry>, new()
    where TEntry : RoundEntry
{
    protected const double RetrySeconds = 30;

    private readonly RoundKeys keys;
    private readonly JoinedRound[] aside;

    private double nextLookAt = double.PositiveInfinity;

    protected RoundController(RoundKeys keys) =>
        (this.keys, Current, aside) = (keys, new(keys, ""), [.. RoundKeys.AsideMarks.Select(mark => new JoinedRound(keys, mark))]);

    /// <summary>The round that counts now.</summary>
    public JoinedRound Current { get; }

    /// <summary>One request about the player's row is out at a time.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>The player's points in the running round.</summary>
    public int OpenPoints => Current is { IsOpen: true, IsPaid: false } ? Current.Score : 0;

    protected static DataBaseManager Cloud => DataBaseManager.Instance;

    /// <summary>How long until the row is looked at again, or a round is looked for.</summary>
    protected abstract double LookSeconds { get; }

    protected virtual bool MayJoin => true;

    /// <summary>Takes up the joined round, or else joins the open one. From then on it looks again by itself.</summary>
    public void Look()
    {
        // A round whose time has just come may lie aside, and must not be joined a second time.
        FollowPlayer();
        Sort();
        nextLookAt = IsAsking ? Clock.RealTime : Clock.RealTime + RetrySeconds;
        if (IsAsking || Cloud.UniqueId.Length == 0 || (Current.Exists ? !Current.IsOpen : !MayJoin))
        {
            return;
        }

        IsAsking = true;
        Enter(Current.Exists ? Read(Current) : null, Answer<TEntry?>(Current, OnEntered), () => IsAsking = false);
    }

    public void LookIn(double seconds) => nextLookAt = Clock.RealTime + seconds;

    /// <summary>Lets go of all rounds on this device. Their rows keep the points.</summary>
    public void Forget()
    {
        using var step = SafeFile.Together();
        Array.ForEach([Current, .. aside], round => round.Forget());
        Prefs.DeleteKey(keys.Early);
    }

    /// <summary>A guest is about to go on to an account. Answers their row in the running round, if there is one. It is left alone for a while.</summary>
    public RoundRow? Leave()
    {
        LookIn(RetrySeconds);
        using var step = SafeFile.Together();
        foreach (var round in Unpaid)
        {
            round.HasGuestLeft = true;
        }

        return Current.IsOpen ? RowOf(Current) : null;
    }

    /// <summary>Keeps a guest's prizes out of the way of an account's rounds that come back. The result puts them behind those, in the same saved step.</summary>
    public Action SetPrizesApart()
    {
        var due = Unpaid.Where(round => round.IsOver).ToList();
        var apart = due.Select((_, index) => new JoinedRound(keys, $"_apart{index}")).ToList();
        due.Zip(apart).ToList().ForEach(pair => pair.First.MoveTo(pair.Second));
        return () => apart.ForEach(round =>
        {
            if (FreePlace() is { } place)
            {
                round.MoveTo(place);
            }
            else
            {
                round.Forget();
            }
        });
    }

    /// <summary>Leaves the rounds of the player before, but for a guest's prizes, and takes points along into the present one's.</summary>
    public void GoOnWith(int points)
    {
        FollowPlayer();
        Book(points);
    }

    protected override void Start()
    {
        Sort();
        InvokeRepeating(nameof(Tick), 0.5, 0.5);
    }

    /// <summary>Answers the player's row in the stored round, or else in the open one, which they join; none when there is neither.</summary>
    protected abstract void Enter(TEntry? stored, Action<TEntry?> done, Action failed);

    protected abstract TEntry Read(JoinedRound round);

    /// <summary>Keeps what only this competition knows of a round just joined.</summary>
    protected abstract void Write(JoinedRound round, TEntry entry);

    protected abstract RoundRow RowOf(JoinedRound round);

    /// <summary>The player as the others see them, with the score of that round.</summary>
    protected abstract LeaderboardData PlayerIn(JoinedRound round);

    /// <summary>What the row shows of the player.</summary>
    protected abstract Row Looks(LeaderboardData player);

    /// <summary>The player is in the current round, and its row is known.</summary>
    protected virtual void OnJoined()
    {
    }

    /// <summary>The current round has ended, or has been left.</summary>
    protected virtual void OnClosed()
    {
    }

    /// <summary>Adds points to the round that runs now, inside the caller's saved step. The row follows; should that fail, the next look sends them again.</summary>
    protected void Book(int points)
    {
        if (points > 0 && !Current.IsOpen)
        {
            EarlyPoints.Add(keys.Early, points);
        }
        else if (points > 0)
        {
            Current.Score = (int)Math.Min(int.MaxValue, (long)Current.Score + points);
            SendScore(Current);
        }
    }

    /// <summary>Sends the score once the present step has been saved.</summary>
    protected void SendScore(JoinedRound round)
    {
        var (row, looks) = (RowOf(round), Looks(PlayerIn(round)));
        Invoke(() => Cloud.UpdateScore(row, looks), 0);
    }

    private void Tick()
    {
        FollowPlayer();
        Sort();
        if (Clock.RealTime >= nextLookAt)
        {
            Look();
        }

        FollowResults();
    }

    /// <summary>The player was in that round as a guest, and its prize is still theirs.</summary>
    protected static bool IsFromGuest(JoinedRound round) => round is { HasGuestLeft: true, IsOver: true } && round.PlayerId != Cloud.UniqueId;

    /// <summary>The id that the player's row in a round has.</summary>
    protected static string IdIn(JoinedRound round) => IsFromGuest(round) ? round.PlayerId : Cloud.UniqueId;

    /// <summary>Puts each round into its place by the present date.</summary>
    private void Sort()
    {
        if (Current is { Exists: true, IsOpen: false } && FreePlace() is { } place)
        {
            Current.MoveTo(place);
            LookIn(0);
            OnClosed();
        }

        if (!Current.Exists && Array.Find(aside, round => round is { IsOpen: true, IsPaid: false }) is { } left)
        {
            left.MoveTo(Current);
            LookIn(0);
        }
    }

    /// <summary>None while a result that is still due would have to go.</summary>
    private JoinedRound? FreePlace() => Array.Find(aside, round => !round.Exists) ?? Array.Find(aside, round => round.IsPaid || round.IsAhead);

    /// <summary>Lets go of what was joined under another id, but for a guest's prizes.</summary>
    private void FollowPlayer()
    {
        if (Cloud.UniqueId.Length > 0 && Array.FindAll([Current, .. aside], round => round is { Exists: true, IsPaid: false } && round.PlayerId != IdIn(round)) is { Length: > 0 } others)
        {
            Array.ForEach(others, round => round.Forget());
            LookIn(0);
        }
    }

    private void OnEntered(TEntry? entry)
    {
        LookIn(LookSeconds);
        if (entry is not { IsClaimed: false })
        {
            if (Current.Exists)
            {
                Current.Forget();
                Look();
            }

            return;
        }

        using (SafeFile.Together())
        {
            if (!Current.Exists)
            {
                Write(Current, entry);
                Current.Set(keys.Player, Cloud.UniqueId);
                Current.Score = entry.Score + EarlyPoints.Take(keys.Early, StoredCountdown.Read(Current.Start));
            }

            if (Current.HasGuestLeft)
            {
                Current.HasGuestLeft = false;
            }

            CatchUp(Current, entry.Score);
        }

        OnJoined();
    }

    /// <summary>Brings whichever is behind, the row or this device, up to the other.</summary>
    private void CatchUp(JoinedRound round, int rowScore)
    {
        if (rowScore < round.Score)
        {
            SendScore(round);
        }
        else
        {
            round.Score = rowScore;
        }
    }

    /// <summary>Ends the request, and passes its answer on if the round is still in its place and the same player plays.</summary>
    private Action<TAnswer> Answer<TAnswer>(JoinedRound round, Action<TAnswer> take)
    {
        var isStill = Watch(round);
        return answer =>
        {
            IsAsking = false;
            if (isStill())
            {
                take(answer);
            }
        };
    }

    private static Func<bool> Watch(JoinedRound round)
    {
        var (stamp, player) = (round.Stamp, Cloud.UniqueId);
        return () => round.Stamp == stamp && Cloud.UniqueId == player;
    }
}
