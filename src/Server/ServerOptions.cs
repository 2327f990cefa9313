using System.Net;

namespace Pexlor.Server;

/// <summary>What the command line says; Kestrel reads its own switches, such as --urls, from the same place.</summary>
public sealed class ServerOptions(IConfiguration given)
{
    public const string Usage = """
        Pexlor.Server [setup] [switches]
          setup                        make the hosted back end's tables and buckets, publish the content, print the access policy
          --urls URL                   where to listen (http://127.0.0.1:5870)
          --silo-port PORT             the port on which the machines of a cluster talk (any free one when alone, else 11111)
          --redis CONNECTION           join the cluster that meets in this Redis; PEXLOR_REDIS keeps a password off the command line
          --silo-address IP            this machine's address in the cluster's private network (127.0.0.1)
          --connections-per-address N  how many lines one address may hold, and how often a minute it may log in (50);
                                       it may open ten times as many new lines a minute
          --proxies ADDRESSES          the balancers and proxies on other machines that are believed about a player's address, such as 10.0.0.5,10.1.0.0/16
          --resources FOLDER           the game's resources, from which the content is published
        The back end is named by variables such as PEXLOR_IDENTITY_POOL; see docs/hosting.md.
        """;

    public string Urls { get; } = given["urls"] ?? "http://127.0.0.1:5870";

    public string? Redis { get; } = given["redis"] ?? given["PEXLOR_REDIS"];

    public int? SiloPort { get; } = given.GetValue<int?>("silo-port");

    public IPAddress SiloAddress { get; } = IPAddress.Parse(given["silo-address"] ?? "127.0.0.1");

    public int ConnectionsPerAddress { get; } = given.GetValue("connections-per-address", 50) is > 0 and <= 1_000_000 and var lines
        ? lines
        : throw new FormatException("--connections-per-address must be from 1 to 1000000.");

    /// <summary>The networks of the trusted proxies; a single address is a network of one.</summary>
    public IReadOnlyList<IPNetwork> Proxies { get; } =
        [.. (given["proxies"] ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(NetworkOf)];

    /// <summary>Left out, those of the source tree in which the server was built.</summary>
    public string Resources { get; } = Path.GetFullPath(given["resources"] ?? Path.Combine(AppContext.BaseDirectory, "../../../../Game/Resources"));

    /// <summary>The game's own settings of the back end, from the environment or as switches such as --APP_PHRASE.</summary>
    public BackEndSettings BackEnd { get; } = new(given.GetChildren().Where(entry => entry.Value is not null).ToDictionary(entry => entry.Key, entry => entry.Value!));

    /// <summary>Configuration itself passes over what it does not know.</summary>
    /// <exception cref="FormatException">A switch is unknown, or has no value.</exception>
    public static void Check(string[] args)
    {
        for (var i = args is ["setup", ..] ? 1 : 0; i < args.Length; i++)
        {
            var name = args[i].Split('=')[0];
            if (!IsKnown(name))
            {
                throw new FormatException($"There is no switch {name}.");
            }

            if (name == args[i] && (++i == args.Length || args[i].StartsWith("--", StringComparison.Ordinal)))
            {
                throw new FormatException($"{name} needs a value.");
            }
        }
    }

    // Those with a colon are Kestrel's and the log's. The last three are the framework's own.
    private static bool IsKnown(string name) => name.StartsWith("--", StringComparison.Ordinal)
        && (name.Contains(':') || BackEndSettings.Keys.Contains(name[2..]) || $"{Usage} --environment --contentRoot --AllowedHosts ".Contains($" {name} ", StringComparison.OrdinalIgnoreCase));

    private static IPNetwork NetworkOf(string text) =>
        IPNetwork.TryParse(text, out var network) ? network
        : IPAddress.TryParse(text, out var address) ? new(address, 8 * address.GetAddressBytes().Length)
        : throw new FormatException($"--proxies: '{text}' is neither an address nor a network such as 10.1.0.0/16.");
}
