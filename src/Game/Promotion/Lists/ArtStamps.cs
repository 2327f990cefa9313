namespace Pexlor;

/// <summary>For each game, the stamp that its row had when its picture was fetched.</summary>
internal sealed class ArtStamps
{
    private readonly OrderedDictionary<string, string> stamps = [];
    private readonly string path;

    public ArtStamps(string path)
    {
        this.path = path;
        foreach (var entry in (StoredList.Read(path) ?? "").Split(',').Select(entry => entry.Split(';')).Where(entry => entry.Length > 1))
        {
            stamps.TryAdd(entry[0], entry[1]);
        }
    }

    public bool HasChanged(SpotAdDetails game) => game.UpdateDateAndTime == "" || stamps.GetValueOrDefault(game.GameId) != game.UpdateDateAndTime;

    /// <summary>Takes art that is there without a stamp to be up to date.</summary>
    public void Seed(SpotAdDetails game) => stamps.TryAdd(game.GameId, game.UpdateDateAndTime);

    public void Store(SpotAdDetails game)
    {
        stamps[game.GameId] = game.UpdateDateAndTime;
        StoredList.Write(path, string.Concat(stamps.Select(stamp => $"{stamp.Key};{stamp.Value},")));
    }
}
