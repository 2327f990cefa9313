namespace Pexlor;

/// <summary>A treasure's tile in the collection.</summary>
public sealed class PuzzlePiece_discovery : Component
{
    [Child("Container_15")] private TreasurePicture picture = null!;
    [Child("img-value/Label")] private Text standing = null!;

    public PuzzlePieceData? content { get; set; }

    protected override void Enable()
    {
        picture.Show(content?.piecesPlaced ?? []);
        standing.SetId(content?.status == PuzzleStatus.completed ? "btnClaim" : "txt_treasureCount", ("###", $"{content?.piecesPlaced.Count}"), ("@@@", $"{content?.totalPieces}"));
    }

    private void OnPuzzleImagePressed() => PuzzlePiecesScreen.Open(content!.id);
}
