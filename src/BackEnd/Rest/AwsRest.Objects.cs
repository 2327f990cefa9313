using System.Text;

namespace Pexlor.BackEnd;

// The storage operations. As everywhere, what follows the first slash of a bucket is a folder.
public sealed partial class AwsRest
{
    private static readonly TimeSpan PresignedFor = TimeSpan.FromDays(2);

    public async Task<byte[]> GetS3Object(string bucket, string key) => await Send("s3", HttpMethod.Get, AddressOf(bucket, key), []);

    /// <summary>The service's own listing of a bucket, as XML.</summary>
    public async Task<string> ListS3Object(string bucket) => Encoding.UTF8.GetString(await Send("s3", HttpMethod.Get, AddressOf(ObjectName.Safe(bucket)), []));

    public async Task PutS3Object(string bucket, string key, byte[] content) =>
        await Send("s3", HttpMethod.Put, AddressOf(bucket, key), new() { ["content-type"] = "text/plain" }, content);

    public async Task PutS3ObjectChunked(string bucket, string key, byte[] content)
    {
        Dictionary<string, string> headers = new() { ["content-encoding"] = "aws-chunked", ["content-type"] = "text/plain", ["X-Amz-Decoded-Content-Length"] = $"{content.Length}" };
        await Send("s3", HttpMethod.Put, AddressOf(bucket, key), headers, content, inChunks: true);
    }

    /// <summary>An address at which anybody can read an object for two days, or until the keys run out.</summary>
    public Task<Uri> PresignedUrl(string bucket, string key) => Reaching(async () => (await SignerFor("s3")).Presign(AddressOf(bucket, key), PresignedFor));

    private Uri AddressOf(string bucket, string key)
    {
        var name = ObjectName.Of(bucket, key);
        return new(AddressOf(name.Bucket).AbsoluteUri + string.Join('/', name.Key.Split('/').Select(Uri.EscapeDataString)));
    }

    private Uri AddressOf(string bucket)
    {
        // The name may become part of a host.
        var name = settings.BucketFor(bucket);
        return !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '.') ? throw BackEndException.Refusal("That is no name of a bucket.")
            : settings.StorageUrl is { } own ? new(own, $"{name}/")
            : new($"https://{name}.s3.{settings.Region}.amazonaws.com/");
    }
}
