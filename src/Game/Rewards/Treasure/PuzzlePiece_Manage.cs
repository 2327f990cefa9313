namespace Pexlor;

/// <summary>A treasure beside a card, whose pieces fly into their slots.</summary>
public sealed class PuzzlePiece_Manage : Component
{
    private const float Delay = 0.35f;
    private const float Gap = 0.12f;
    private const float FlightSeconds = 0.6f;

    [Child("Container_15")] private TreasurePicture Container_15 = null!;
    [Child("txt-value")] private Text count = null!;
    [Child("Piece")] private Node pattern = null!;
    [Child("Puzzle_treasue_reward")] private Node done = null!;

    public void FillPiecesData(Hurry show, TreasureGain gain, Node Source)
    {
        Container_15.Show(gain.Before);
        UpdateText(gain, arrived: 0);
        foreach (var (index, slot) in gain.Added.Index())
        {
            show.After(Delay + (index * Gap), () => AnimatePieces(show, Source, slot, () => UpdateText(gain, index + 1)));
        }
    }

    private void AnimatePieces(Hurry show, Node source, int slot, Action arrived)
    {
        var piece = pattern.Copy();
        piece.WorldPosition = source.WorldPosition;
        show.Add(piece.RotateTo(-360, FlightSeconds));
        show.Add(piece.ScaleTo(0.5f, FlightSeconds));
        show.Add(piece.MoveToWorld(Container_15.Node.ToWorld(Container_15.PlaceOf(slot)), FlightSeconds)).Eased(Ease.QuadInOut).OnComplete(() =>
        {
            piece.Destroy();
            Container_15.Add(slot);
            Sound.Play("piece-snap");
            Effects.Spawn("sparkle", Container_15.Node, Container_15.PlaceOf(slot), 0.7f);
            arrived();
        });
    }

    private void UpdateText(TreasureGain gain, int arrived)
    {
        count.Value = $"{gain.Before.Count + arrived}/{gain.TotalPieces}";
        done.ActiveSelf = gain.IsCompleted && arrived == gain.Added.Count;
        if (done.ActiveSelf)
        {
            Sound.Play("part-done");
        }
    }
}
