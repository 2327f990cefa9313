namespace Pexlor;

/// <summary>The games at which an advert is due in one place: category 1 after small games only, category 2 after a big one.</summary>
public sealed record FreqForLocation(string location)
{
    public List<int> freq_Category_1 { get; set; } = [];

    public List<int> freq_Category_2 { get; set; } = [];

    /// <summary>Beyond the end of the list its last step repeats. A single entry is a step from 0.</summary>
    public bool IsDue(int game, bool afterBigGame)
    {
        var games = afterBigGame ? freq_Category_2 : freq_Category_1;
        if (games is not [.., var last] || game <= last)
        {
            return games.Contains(game);
        }

        var step = (long)last - (games is [.., var previous, _] ? previous : 0);
        return step != 0 && ((long)game - last) % step == 0;
    }
}
