using Microsoft.Extensions.Caching.Memory;

namespace Pexlor.Server;

/// <summary>Tells an account's id from a guest's. Without a back end to ask, where players share a store of their own, every id passes.</summary>
public sealed class AccountRegister(Store? backEnd) : IDisposable
{
    /// <summary>How long an erased account may go on sending.</summary>
    private static readonly TimeSpan Remembered = TimeSpan.FromMinutes(10);

    private readonly MemoryCache known = new(new MemoryCacheOptions());

    public static AccountRegister For(ServerOptions options) =>
        new(options.BackEnd.IsHosted ? HostedStore.ForOperator(options.BackEnd, options.Resources) : null);

    /// <summary>A miss is not remembered: a new account's row may be on its way.</summary>
    public async Task<bool> Has(string id)
    {
        if (backEnd is null || known.TryGetValue(id, out _))
        {
            return true;
        }

        return await SocialGraph.Exists(backEnd, id) && known.Set(id, true, Remembered);
    }

    public void Dispose()
    {
        known.Dispose();
        backEnd?.Dispose();
    }
}
