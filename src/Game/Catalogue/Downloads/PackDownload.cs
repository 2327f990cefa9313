namespace Pexlor;

/// <summary>Fetches the pictures of a pack one after another, once its last page has come, and goes on past any that fail.</summary>
public sealed class PackDownload
{
    private readonly Queue<DiscoveryALLDataImageList> waiting = [];
    private readonly Func<DiscoveryALLDataImageList, bool> isWanted;
    private readonly Action<DiscoveryALLDataImageList> arrived;
    private readonly Action<bool> ended;
    private readonly CategoryListing listing;
    private readonly List<DiscoveryALLDataImageList> gone = [];
    private bool isCancelled;

    /// <param name="pack">The pack.</param>
    /// <param name="isWanted">False for a picture that is there already.</param>
    /// <param name="arrived">A picture's file stands.</param>
    /// <param name="ended">With whether every picture is there now that the back end has.</param>
    public PackDownload(DiscoveryALLDataImageList pack, Func<DiscoveryALLDataImageList, bool> isWanted, Action<DiscoveryALLDataImageList> arrived, Action<bool> ended)
    {
        (this.isWanted, this.arrived, this.ended) = (isWanted, arrived, ended);
        Total = pack.PuzzleCount;
        listing = new(pack with { PremiumFlag = pack.OrignalTag }, OnListed);
    }

    public int ImageDownLoadCount { get; private set; }

    public int Total { get; private set; }

    /// <summary>The pictures of which the back end has no file.</summary>
    public IReadOnlyList<DiscoveryALLDataImageList> Gone => gone;

    /// <summary>Fetches no further picture, and tells of none.</summary>
    public void Cancel()
    {
        isCancelled = true;
        listing.Cancel();
    }

    private void OnListed()
    {
        if (!listing.HasEnded)
        {
            return;
        }

        if (listing.HasFailed || listing.Items.Count == 0)
        {
            ended(false);
            return;
        }

        listing.Items.Where(isWanted).ToList().ForEach(waiting.Enqueue);
        Total = listing.Items.Count;
        ImageDownLoadCount = Total - waiting.Count;
        FetchNext();
    }

    private void FetchNext()
    {
        if (!waiting.TryDequeue(out var picture))
        {
            ended(ImageDownLoadCount > 0 && ImageDownLoadCount + gone.Count == Total);
            return;
        }

        DataBaseManager.Instance.DownLoadBucketBigImage(picture, failure =>
        {
            if (isCancelled)
            {
                return;
            }

            if (failure is null)
            {
                ImageDownLoadCount++;
                arrived(picture);
            }
            else if (failure == Failure.Missing)
            {
                gone.Add(picture);
            }

            FetchNext();
        });
    }
}
