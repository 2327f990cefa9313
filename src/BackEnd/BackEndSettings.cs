using System.Text.RegularExpressions;
using Microsoft.Data.Sqlite;

namespace Pexlor.BackEnd;

/// <summary>Which back end to use, and where it is. A variable PEXLOR_ + key in the environment wins over the file's value.</summary>
public sealed partial class BackEndSettings
{
    private readonly IReadOnlyDictionary<string, string> file;

    /// <param name="file">The keys and values of the settings file.</param>
    /// <param name="folder">Where the embedded store lies, unless it has another place.</param>
    public BackEndSettings(IReadOnlyDictionary<string, string> file, string folder = "")
    {
        this.file = file;
        IdentityPool = this["IDENTITY_POOL"];
        if (IdentityPool is not null && !PoolForm().IsMatch(IdentityPool))
        {
            Faults.Add("IDENTITY_POOL must be of the form region:id.");
        }

        (TablesUrl, StorageUrl, IdentityUrl) = (Address("TABLES_URL"), Address("STORAGE_URL"), Address("IDENTITY_URL"));
        var isStoreWrong = !IsHosted && StorePath is not null && IsNoStore(Path.Combine(folder, StorePath));
        if (isStoreWrong)
        {
            Faults.Add("STORE must name a store of the game, or a file that is not there yet.");
        }

        CanConnect = !isStoreWrong && (!IsHosted || Faults.Count == 0);
        WebApi = Address("WEB_API");
    }

    public static IReadOnlyList<string> Keys { get; } =
    [
        "IDENTITY_POOL", "BUCKET", "PROMO_BUCKET", "TABLES_URL", "STORAGE_URL", "IDENTITY_URL", "WEB_API", "APP_PHRASE", "CONTENT_TRANSPORT", "READER_ROLE", "SERVER", "STORE",
    ];

    /// <summary>What is wrong with the settings; the lines name keys, never values.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>The file's keys that nobody reads, most likely misspelt.</summary>
    public IEnumerable<string> UnknownKeys => file.Keys.Except(Keys);

    /// <summary>False when a back end was asked for in a way that cannot be followed.</summary>
    public bool CanConnect { get; }

    public string? IdentityPool { get; }

    public bool IsHosted => IdentityPool is not null;

    public string Region => IdentityPool?.Split(':')[0] ?? "";

    /// <summary>Another place for the embedded store's file, which several profiles may then share.</summary>
    public string? StorePath => this["STORE"];

    public Uri? TablesUrl { get; }

    public Uri? StorageUrl { get; }

    public Uri? IdentityUrl { get; }

    /// <summary>The server of the time page and the temporary keys; without one, time is the device's.</summary>
    public Uri? WebApi { get; }

    public string? AppPhrase => this["APP_PHRASE"];

    /// <summary>Whether several players may share the back end, and with it the date of its content.</summary>
    public bool IsCommon => IsHosted || StorePath is not null;

    /// <summary>Differs between two settings exactly when they lead to different rows; empty for the usual embedded store.</summary>
    public string Fingerprint => IsHosted ? $"{IdentityPool} {TablesUrl?.Authority}" : StorePath ?? "";

    /// <summary>Any setting; null when it is absent or empty.</summary>
    public string? this[string key] => (Environment.GetEnvironmentVariable("PEXLOR_" + key) ?? file.GetValueOrDefault(key)) is { Length: > 0 } value ? value : null;

    /// <summary>The hosted name of one of the game's two buckets.</summary>
    public string BucketFor(string bucket) => bucket switch
    {
        Buckets.Content => this["BUCKET"],
        Buckets.Promotion => this["PROMO_BUCKET"],
        _ => null,
    } ?? bucket;

    [GeneratedRegex("^[a-z]+(-[a-z]+)+-[0-9]+:[0-9a-fA-F-]+$")]
    private static partial Regex PoolForm();

    private static bool IsNoStore(string path)
    {
        try
        {
            // The first screen waits for the answer.
            return StoreFile.IsForeign(path, secondsForALock: 1);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            // Not to be had for now, which the store itself will report.
            return false;
        }
    }

    private Uri? Address(string key)
    {
        if (this[key] is not { } text)
        {
            return null;
        }

        if (Uri.TryCreate(text, UriKind.Absolute, out var address) && address is { Scheme: "https" } or { Scheme: "http", IsLoopback: true })
        {
            return address;
        }

        Faults.Add($"{key} must be an https address, or an http address of this computer.");
        return null;
    }
}
