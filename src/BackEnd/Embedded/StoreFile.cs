using Microsoft.Data.Sqlite;

namespace Pexlor.BackEnd;

/// <summary>The open SQLite file, for one thread at a time. Names in statements come from <see cref="Tables"/>; all else is a parameter.</summary>
internal sealed class StoreFile : IDisposable
{
    private const int SecondsForALock = 3;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> statements = [];

    public StoreFile(string path, bool syncsDisk)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        connection = new(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = SecondsForALock }.ToString());
        try
        {
            connection.Open();
            Run($"PRAGMA synchronous = {(syncsDisk ? "FULL" : "OFF")}; PRAGMA journal_mode = WAL; PRAGMA secure_delete = ON");
            Run($"BEGIN; {string.Join("; ", Tables.All.SelectMany(Definitions))}; CREATE TABLE IF NOT EXISTS objects (name PRIMARY KEY, file, content, owner); COMMIT");
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public static string Quoted(string name) => $"\"{name}\"";

    public static string Columns(IEnumerable<KeyAttribute> keys, string suffix = "") => string.Join(", ", keys.Select(key => Quoted(key.Name) + suffix));

    /// <summary>Runs a statement whose parameters are $1, $2 and so on, and answers how many rows it changed.</summary>
    public int Run(string sql, params IEnumerable<object?> values) => Prepared(sql, values).ExecuteNonQuery();

    public List<T> Select<T>(string sql, IEnumerable<object?> values, Func<SqliteDataReader, T> read)
    {
        using var reader = Prepared(sql, values).ExecuteReader();
        List<T> found = [];
        while (reader.Read())
        {
            found.Add(read(reader));
        }

        return found;
    }

    public void Dispose()
    {
        foreach (var statement in statements.Values)
        {
            statement.Dispose();
        }

        connection.Dispose();
    }

    // The key columns have no type, so that the text "7" and the number 7 stay apart.
    private static IEnumerable<string> Definitions(TableSchema table) => table.Indexes
        .Select(index => $"CREATE INDEX IF NOT EXISTS {Quoted($"{table.Name}:{index.IndexName}")} ON {Quoted(table.Name)} ({Columns(index.Attributes.Union(table.Keys.Attributes))})")
        .Prepend($"CREATE TABLE IF NOT EXISTS {Quoted(table.Name)} ({Columns(table.AllKeys)}, json NOT NULL, PRIMARY KEY ({Columns(table.Keys.Attributes)}))");

    private SqliteCommand Prepared(string sql, IEnumerable<object?> values)
    {
        if (!statements.TryGetValue(sql, out var command))
        {
            command = statements[sql] = connection.CreateCommand();
            command.CommandText = sql;
        }

        command.Parameters.Clear();
        foreach (var value in values)
        {
            command.Parameters.AddWithValue($"${command.Parameters.Count + 1}", value ?? DBNull.Value);
        }

        return command;
    }
}
