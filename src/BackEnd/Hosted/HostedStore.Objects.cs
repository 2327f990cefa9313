using System.Net;
using System.Security.Cryptography;
using Amazon.S3;

namespace Pexlor.BackEnd;

public sealed partial class HostedStore
{
    private const long LargestObject = 64 << 20;

    // The client's own time-out ends with the headers.
    private static readonly TimeSpan BodyTimeout = TimeSpan.FromSeconds(45);

    private protected override Task<byte[]> ReadObject(ObjectName name) => Call(storageRoom, async () =>
    {
        try
        {
            using var answer = await storage.GetObjectAsync(settings.BucketFor(name.Bucket), name.Key);
            var content = answer.ContentLength is >= 0 and <= LargestObject ? new byte[answer.ContentLength] : throw BackEndException.Refusal($"The object {name} is too large.");
            using var patience = new CancellationTokenSource(BodyTimeout);
            await answer.ResponseStream.ReadExactlyAsync(content, patience.Token);
            return content;
        }
        catch (AmazonS3Exception error) when (IsMissing(error))
        {
            throw new BackEndException(Failure.Missing, $"There is no object {name}.");
        }
    });

    private protected override Task<bool> WriteObject(ObjectName name, byte[] content) => Call(storageRoom, () => Upload(name, content));

    private protected override Task<bool> PublishFile(ObjectName name, string packagedFile) => Call(storageRoom, async () =>
    {
        var content = await File.ReadAllBytesAsync(PathOf(packagedFile));
        return await TagOf(name) == $"\"{Convert.ToHexStringLower(MD5.HashData(content))}\"" || await Upload(name, content);
    });

    // Players may not list a bucket, and those who may not are told "denied" in place of "no such key".
    private static bool IsMissing(AmazonS3Exception error) => error is { StatusCode: HttpStatusCode.NotFound } or { ErrorCode: "AccessDenied" };

    private async Task<string?> TagOf(ObjectName name)
    {
        try
        {
            return (await storage.GetObjectMetadataAsync(settings.BucketFor(name.Bucket), name.Key)).ETag;
        }
        catch (AmazonS3Exception error) when (IsMissing(error))
        {
            return null;
        }
    }

    // In one piece: a server that does not know chunks stores their framing as content.
    private async Task<bool> Upload(ObjectName name, byte[] content)
    {
        await storage.PutObjectAsync(new() { BucketName = settings.BucketFor(name.Bucket), Key = name.Key, InputStream = new MemoryStream(content), UseChunkEncoding = false });
        return true;
    }
}
