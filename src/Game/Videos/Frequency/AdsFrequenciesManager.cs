namespace Pexlor;

/// <summary>Counts the games of one way to play, and says when an advert between them would be due.</summary>
public sealed class AdsFrequenciesManager
{
    private const string CustomMark = "3_";

    private readonly List<FreqForLocation> locationDetails = [];
    private readonly List<int> playedGames = [];
    private int Ad_customRange_Interstitial_video;
    private int Ad_customRange_Interstitial;

    public ADType adType { get; private set; }

    public int interstitial_video_count { get; private set; }

    public int interstitial_count { get; private set; }

    public int totalGamesPlayedCount { get; private set; }

    /// <param name="type">0, 1 or 2; or "3_2-1" for two videos to one advert.</param>
    /// <param name="category1">Places with their steps, such as "playClick@2,3_gamecomplete@1,2".</param>
    /// <param name="category2">The same for when a big game has been played.</param>
    public void Load(string type, string category1, string category2)
    {
        Reset();
        ReadType(type);
        ReadPlaces(category1, (place, games) => place.freq_Category_1 = games);
        ReadPlaces(category2, (place, games) => place.freq_Category_2 = games);
    }

    public void Reset()
    {
        totalGamesPlayedCount = interstitial_count = interstitial_video_count = 0;
        playedGames.Clear();
    }

    public void Count(int pieces)
    {
        playedGames.Add(pieces);
        totalGamesPlayedCount++;
    }

    /// <param name="place">The name of the moment.</param>
    /// <param name="isCounted">False when it is about a game that is only beginning.</param>
    /// <param name="bigFrom">The pieces from which a game is big.</param>
    public bool IsDue(string place, bool isCounted, int bigFrom) =>
        Find(place)?.IsDue(totalGamesPlayedCount + (isCounted ? 0 : 1), playedGames.Exists(pieces => pieces >= bigFrom)) == true;

    /// <summary>An advert was due: the turn passes on, and the big games so far are forgotten.</summary>
    public void TakeTurn()
    {
        (interstitial_video_count, interstitial_count) = (adType, interstitial_video_count, interstitial_count) switch
        {
            (ADType.custom, var videos, var adverts) when videos < Ad_customRange_Interstitial_video => (videos + 1, adverts),
            (ADType.custom, var videos, var adverts) when adverts < Ad_customRange_Interstitial => (videos, adverts + 1),
            (ADType.custom, _, _) => (1, 0),
            (ADType.alternate, var videos, 0) => (1 - videos, 0),
            var (_, videos, adverts) => (videos, adverts),
        };
        playedGames.Clear();
    }

    private FreqForLocation? Find(string place) => locationDetails.Find(details => details.location == place);

    private void ReadType(string type)
    {
        if (type.Contains(CustomMark, StringComparison.Ordinal))
        {
            var runs = type.Split('_')[1].Split('-');
            adType = ADType.custom;
            (Ad_customRange_Interstitial_video, Ad_customRange_Interstitial) = (runs[0].TryParseInt(1), runs.ElementAtOrDefault(1).TryParseInt(1));
        }
        else if ((ADType)type.TryParseInt() is >= ADType.interstitial and <= ADType.alternate and var named)
        {
            adType = named;
        }
    }

    private void ReadPlaces(string text, Action<FreqForLocation, List<int>> set)
    {
        foreach (var entry in text.Split('_').Select(entry => entry.Split('@')).Where(entry => entry.Length > 1))
        {
            var sum = 0;
            List<int> games = [.. entry[1].Split(',').Select(step => step.TryParseInt()).Where(step => step != 0).Select(step => sum += step)];
            if (games.Count == 0)
            {
                continue;
            }

            if (Find(entry[0]) is not { } place)
            {
                locationDetails.Add(place = new(entry[0]));
            }

            set(place, games);
        }
    }
}
