using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Pexlor.BackEnd;

/// <summary>Signs one request by Signature Version 4: in a header, in the query, or as the seed of a chain of chunks.</summary>
public sealed class RequestSigner(TemporaryKeys keys, string service, string region, DateTime utcNow)
{
    public const string StreamingPayload = "STREAMING-AWS4-HMAC-SHA256-PAYLOAD";

    private const string Algorithm = "AWS4-HMAC-SHA256";

    private readonly string stamp = utcNow.ToString("yyyyMMdd'T'HHmmss'Z'", CultureInfo.InvariantCulture);
    private string lastSignature = "";

    private string Scope => $"{stamp[..8]}/{region}/{service}/aws4_request";

    public static string Hash(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    /// <summary>Adds date, host, the token of temporary keys and "Authorization" to the headers, all of which it signs.</summary>
    public void SignHeaders(HttpMethod method, Uri address, IDictionary<string, string> headers, string payloadHash)
    {
        if (keys.sessionToken.Length > 0)
        {
            headers["X-Amz-Security-Token"] = keys.sessionToken;
        }

        headers["X-Amz-Date"] = stamp;
        headers["Host"] = address.Authority;
        var names = Sign(method, address, "", headers, payloadHash);
        headers["Authorization"] = $"{Algorithm} Credential={keys.AWSAccessKey}/{Scope}, SignedHeaders={names}, Signature={lastSignature}";
    }

    /// <summary>An address at which anybody can read for a while.</summary>
    public Uri Presign(Uri address, TimeSpan validFor)
    {
        // In the order of their names, as the signature wants them.
        (string Name, string Value)[] parameters =
        [
            ("X-Amz-Algorithm", Algorithm), ("X-Amz-Credential", $"{keys.AWSAccessKey}/{Scope}"), ("X-Amz-Date", stamp),
            ("X-Amz-Expires", $"{(long)validFor.TotalSeconds}"), ("X-Amz-Security-Token", keys.sessionToken), ("X-Amz-SignedHeaders", "host"),
        ];
        var query = string.Join('&', parameters.Select(parameter => $"{parameter.Name}={Uri.EscapeDataString(parameter.Value)}"));
        Sign(HttpMethod.Get, address, query, new Dictionary<string, string> { ["Host"] = address.Authority }, "UNSIGNED-PAYLOAD");
        return new($"{address.AbsoluteUri}?{query}&X-Amz-Signature={lastSignature}");
    }

    /// <summary>The signature of the next chunk, which rests on the one before it; the first rests on the headers'.</summary>
    public string SignChunk(ReadOnlySpan<byte> data) => lastSignature = Signature($"{Algorithm}-PAYLOAD", lastSignature, Hash([]), Hash(data));

    private string Sign(HttpMethod method, Uri address, string query, IDictionary<string, string> headers, string payloadHash)
    {
        var sorted = headers.Select(header => (Name: header.Key.ToLowerInvariant(), header.Value)).OrderBy(header => header.Name, StringComparer.Ordinal).ToList();
        var names = string.Join(';', sorted.Select(header => header.Name));
        var lines = string.Concat(sorted.Select(header => $"{header.Name}:{header.Value.Trim()}\n"));
        lastSignature = Signature(Algorithm, Hash(Encoding.UTF8.GetBytes(string.Join('\n', method.Method, address.AbsolutePath, query, lines, names, payloadHash))));
        return names;
    }

    private string Signature(string kind, params string[] hashes)
    {
        static byte[] Mac(byte[] key, string text) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text));

        var key = Scope.Split('/').Aggregate(Encoding.UTF8.GetBytes("AWS4" + keys.AWSSecretKey), Mac);
        return Convert.ToHexStringLower(Mac(key, string.Join('\n', [kind, stamp, Scope, .. hashes])));
    }
}
