namespace Pexlor;

/// <summary>A picture in a list: a started game with its pieces and progress, or a free picture with its title and standing.</summary>
public sealed class PictureTile : Component
{
    [Child("Card")] private Button card = null!;
    [Child("Card/Picture")] private Thumbnail photo = null!;
    [Child("Card/Marks")] private TileMarks marks = null!;
    [Child("Card/txt-image-name")] private Text? title = null;

    /// <summary>The one saved game that the tile stands for; none when it stands for a picture.</summary>
    public SaveName? Save { get; private set; }

    /// <summary>Takes the press while set, in place of the setup popup.</summary>
    public Action<PictureTile>? OnPick { get; set; }

    public void Show(StartedGame game)
    {
        Save = game.Name;
        Node.Name = game.Name.FileName;
        photo.Exchange(game.Name.Picture, game.Effect);
        marks.Show(game.Percent, game.Name.Pieces, game.Name.Rotates, isSolved: false);
    }

    public void Show(MyCollectionImgDataDetails details)
    {
        Save = null;
        Node.Name = details.ImgName;
        photo.Exchange(details.ImgName);
        title?.Id = details.Picture.TitleId;
        marks.Show(details.Standing);
    }

    /// <summary>Shows a picture of any kind, with the progress of its furthest game and the best way it was solved.</summary>
    public void Show(string picture, string name, int percent, PuzzleInfo? solved)
    {
        Save = null;
        Node.Name = picture;
        photo.Exchange(picture);
        title?.Value = name;
        marks.Show(percent, solved?.puzzleSelect ?? 0, solved?.puzzleMode == 1, isSolved: solved is not null);
    }

    /// <summary>Stands for an entry that the bin can remove.</summary>
    public void LetChoose(Bin bin, string key)
    {
        OnPick = bin.IsChoosing ? _ => bin.Toggle(key) : null;
        marks.ShowMark(bin.MarkOf(key), photo.Node);
    }

    protected override void Wake() => card.OnClick += OnPhotoContentButtonPressed;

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
