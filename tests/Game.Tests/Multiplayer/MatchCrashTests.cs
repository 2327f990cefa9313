using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class MatchCrashTests
{
    private static UserProfileData Player => UserProfile.Instance.userData;

    [Fact]
    public void TheDecisionIsSavedWholeOrNotAtAll()
    {
        var coins = 0;
        CrashAtEveryStep(
            prepare: () =>
            {
                var board = MatchSamples.Open(TestBoard.Plain(24)).Game;
                board.Board.totalPiecesList.Skip(1).ToList().ForEach(piece => board.PlusPower(piece));
                coins = UserProfile.CoinBalance;
                SafeFile.Flush();
            },
            act: () => GamePlay.Instance!.PlusPower(GamePlay.Instance.Board.totalPiecesList[0]),
            afterRestart: () =>
            {
                var won = Player.PieceModeWins;
                Assert.Equal((coins + 120 * won, won, 1 + won, won, 1), (UserProfile.CoinBalance, Player.WinStrike, Player.UserRank, Prefs.GetInt("ComplatePuzzleCount"), Player.MatchPlayed));
            });
    }
}
