namespace Pexlor;

// A download is fetched, checked and stored on a worker, and ends in exactly one of its two callbacks.
public sealed partial class DataBaseManager
{
    /// <summary>Fetches an object and hands its bytes to <paramref name="take"/>, on a worker; null from there means that they are of no use.</summary>
    public void Download<T>(string bucket, string key, Func<byte[], T?> take, Action<T> done, Action<BackEndException>? failed = null)
        where T : class => Request(
        async backEnd => take(await backEnd.Read(bucket, SafeName.IsValid(key) ? key : throw new BackEndException(Failure.Refused, "The name of an object is not a safe one.")))
            ?? throw new BackEndException(Failure.Refused, $"{bucket}/{key} is damaged, or could not be stored."),
        done,
        failed);

    /// <summary>Fetches a picture and decodes it, to at most <paramref name="maxSide"/> if that is above 0. With a path it is also kept there, as a <see cref="StoredPicture"/>.</summary>
    public void DownloadPicture(string bucket, string key, string? path, int maxSide, Action<Texture> done, Action<BackEndException>? failed = null) =>
        Download(bucket, key, bytes => StoredPicture.Receive(bytes, path, maxSide), done, failed);

    /// <summary>Fetches an object into a file as it is, unless <paramref name="isSound"/> says no to its bytes.</summary>
    public void DownloadFile(string bucket, string key, string path, Action done, Action<BackEndException>? failed = null, Func<byte[], bool>? isSound = null) =>
        Download(bucket, key, bytes => isSound?.Invoke(bytes) != false && DownloadedFile.Put(path, bytes) ? path : null, _ => done(), failed);
}
