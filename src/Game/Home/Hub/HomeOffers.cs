namespace Pexlor;

/// <summary>The pictures that the home shows: the last started game or the pick of the day on the large card, and a few more to try.</summary>
public sealed record HomeOffers(string Picture, SaveName? Save, IReadOnlyList<MyCollectionImgDataDetails> Suggestions)
{
    /// <summary>Untouched pictures come first, each from another category while there is one; the order changes from day to day.</summary>
    public static HomeOffers Choose(IReadOnlyList<MyCollectionImgDataDetails> pictures, StartedGame? newest, DateOnly day, int suggestions)
    {
        var shuffled = pictures.Where(details => details.Picture.Name != newest?.Name.Picture).ToArray();
        new Random(day.DayNumber).Shuffle(shuffled);
        var ranked = shuffled
            .GroupBy(details => (details.IsUntouched, details.Picture.CategoryId))
            .SelectMany(group => group.Index())
            .OrderByDescending(entry => entry.Item.IsUntouched)
            .ThenBy(entry => entry.Index)
            .Select(entry => entry.Item)
            .ToList();

        return newest is not null
            ? new(newest.Name.Picture, newest.Name, [.. ranked.Take(suggestions)])
            : new(ranked.FirstOrDefault()?.Picture.Name ?? PuzzlePictures.Tutorial, Save: null, [.. ranked.Skip(1).Take(suggestions)]);
    }
}
