/*
 * Stands in front of the concrete stores: the public methods check a request, then pass it to a
 * protected abstract method that a subclass fills in. What the checks return (a schema, a query
 * plan, an object name) is what the subclass works with. The requests run inside Checked, so a
 * refusal arrives as a failed task and not as an exception at the call. NewId, ActAs and Dispose
 * go straight to the subclass.
 */
namespace Pexlor.BackEnd;

/// <summary>What both stores share: a request that one of them would refuse reaches neither.</summary>
public abstract class Store(string resources) : IBackEnd, IDisposable
{
    /// <summary>
    /// Arguments are evaluated from left to right, so a bad key is refused before GetRow is
    /// entered. The subclass gets a new Row, not the caller's own object.
    /// </summary>
    public Task<Row?> Get(string table, Row key) => Checked(() => GetRow(RequestCheck.Key(table, key), new(key)));

    public Task<bool> Put(string table, Row row, bool ifAbsent = false) => Checked(() => PutRow(RequestCheck.Rows(table, [row]), new(row), ifAbsent));

    /// <summary>
    /// PutRows answers a bool only because Checked needs a result type; callers of PutMany can wait
    /// for the end or a failure, but do not see it. Delete, Write and Publish do the same.
    /// </summary>
    public Task PutMany(string table, IReadOnlyList<Row> rows) => Checked(() => PutRows(RequestCheck.Rows(table, rows), [.. rows.Select(row => new Row(row))]));

    public Task<Row?> Update(RowUpdate update) => Checked(() => UpdateRow(RequestCheck.Update(update), update.Copy()));

    public Task Delete(string table, Row key) => Checked(() => DeleteRow(RequestCheck.Key(table, key), new(key)));

    public Task<RowPage> Query(RowQuery query) => Checked(() => QueryRows(RequestCheck.Query(query)));

    /// <summary>
    /// Without a start only the table's name is looked up; with one, the key check yields the
    /// schema as well. Null conditions become an empty array, so ScanRows needs no null test.
    /// </summary>
    public Task<RowPage> Scan(string table, IReadOnlyList<RowCondition>? conditions = null, Row? start = null) =>
        Checked(() => ScanRows(start is null ? Tables.Named(table) : RequestCheck.Key(table, start), [.. conditions ?? []], start));

    public Task<byte[]> Read(string bucket, string key) => Checked(() => ReadObject(ObjectName.Of(bucket, key)));

    public Task Write(string bucket, string key, byte[] content) => Checked(() => WriteObject(ObjectName.Of(bucket, key), content));

    /// <summary>
    /// The file is looked for first, so a missing one fails as Failure.Missing before the object's
    /// name is examined.
    /// </summary>
    public Task Publish(string bucket, string key, string packagedFile) => Checked(() => File.Exists(PathOf(packagedFile))
        ? PublishFile(ObjectName.Of(bucket, key), packagedFile)
        : throw new BackEndException(Failure.Missing, $"There is no packaged file {packagedFile}."));

    public abstract Task<string> NewId();

    public abstract void ActAs(string playerId);

    public abstract void Dispose();

    /// <summary>
    /// Path.Combine drops the folder in front of a rooted path, so the name goes through
    /// ObjectName.Safe before it is joined.
    /// </summary>
    protected string PathOf(string packagedFile) => Path.Combine(resources, ObjectName.Safe(packagedFile));

    private protected abstract Task<Row?> GetRow(TableSchema table, Row key);

    private protected abstract Task<bool> PutRow(TableSchema table, Row row, bool ifAbsent);

    private protected abstract Task<bool> PutRows(TableSchema table, Row[] rows);

    private protected abstract Task<Row?> UpdateRow(TableSchema table, RowUpdate update);

    private protected abstract Task<bool> DeleteRow(TableSchema table, Row key);

    private protected abstract Task<RowPage> QueryRows(QueryPlan plan);

    private protected abstract Task<RowPage> ScanRows(TableSchema table, RowCondition[] conditions, Row? start);

    private protected abstract Task<byte[]> ReadObject(ObjectName name);

    private protected abstract Task<bool> WriteObject(ObjectName name, byte[] content);

    private protected abstract Task<bool> PublishFile(ObjectName name, string packagedFile);

    /// <summary>
    /// The checks throw while the lambda runs, before there is a task; this turns their
    /// BackEndException into a failed one. Other exceptions thrown at that point still reach the
    /// caller directly, and failures after the first await are already in the task.
    /// </summary>
    private static Task<T> Checked<T>(Func<Task<T>> request)
    {
        try
        {
            return request();
        }
        catch (BackEndException refusal)
        {
            return Task.FromException<T>(refusal);
        }
    }
}
