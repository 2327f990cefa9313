using System.Collections;

namespace Pexlor;

/// <summary>A match for two from its board to its result, without the way there.</summary>
internal static class MatchSamples
{
    /// <summary>Opens a board and deals it, against whomever the link to the others holds; by itself, that is the computer.</summary>
    public static GamePlayContoller Open(PuzzleStart start, GameMode mode = GameMode.PieceBase, int room = 0, int fee = 0)
    {
        var session = Seat(start, new(mode, MatchRoom.ForTwo[room]));
        session.Fee = fee;
        GamePlay.Open(start with { Kind = new MatchPuzzle(session), Picture = start.Picture ?? PuzzlePictures.Load(start.PictureName) });
        GameManager.CurrentGameState = GameStates.IsPlaying;
        return GamePlayContoller.Instance!;
    }

    /// <summary>Also what the result shows when it is opened by its name alone.</summary>
    public static MatchResult WonResult() => Result(MatchOutcome.Won, own: 96, other: 71);

    private static MatchSession Seat(PuzzleStart start, MatchPlan plan, bool isPerson = false)
    {
        plan = plan with { Room = plan.Room with { Pieces = start.Pieces }, Friend = MatchPlan.Present.Friend };
        plan.Choose();
        var session = NetworkManager.Client.InRoom ? new MatchSession(plan) : isPerson ? new MatchSession(plan) { Opponent = Yuki() } : new MatchSession(plan) { Computer = new(5, AIPlayerType.Medium), Opponent = Yuki() };
        session.Begin();
        return session;
    }

    private static UserProfileData Yuki() => new()
    {
        UserName = "Yuki",
        UserRank = 7,
        AvtarId = 2,
        CountryCode = "JP",
        WinningCoins = 12_400,
        MatchPlayed = 36,
        PieceModeWins = 21,
        TimeModeWins = 3,
        WinStrike = 4,
        TotalPlayedTime = 9_410,
        CompletedAchievementIds = "2_3_1;14_1_0",
    };

    private static MatchResult Result(MatchOutcome outcome, int own, int other, bool isPerson = false)
    {
        var start = new PuzzleStart(BoardSamples.Picture, 70);
        var session = Seat(start, new(GameMode.PieceBase, MatchRoom.ForTwo[2]), isPerson);
        GameController.Instance.CountWin(isPlayers: outcome == MatchOutcome.Won);
        var result = new MatchResult(session, start with { Kind = new MatchPuzzle(session) }, outcome, new MatchScore(GameMode.PieceBase, own, other));
        UserProfile.AddCoins(result.Winnings);
        return result;
    }

    /// <summary>Both sides place pieces in turn, until so many are left.</summary>
    private static GamePlayContoller Played(int pieces, int left, int ownInFive = 3)
    {
        var match = Open(new(BoardSamples.Picture, pieces), room: 2);
        var board = match.Game.Board;
        for (var turn = 0; board.UnlockedCount > left; turn++)
        {
            var piece = board.remainingPieces(Rng.Shared)[0];
            if (turn % 5 < ownInFive)
            {
                match.Game.PlusPower(piece);
            }
            else
            {
                match.GameController_OnOtherPlayerCompletedPieceReceived(new(piece._PiceName, match.Score.OtherPlayerCount + PieceScore.Of(piece, board)));
            }
        }

        return match;
    }

    [SampleScene("match")]
    private static IEnumerator HalfWay()
    {
        var chat = Played(70, left: 36).Node.GetBelow<GameplayChat>()!;
        yield return Wait.Seconds(2);
        chat.PlayerResponse.Show(ChatMessage.Words(5));
        chat.OtherPlayerResponse!.Show(ChatMessage.Emoji(2));
    }

    [SampleScene("match-tip")]
    private static void Tip() => Played(24, left: 21).Node.GetBelow<MatchPanel>()!.topPanelTipView();

    [SampleScene("match-last-pieces")]
    private static void LastPieces() => Played(70, left: 5);

    [SampleScene("match-race")]
    private static IEnumerator Race()
    {
        var match = Open(new(BoardSamples.Picture, 24), GameMode.TimeBase);
        Array.ForEach([0, 1, 2, 6, 7], piece => match.Game.PlusPower(match.Game.Board.totalPiecesList[piece]));
        match.HearComputersTotal(4);
        yield return Wait.Seconds(2);
    }

    [SampleScene("match-chat")]
    private static void Chat() => Played(24, left: 12).Node.GetBelow<GameplayChat>()!.OnChatViewButtonClick();

    [SampleScene("match-menu")]
    private static void Menu() => Played(24, left: 12).Game.Menu.onSettingButton();

    [SampleScene("match-leave")]
    private static void Leave() => Played(24, left: 12).Game.Menu.onExitButton();

    [SampleScene("match-won")]
    private static void Won() => Played(24, left: 0, ownInFive: 4);

    [SampleScene("match-lost")]
    private static void Lost() => Played(24, left: 0, ownInFive: 1);

    [SampleScene("match-result")]
    private static IEnumerator WinnersResult() => Show(WonResult());

    [SampleScene("match-result-lost")]
    private static IEnumerator LosersResult() => Show(Result(MatchOutcome.Lost, own: 80, other: 84));

    [SampleScene("match-result-person")]
    private static IEnumerator PersonsResult()
    {
        var result = Result(MatchOutcome.Won, own: 96, other: 71, isPerson: true);
        GameController.Instance.isOtherPlayerConnected = true;
        return Show(result);
    }

    [SampleScene("match-result-draw")]
    private static IEnumerator Draw() => Show(Result(MatchOutcome.Draw, own: 82, other: 82));

    [SampleScene("match-result-even")]
    private static IEnumerator Even() => Show(Result(MatchOutcome.Won, own: 82, other: 82));

    /// <summary>The opponent has won because the line was down; other ends have their sentences in the same place.</summary>
    [SampleScene("match-result-why")]
    private static IEnumerator LostLine() => Show(Result(MatchOutcome.Lost, own: 40, other: 46) with { WhyId = "txt_lastPiecesLate" });

    [SampleScene("match-void")]
    private static void Void()
    {
        MatchFlow.OpenRooms(GameMode.PieceBase, MultiplayerType.TwoPlayer);
        MatchNotice.Open("txt_matchVoidTitle", "txt_oppLeftBefore");
    }

    [SampleScene("match-cut-off")]
    private static void CutOff() => MatchNotice.Open("txt_whyTitle", "txt_cutOffFeeLost");

    [SampleScene("match-quit")]
    private static void Quit()
    {
        Played(24, left: 12);
        Runtime.AskToQuit();
    }

    [SampleScene("match-profile")]
    private static void Profile()
    {
        WonResult();
        OpponentProfilePopup.Open()!.DataUpdate(isOtherPlayerData: true, isDisplayAchievement: true);
    }

    private static IEnumerator Show(MatchResult result)
    {
        WinnerScreen.Open(result);
        yield return Wait.Seconds(5.5);
    }
}
