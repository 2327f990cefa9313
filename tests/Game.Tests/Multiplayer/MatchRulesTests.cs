using static Pexlor.GameMode;
using static Pexlor.MatchOutcome;

namespace Pexlor.Tests;

public sealed class MatchRulesTests
{
    private static readonly RemoteConfig Settings = new();

    // Six columns; 7, 8 and 9 lie inside, below the border pieces 1, 2 and 3.
    [Theory]
    [InlineData("", "8", "1")]
    [InlineData("", "1", "2")]
    [InlineData("2", "8", "3")]
    [InlineData("", "8 7 9 2", "1 3 3 2")]
    [InlineData("0 1 2 3 4 5 6 10 11 12 13 14 15 16 17 18 19 20", "8", "3")]
    [InlineData("0 1 2 3 4 5 6 10 11 12 13 14 15 16 17 18 19 20", "8 7 9", "3 5 5")]
    [InlineData("0 1 2 3 4 5 6 7 10 11 12 13 14 15 16 17 18 19 20", "8", "5")]
    public void ADropsPiecesScoreOneAfterTheOtherTheDroppedOneFirst(string locked, string group, string points)
    {
        var board = SharedBoard();
        board.PlaceInAdvance(Numbers(locked));
        Array.ForEach(Numbers(group), number => board.Drop(number, right: 9));
        var score = new MatchScore(PieceBase);

        var counted = score.Count(board.Drop(Numbers(group)[0]), board, now: 5);
        Assert.Equal(Numbers(points), counted.Select(piece => piece.Points));
        Assert.Equal((Numbers(points).Sum(), 5), (score.PlayerCount, score.playerGameCompleteTime));
    }

    [Theory]
    [InlineData(PieceBase, 23, 47, 4, Won)]
    [InlineData(PieceBase, 23, 49, 6, Lost)]
    [InlineData(PieceBase, 23, 48, 6, Won)]
    [InlineData(PieceBase, 23, 48, 5, Draw)]
    [InlineData(PieceBase, 23, 48, -1, Won)]
    [InlineData(PieceBase, 23, 48, null, Draw)]
    [InlineData(TimeBase, 23, 24, 6, Won)]
    [InlineData(TimeBase, 23, 24, 4, Lost)]
    [InlineData(TimeBase, 23, 3, -1, Won)]
    [InlineData(TimeBase, 22, 24, 6, Lost)]
    public void PointsDecideASharedBoardAndTimesTheRest(GameMode mode, int lockedBefore, int otherScore, int? otherTime, MatchOutcome outcome)
    {
        var board = SharedBoard();
        board.PlaceInAdvance(Enumerable.Range(0, lockedBefore));
        var score = new MatchScore(mode, own: 43, otherScore);
        score.Count(board.Drop(23), board, now: 5);
        Assert.Equal(outcome, score.Decide(otherTime is { } time ? OpponentsEnd.Read(time) : OpponentsEnd.Unknown));
    }

    [Theory]
    [InlineData(13, 9, 9, 20, 0.5, 0.8)]
    [InlineData(13, 8, 9, 20, 1, 2)]
    [InlineData(7, 9, 9, 20, 2, 6)]
    [InlineData(7, 10, 8, 20, 1, 3)]
    [InlineData(0, 12, 8, 20, 1, 3)]
    [InlineData(0, 12, 8, 5, 6, 9)]
    [InlineData(13, 4, 8, 20, 2, 3)]
    [InlineData(13, 4, 13, 5, 1, 2)]
    [InlineData(13, 4, 14, 5, 2, 2.5)]
    public void TheComputerPacesItselfByWhoIsAhead(int identity, int player, int own, int loose, double least, double most)
    {
        var pace = new ComputerPace(identity, identity == 13 ? AIPlayerType.Impossible : AIPlayerType.Hard, isFirstLaunch: false, Settings, new Random(1));
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(pace.Next(player, own, loose), least, most));
    }

    [Theory]
    [InlineData(0, 0.545)]
    [InlineData(5, 0.72)]
    [InlineData(7, 0.755)]
    [InlineData(13, 1.145)]
    public void EveryOpponentRacesAtAPaceOfItsOwn(int identity, double factor) =>
        Assert.Equal(factor, new ComputerPace(identity, AIPlayerType.Hard, isFirstLaunch: false, Settings, new Random(1)).RaceFactor(), 0.001);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEasyOpponentWaitsEverLongerForAnIdlePlayerAndThenStartsOver(bool isFirstLaunch)
    {
        var pace = new ComputerPace(1, AIPlayerType.Easy, isFirstLaunch, Settings, new Random(1));
        var delays = Enumerable.Range(0, 8).Select(_ => pace.Next(player: 0, own: 3, loose: 20)).ToList();
        Assert.InRange(delays[0], 8, 14);
        Assert.InRange(delays.Max(), 24, 34);
        Assert.InRange(delays[delays.IndexOf(delays.Max()) + 1], 4, 7);
    }

    [Fact]
    public void LevelAndRoomSetTheComputersSpeed()
    {
        var pace = new ComputerPace(4, AIPlayerType.Medium, isFirstLaunch: false, Settings, new Random(1));
        Assert.Equal([1, 0.9f, 0.5f, 0.8f * 1.4f], [pace.FactorFor(2, 0), pace.FactorFor(3, 0), pace.FactorFor(40, 99), pace.FactorFor(5, 2)]);
    }

    [Fact]
    public void TheComputerTakesTheBorderFirstAndNowAndThenWhatThePlayerIsAfter()
    {
        var board = SharedBoard();
        var (choice, held) = (new PieceChoice([1, 2], new Random(1)), board.totalPiecesList[16]);
        Assert.True(choice.Find_PieceId_ToPut(board, held)!._IsCornerPice);

        choice.Watch(board.Drop(7));
        Assert.True(choice.Find_PieceId_ToPut(board, held: null)!._IsCornerPice);
        Assert.Equal(held, choice.Find_PieceId_ToPut(board, held));
        Assert.NotEqual(held, choice.Find_PieceId_ToPut(board, held));

        board.PlaceInAdvance(board.totalPiecesList.Where(piece => piece._IsCornerPice).Numbers());
        choice.Watch(board.Drop(13));
        Assert.Equal(14, choice.Find_PieceId_ToPut(board, held: null)!._PiceName);
    }

    [Theory]
    [InlineData("Emoji_15", "Emoji_15")]
    [InlineData("Massage_12_someone", "Massage_12")]
    [InlineData("Massage_13", null)]
    [InlineData("Emoji_0", null)]
    [InlineData("Emoji_-1", null)]
    [InlineData("Emoji", null)]
    [InlineData("../Emoji_1", null)]
    public void OnlyKnownChatMessagesAreUnderstood(string id, string? understood) => Assert.Equal(understood, ChatMessage.Parse(id)?.ToString());

    [Theory]
    [InlineData(MatchOutcome.Lost, 2, "1 2 4", "7 9 10")]
    [InlineData(MatchOutcome.Won, 5, "3 5", "3 5 12")]
    [InlineData(MatchOutcome.Draw, 0, "1 2", "7 9 10")]
    [InlineData(MatchOutcome.Won, 10, "3 5", "1 4")]
    [InlineData(MatchOutcome.Lost, 15, "1 2 4", "6 8")]
    [InlineData(MatchOutcome.Lost, 35, "1 2 4", "")]
    public void TheComputersFaceFitsTheOutcomeAndItsLastWordsTheGap(MatchOutcome outcome, int gap, string faces, string texts)
    {
        var random = new Random(1);
        var said = Enumerable.Range(0, 60).SelectMany(_ => ChatMessage.AfterMatch(outcome, gap, isFirstMatch: false, random)).ToLookup(message => message.IsEmoji, message => message.Number);
        Assert.Equal(Numbers(faces), said[true].Distinct().Order());
        Assert.Equal(Numbers(texts), said[false].Distinct().Order());
    }

    [Theory]
    [InlineData(0, 0, "0%")]
    [InlineData(3, 0, "0%")]
    [InlineData(2, 3, "66.66%")]
    [InlineData(1_000_000_000, 1, "100%")]
    public void AWinRateIsNeverNonsense(int wins, int matches, string shown)
    {
        Localisation.Use("en", _ => null);
        Assert.Equal(shown, PublicProfile.Of(new UserProfileData { PieceModeWins = wins, MatchPlayed = matches }).WinPercentage);
    }

    [Fact]
    public void ARatingIsAskedForAtTheFixedWinsAndThenAtIntervals()
    {
        List<int> asked = [];
        asked.AddRange(Enumerable.Range(1, 160).Where(wins => RatePrompt.IsDue([3, 25, 65], wins, asked.LastOrDefault())));
        Assert.Equal([3, 25, 90, 155], asked);
        Assert.False(RatePrompt.IsDue([3], 3, 0));
    }

    private static BoardState SharedBoard() => new(ReadXml.Read(24, new(0, false))!, rotateMode: false, new Random(1)) { LocksAnywhere = true };

    private static int[] Numbers(string list) => [.. list.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
}
