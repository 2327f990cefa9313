namespace Pexlor;

/// <summary>The picture on the home's large card: the last started game, or the pick of the day.</summary>
public sealed record HomeOffers(string Picture, SaveName? Save)
{
    /// <summary>The pick is an untouched picture while there is one, and changes from day to day.</summary>
    public static HomeOffers Choose(IReadOnlyList<MyCollectionImgDataDetails> pictures, IReadOnlyList<StartedGame> newestFirst, DateOnly day)
    {
        if (newestFirst is [var newest, ..])
        {
            return new(newest.Name.Picture, newest.Name);
        }

        var shuffled = pictures.ToArray();
        new Random(day.DayNumber).Shuffle(shuffled);
        return new(shuffled.MaxBy(details => details.IsUntouched)!.ImgName, Save: null);
    }
}
