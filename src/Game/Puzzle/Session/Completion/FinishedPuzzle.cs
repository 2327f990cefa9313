namespace Pexlor;

/// <summary>A solved puzzle as its result shows it. Its coins are already paid.</summary>
public sealed record FinishedPuzzle(Texture Picture, PuzzleLayout Layout, float Seconds, int Streak, int Combo, int Coins)
{
    public int Pieces => Layout.totalPiecesList.Count;

    /// <summary>What a watched video pays on top.</summary>
    public int VideoCoins => 3 * Coins;

    /// <summary>What to play next: pictures that were never begun, those of the same category first.</summary>
    public List<MyCollectionImgDataDetails> Suggestions(IEnumerable<MyCollectionImgDataDetails> pictures)
    {
        var played = FreePictures.Find(Picture.Name);
        return
        [
            .. pictures
                .Where(details => details.IsUntouched && details.Picture != played)
                .OrderByDescending(details => details.Picture.CategoryId == played?.CategoryId),
        ];
    }

    /// <summary>The time played: spelt out in English, and as on a clock in every other language.</summary>
    public static string TimeText(float played, bool inEnglish)
    {
        var whole = (int)played;
        var (hours, minutes, seconds) = (whole / 3600, whole % 3600 / 60, whole % 60);
        return !inEnglish ? $"{hours:00}:{minutes:00}:{seconds:00}"
            : hours > 0 ? $"{hours} hr {minutes} min {seconds} sec"
            : minutes > 0 ? $"{minutes} min {seconds} sec"
            : $"{seconds} sec";
    }
}
