namespace Pexlor.Benchmarks;

/// <summary>Looks at the log, the books and the board after every frame, and writes what a restart must find into a diary.</summary>
internal sealed class Auditor : IDisposable
{
    private const int FramesToHearOfFailure = 10;

    private readonly Diary diary;
    private readonly Tally tally;
    private readonly List<(string Entry, Purse Worth)> witnessed = [];
    private readonly Dictionary<string, Books> accountsLeft = [];
    private volatile string? complaint;
    private volatile bool excusesSaving;
    private long fullDiskShowsUntil = -1;
    private Books books = Books.Now();
    private GamePlay? watched;
    private int locked;
    private int lockedInDiary;
    private bool hasBoardChanged;
    private int winsDue;
    private GamePlayContoller? match;
    private string written;
    private DateOnly day = PlayDay.Today;

    public Auditor(Diary diary, Tally tally)
    {
        (this.diary, this.tally, written) = (diary, tally, books.ToString());
        winsDue = books.Wins;
        diary.Begin(books);
        Log.Written += Read;
        RewardedAdListener.OnAdVideoCompleted += NoteVideo;
        StackManager.OnScreenStatusUpdatedEvent += NoteScreen;
        foreach (var screen in StackManager.Instance.GameWindowStack)
        {
            NoteScreen(isOpened: true, screen.Name);
        }
    }

    /// <summary>While the disk is full, saving may fail and a kill may cost all that happened since.</summary>
    public bool IsDiskFull
    {
        get => excusesSaving;
        set
        {
            excusesSaving = value;
            fullDiskShowsUntil = value ? long.MaxValue : Clock.Frame + FramesToHearOfFailure;
            diary.NoteDisk(value, books);
        }
    }

    /// <summary>How many pieces are locked in the saved game of that name.</summary>
    public static int LockedInSave(SaveName name) => SaveGameFileFinder.Instance.Read(name)?._currGameList.Count(row => row.IsFixed) ?? 0;

    /// <summary>A font that the machine lacks is not the game's fault, and a kill may tear the journal of a step that never counted.</summary>
    public static bool IsComplaint(LogEntry entry) =>
        entry.Level != LogLevel.Info && !entry.Message.StartsWith("No font has", StringComparison.Ordinal) && !entry.Message.Contains("is torn");

    public void Check()
    {
        if (complaint is not null)
        {
            throw new RobotException($"the log says: {complaint}");
        }

        WatchMatch();
        CheckDay();
        CheckBooks();
        CheckBoard();
    }

    public void Dispose()
    {
        // Quitting lets go of a held piece, when the diary is already closed.
        watched = null;
        Log.Written -= Read;
        RewardedAdListener.OnAdVideoCompleted -= NoteVideo;
        StackManager.OnScreenStatusUpdatedEvent -= NoteScreen;
    }

    private void Read(LogEntry entry)
    {
        var isExcused = entry.Message.StartsWith("Saving ", StringComparison.Ordinal)
            ? excusesSaving
            : entry.Message.EndsWith("could not be stored.", StringComparison.Ordinal) && Clock.Frame <= fullDiskShowsUntil;
        if (IsComplaint(entry) && !isExcused)
        {
            complaint ??= entry.ToString();
        }
    }

    private void NoteVideo(AdPlacement placement) => witnessed.Add((Entries.Video, books.Prospects.Video));

    private void NoteScreen(bool isOpened, string name)
    {
        if (isOpened)
        {
            tally.Add($"{Tally.Screens}: {name}");
            if (Canvas.IsWide)
            {
                tally.Add($"{Tally.WideScreens}: {name}");
            }
        }
    }

    private void WatchMatch()
    {
        if (GamePlayContoller.Instance == match || (match = GamePlayContoller.Instance) is null)
        {
            return;
        }

        witnessed.Add((Entries.Fee, books.Prospects.Fee));
        match.OnDecided += result => witnessed.Add((Entries.Winnings, books.Prospects.Winnings[(result.Ranking?.Place ?? (result.isPlayerWon ? 1 : 2)) - 1]));
    }

    /// <summary>A day never comes back. A journey, and a date that was ahead by half a day before it, each leave it at most one off the date of the place.</summary>
    private void CheckDay()
    {
        var (last, there) = (day, PlayDay.Of(Clock.TrustedUtcNow));
        day = PlayDay.Today;
        if (day < last || Math.Abs(day.DayNumber - there.DayNumber) > 2)
        {
            throw new RobotException($"after {last:O} came {day:O}, on {there:O} in {Clock.Zone.Id}");
        }
    }

    private void CheckBooks()
    {
        var now = Books.Now();
        var line = now.ToString();
        if (books.Account is { } left && now.Account != left)
        {
            CheckSwitch(left, now);
        }
        else if (now.Account != books.Account)
        {
            // A guest's puzzles join those of the account.
            winsDue = Math.Max(winsDue, now.Wins);
        }

        if (now.Wins != winsDue)
        {
            throw new RobotException($"{now.Wins} puzzles are counted as solved, in place of {winsDue}");
        }

        if (line == written && witnessed.Count == 0)
        {
            return;
        }

        // A photo that arrives on a full disk is listed until it is refused.
        var mayLosePhotos = books.Prospects.MayDeletePhotos || Clock.Frame <= fullDiskShowsUntil;
        var audit = new Audit(books with { Prospects = books.Prospects with { MayDeletePhotos = mayLosePhotos } }, now, witnessed);
        if (audit.Fault is { } fault)
        {
            throw new RobotException($"{fault}\nbefore: {books}\nafter: {now}");
        }

        CheckPrizes(now);
        diary.NoteBooks(now);
        tally.AddBooked(audit);
        witnessed.Clear();
        (books, written) = (now, line);
    }

    /// <summary>A prize that was paid, and safely so, must never be due again. A round that wins nothing is merely closed, and may come back with an earlier date.</summary>
    private void CheckPrizes(Books now)
    {
        var isSafe = !IsDiskFull && now.Account == books.Account && (now.Held.Coins, now.Held.Tickets) != (books.Held.Coins, books.Held.Tickets);
        var gone = books.Prizes.Values.Where(prize => !now.Prizes.ContainsKey(prize.Name));
        foreach (var prize in gone.Where(prize => isSafe && prize.IsEarned && Array.Exists(prize.Worth, worth => worth != default)))
        {
            diary.NotePaid(now.Account, prize);
        }

        if (now.Prizes.Values.FirstOrDefault(prize => diary.WasPaid(now.Account, prize)) is { } again)
        {
            throw new RobotException($"the prize of {again.Name} is due again");
        }
    }

    /// <summary>An account must come back with the money and the puzzles with which it was left.</summary>
    private void CheckSwitch(string left, Books now)
    {
        (accountsLeft[left], winsDue) = (books, now.Wins);
        if (accountsLeft.Remove(now.Account!, out var then) && (then.Held with { Pieces = 0 }, then.Wins) != (now.Held with { Pieces = 0 }, now.Wins))
        {
            throw new RobotException($"an account was left with {then.Held} and {then.Wins} puzzles, and came back with {now.Held} and {now.Wins}");
        }
    }

    private void CheckBoard()
    {
        var game = GamePlay.Instance is { GameplayReady: true, Puzzle.IsTutorial: false, Kind: not MatchPuzzle } open ? open : null;
        if (game != watched)
        {
            Watch(game);
        }

        if (game is null || !hasBoardChanged)
        {
            return;
        }

        hasBoardChanged = false;
        if (BoardCheck.Faults(game.Board).FirstOrDefault() is { } fault)
        {
            throw new RobotException(fault);
        }

        if (game.Board.fixedPieceCount < locked)
        {
            throw new RobotException("a locked piece came loose");
        }

        locked = game.Board.fixedPieceCount;
        if (game.Board.IsComplete)
        {
            NoteGame(game, locked: 0);
        }
    }

    /// <summary>Writes at once, because the move may be on the disk before its frame has ended.</summary>
    private void NoteMove(GamePlay game)
    {
        hasBoardChanged = true;
        if (game != watched || game.Board.fixedPieceCount == lockedInDiary || game.Board.IsComplete)
        {
            return;
        }

        lockedInDiary = game.Board.fixedPieceCount;
        NoteGame(game, lockedInDiary);
    }

    private void NoteGame(GamePlay game, int locked)
    {
        if (game.Kind.IsSaved)
        {
            diary.NoteGame(game.SaveName, books.Wins, locked);
        }
    }

    private void Watch(GamePlay? game)
    {
        watched = game;
        if (game is null)
        {
            diary.NoteNoGame();
            return;
        }

        (locked, hasBoardChanged) = (game.Board.fixedPieceCount, true);
        lockedInDiary = LockedInSave(game.SaveName);
        NoteGame(game, lockedInDiary);
        game.OnBoardChanged += () => NoteMove(game);
        game.OnPuzzleCompleted += () =>
        {
            winsDue++;
            hasBoardChanged = true;
        };
    }
}
