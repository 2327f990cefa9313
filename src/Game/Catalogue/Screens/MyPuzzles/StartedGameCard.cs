namespace Pexlor;

/// <summary>One started game at large, with the button that continues it at once.</summary>
public sealed class StartedGameCard : Component
{
    [Child("Photo/Picture")] private Thumbnail selectedImg = null!;
    [Child("Details/Title")] private Text title = null!;
    [Child("Details/Note")] private Text note = null!;

    private SaveName? save;

    public PuzzleProgress ProgressContent { get; set; } = null!;

    public void Show(StartedGame game)
    {
        save = game.Name;
        selectedImg.Show(game.Name.Picture, game.Effect);
        PuzzlePictures.ShowTitle(title, game.Name.Picture, otherwiseId: "txt_yourPuzzle");
        var days = game.DaysAgo;
        var noteId = days switch
        {
            <= 0 => "txt_playedToday",
            1 => "txt_playedYesterday",
            _ => "txt_playedDaysAgo",
        };
        note.SetId(noteId, ("###", $"{game.Name.Pieces}"), ("@@@", $"{days}"));
        ProgressContent.Show(game.Percent);
    }

    private void OnContinueButtonPressed()
    {
        if (save is { } name)
        {
            PuzzleLauncher.Instance.Continue(name);
        }
    }

    private void OnPhotoPressed()
    {
        if (save is { } name)
        {
            PieceSelectPopupFilter.Open(name);
        }
    }
}
