using System.Collections;
using System.Security.Cryptography;
using System.Text;

namespace Pexlor.Benchmarks;

/// <summary>A robot that continues the last game, or begins one, and plays game after game until it is killed.</summary>
/// <param name="report">Hears a fingerprint of the game as it was found, and another after every change.</param>
public sealed class DoomedPlayer(int seed, Action<string> report)
{
    /// <summary>The fingerprint while there is no game worth keeping.</summary>
    public const string NoGame = "none";

    private const int MostPieces = 280;

    private readonly Random random = new(seed);

    /// <summary>Where every piece is, on the board and in the tray, and which game this is.</summary>
    public static string FingerprintOf(GamePlay game)
    {
        var board = game.Board;
        if (board.IsComplete || board.BoardPieces().Count == 0)
        {
            return NoGame;
        }

        // The order in which a group's members joined is of no account.
        var pieces = board.BoardPieces().Select(row => row with { ConnectedPices = string.Join('_', row.ConnectedPices.Split('_').Order()) });
        var tray = board.TrayOrder.Select(number => (number, board.totalPiecesList[number].Turns));
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{board.Layout.Options.Flip} {string.Concat(pieces)} {string.Concat(tray)}"));
        return $"{game.SaveName.FileName}:{Convert.ToHexString(hash, 0, 8)}";
    }

    /// <summary>An endless routine; each step is one frame.</summary>
    public IEnumerable Play()
    {
        for (var isFirst = true; ; isFirst = false)
        {
            var started = SaveGameFileFinder.Instance.StartedGames.FirstOrDefault();
            PuzzleLauncher.Instance.Play(new PuzzleOrder(started?.Name ?? AnyChoice()));
            while (PuzzleLauncher.Instance.IsLoading)
            {
                yield return null;
            }

            var game = GamePlay.Instance ?? throw new RobotException("the puzzle did not open");
            if (isFirst)
            {
                report(FingerprintOf(game));
            }
            else if (started is not null)
            {
                throw new RobotException($"{started.Name.FileName} outlived its finished game");
            }

            game.OnBoardChanged += () => report(FingerprintOf(game));
            foreach (var frame in new Robot(game, random.Next()) { Mistakes = 0.4 }.Solve())
            {
                yield return frame;
            }
        }
    }

    private SaveName AnyChoice()
    {
        var counts = PuzzleLayout.PieceCounts.Where(count => count <= MostPieces).ToList();
        var pieces = counts[random.Next(counts.Count)];
        var picture = FreePictures.All[random.Next(FreePictures.All.Count)];
        return new SaveName(picture.Name, pieces, Rotates: random.Next(3) == 0, InParts: BoardViews.CanChoose(pieces) && random.Next(2) == 0);
    }
}
