/*
 * Runs the short errands of the menus, from collecting awards to clearing out old games. They open
 * their screens themselves and find controls by node name, so renaming a node can break an errand.
 * Some also check the outcome: StayUpLate and ChangeLanguage wait for the game to catch up, and
 * TidyMyPuzzles throws when a removed game remains. Languages already toured are remembered in
 * Prefs.
 */
namespace Pexlor.Benchmarks;

// The errands between two puzzles. Each begins on the home.
internal sealed partial class Tourist
{
    private const int MostStartedGames = 6;

    private static readonly string[] Settings = ["Music/Switch", "Sounds/Switch", "Crown/Switch", "txt-location-left", "txt-location-right", "Share"];

    private void CollectAwards()
    {
        Open("btn-awards");
        // Takes one to three rows. ToList fixes them before the first press, so that collecting
        // one award cannot change the selection while it is walked.
        foreach (var row in Hands.Top.AllBelow<AchievementRow>().Where(row => row.Achievement.CanCollect).Take(random.Next(1, 4)).ToList())
        {
            Press([row.Node.Find("reward-content/btn-collect")!]);
            hands.Wait(1);
            if (random.OneIn(2))
            {
                Follow("WatchVideoBtn");
            }

            if (TopName != nameof(AchievementScreen))
            {
                hands.Press(Key.Escape);
            }

            hands.Wait(1);
        }
    }

    /// <summary>Has the home open at midnight, and finds the next day's date and pictures on it.</summary>
    private void StayUpLate()
    {
        mishaps.End();
        // Stops two seconds short of midnight, so that the day changes during the wait of four
        // that follows.
        Mishaps.Pass(Calendar.UntilMidnight - TimeSpan.FromSeconds(2));
        hands.Wait(4);
        GoHome();
        var date = DataManagerScript.DailyDate.ToString("M", Localisation.Dates);
        hands.WaitUntil(() => !DataManagerScript.IsNewDailyDate && Hands.Top.GetBelow<DailyButton>()!.Node.Child("Note")!.Get<Text>()!.Value == date, $"the pictures of {date}");
        tally.Add("midnights on the home");
    }

    private void ReadSmallPrint()
    {
        Open("btn-settings");
        Follow(random.Pick(["Legal", "AdsPersonalize", "Links/Support"]));
        Input.Type("A word from the robot");
        Wander(presses: 6);
    }

    private void SeeProfile()
    {
        Open("btn-profile");
        Follow(random.Pick(["btn_copyId", "btn_awards", "btn_edit"]));
    }

    private void ChangeLanguage()
    {
        var languages = LocaleManager.Instance!;
        var offered = languages.locales.Where(locale => locale is { isAvailable: true, HasFont: true }).ToList();
        // A toured language has its key in Prefs. Unseen ones come first, and once none is left
        // the pick is from all that are offered.
        var unseen = offered.FindAll(locale => !Prefs.HasKey($"Toured {locale.languageName}"));
        var wanted = random.Pick(unseen.Count > 0 ? unseen : offered).languageName;
        Open("btn-settings");
        hands.Click("Language");
        hands.Click(wanted);
        hands.WaitUntil(() => languages.currentLocale?.languageName == wanted, wanted);
        Prefs.SetInt($"Toured {wanted}", 1);
        tally.Add($"languages: {wanted}");
    }

    private void ChangeSettings()
    {
        Open("btn-settings");
        var setting = random.Pick(Settings).Split('/');
        // For "Music/Switch" this finds Music and then the first node named Switch in its tree. A
        // name without a slash serves as both parts.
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
        EnterName();
    }

    private void EnterName()
    {
        Follow("Clear");
        hands.Click(Hands.Top.GetBelow<TextField>()!.Node);
        Input.Type($"Robot{random.Next(100)}");
        hands.Click("btn_save");
    }

    private void TidyMyPuzzles()
    {
        OpenMyPuzzles();
        var games = ListedGames();
        // Six games or fewer are left alone. With seven, the first three stay and four are
        // removed, so it takes several new games before the next clearing.
        if (games.Count <= MostStartedGames)
        {
            return;
        }

        var doomed = games.Skip(MostStartedGames / 2).ToList();
        hands.Click("deleteButton");
        foreach (var name in doomed)
        {
            hands.Click($"{name.FileName}/Card");
        }

        hands.Click("btn_remove");
        hands.Click("btn_yes");
        // Asks the finder of saves rather than the list on the screen, so a game that has only
        // vanished from view is caught.
        if (doomed.Exists(name => SaveGameFileFinder.Instance.Find(name) is not null))
        {
            throw new RobotException("a removed game is still there");
        }

        tally.Add("games removed", doomed.Count);
    }
}
