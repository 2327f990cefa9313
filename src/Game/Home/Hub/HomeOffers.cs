namespace Pexlor;

/// <summary>The pictures that the home shows: the last started game or the pick of the day on the large card, and a few more to try.</summary>
public sealed record HomeOffers(string Picture, SaveName? Save, IReadOnlyList<MyCollectionImgDataDetails> Suggestions)
{
    /// <summary>Untouched pictures come first, each from another category while there is one, and started ones never; the order changes from day to day.</summary>
    public static HomeOffers Choose(IReadOnlyList<MyCollectionImgDataDetails> pictures, IReadOnlyList<StartedGame> newestFirst, DateOnly day, int suggestions)
    {
        // Shuffled before any is left out, so that starting one picture does not deal all the others anew.
        var shuffled = pictures.ToArray();
        new Random(day.DayNumber).Shuffle(shuffled);
        var ranked = shuffled
            .GroupBy(details => details.Picture.CategoryId)
            .SelectMany(category => category.Where(details => !IsStarted(details)).OrderByDescending(details => details.IsUntouched).Index())
            .OrderByDescending(entry => entry.Item.IsUntouched)
            .ThenBy(entry => entry.Index)
            .Select(entry => entry.Item)
            .ToList();

        return newestFirst is [var newest, ..]
            ? new(newest.Name.Picture, newest.Name, [.. ranked.Take(suggestions)])
            : new(ranked.FirstOrDefault()?.ImgName ?? TutorialPuzzle.Picture, Save: null, [.. ranked.Skip(1).Take(suggestions)]);

        bool IsStarted(MyCollectionImgDataDetails details) => newestFirst.Any(game => game.Name.Picture == details.ImgName);
    }
}
