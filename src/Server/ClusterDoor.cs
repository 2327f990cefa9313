using StackExchange.Redis;

namespace Pexlor.Server;

/// <summary>The Redis in which the machines of a cluster meet.</summary>
internal static class ClusterDoor
{
    public static ConfigurationOptions Read(string connection)
    {
        try
        {
            return ConfigurationOptions.Parse(connection);
        }
        catch (ArgumentException error)
        {
            throw new FormatException($"--redis: {error.Message.Split(" (Param")[0]}");
        }
    }

    /// <summary>Knocks once before the server starts, for a silo that finds nobody tells it in hundreds of lines.</summary>
    /// <exception cref="IOException">In one line, why it cannot start.</exception>
    public static async Task Check(ServerOptions options)
    {
        if (options.Redis is null)
        {
            return;
        }

        var redis = Read(options.Redis);
        try
        {
            await using var knock = await ConnectionMultiplexer.ConnectAsync(redis);
        }
        catch (RedisConnectionException error)
        {
            var isRefused = error.FailureType == ConnectionFailureType.AuthenticationFailure || error.InnerException is RedisServerException;
            throw new IOException($"Redis at {string.Join(", ", redis.EndPoints)} {(isRefused ? "refuses the password" : "cannot be reached")}.");
        }
    }
}
