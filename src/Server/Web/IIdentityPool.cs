namespace Pexlor.Server;

/// <summary>What the login page asks of the identity pool. A login is a name that only this server can vouch for.</summary>
public interface IIdentityPool
{
    /// <summary>The player id that a login leads to; null for an unknown one.</summary>
    Task<string?> IdOf(string login);

    Task<bool> HasLogins(string id);

    /// <summary>A token for the keys of an id. A login that is not the id's yet becomes so, whoever else has one.</summary>
    Task<string> TokenFor(string id, string login);
}
