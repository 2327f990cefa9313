namespace Pexlor;

/// <summary>All pictures and packs of one category.</summary>
public sealed class NewArrivalScreen : PictureListScreen
{
    public static void Open(DiscoveryALLDataImageList cover)
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            Open<NewArrivalScreen>(cover);
        }
    }
}
