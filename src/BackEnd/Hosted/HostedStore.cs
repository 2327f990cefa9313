using System.Net.Sockets;
using Amazon;
using Amazon.DynamoDBv2;
using Amazon.Runtime;
using Amazon.S3;

namespace Pexlor.BackEnd;

/// <summary>The back end on DynamoDB, S3 and a Cognito identity pool.</summary>
public sealed partial class HostedStore : Store
{
    private const int MostAtOnce = 12;

    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(20);

    private readonly BackEndSettings settings;
    private readonly IdentityService identity;
    private readonly AmazonDynamoDBClient tables;
    private readonly AmazonS3Client storage;

    // Apart, so that a screenful of pictures does not keep the profile waiting.
    private readonly SemaphoreSlim tableRoom = new(MostAtOnce);
    private readonly SemaphoreSlim storageRoom = new(MostAtOnce);

    private readonly bool isOperator;

    private HostedStore(BackEndSettings settings, string resources, PlayerSecrets? secrets, bool isOperator)
        : base(resources)
    {
        (this.settings, this.isOperator) = (settings, isOperator);
        identity = new(settings, secrets, Timeout);

        // A write whose answer was lost may have been made, and an addition sent again would count twice.
        var forTables = Configured(new AmazonDynamoDBConfig { MaxErrorRetry = 0 }, settings.TablesUrl);
        var forStorage = Configured(new AmazonS3Config { MaxErrorRetry = 1, ForcePathStyle = settings.StorageUrl is not null }, settings.StorageUrl);
        tables = isOperator ? new(forTables) : new(identity, forTables);
        storage = isOperator ? new(forStorage) : new(identity, forStorage);
    }

    /// <summary>With the temporary keys of a player, who proves to be one by their secrets where the web API asks for them.</summary>
    public static HostedStore ForPlayer(BackEndSettings settings, string resources, PlayerSecrets? secrets = null) => new(settings, resources, secrets, isOperator: false);

    /// <summary>With the keys of this machine's own account, found where the SDK usually looks.</summary>
    public static HostedStore ForOperator(BackEndSettings settings, string resources) => new(settings, resources, secrets: null, isOperator: true);

    public override Task<string> NewId() => Enter(tableRoom, identity.NewId);

    public override void ActAs(string playerId) => identity.ActAs(playerId);

    public override void Dispose()
    {
        tables.Dispose();
        storage.Dispose();
        identity.Dispose();
    }

    private static async Task<T> Enter<T>(SemaphoreSlim room, Func<Task<T>> request)
    {
        await room.WaitAsync();
        try
        {
            return await request();
        }
        catch (Exception error) when (error is not BackEndException)
        {
            throw Translated(error);
        }
        finally
        {
            room.Release();
        }
    }

    private static BackEndException Translated(Exception error) => error switch
    {
        BackEndException known => known,
        HttpRequestException or TimeoutException or OperationCanceledException or IOException or SocketException or ObjectDisposedException => new(Failure.Unreachable, error.Message),
        AmazonServiceException { StatusCode: > 0 } => BackEndException.Refusal(error.Message),
        { InnerException: { } cause } => Translated(cause),
        _ => BackEndException.Refusal(error.Message),
    };

    // For missing keys the SDK would wait on the calling thread, and so hold up every request after this one.
    private Task<T> Call<T>(SemaphoreSlim room, Func<Task<T>> request) => Enter(room, async () =>
    {
        if (!isOperator)
        {
            await identity.GetCredentialsAsync();
        }

        return await request();
    });

    private T Configured<T>(T config, Uri? address)
        where T : ClientConfig
    {
        config.Timeout = Timeout;
        if (address is null)
        {
            config.RegionEndpoint = RegionEndpoint.GetBySystemName(settings.Region);
        }
        else
        {
            (config.ServiceURL, config.AuthenticationRegion) = (address.AbsoluteUri, settings.Region);
        }

        return config;
    }
}
