using System.Buffers;
using System.Net;
using System.Net.Sockets;
using System.Security.Claims;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.RateLimiting;

namespace Pexlor.Server;

/// <summary>
/// Lets a connection through to the hub when it brings a secret, and its address does not hold too many already.
/// The hub's other paths are for clients that negotiate first, which no game does: each answer would be kept for a while, whoever asked.
/// </summary>
public sealed class Doorkeeper(ServerOptions options)
{
    private const string Scheme = "Bearer ";

    private readonly Dictionary<IPAddress, int> open = [];

    /// <summary>The user that a request's secret stands for; none without a sound one.</summary>
    public static string? UserOf(HttpRequest request)
    {
        var header = request.Headers.Authorization.ToString();
        Span<byte> secret = stackalloc byte[RoomServer.SecretBytes];
        return header.StartsWith(Scheme, StringComparison.Ordinal)
            && Convert.FromHexString(header.AsSpan(Scheme.Length), secret, out _, out var length) == OperationStatus.Done && length == secret.Length
            ? RoomServer.UserIdOf(secret)
            : null;
    }

    /// <summary>Where a request comes from. Whoever has one IPv6 address has its whole lower half.</summary>
    public static IPAddress HouseholdOf(HttpContext http) => http.Connection.RemoteIpAddress switch
    {
        { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } address => new([.. address.GetAddressBytes()[..8], .. new byte[8]]),
        var address => address ?? IPAddress.None,
    };

    /// <summary>
    /// As many new lines a minute from one address as ten times those that it may hold: a room that somebody has filled and left stays for a minute.
    /// A game whose line is bad opens one every second.
    /// </summary>
    public static void LimitLines(RateLimiterOptions limits, ServerOptions options) => LimitPerMinute(limits, nameof(Doorkeeper), 10 * options.ConnectionsPerAddress);

    /// <summary>Adds a policy that lets each address send so many requests a minute. They come back one by one: whoever has used them up need not wait out the minute.</summary>
    public static void LimitPerMinute(RateLimiterOptions limits, string policy, int requests) => limits.AddPolicy(policy, http =>
        RateLimitPartition.GetTokenBucketLimiter(HouseholdOf(http), _ => new() { TokenLimit = requests, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromMinutes(1) / requests }));

    public async Task Admit(HttpContext http, RequestDelegate next)
    {
        if (http.Request.Path != RoomServer.Path || UserOf(http.Request) is not { } userId)
        {
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }

        var address = HouseholdOf(http);
        try
        {
            if (Count(address, 1) > options.ConnectionsPerAddress)
            {
                http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
                return;
            }

            http.User = new(new ClaimsIdentity([new(ClaimTypes.NameIdentifier, userId)], "Bearer"));
            await next(http);
        }
        finally
        {
            Count(address, -1);
        }
    }

    private int Count(IPAddress address, int change)
    {
        lock (open)
        {
            var count = open[address] = open.GetValueOrDefault(address) + change;
            if (count == 0)
            {
                open.Remove(address);
            }

            return count;
        }
    }
}
