using Microsoft.Data.Sqlite;

namespace Pexlor.BackEnd;

/// <summary>The open SQLite file, for one thread at a time. Names in statements come from <see cref="Tables"/>; all else is a parameter.</summary>
internal sealed class StoreFile : IDisposable
{
    private const int SecondsForALock = 3;
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> statements = [];

    public StoreFile(string path, bool syncsDisk)
    {
        if (IsForeign(path))
        {
            throw new IOException("It belongs to another program.");
        }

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

    public static bool IsDamage(SqliteException error) => error.SqliteErrorCode is Corrupt or NotADatabase;

    /// <summary>
    /// Whether a file is another program's, in which nothing may be written. One without any table is ours: a start may have been killed before it had made them.
    /// What cannot be read as a database may be a damaged store, but only under the usual name.
    /// </summary>
    /// <exception cref="SqliteException">It cannot be read for now.</exception>
    public static bool IsForeign(string path, int secondsForALock = SecondsForALock)
    {
        // A link may lead to where the store is yet to be made.
        var file = File.Exists(path) ? File.ResolveLinkTarget(path, returnFinalTarget: true)?.FullName ?? path : path;
        if (!File.Exists(file))
        {
            return false;
        }

        // While somebody has it open, its tables may still lie in the log. Where there is none, an ordinary reader would leave one behind.
        var source = $"file:{Uri.EscapeDataString(file)}{(File.Exists(file + "-wal") ? "" : "?immutable=1")}";
        using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Mode = SqliteOpenMode.ReadOnly, Pooling = false, DefaultTimeout = secondsForALock }.ToString());
        try
        {
            connection.Open();
            using var question = connection.CreateCommand();
            question.CommandText = "SELECT count(*) > 0 AND sum(name = $1) = 0 FROM sqlite_master WHERE type = 'table'";
            question.Parameters.AddWithValue("$1", Tables.UserProfile);
            return question.ExecuteScalar() is 1L;
        }
        catch (SqliteException error) when (IsDamage(error))
        {
            return Path.GetFileName(path) != EmbeddedStore.FileName;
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
