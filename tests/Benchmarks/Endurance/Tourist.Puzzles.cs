namespace Pexlor.Benchmarks;

// From the choice of a picture to its result.
internal sealed partial class Tourist
{
    private const int MovesBetweenEvents = 25;
    private const int MostLessons = 4;

    private readonly Queue<SaveName> kindsToPlay = new();

    public int Solved { get; private set; }

    /// <summary>A game stays on the device when its picture goes with another account, and waits for that.</summary>
    private static List<SaveName> PlayableGames() =>
        [.. SaveGameFileFinder.Instance.AllGames.Select(game => game.Name).Where(name => PuzzleKind.OfSave(name)?.HasPicture(name.Picture) == true)];

    private static List<SaveName> ListedGames() => PlayableGames().FindAll(name => !name.IsDaily);

    private static List<PictureTile> FreeTiles() => [.. Hands.Top.AllBelow<PictureTile>().Where(tile => tile is { Save: null, Node.IsActive: true })];

    private static Node? CloseButtonOfLesson(GamePlay game) => game.isHelpShow
        ? Hands.Find($"Lessons/{game.ShownHelp}")?.Tree().FirstOrDefault(node => node is { Name: "btn_close", IsActive: true })
        : null;

    /// <summary>Every count in every mode and view once, the small ones more often, before any comes again.</summary>
    private SaveName NextKind()
    {
        if (kindsToPlay.Count == 0)
        {
            SaveName[] kinds =
            [
                .. from pieces in PuzzleLayout.PieceCounts
                   from rotates in new[] { false, true }
                   from inParts in BoardViews.CanChoose(pieces) ? [false, true] : new[] { false, false, false }
                   select new SaveName("", pieces, rotates, inParts),
            ];
            random.Shuffle(kinds);
            Array.ForEach(kinds, kindsToPlay.Enqueue);
        }

        return kindsToPlay.Dequeue();
    }

    private void BeginPuzzle()
    {
        OpenMyPuzzles();
        if (FreeTiles().Count == 0)
        {
            // The monkey has removed them all.
            hands.Click("btn_bringBack");
        }

        hands.Click(random.Pick(FreeTiles()).Node.Child("Card")!);
        hands.WaitFor(PieceSelectPopupFilter.ScreenName);

        var kind = NextKind();
        hands.Click($"Counts/{kind.Pieces}");
        hands.Click(kind.Rotates ? "Mode/Rotate" : "Mode/Normal");
        if (BoardViews.CanChoose(kind.Pieces))
        {
            hands.Click(kind.InParts ? "View/Parts" : "View/Whole");
        }

        if (random.OneIn(4) && Hands.Find("btn_filter") is { } effects)
        {
            hands.Click(effects);
            hands.Click(random.Pick(Hands.Find("Effects")!.Children));
            hands.Click(random.OneIn(2) ? "btn_apply" : "btn_cancel");
            if (Hands.Find("btn_cancel") is { } cancel)
            {
                hands.Click(cancel);
            }
        }

        hands.Click(Hands.Find("btn_new") is null ? "btn_continue" : "btn_new");
    }

    /// <summary>Plays whatever the setup popup offers, if that is open, with few pieces.</summary>
    private void PlayFromSetup()
    {
        var isDaily = TopName == DailyPopup.ScreenName;
        if (!(isDaily || TopName == PieceSelectPopupFilter.ScreenName) || !Follow("Counts/24") || !(Follow("btn_continue") || Follow("btn_new")))
        {
            return;
        }

        if (isDaily)
        {
            // Its picture is fetched first, which a full disk or a missing line may prevent.
            MainQueue.WaitForWorkers();
            hands.Wait(2);
        }

        if (!isDaily || TopName == GamePlay.ScreenName || PuzzleLauncher.Instance.IsLoading)
        {
            PlayPuzzle();
        }
    }

    private void Continue(SaveName name)
    {
        if (ListedGames().Contains(name))
        {
            OpenMyPuzzles();
            hands.Click(Hands.Find($"{name.FileName}/Card") is null ? "Last/Details/btn_continue" : $"{name.FileName}/Card");
        }
        else
        {
            // Daily puzzles and photos have lists of their own, which their errands visit.
            GoHome();
            PuzzleLauncher.Instance.Continue(name);
        }

        if (TopName == PieceSelectPopupFilter.ScreenName)
        {
            hands.Click("btn_continue");
        }

        if (AwaitBoard().SaveName != name)
        {
            throw new RobotException($"{GamePlay.Instance!.SaveName.FileName} opened in place of {name.FileName}");
        }

        tally.Add("games continued");
    }

    private GamePlay AwaitBoard()
    {
        hands.WaitUntil(() => TopName == GamePlay.ScreenName && GamePlay.Instance!.GameplayReady && !PuzzleLauncher.Instance.IsLoading, "the board");
        hands.Wait(2);
        return GamePlay.Instance!;
    }

    /// <summary>Plays the puzzle that is opening to its end, unless the monkey loses it.</summary>
    private void PlayPuzzle()
    {
        var game = AwaitBoard();
        var name = game.SaveName;
        var eventOdds = Math.Max(6, name.Pieces / 8);
        while (MakeMoves(game, MovesBetweenEvents))
        {
            switch (random.Next(eventOdds))
            {
                case 0:
                    LeaveAndReturn(game);
                    break;
                case 1:
                    LetMonkeyPlay(100);
                    GoHome();
                    if (SaveGameFileFinder.Instance.Find(name) is null)
                    {
                        return;
                    }

                    Continue(name);
                    break;
                case 2 or 3 or 4:
                    Mishap();
                    break;
            }

            game = GamePlay.Instance!;
        }

        Solved++;
        tally.Add($"solved: {name.Pieces}{(name.Rotates ? " rotate" : "")}{(name.InParts ? " parts" : "")}");
        Celebrate();
    }

    /// <summary>False once the puzzle is complete.</summary>
    private bool MakeMoves(GamePlay game, int moves)
    {
        var robot = new Robot(game, random.Next())
        {
            Helps = game.Puzzle.IsTutorial ? 0 : Math.Min(0.08, 6.0 / game.Puzzle.Pieces),
            HelpsUsed = random.Next(100),
            Interruptions = Math.Min(0.05, 4.0 / game.Puzzle.Pieces),
        };
        for (var move = 0; move < moves && !game.Board.IsComplete; move++)
        {
            ClearTheView(game);
            if (game.Board.UnlockedCount == 1)
            {
                mishaps.BeforePaying();
            }

            hands.Play(robot.MoveOrUseHelp());
        }

        hands.Frame();
        tally.Add("drops", robot.Drops);
        return !game.Board.IsComplete;
    }

    private void ClearTheView(GamePlay game)
    {
        // A match's chat closes at a click beside it, but not at the second half of a double click.
        for (var left = 3; left > 0 && Hands.Find("Chat Box") is not null; left--)
        {
            hands.Click(new Vector2(2, Screen.Height - 2));
            hands.Wait(0.5);
        }

        // The first click may pass for the second half of a double one, when the monkey has just opened it.
        for (var left = 2; left > 0 && game.Menu.isSettingEnabled; left--)
        {
            hands.Click("Tools/Buttons/Menu");
        }

        // One lesson may be waiting behind another.
        for (var left = MostLessons; left > 0 && CloseButtonOfLesson(game) is { } close; left--)
        {
            hands.Click(close);
        }
    }

    private void LeaveAndReturn(GamePlay game)
    {
        var (name, before) = (game.SaveName, DoomedPlayer.FingerprintOf(game));
        if (before == DoomedPlayer.NoGame)
        {
            return;
        }

        GoHome();
        Continue(name);
        if (DoomedPlayer.FingerprintOf(GamePlay.Instance!) != before)
        {
            throw new RobotException($"{name.FileName} was not found as it was left");
        }
    }

    private void GetOffBoard(GamePlay game)
    {
        hands.WaitUntil(() => game.GameplayReady, "the board");
        if (game.Kind is MatchPuzzle)
        {
            PlayMatchBoard();
        }
        else if (game.Board.IsComplete)
        {
            hands.Press(Key.Space);
        }
        else if (game.Puzzle.IsTutorial)
        {
            hands.Wait(2);
            MakeMoves(game, MovesBetweenEvents);
        }
        else
        {
            ClearTheView(game);
            hands.Click("Tools/Buttons/Menu");
            hands.Click("Tiles/Leave");

            // On a full disk it asks first.
            Follow("btn_yes");
        }
    }

    private void Celebrate()
    {
        if (random.OneIn(3))
        {
            hands.Wait(random.NextDouble() * 11);
            LetMonkeyPlay(80);
            return;
        }

        mishaps.Strike();
        if (random.OneIn(2))
        {
            hands.Wait(1 + 3 * random.NextDouble());
            hands.Click(new Vector2(Screen.Width, Screen.Height) / 2);
        }

        hands.WaitUntil(() => TopName != GamePlay.ScreenName, "the result");
        hands.Wait(2);
        if (random.OneIn(2))
        {
            Follow(TopName == nameof(SharePuzzleWithFriendsScreen) ? "btn_share" : "btn_video");
            hands.Wait(1);
        }

        Follow("btn_collect");
    }
}
