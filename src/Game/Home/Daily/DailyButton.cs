namespace Pexlor;

/// <summary>The home's way to the daily puzzle, with its date and today's picture: wrapped while one of the two is unsolved.</summary>
public sealed class DailyButton : StartedGamesView
{
    [Child("Sign/Tile")] private DailyTile tile = null!;
    [Child("Note")] private Text date = null!;

    protected override void Enable()
    {
        DataManagerScript.OnDailyPicturesChanged += Refresh;
        Localisation.Changed += Refresh;
        base.Enable();
    }

    protected override void Disable()
    {
        DataManagerScript.OnDailyPicturesChanged -= Refresh;
        Localisation.Changed -= Refresh;
        base.Disable();
    }

    protected override void Show(IReadOnlyList<StartedGame> games)
    {
        date.Value = DataManagerScript.DailyDate.ToString("M", Localisation.Dates);
        if (DataManagerScript.Instance.TodaysPictures.MinBy(picture => picture.Standing.IsDisplayRibbon) is { } shown)
        {
            tile.Show(shown);
        }
    }

    private static void OnDailyPuzzleButtonPressed() => DailyPopup.Open();
}
