using System.Numerics;

namespace Pexlor;

/// <summary>Counts a puzzle's points in the frame of each lock, and shows them a moment later beside the progress ring.</summary>
public sealed class TournamentScoreBox : Component
{
    private const string SavedName = "TournamentScore";

    [Child("Box")] private Node box = null!;
    [Child("Box/Label")] private Text TournamentTxt = null!;

    private GamePlay game = null!;
    private int shown;

    private static UserProfile Profile => UserProfile.Instance;

    public static int PointsFor(int piecesLocked) => piecesLocked > 1 ? 2 * piecesLocked : piecesLocked;

    public void Follow(GamePlay board)
    {
        game = board;
        Profile.TournamentScore = shown = Math.Max(0, game.SavedValues.GetValueOrDefault(SavedName).TryParseInt());
        TournamentTxt.SetFigures($"{shown:N0}");
        game.OnPieceDropped += TournamentPieceAnim;
        InvokeRepeating(nameof(ShowWhileRunning), 1, 1);
    }

    private void ShowWhileRunning() => box.ActiveSelf = TournamentController.Instance.IsRunning;

    private void TournamentPieceAnim(DropResult drop)
    {
        var points = PointsFor(drop.Locked.Count);
        if (points == 0 || !TournamentController.Instance.IsRunning)
        {
            return;
        }

        Profile.TournamentScore += points;
        game.SavedValues[SavedName] = $"{Profile.TournamentScore}";

        var place = game.Node.FromWorld(game.Table.piceHolder.ToWorld(drop.Piece.BodyCentre));
        Effects.Spawn(points > 1 ? "Piece_Connect_GP_Combo" : "Piece_Connect_GP", game.Node, place)?.Node.GetBelow<Text>()!.Value = $"+{points}";
        Invoke(() => CountUp(points), points > 1 ? 1.5 : 0.5);
    }

    private void CountUp(int points)
    {
        shown += points;
        TournamentTxt.SetFigures($"{shown:N0}");
        ShowWhileRunning();
        box.Scale = new Vector2(1.2f);
        box.ScaleTo(1, 0.2f);
        Sound.Play("count", volume: 0.5f);
    }
}
