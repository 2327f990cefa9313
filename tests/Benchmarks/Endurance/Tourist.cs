namespace Pexlor.Benchmarks;

/// <summary>A player who goes everywhere: each round leads from the home through a puzzle and some of the menus back home.</summary>
internal sealed partial class Tourist(Hands hands, Mishaps mishaps, Random random, Tally tally)
{
    /// <summary>Counted just before coins are paid, which is when a kill can do the most harm.</summary>
    public const string Payday = "paydays";

    private const int MostScreensToLeave = 40;

    private readonly Monkey monkey = new(hands, random);

    private static string TopName => Hands.Top.Name;

    /// <summary>Solves the tutorial or takes up the offered game, as the start demands.</summary>
    public void Arrive()
    {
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
        Action[] errands = [CollectAwards, ChangeLanguage, ChangeSettings, TidyMyPuzzles, BrowseCatalogue, () => LetMonkeyPlay(250)];
        random.Shuffle(errands);
        foreach (var errand in errands.Take(3))
        {
            Mishap();
            errand();
            GoHome();
        }

        Mishap();
        if (random.OneIn(3) && SaveGameFileFinder.Instance.StartedGames.Count > 0)
        {
            Continue(random.Pick(SaveGameFileFinder.Instance.StartedGames).Name);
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
            hands.WaitUntil(() => !PuzzleLauncher.Instance.IsLoading && InputController.canInput, "input to be taken");
            if (TopName == EpisodeScreen.ScreenName)
            {
                return;
            }

            if (TopName == GamePlay.ScreenName)
            {
                GetOffBoard(GamePlay.Instance!);
            }
            else if (TopName == NewGdprPopup.ScreenName)
            {
                hands.Click("btn_accept");
            }
            else if (TopName == nameof(AddNickNamePopup))
            {
                Hands.Top.Get<AddNickNamePopup>()!.inputField.Value = nameof(Tourist);
                hands.Click(Hands.Top.Get<AddNickNamePopup>()!.saveButton.Node);
            }
            else if (TopName == nameof(weeklyCompetitionResult))
            {
                Platform.Current.Online = true;
                hands.Click("btn_collect");
            }
            else if (TopName == PersonalizeDeleteNotice.ScreenName)
            {
                Platform.Current.Online = true;
                hands.Click("btn_cancel");
            }
            else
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
        if (TopName == LastPuzzleContinue.ScreenName)
        {
            hands.Press(Key.Escape);
        }
    }

    private void LetMonkeyPlay(int mostActions)
    {
        var actions = random.Next(mostActions / 4, mostActions);
        monkey.Play(actions);
        tally.Add("monkey actions", actions);
    }
}
