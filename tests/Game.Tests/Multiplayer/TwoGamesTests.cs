using System.Collections;
using Pexlor.Benchmarks;
using Pexlor.Rooms;
using Standing = (string Outcome, int Own, int Other, string Picture, int Flip);

namespace Pexlor.Tests;

public sealed class TwoGamesTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoWholeGamesAgreeOnEveryScoreAndOnTheWinnerOfAMatchAndItsRematch(bool race)
    {
        var rooms = new LocalRooms(() => NetworkManager.LocalTime);
        List<Standing> anna = [], ben = [];
        using (var first = Play(rooms, "Anna", seed: 1, race, anna).GetEnumerator())
        using (var second = GameCopy.Second.Run(typeof(TwoGamesTests), nameof(Play), rooms, "Ben", 2, race, ben).GetEnumerator())
        {
            while (first.MoveNext() | second.MoveNext())
            {
                // Neither game may close its window while the other still looks at its result.
                if (anna.Count + ben.Count == 4)
                {
                    break;
                }
            }
        }

        Assert.Equal((2, 2), (anna.Count, ben.Count));
        Assert.All(anna.Zip(ben), match =>
        {
            var (a, b) = match;
            Assert.Equal((a.Own, a.Other, a.Picture, a.Flip), (b.Other, b.Own, b.Picture, b.Flip));
            Assert.Single([a, b], side => side.Outcome == nameof(MatchOutcome.Won));
            Assert.True(Math.Min(a.Own, a.Other) > 0);
            Assert.True(a.Outcome == nameof(MatchOutcome.Won) ? a.Own >= a.Other : a.Own <= a.Other);
        });
    }

    /// <summary>One player's evening, a frame at each step. Only types that both loads of the game share go in and out.</summary>
    private static IEnumerable<object?> Play(LocalRooms rooms, string name, int seed, bool race, List<Standing> results)
    {
        using var game = new TestGame(new GameOptions { Scene = EpisodeScreen.ScreenName, Seed = seed });
        Prefs.SetInt("isFirstTimeYouWin", 2);
        Prefs.SetInt("AIPlayerCountForFirstTime", 3);
        UserProfile.Instance.SetNickname(name);
        UserProfile.ResetCoins(200);
        NetworkManager.Client.Line = rooms.LineFor(name);

        // The second comes a little later, and finds the first one's room.
        var robot = new MatchRobot(new RobotOptions(0) { Players = 2, Seed = seed, Race = race }) { Thinking = 0.2 * seed };
        Func<IEnumerable>[] evening = [() => Enumerable.Range(0, 30 * seed), robot.FromTheHome, robot.Rematch, () => Enumerable.Range(0, 3600)];
        foreach (var (index, part) in evening.Index())
        {
            foreach (var _ in part())
            {
                game.Host.Step();
                yield return null;
            }

            if (index is 1 or 2 && robot.Result is { } result)
            {
                Assert.False(Constants.isAIPlayer);
                results.Add(($"{result.Outcome}", result.Score.PlayerCount, result.Score.OtherPlayerCount, result.Puzzle.PictureName, result.Puzzle.Flip));
            }
        }
    }
}
