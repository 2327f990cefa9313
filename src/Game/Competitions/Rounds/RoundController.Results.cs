namespace Pexlor;

// The boards, and the end of a round: the final boards, the prize and the claim.
public abstract partial class RoundController<T, TEntry>
{
    private double nextResultTryAt;

    /// <summary>A result waits for the home.</summary>
    public bool HasEnded => Ended is not null || Current.IsOver;

    /// <summary>How it has ended is known.</summary>
    public bool HasResult => Ended is { } ended && Rankings.All(ended.Boards.ContainsKey);

    /// <summary>A round has ended, and it is not known yet what to show.</summary>
    public bool AwaitsResult => Ended is { } ended ? !HasResult || !ended.IsPrizeReserved : Current.IsOver;

    protected abstract IReadOnlyList<TabStatus> Rankings { get; }

    /// <summary>All joined rounds whose prize may still come.</summary>
    public IEnumerable<JoinedRound> Unpaid => new[] { Current }.Concat(aside).Where(round => round is { Exists: true, IsPaid: false });

    /// <summary>The round whose prize is due.</summary>
    protected JoinedRound? Ended => Array.Find(aside, round => round is { IsOver: true, IsPaid: false });

    /// <summary>None until the board has arrived.</summary>
    public Standings? StandingsIn(JoinedRound round, TabStatus ranking) =>
        round.Boards.GetValueOrDefault(ranking) is { } board ? new(board.Rows, PlayerIn(round), board.IsWhole) : null;

    protected abstract void GetBoard(TEntry entry, TabStatus ranking, Action<RoundBoard> done, Action failed);

    /// <summary>A board has been asked for and has arrived, or has not.</summary>
    protected virtual void OnBoardAnswered(JoinedRound round, TabStatus ranking)
    {
    }

    protected void Fetch(JoinedRound round, TabStatus ranking)
    {
        if (!round.Exists || !round.BoardsOnTheirWay.Add(ranking))
        {
            return;
        }

        var isStill = Watch(round);
        GetBoard(Read(round), ranking, End, () => End(null));

        void End(RoundBoard? board)
        {
            if (!isStill())
            {
                return;
            }

            round.BoardsOnTheirWay.Remove(ranking);
            if (board is not null)
            {
                round.Boards[ranking] = board;
                var own = board.Rows.FirstOrDefault(row => row.UniqueId == IdIn(round));
                CatchUp(round, own?.Score ?? round.Score);
                if (round.IsOpen && own is not null && own.UserName != Nickname.Clean(PlayerIn(round).UserName))
                {
                    // The player has a new name.
                    SendScore(round);
                }
            }

            nextResultTryAt = board is null ? Clock.RealTime + RetrySeconds : nextResultTryAt;
            OnBoardAnswered(round, ranking);
            if (round != Current)
            {
                Greetings.Announce();
            }
        }
    }

    /// <summary>
    /// The ended round that can be shown now: its final boards are there, and its prize is reserved, so that no other device of the player's pays it too.
    /// Asking for it reserves the prize, and the home is told when that is done.
    /// </summary>
    protected JoinedRound? PreparedResult()
    {
        if (!HasResult || Ended is not { } ended)
        {
            return null;
        }

        // A guest plays on one device only, and their row may be gone or closed to the account.
        ended.IsPrizeReserved |= ended.HasGuestLeft;
        if (!ended.IsPrizeReserved && !IsAsking)
        {
            IsAsking = true;
            Cloud.ReservePrize(RowOf(ended), Answer<bool>(ended, isOurs => OnReserved(ended, isOurs)), () =>
            {
                // The boards are fetched again, and the home told once more.
                (IsAsking, nextResultTryAt) = (false, Clock.RealTime + RetrySeconds);
                ended.Boards.Clear();
            });
        }

        return ended.IsPrizeReserved ? ended : null;
    }

    /// <summary>Pays an ended round's prize and notes that in one saved step; never twice. The row hears of it afterwards.</summary>
    protected void Pay(JoinedRound ended, bool hasPrize, Action grant)
    {
        if (ended is { IsOver: true, IsPaid: false })
        {
            UserProfile.SaveTogether(() =>
            {
                grant();
                ended.MarkPaid(hasPrize);
            });
        }
    }

    private static void OnReserved(JoinedRound ended, bool isOurs)
    {
        ended.IsPrizeReserved = isOurs;
        if (isOurs)
        {
            Greetings.Announce();
        }
        else
        {
            ended.Forget();
        }
    }

    private void FollowResults()
    {
        if (IsAsking || Clock.RealTime < nextResultTryAt || Cloud.UniqueId.Length == 0)
        {
            return;
        }

        if (Array.Find(aside, round => round.IsPaid && round.PlayerId == Cloud.UniqueId) is { } paid)
        {
            IsAsking = true;
            Cloud.NotePaid(RowOf(paid), hadPrize: !paid.WasWithoutPrize, Answer<bool>(paid, isSent => OnClaimed(paid, isSent)));
        }
        else if (Ended is { } ended)
        {
            foreach (var ranking in Rankings.Where(ranking => !ended.Boards.ContainsKey(ranking)))
            {
                Fetch(ended, ranking);
            }
        }
    }

    private void OnClaimed(JoinedRound paid, bool isSent)
    {
        if (isSent)
        {
            paid.Forget();
        }
        else
        {
            nextResultTryAt = Clock.RealTime + RetrySeconds;
        }
    }
}
