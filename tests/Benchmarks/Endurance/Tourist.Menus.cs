namespace Pexlor.Benchmarks;

// The errands between two puzzles. Each begins on the home.
internal sealed partial class Tourist
{
    private const int MostStartedGames = 6;

    private static readonly string[] Settings = ["Music/Switch", "Sounds/Switch", "Crown/Switch", "txt-location-left", "txt-location-right", "Share"];

    private void CollectAwards()
    {
        hands.Click("btn-awards");
        foreach (var row in Hands.Top.AllBelow<AchievementRow>().Where(row => row.Achievement.CanCollect).Take(random.Next(1, 4)).ToList())
        {
            var before = UserProfile.CoinBalance;
            tally.Add(Payday);
            hands.Click(row.Node.Find("reward-content/btn-collect")!);
            if (UserProfile.CoinBalance <= before)
            {
                throw new RobotException("an award paid nothing");
            }

            tally.Add("awards");
            hands.Wait(1);
            if (Hands.Find("WatchVideoBtn") is not null && random.OneIn(2))
            {
                WatchVideo("WatchVideoBtn");
            }

            if (TopName != nameof(AchievementScreen))
            {
                hands.Press(Key.Escape);
            }

            hands.Wait(1);
        }
    }

    private void WatchVideo(string button)
    {
        var screen = TopName;
        hands.Click(button);
        if (TopName == screen)
        {
            return;
        }

        if (TopName == ConnectionLost.ScreenName)
        {
            hands.Press(Key.Escape);
        }

        if (TopName == nameof(RewardedVideo) && random.OneIn(4))
        {
            hands.Press(Key.Escape);
            hands.Wait(0.6);
            hands.Click("btn_yes");
        }

        hands.WaitFor(screen);
        hands.Wait(0.6);
        tally.Add("videos");
    }

    private void ChangeLanguage()
    {
        var languages = LocaleManager.Instance!;
        var offered = languages.locales.Where(locale => locale.isAvailable).ToList();
        var unseen = offered.FindAll(locale => !Prefs.HasKey($"Toured {locale.languageName}"));
        var wanted = random.Pick(unseen.Count > 0 ? unseen : offered).languageName;
        hands.Click("btn-settings");
        hands.Click("Language");
        hands.Click(wanted);
        hands.WaitUntil(() => languages.currentLocale?.languageName == wanted, wanted);
        Prefs.SetInt($"Toured {wanted}", 1);
        tally.Add($"languages: {wanted}");
    }

    private void ChangeSettings()
    {
        hands.Click("btn-settings");
        var setting = random.Pick(Settings).Split('/');
        if (Hands.Find(setting[0])?.Tree().FirstOrDefault(node => node.Name == setting[^1]) is { } control)
        {
            hands.Click(control);
        }

        if (random.OneIn(2))
        {
            hands.Click("Links/Help");
            return;
        }

        hands.Click("Name");
        hands.Click(Hands.Top.GetBelow<TextField>()!.Node);
        Input.Type($"Robot{random.Next(100)}");
        hands.Click("btn_save");
    }

    private void TidyMyPuzzles()
    {
        OpenMyPuzzles();
        var games = SaveGameFileFinder.Instance.StartedGames;
        if (games.Count <= MostStartedGames)
        {
            return;
        }

        var doomed = games.Skip(MostStartedGames / 2).Select(game => game.Name).ToList();
        hands.Click("deleteButton");
        foreach (var name in doomed)
        {
            hands.Click($"{name.FileName}/Card");
        }

        hands.Click("btn_remove");
        hands.Click("btn_yes");
        if (doomed.Exists(name => SaveGameFileFinder.Instance.Find(name) is not null))
        {
            throw new RobotException("a removed game is still there");
        }

        tally.Add("games removed", doomed.Count);
    }
}
