namespace Pexlor.Benchmarks;

/// <summary>A player who goes everywhere: each round leads from the home through a puzzle and some of the menus back home.</summary>
internal sealed partial class Tourist(Hands hands, Monkey monkey, Mishaps mishaps, Random random, Tally tally)
{
    private const int MostScreensToLeave = 60;
    private const int ErrandsOfARound = 14;

    /// <summary>A sign-in that cannot go on, on a full disk say, holds all input for half a minute.</summary>
    private const double LongestCover = 35;

    private static readonly string[] PayingButtons =
    [
        "btn", "btn-collect", "btn_collect", "btn-claim", "btn-buy", "Btn-Coins", "Btn-Tickets", "btn_buy", "btn_share", "btn_accept", "btn_signIn",
        "slot-enable", "btn_openNow", "btn_downloadNow",
    ];

    /// <summary>What no other errand leads to, each as the buttons to press from the home; one that is not there is left out.</summary>
    private static readonly string[][] SideWays =
    [
        ["starContent"], ["btn-weekly", "btn_rules"], ["SpotAdObject"], ["btn-settings", "MoreApps"], ["OwnPuzzleContent", "btn_create", "btn_add", "btn_Camera"],
        ["btn-friendsList", "btn-invite"], ["btn-friendsList", "Profile"], ["btn-friendsList", "btn-challenge"],
        ["btn-friendsList", "btn_gifts", "btn_sendGift"], ["btn-friendsList", "btn_gifts", "btn_request"],
    ];

    private readonly Dictionary<(string Screen, string Button), int> tried = [];
    private readonly Queue<string[]> sideWays = new(SideWays.OrderBy(_ => random.Next()));

    private static string TopName => Hands.Top.Name;

    /// <summary>Solves the tutorial or takes up the offered game, as the start demands.</summary>
    public void Arrive()
    {
        // The game comes without other games to show; an operator's list puts them on the home, the board and the results.
        StackManager.Instance.StartRoutine(PromotionSamples.WithGames(() => { }));
        hands.Wait(2);
        if (TopName == LastPuzzleContinue.ScreenName && random.OneIn(2))
        {
            hands.Click("btn_continue");
            PlayPuzzle();
        }

        GoHome();
    }

    public void MakeRound()
    {
        Action[] errands =
        [
            CollectAwards, ChangeLanguage, ChangeSettings, TidyMyPuzzles, () => LetMonkeyPlay(250), () => Wander(14), () => Wander(14),
            BrowseCatalogue, BrowseCatalogue, BrowsePacks, PlayDailyPuzzle, MakePhotoPuzzle, TidyPhotos,
            CollectFreeCoins, WatchInTheShop, BuyBelonging, BuyMusic, SeeProfile, ReadSmallPrint,
            TendChests, TendChests, ClaimTreasure, VisitVip, PlayMatch, PlayMatch, StayUpLate, SeeCompetitions, AwaitNewWeek, TakeSideWay, TakeSideWay, UseAccount, TakeFriendsGift, TakeGrant, PlayLinkPuzzle, PlayLevelEvent,
        ];
        random.Shuffle(errands);
        foreach (var errand in errands.Take(ErrandsOfARound))
        {
            Mishap();
            GoHome();
            errand();
            if (random.OneIn(3))
            {
                Wander(presses: 4);
            }

            GoHome();
        }

        Mishap();
        if (random.OneIn(3) && PlayableGames() is [_, ..] games)
        {
            Continue(random.Pick(games));
        }
        else
        {
            BeginPuzzle();
        }

        PlayPuzzle();
        GoHome();
    }

    /// <summary>Finds the way back from wherever it is; a screen without one is a dead end.</summary>
    public void GoHome()
    {
        for (var tries = 0; tries < MostScreensToLeave; tries++)
        {
            // Long enough for a greeting to show itself.
            hands.Wait(0.7);
            hands.WaitUntil(() => !PuzzleLauncher.Instance.IsLoading && InputController.canInput, "input to be taken", LongestCover);
            if (tries > MostScreensToLeave / 4)
            {
                MainQueue.WaitForWorkers();
            }

            if (Hands.Top.GetBelow<GuidedHelp>() is not null)
            {
                hands.Press(Key.Enter);
            }
            else if (TopName == EpisodeScreen.ScreenName)
            {
                return;
            }
            else if (TopName == nameof(RewardedVideo))
            {
                SitThroughVideo();
            }
            else if (Hands.Top.Get<CardShow>() is not null)
            {
                TurnCards();
            }
            else if (TopName == nameof(AddNickNamePopup))
            {
                EnterName();
            }
            else if (TopName == GamePlay.ScreenName)
            {
                GetOffBoard(GamePlay.Instance!);
            }
            else if (TopName == NewGdprPopup.ScreenName)
            {
                Wander(random.Next(4));
                Follow("btn_accept");
            }
            else if (TopName == nameof(weeklyCompetitionResult))
            {
                Platform.Current.Online = true;
                hands.Click("btn_collect");
            }
            else if (TopName is PersonalizeDeleteNotice.ScreenName or PersonalizeEraseHere.ScreenName)
            {
                Platform.Current.Online = true;
                hands.Click(TopName == PersonalizeDeleteNotice.ScreenName ? "btn_cancel" : "btn_keep");
            }
            else if (!TakePrize())
            {
                hands.Press(Key.Escape);
            }
        }

        throw new RobotException($"there is no way home from {TopName}");
    }

    private void Mishap()
    {
        mishaps.Strike();
        hands.Wait(0.5);
    }

    /// <summary>Presses a button of the home, past whatever greets the player there.</summary>
    private void Open(string path)
    {
        for (var tries = 0; tries < MostScreensToLeave; tries++)
        {
            GoHome();
            if (hands.TryClick(Hands.Find(path) ?? throw new RobotException($"the home has no {path}")))
            {
                return;
            }
        }

        throw new RobotException($"{path} cannot be pressed on the home");
    }

    /// <summary>Presses one of the objects of each name in turn, for as long as the top screen has one.</summary>
    private bool Follow(params string[] paths) => paths.All(path => Press([.. Scene.FindAll(path).Where(node => node.IsWithin(Hands.Top))]));

    /// <summary>Presses any of them, and watches the video that this may begin.</summary>
    private bool Press(IReadOnlyList<Node> choices)
    {
        var isPressed = choices.Count > 0 && random.Pick(choices) is var chosen && hands.TryClick(chosen, PayingButtons.Contains(chosen.Name) ? mishaps.BeforePaying : null);
        SitThroughVideo();
        return isPressed;
    }

    /// <summary>Presses buttons with more patience than the monkey, and so gets deeper; those that it has not tried yet come first.</summary>
    private void Wander(int presses)
    {
        for (var left = presses; left > 0 && TopName is not (GamePlay.ScreenName or QuitConfirmGame.ScreenName); left--)
        {
            var buttons = Hands.Top.AllBelow<Button>().Where(button => button.IsLive).Select(button => button.Node).DistinctBy(node => node.Name).ToArray();
            random.Shuffle(buttons);
            if (buttons.MinBy(button => tried.GetValueOrDefault((TopName, button.Name))) is not { } next)
            {
                hands.Press(Key.Escape);
                continue;
            }

            tried[(TopName, next.Name)] = tried.GetValueOrDefault((TopName, next.Name)) + 1;
            Press([next]);
            if (random.OneIn(8))
            {
                ChangeForm();
            }
        }
    }

    /// <summary>Makes a wide window narrow or a narrow one wide, under whatever is open.</summary>
    private void ChangeForm()
    {
        var (width, height) = random.Pick([.. Robot.WindowShapes.Where(shape => (shape.Width > shape.Height) != Canvas.IsWide)]);
        Screen.Resize(width, height);
        hands.Wait(0.4);
        tally.Add("changes between the wide and the narrow form");
    }

    private void TakeSideWay()
    {
        var way = sideWays.Dequeue();
        sideWays.Enqueue(way);
        foreach (var button in way)
        {
            Follow(button);
            MainQueue.WaitForWorkers();
            hands.Wait(1);
        }

        Wander(presses: 4);
    }

    private void LetMonkeyPlay(int mostActions)
    {
        var actions = random.Next(mostActions / 4, mostActions);
        monkey.Play(actions);
        tally.Add("monkey actions", actions);
    }
}
