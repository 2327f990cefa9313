/*
 * Runs the helps of play as routines of frames, clicking the game's own buttons and comparing the
 * board or the profile before and after. UseNextHelp hands out the routines of AllHelps in turn,
 * and they act through Click, directly or by way of InMenu. Click presses and releases at once;
 * the Pause it returns then lets frames pass and checks the board. A promise that does not hold
 * becomes a RobotException through Expect.
 */
using System.Collections;

namespace Pexlor.Benchmarks;

// Every help of play, worked through its buttons, each with a check of what it promises.
public sealed partial class Robot
{
    /// <summary>Longer than a double click, and than any flight that a help starts at once.</summary>
    private const double PauseAfterClick = 0.5;

    /// <summary>The share of moves for which it uses a help instead, one after another.</summary>
    public double Helps { get; init; }

    /// <summary>Set beforehand, it decides which help comes first.</summary>
    public int HelpsUsed { get; set; }

    /// <summary>After this many helps it has used each of them.</summary>
    public int KindsOfHelp => AllHelps.Length;

    /// <summary>
    /// Compares the coins with the price of the offer at index 1. GetHints relies on it to choose
    /// between the Small and the Video button.
    /// </summary>
    private static bool CanBuyHints => UserProfile.CoinBalance >= HintOffer.Parse(FirebaseController.remoteConfig.HintPower_Coin_ShopValue)[1]!.Coins;

    private Func<IEnumerable>[] AllHelps => [UseHint, SwitchEdges, TidyUp, SwitchPreview, UseHint, ChangeTable, SwitchMagnet, WatchZoomLesson];

    /// <summary>Takes a hint; with none left, buys some or watches the video first.</summary>
    public IEnumerable UseHint()
    {
        var profile = UserProfile.Instance;
        if (profile.GetPowerCount() == 0)
        {
            // With neither coins nor a video there is no way to a hint, so the routine ends
            // without a click, though UseNextHelp has already counted it.
            if (!CanBuyHints && !RewardedAdListener.Instance.IsRewardedAdAvailable())
            {
                yield break;
            }

            foreach (var frame in GetHints())
            {
                yield return frame;
            }
        }

        // Read only after GetHints, because hints gained there would upset the comparison below.
        var (hints, locked) = (profile.GetPowerCount(), Board.fixedPieceCount);
        foreach (var frame in Click("Tools/Buttons/Hint"))
        {
            yield return frame;
        }

        Expect(Board.fixedPieceCount > locked && profile.GetPowerCount() == hints - 1, "a hint did not place a piece for one hint");
    }

    public IEnumerable TidyUp()
    {
        // Made into a list before the click: a lazy query would run again at the end and compare
        // the new board with itself.
        var groups = Board.LooseGroups.Where(group => !group.IsLone).ToList();
        foreach (var frame in InMenu("Tiles/TidyUp"))
        {
            yield return frame;
        }

        // The question must come before anything is taken. With five loose groups, two of them
        // joined, more than two must still lie there now, and exactly those two, in the same
        // order, after the yes.
        if (StackManager.Instance.Find(Question.ScreenName) is { } question)
        {
            Expect(Board.LooseGroups.Count > groups.Count, "tidying up asked too late");
            foreach (var frame in Click(question.Find("MainContent/Card/Answers/btn_yes")!))
            {
                yield return frame;
            }
        }

        Expect(Board.LooseGroups.SequenceEqual(groups), "tidying up did not take exactly the single pieces");
    }

    private static void Expect(bool holds, string fault)
    {
        if (!holds)
        {
            throw new RobotException(fault);
        }
    }

    /// <summary>
    /// The count goes up when the routine is made, not when it ends. With eight entries, a
    /// HelpsUsed of 3 gives SwitchPreview and 8 starts again at UseHint.
    /// </summary>
    private IEnumerable UseNextHelp() => AllHelps[HelpsUsed++ % KindsOfHelp]();

    private IEnumerable GetHints()
    {
        foreach (var frame in Click("Tools/Buttons/Hint"))
        {
            yield return frame;
        }

        var shop = StackManager.Instance.Find(PowerShopPopup.ScreenName) ?? throw new RobotException("no hints were offered");
        foreach (var frame in Click(shop.Find($"MainContent/Card/Offers/{(CanBuyHints ? "Small" : "Video")}/btn-buy")!))
        {
            yield return frame;
        }

        // Waits until the game is the top screen again, for at most ten seconds of real time, so
        // that the next click does not land on the shop.
        for (var until = Clock.RealTime + 10; StackManager.Instance.PeekScreen() != game.Node;)
        {
            Expect(Clock.RealTime < until, "the offer of hints stayed open");
            yield return null;
        }

        foreach (var frame in Pause())
        {
            yield return frame;
        }
    }

    private IEnumerable SwitchEdges()
    {
        // Worked out before the click. The switch goes on only from off and with a matching piece
        // in the tray; in the other cases it must end up off.
        var wanted = !Board.cornerStatus && Board.Tray.Any(piece => piece._IsCornerPice);
        foreach (var frame in random.Next(2) == 0 ? Click("Tools/Buttons/Edges") : InMenu("Tiles/Edges"))
        {
            yield return frame;
        }

        Expect(Board.cornerStatus == wanted, "the edges switch is wrong");
    }

    private IEnumerable SwitchPreview() => random.Next(2) == 0 ? Click("Tools/Buttons/Preview") : InMenu("Tiles/Picture");

    private IEnumerable SwitchMagnet() => InMenu("Rows/Magnet/Switch");

    private IEnumerable ChangeTable()
    {
        // At least one table must be owned, or the index below throws. The pick may be the table
        // already in use, and then the check holds without a change.
        var owned = UserProfile.Instance.BGDetails.FindAll(background => background.IsOwned);
        var wanted = owned[random.Next(owned.Count)];
        foreach (var frame in InMenu("Tiles/Table", $"BackgroundPanal/Swatches/bg_{wanted.backgroundId}"))
        {
            yield return frame;
        }

        Expect(UserProfile.Instance.BackgroundInUse == wanted, "the table did not change");
    }

    private IEnumerable WatchZoomLesson()
    {
        if (!LessonPlan.HasZoomLesson(game.Puzzle))
        {
            yield break;
        }

        foreach (var frame in InMenu("Rows/ZoomHelpButton"))
        {
            yield return frame;
        }

        // Copied first, so that a click that changes the children cannot disturb the loop.
        foreach (var step in game.Node.Find($"Lessons/{LessonPlan.ZoomLesson}/Steps")!.Children.ToList())
        {
            foreach (var frame in Click(step.Find("Foot/btn_next")!))
            {
                yield return frame;
            }
        }

        Expect(!game.isHelpShow, "the zoom lesson stayed");
    }

    /// <summary>Opens the menu, clicks in it, and closes it unless it has closed by itself.</summary>
    private IEnumerable InMenu(params string[] paths)
    {
        // Tiles/TidyUp becomes a click on Tools/Buttons/Menu and then one on
        // SettingsPanel/Tiles/TidyUp. Each path is looked up only when its turn comes, after the
        // clicks before it.
        foreach (var path in paths.Select(path => $"SettingsPanel/{path}").Prepend("Tools/Buttons/Menu"))
        {
            foreach (var frame in Click(path))
            {
                yield return frame;
            }
        }

        if (!game.Menu.isSettingEnabled)
        {
            yield break;
        }

        foreach (var frame in Click("Tools/Buttons/Menu"))
        {
            yield return frame;
        }
    }

    private IEnumerable Click(string path) => Click(game.Node.Find(path) ?? throw new RobotException($"there is no {path}"));

    /// <summary>
    /// Not an iterator: the press and the release happen as soon as it is called, and only the
    /// pause waits to be enumerated. A caller that drops the result has clicked all the same, but
    /// skips the wait and its final check.
    /// </summary>
    private IEnumerable Click(Node button)
    {
        var pixel = button.PixelBounds.Center;
        Expect(HitTest.At(pixel)?.IsWithin(button) == true, $"{button} is covered");
        Press(pixel);
        Release();
        return Pause();
    }

    private IEnumerable Pause()
    {
        for (var until = Clock.RealTime + PauseAfterClick; Clock.RealTime < until;)
        {
            yield return null;
        }

        Check();
    }
}
