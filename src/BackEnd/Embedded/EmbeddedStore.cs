namespace Pexlor.BackEnd;

/// <summary>The back end in one SQLite file, which is opened with the first request.</summary>
public sealed partial class EmbeddedStore(EmbeddedOptions options) : Store(options.Resources)
{
    /// <summary>What the file is called, unless a setting names another.</summary>
    public const string FileName = "store.db";

    internal const string DamagedSuffix = ".damaged";

    private readonly StoreWorker worker = new(options);
    private volatile string player = "";

    /// <inheritdoc cref="StoreWorker.Emptied"/>
    public event Action? Emptied
    {
        add => worker.Emptied += value;
        remove => worker.Emptied -= value;
    }

    // The region has three parts, like a real one: short forms of an id are cut at its dashes.
    public override Task<string> NewId() => Task.FromResult(player = $"on-device-1:{Guid.NewGuid()}");

    public override void ActAs(string playerId) => player = playerId;

    /// <summary>Removes a player's rows and uploads, and what the store's files might still hold of them.</summary>
    public async Task Erase(string playerId)
    {
        await worker.Write(file => file.Run("DELETE FROM objects WHERE owner = $1", playerId) + Tables.All
            .SelectMany(table => table.PlayerAttributes, (table, attribute) => (table.Name, Attribute: attribute))
            .Sum(place => file.Run($"DELETE FROM {StoreFile.Quoted(place.Name)} WHERE json ->> $1 = $2", place.Attribute, playerId))).ConfigureAwait(false);
        await worker.Scrub().ConfigureAwait(false);
        await worker.Read(_ =>
        {
            File.Delete(options.Path + DamagedSuffix);
            return true;
        }).ConfigureAwait(false);
    }

    public override void Dispose() => worker.Dispose();

    private protected override async Task<byte[]> ReadObject(ObjectName name)
    {
        var found = await worker.Read(file => file.Select("SELECT file, content FROM objects WHERE name = $1", [name.ToString()], row => row[row.IsDBNull(0) ? 1 : 0])).ConfigureAwait(false);
        try
        {
            return found switch
            {
                [string packagedFile] => File.ReadAllBytes(PathOf(packagedFile)),
                [byte[] content] => content,
                _ => throw new BackEndException(Failure.Missing, $"There is no object {name}."),
            };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new BackEndException(Failure.Missing, $"The object {name} cannot be read: {error.Message}");
        }
    }

    private protected override Task<bool> WriteObject(ObjectName name, byte[] content) => PutObject(name, null, content, player);

    private protected override Task<bool> PublishFile(ObjectName name, string packagedFile) => PutObject(name, packagedFile, null, null);

    private Task<bool> PutObject(ObjectName name, string? packagedFile, byte[]? content, string? owner) =>
        worker.Write(file => file.Run("REPLACE INTO objects VALUES ($1, $2, $3, $4)", name.ToString(), packagedFile, content, owner) > 0);
}
