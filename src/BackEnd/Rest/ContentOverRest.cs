/*
 * Splits the back end's work between two routes. Query and Scan go over REST when the table is one
 * of ContentTables, and Read when the object lies in one of ContentFolders. Everything else goes
 * to the store, including each write and even a Get from a content table.
 */
namespace Pexlor.BackEnd;

/// <summary>A back end that reads content through <see cref="AwsRest"/>, and leaves all that concerns players to its store.</summary>
public sealed class ContentOverRest(IBackEnd store, AwsRest rest) : IBackEnd
{
    /// <summary>What the web API's keys may read, beside <see cref="Folders"/>.</summary>
    public static readonly string[] ContentTables = [Tables.Categories, Tables.Discovery];

    /// <summary>
    /// An entry may be a bucket alone or a bucket with folders below it; Folders maps only the
    /// first step to its hosted name.
    /// </summary>
    private static readonly string[] ContentFolders =
        [Buckets.Pictures, Buckets.Thumbnails, Buckets.CategoryArt, Buckets.DailyPictures, Buckets.MatchPictures, Buckets.Music, Buckets.Localization, Buckets.Promotion];

    /// <summary>
    /// The setting alone is not enough: AwsRest builds its key fetcher from WebApi, so the choice
    /// also requires that address and the phrase.
    /// </summary>
    public static bool IsChosen(BackEndSettings settings) => settings is { IsHosted: true, WebApi: not null, AppPhrase: not null } && settings["CONTENT_TRANSPORT"] == "rest";

    /// <summary>The folders of content under their hosted names. Shared photos are not content.</summary>
    public static IEnumerable<string> Folders(BackEndSettings settings) =>
        ContentFolders.Select(folder => folder.Split('/')).Select(steps => string.Join('/', [settings.BucketFor(steps[0]), .. steps[1..]]));

    public Task<RowPage> Query(RowQuery query) => ContentTables.Contains(query.Table) ? rest.QuaryReq(query) : store.Query(query);

    public Task<RowPage> Scan(string table, IReadOnlyList<RowCondition>? conditions = null, Row? start = null) =>
        ContentTables.Contains(table) ? rest.ScanReq(table, conditions, start) : store.Scan(table, conditions, start);

    /// <summary>
    /// Bucket and key are joined first, so it does not matter where the caller divides the path.
    /// The closing slash keeps out neighbours: folder "a/b" matches "a/b/x" but not "a/bc/x".
    /// </summary>
    public Task<byte[]> Read(string bucket, string key) =>
        ContentFolders.Any(folder => $"{bucket}/{key}".StartsWith($"{folder}/", StringComparison.Ordinal)) ? rest.GetS3Object(bucket, key) : store.Read(bucket, key);

    public Task<Row?> Get(string table, Row key) => store.Get(table, key);

    public Task<bool> Put(string table, Row row, bool ifAbsent = false) => store.Put(table, row, ifAbsent);

    public Task PutMany(string table, IReadOnlyList<Row> rows) => store.PutMany(table, rows);

    public Task<Row?> Update(RowUpdate update) => store.Update(update);

    public Task Delete(string table, Row key) => store.Delete(table, key);

    public Task Write(string bucket, string key, byte[] content) => store.Write(bucket, key, content);

    public Task Publish(string bucket, string key, string packagedFile) => store.Publish(bucket, key, packagedFile);

    public Task<string> NewId() => store.NewId();

    /// <summary>
    /// Only the store learns of the player; the REST route goes on with its own keys.
    /// </summary>
    public void ActAs(string playerId) => store.ActAs(playerId);
}
