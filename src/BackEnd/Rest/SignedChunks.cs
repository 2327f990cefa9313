/*
 * Sends a byte array as an HTTP body in chunks, each headed by its length in hex and its
 * signature. Sending and measuring walk the same list from Chunks, so the announced length holds
 * only while both use the same framing. SignChunk moves the signer's chain on, so the signer must
 * have signed the headers first, and the body can be written only once per signing.
 */
using System.Net;
using System.Text;

namespace Pexlor.BackEnd;

/// <summary>A body that leaves in signed chunks, of which only one is held at a time.</summary>
internal sealed class SignedChunks(byte[] content, RequestSigner signer) : HttpContent
{
    private const int ChunkBytes = 65_536;
    /// <summary>
    /// An HMAC-SHA256 in hex has 64 digits, so the length can be counted with an empty signature,
    /// without moving the chain.
    /// </summary>
    private const int SignatureDigits = 64;

    private static readonly byte[] LineEnd = "\r\n"u8.ToArray();

    public static long CalculateChunkedContentLength(byte[] content) =>
        Chunks(content).Sum(chunk => (long)Head(chunk.Length, "").Length + SignatureDigits + chunk.Length + LineEnd.Length);

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
    {
        foreach (var chunk in Chunks(content))
        {
            await stream.WriteAsync(Head(chunk.Length, signer.SignChunk(chunk)));
            await stream.WriteAsync(chunk);
            await stream.WriteAsync(LineEnd);
        }
    }

    protected override bool TryComputeLength(out long length)
    {
        length = CalculateChunkedContentLength(content);
        return true;
    }

    /// <summary>
    /// The empty chunk marks the end and is signed too: 70,000 bytes leave as 65,536, 4,464 and 0.
    /// </summary>
    private static IEnumerable<byte[]> Chunks(byte[] content) => content.Chunk(ChunkBytes).Append([]);

    private static byte[] Head(int length, string signature) => Encoding.ASCII.GetBytes($"{length:x};chunk-signature={signature}\r\n");
}
