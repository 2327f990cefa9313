namespace Pexlor.Benchmarks;

/// <summary>Looks at the log, the coins and the board after every frame, and writes what a restart must find into a diary.</summary>
internal sealed class Auditor : IDisposable
{
    private readonly Diary diary;
    private readonly List<int> videoRewards = [];
    private volatile string? complaint;
    private volatile bool excusesSaving;
    private Books books = Books.Now();
    private GamePlay? watched;
    private int locked;
    private int lockedInDiary;
    private bool hasBoardChanged;
    private int winsDue;
    private int lastPrize;

    public Auditor(Diary diary)
    {
        this.diary = diary;
        winsDue = books.Wins;
        diary.Begin(books);
        Log.Written += Read;
        RewardedAdListener.OnAdVideoCompleted += NoteVideo;
    }

    /// <summary>While the disk is full, saving may fail and a kill may cost all that happened since.</summary>
    public bool IsDiskFull
    {
        get => excusesSaving;
        set
        {
            excusesSaving = value;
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

        CheckBooks();
        CheckBoard();
    }

    public void Dispose()
    {
        // Quitting lets go of a held piece, when the diary is already closed.
        watched = null;
        Log.Written -= Read;
        RewardedAdListener.OnAdVideoCompleted -= NoteVideo;
    }

    private void Read(LogEntry entry)
    {
        if (IsComplaint(entry) && !(excusesSaving && entry.Message.StartsWith("Saving ", StringComparison.Ordinal)))
        {
            complaint ??= entry.ToString();
        }
    }

    private void NoteVideo(AdPlacement placement)
    {
        if (placement == AdPlacement.Achievement && Scene.Find<AchievementCollectVideo>() is { } award)
        {
            videoRewards.Add(2 * award.Tier.Payout.Coins);
        }
        else if (StackManager.Instance.Find(welldoneScreen.ScreenName) is not null)
        {
            videoRewards.Add(3 * lastPrize);
        }
    }

    private void CheckBooks()
    {
        var now = Books.Now();
        if (!now.FollowsFrom(books, videoRewards) || now.Wins != winsDue)
        {
            throw new RobotException($"the books went from {books} to {now} (coins/earned/wins/hints), with {winsDue} wins due");
        }

        if (videoRewards.Count > 0 && now.Coins == books.Coins)
        {
            throw new RobotException("a watched video paid nothing");
        }

        videoRewards.Clear();
        if (now != books)
        {
            diary.NoteBooks(now);
        }

        books = now;
    }

    private void CheckBoard()
    {
        var game = GamePlay.Instance is { GameplayReady: true, Puzzle.IsTutorial: false } open ? open : null;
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
            diary.NoteGame(game.SaveName, books.Wins, locked: 0);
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
        diary.NoteGame(game.SaveName, books.Wins, lockedInDiary);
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
        diary.NoteGame(game.SaveName, books.Wins, lockedInDiary);
        game.OnBoardChanged += () => NoteMove(game);
        game.OnPuzzleCompleted += () =>
        {
            winsDue++;
            hasBoardChanged = true;
            lastPrize = UserProfile.CoinValueOf(game.Puzzle.Pieces, game.Puzzle.Rotate);
        };
    }
}
