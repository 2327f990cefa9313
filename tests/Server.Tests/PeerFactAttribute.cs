namespace Pexlor.Server.Tests;

/// <summary>A test against the two local servers for tables and storage; skipped where they were not started.</summary>
public sealed class PeerFactAttribute : FactAttribute
{
    public PeerFactAttribute() => Skip = Peers.Length == 2 ? null : "PEXLOR_SERVER_TEST_PEER names no test servers.";

    public static string[] Peers { get; } = Environment.GetEnvironmentVariable("PEXLOR_SERVER_TEST_PEER")?.Split(' ') ?? [];
}
