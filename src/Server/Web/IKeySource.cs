namespace Pexlor.Server;

/// <summary>Where the token page gets its keys.</summary>
public interface IKeySource
{
    /// <summary>None when no role is configured, or the service refuses.</summary>
    Task<TemporaryKeys?> Issue();
}
