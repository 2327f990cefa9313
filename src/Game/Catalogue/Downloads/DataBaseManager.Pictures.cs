namespace Pexlor;

// The catalogue's picture files, and the counters of what players take and play.
public sealed partial class DataBaseManager
{
    // Decoding at this size reads the whole file for a fraction of the work.
    private const int CheckedSide = 256;

    private static readonly string[] CategoryCounters = ["ALLCatDownloadCount", "ALLVideoDownloadCount", "ALLCoinDownloadCount", "ALLTicketDownloadCount"];

    /// <summary>Fetches a picture at its full size, and answers with the failure; with none when its file stands.</summary>
    public void DownLoadBucketBigImage(DiscoveryALLDataImageList picture, Action<Failure?> done)
    {
        if (CataloguePicture.FullFile(picture.CategoryId, picture.PhotoId) is not { } file)
        {
            MainQueue.Post(() => done(Failure.Refused));
            return;
        }

        DownloadPicture(
            Buckets.Pictures,
            $"{picture.PhotoId}.jpg",
            file,
            CheckedSide,
            decoded =>
            {
                decoded.Dispose();
                done(null);
            },
            error => done(error.Failure));
    }

    /// <summary>Fetches a thumbnail and keeps it; the caller owns the texture, and gets none after a failure.</summary>
    public void DownLoadBucketData(string categoryId, string photoId, int maxSide, Action<Texture?> done) => Download(
        Buckets.Thumbnails,
        $"{photoId}.jpg",
        bytes =>
        {
            var thumbnail = Texture.FromBytes(bytes, maxSide);
            if (thumbnail is not null && CataloguePicture.ThumbnailFile(categoryId, photoId) is { } file)
            {
                CataloguePicture.KeepThumbnail(file, bytes);
            }

            return thumbnail;
        },
        done,
        _ => done(null));

    public void ImageDownloadCountUpdate(string PhotoId) => CountUp(Tables.Discovery, new("PhotoId", PhotoId), new("DownloadCount", 1));

    /// <summary>The player has all of a category's pictures: 0 of every kind, 1 those for a video, 2 for coins, 3 for tickets.</summary>
    public void AllImageDownloadCountUpdate(string CategoryId, int Id)
    {
        if (!isTestDevice())
        {
            CountUp(Tables.Categories, new("CategoryId", CategoryId), new(CategoryCounters[Id], 1));
        }
    }

    public void ImagePlayedCountUpdate(string PhotoId, int PieceCount)
    {
        if (!isTestDevice())
        {
            CountUp(Tables.Discovery, new("PhotoId", PhotoId), new() { ["PlayedCount"] = 1, [$"Pieces_{PieceCount}"] = 1 });
        }
    }

    private void CountUp(string table, Row key, Row counters) => Send(backEnd => backEnd.Update(new(table, key) { Add = counters, IfPresent = true }));
}
