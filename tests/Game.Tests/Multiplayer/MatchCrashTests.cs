/*
 * Kills the game around the saves of a match and checks that coins and records agree after the
 * next start. The first test cuts the saving of a won match at each step, the second cuts the
 * start that refunds a fee, and the third changes the account while a match is open.
 * MatchSamples.Open takes the fee, so balances are compared with the amount before or after that
 * call.
 */
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class MatchCrashTests
{
    private const int Fee = 50;

    private static UserProfileData Player => UserProfile.Instance.userData;

    [Fact]
    public void TheDecisionIsSavedWholeOrNotAtAll()
    {
        var coins = 0;
        CrashAtEveryStep(
            prepare: () =>
            {
                var board = MatchSamples.Open(TestBoard.Plain(24), fee: Fee).Game;
                // Leaves one piece open, so that act places the last one and decides the match.
                board.Board.totalPiecesList.Skip(1).ToList().ForEach(piece => board.PlusPower(piece));
                coins = UserProfile.CoinBalance;
                SafeFile.Flush();
            },
            act: () => GamePlay.Instance!.PlusPower(GamePlay.Instance.Board.totalPiecesList[0]),
            afterRestart: () =>
            {
                var won = Player.PieceModeWins;
                // Two outcomes are allowed: the win with 120 coins, or the fee of 50 back and no
                // win. A mixture, such as the prize without the strike, fails.
                Assert.Equal((coins + (won > 0 ? 120 : Fee), won, 1 + won, won, 1), (UserProfile.CoinBalance, Player.WinStrike, Player.UserRank, Prefs.GetInt("ComplatePuzzleCount"), Player.MatchPlayed));
            });
    }

    [Fact]
    public void TheFeeOfACutOffMatchComesBackOnceWhereverTheNextStartDies()
    {
        var steps = 0;
        for (var struck = true; struck; steps++)
        {
            using var game = new TestGame();
            var coins = UserProfile.CoinBalance;
            MatchSamples.Open(TestBoard.Plain(24), fee: Fee);
            Assert.Equal((coins - Fee, Fee), (UserProfile.CoinBalance, Player.SpentCoins));

            DiskFault kill = null!;
            // Armed during the restart, so the saves made while the match was opened do not count
            // as steps.
            game.Restart(prepare: () => kill = DiskFault.KillAfter(steps));
            using (kill)
            {
                SafeFile.Flush();
                struck = kill.Struck;
                // Ends the round in which all saves got through, too.
                kill.Strike();
                game.Leave();
            }

            game.Return(new HeadlessOptions().UtcNow);
            // The step stands on both sides only to show up in the message of a failure.
            Assert.Equal((steps, coins, 0), (steps, UserProfile.CoinBalance, Player.SpentCoins));
            game.Restart();
            Assert.Equal(coins, UserProfile.CoinBalance);
        }

        // A first round without a strike would leave steps at 1.
        Assert.True(steps > 1, "Nothing was saved.");
    }

    [Fact]
    public void NobodyElseIsPaidTheFeeOfWhoeverLeftTheirAccountDuringTheMatch()
    {
        using var game = TestAccount.Start();
        var anna = game.SignIn("Anna").Id;
        MatchSamples.Open(TestBoard.Plain(24), fee: Fee);
        TestAccount.Social.handleFacebookLoginResult(new(AccountCode.New(), "Ben"));
        game.Host.RunUntil(() => TestAccount.Social.meId != anna);
        game.Rest();
        // Ben's balance must not gain Anna's 50.
        var coins = UserProfile.CoinBalance;
        game.CrashAndRestart();
        game.Rest();
        Assert.Equal(("Ben", coins), (Player.UserName, UserProfile.CoinBalance));
    }
}
