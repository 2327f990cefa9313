namespace Pexlor;

/// <summary>A picture in a list: a started game with its pieces and progress, or a free picture with its title and standing.</summary>
public sealed class PictureTile : Component
{
    [Child("Card")] private Button card = null!;
    [Child("Card/Picture")] private Thumbnail photo = null!;
    [Child("Card/img-Process")] private PuzzleProgress progress = null!;
    [Child("Card/Pieces")] private Node pieces = null!;
    [Child("Card/Pieces/Icon")] private Image piecesIcon = null!;
    [Child("Card/Pieces/Label")] private Text piecesLabel = null!;
    [Child("Card/img-Compete-bg")] private Node tick = null!;
    [Child("Card/Img-delete")] private Image deleteMark = null!;
    [Child("Card/txt-image-name")] private Text? title = null;

    /// <summary>The one saved game that the tile stands for; none when it stands for a picture.</summary>
    public SaveName? Save { get; private set; }

    /// <summary>Takes the press while set, in place of the setup popup.</summary>
    public Action<PictureTile>? OnPick { get; set; }

    public void Show(StartedGame game)
    {
        Save = game.Name;
        Node.Name = game.Name.FileName;
        photo.Show(game.Name.Picture, game.Effect);
        progress.Show(game.Percent);
        ShowPieces(game.Name.Pieces, game.Name.Rotates);
        tick.ActiveSelf = false;
    }

    public void Show(MyCollectionImgDataDetails details)
    {
        Save = null;
        Node.Name = details.ImgName;
        photo.Show(details.ImgName);
        title?.Id = details.Picture.TitleId;
        progress.Show(details.Progress);
        ShowPieces(details.CompletedPieces, details.IsCompletedRotated);
        tick.ActiveSelf = details.CompletedPieces > 0;
    }

    /// <summary>Shows a picture of any kind, with the progress of its furthest game or the way it was solved.</summary>
    public void Show(string picture, int percent, PuzzleInfo? solved)
    {
        Save = null;
        Node.Name = picture;
        photo.Show(picture);
        title?.Value = PuzzlePictures.TitleOf(picture) ?? "";
        progress.Show(percent);
        ShowPieces(solved?.puzzleSelect ?? 0, solved?.puzzleMode == 1);
        tick.ActiveSelf = solved is not null;
    }

    /// <param name="isMarked">Whether it is chosen for removal; none while nothing is being chosen.</param>
    public void ShowMark(bool? isMarked)
    {
        deleteMark.Node.ActiveSelf = isMarked is not null;
        deleteMark.State = isMarked == true ? "selected" : "normal";
        deleteMark.Node.Child("Icon")!.ActiveSelf = isMarked == true;
        photo.Node.Group().Alpha = isMarked == true ? 0.45f : 1;
    }

    protected override void Wake() => card.OnClick += OnPhotoContentButtonPressed;

    private void ShowPieces(int count, bool rotates)
    {
        pieces.ActiveSelf = count > 0;
        piecesLabel.Value = $"{count}";
        piecesIcon.Icon = rotates ? "rotate-right" : "puzzle";
    }

    private void OnPhotoContentButtonPressed()
    {
        if (OnPick is not null)
        {
            OnPick(this);
        }
        else if (Save is { } save)
        {
            PieceSelectPopupFilter.Open(save);
        }
        else
        {
            PieceSelectPopupFilter.Open(photo.Picture);
        }
    }
}
