using System.Net;
using System.Security.Cryptography;
using System.Text;
using Amazon.S3;
using Amazon.S3.Model;

namespace Pexlor.BackEnd;

public sealed partial class HostedStore
{
    private const long LargestObject = 64 << 20;
    private const string OwnerField = "x-amz-meta-owner";

    // The client's own time-out ends with the headers.
    private static readonly TimeSpan BodyTimeout = TimeSpan.FromSeconds(45);

    /// <summary>For the operator: deletes the photos that a player has shared. Strangers can put anything beside them, under names that no game would give.</summary>
    internal async Task DeleteUploadsOf(string playerId)
    {
        var folder = Buckets.SharedPuzzles.Split('/', 2);
        var listing = new ListObjectsRequest { BucketName = settings.BucketFor(folder[0]), Prefix = folder[1] + "/", Encoding = EncodingType.Url };
        do
        {
            var page = await Call(storageRoom, () => storage.ListObjectsAsync(listing));
            var names = (page.S3Objects ?? []).ConvertAll(entry => new ObjectName(folder[0], page.Encoding == EncodingType.Url ? WebUtility.UrlDecode(entry.Key) : entry.Key));
            await Task.WhenAll(names.Where(name => ObjectName.IsSafe(name.Key)).Select(name => Call(storageRoom, async () =>
                (await FactsOf(name))?.Metadata[OwnerField] == OwnerMark(playerId, name) ? await storage.DeleteObjectAsync(listing.BucketName, name.Key) : null)));
            listing.Marker = page.IsTruncated == true ? names[^1].Key : null;
        }
        while (listing.Marker is not null);
    }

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

    private protected override Task<bool> WriteObject(ObjectName name, byte[] content)
    {
        var owner = identity.Player;
        return Call(storageRoom, () => Upload(name, content, owner));
    }

    private protected override Task<bool> PublishFile(ObjectName name, string packagedFile) => Call(storageRoom, async () =>
    {
        var content = await File.ReadAllBytesAsync(PathOf(packagedFile));
        return (await FactsOf(name))?.ETag == $"\"{Convert.ToHexStringLower(MD5.HashData(content))}\"" || await Upload(name, content, owner: null);
    });

    // Players may not list a bucket, and those who may not are told "denied" in place of "no such key".
    private static bool IsMissing(AmazonS3Exception error) => error is { StatusCode: HttpStatusCode.NotFound } or { ErrorCode: "AccessDenied" };

    // Whoever has the link can read the mark, so it neither tells the id nor is the same on two photos.
    private static string OwnerMark(string playerId, ObjectName name) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{playerId}/{name.Key}")));

    private async Task<GetObjectMetadataResponse?> FactsOf(ObjectName name)
    {
        try
        {
            return await storage.GetObjectMetadataAsync(settings.BucketFor(name.Bucket), name.Key);
        }
        catch (AmazonS3Exception error) when (IsMissing(error))
        {
            return null;
        }
    }

    // In one piece: a server that does not know chunks stores their framing as content.
    private async Task<bool> Upload(ObjectName name, byte[] content, string? owner)
    {
        var request = new PutObjectRequest { BucketName = settings.BucketFor(name.Bucket), Key = name.Key, InputStream = new MemoryStream(content), UseChunkEncoding = false };
        if (owner is not null)
        {
            request.Metadata[OwnerField] = OwnerMark(owner, name);
        }

        await storage.PutObjectAsync(request);
        return true;
    }
}
