namespace Pexlor.BackEnd;

/// <summary>
/// Tables, objects and player ids. Any call may be made from any thread, and its task fails with a
/// <see cref="BackEndException"/> and nothing else. Calls about one row take effect in the order in which they were made.
/// </summary>
public interface IBackEnd
{
    /// <summary>The row with that key as it stands now; null when there is none.</summary>
    Task<Row?> Get(string table, Row key);

    /// <summary>Replaces the whole row. False, and no change, when it had to be absent and is not.</summary>
    Task<bool> Put(string table, Row row, bool ifAbsent = false);

    /// <summary>Replaces many rows, in no particular order; after a failure some of them may stand.</summary>
    Task PutMany(string table, IReadOnlyList<Row> rows);

    /// <summary>Changes a row, or makes it. Answers the whole new row; null, and no change, when a condition does not hold.</summary>
    Task<Row?> Update(RowUpdate update);

    /// <summary>Removes a row, if there is one.</summary>
    Task Delete(string table, Row key);

    Task<RowPage> Query(RowQuery query);

    /// <summary>One page of a whole table, in no particular order, less the rows that fail a condition.</summary>
    Task<RowPage> Scan(string table, IReadOnlyList<RowCondition>? conditions = null, Row? start = null);

    /// <summary>All bytes of an object. Here and below, what follows the first slash of the bucket is a folder.</summary>
    Task<byte[]> Read(string bucket, string key);

    Task Write(string bucket, string key, byte[] content);

    /// <summary>Offers a packaged file, named by its path below the resources, as an object.</summary>
    Task Publish(string bucket, string key, string packagedFile);

    /// <summary>The id of a new player, "REGION:GUID", in whose name the following calls are made.</summary>
    Task<string> NewId();

    /// <summary>Makes the following calls in the name of a known player; with an empty id, of nobody yet.</summary>
    void ActAs(string playerId);
}
