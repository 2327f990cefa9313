namespace Pexlor;

/// <summary>The helps that move a board's pieces: the hint and tidying up.</summary>
public sealed class BoardPowers : Component
{
    private const float HintZoomSeconds = 0.25f;
    private const float CleanGapSeconds = 0.05f;
    private const float LongestCleanSeconds = 1;

    /// <summary>More single pieces than this have most likely been sorted, which one click must not undo.</summary>
    private const int MostStrays = 20;

    /// <summary>The pieces that tidying up would take: loose on the board and joined to nothing.</summary>
    public IEnumerable<PiceDetails> SinglePieceList => Board.LooseGroups.Where(group => group.IsLone).Select(group => group.Members[0]);

    /// <summary>The area power is armed: a click on the board fills its cell and the eight around it.</summary>
    public bool isPowerInUse { get; private set; }

    private GamePlay Game => field ??= Node.Get<GamePlay>()!;

    private BoardState Board => Game.Board;

    public void OnPowerButtonPress() => isPowerInUse = !isPowerInUse;

    /// <summary>Uses the armed area power at a point of the board.</summary>
    public void OnTouchUpEvent(Vector2 point)
    {
        if (!isPowerInUse || Game.isHelpShow || !Game.TakesMoves || !InputController.canInput || !BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize).Contains(point))
        {
            return;
        }

        var middle = Board.OwnerOfCellAt(point);
        foreach (var piece in middle._AllAdjacentPieces.Prepend(middle).Where(piece => !piece._IsFixed && Board.IsInPresentPart(piece)))
        {
            Game.PlusPower(piece);
        }
    }

    /// <summary>Spends a hint on a piece; with none left, offers more.</summary>
    public void OnHintPowerClick()
    {
        if (!Game.TakesMoves)
        {
            return;
        }

        ClearForPower();
        var profile = UserProfile.Instance;
        if (profile.GetPowerCount() < 1)
        {
            StackManager.Instance.SpawnUIScreen(PowerShopPopup.ScreenName);
            return;
        }

        // No crash may keep the payment and lose the piece, or the other way round: the last one books the whole puzzle.
        UserProfile.SaveTogether(() =>
        {
            if (HintPower())
            {
                FirebaseController.analytics.LogEventWithoutParameters("hint_used");
                profile.UpdatePowerCount(GameRewardType.HintPower, -1);
                Game.SaveGame();
            }
        });
    }

    /// <summary>Flies every single piece back into the part of the tray that is in sight. It asks first when there are many.</summary>
    public void OnCleanPowerClick()
    {
        if (!Game.TakesMoves)
        {
            return;
        }

        ClearForPower();
        if (SinglePieceList.Count() > MostStrays && !Game.Kind.IsMatch)
        {
            Question.Ask(new("txt_tidyUp", "txt_tidyUpQuestion", Yes: "txt_tidyUp") { IsLoss = true, Icon = "auto-fix" }, OnCleanPower);
        }
        else
        {
            OnCleanPower();
        }
    }

    private void OnCleanPower()
    {
        var singles = SinglePieceList.ToArray();
        if (singles.Length == 0)
        {
            return;
        }

        FirebaseController.analytics.LogEventWithoutParameters("clean_used");
        Sound.Play("sweep");
        Rng.Shared.Shuffle(singles);
        resetSinglePiecePower(singles);
    }

    private void resetSinglePiecePower(PiceDetails[] singles)
    {
        Game.Hand.Cancel();
        Game.Settle(singles);

        // All leave the table at once: laying it anew for each of hundreds would stall the frame.
        Game.Table.SetInAir(singles, true);
        var flights = Array.ConvertAll(singles, piece => AirPieces.Raise(Board, Game.Table, piece, [piece]));
        Board.LayIntoTray(singles, Game.Table.TraySlotAt(Game.Tray.Node.PixelBounds.Center));
        Game.RestartIdleHint();

        // A crowd flies closer together, but sounds no denser than a handful.
        var gap = Math.Min(CleanGapSeconds, LongestCleanSeconds / singles.Length);
        var piecesPerSound = (int)MathF.Ceiling(CleanGapSeconds / gap);
        foreach (var (index, flight) in flights.Index())
        {
            flight.Land(GamePlay.TrayFlightSeconds, index % piecesPerSound == 0 ? GamePlay.PlayTraySound : null, delay: index * gap);
        }
    }

    /// <summary>Places a piece, or two on a board without any, so that there is something to build on.</summary>
    private bool HintPower()
    {
        var isFirst = Board.fixedPieceCount == 0;
        if (HintChoice.Next(Board, Rng.Shared) is not { } piece)
        {
            return false;
        }

        Sound.Play("hint");
        if (!Board.InParts)
        {
            Game.Zoom.ResetZoom(HintZoomSeconds);
        }

        Game.PlusPower(piece);
        if (isFirst && HintChoice.Next(Board, Rng.Shared) is { } neighbour)
        {
            Game.PlusPower(neighbour);
        }

        return true;
    }

    private void ClearForPower()
    {
        Game.OnDisableHelp();
        Game.Menu.onSettingDrag();
    }
}
