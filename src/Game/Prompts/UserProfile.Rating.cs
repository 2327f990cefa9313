namespace Pexlor;

public sealed partial class UserProfile
{
    /// <summary>Whether the player has been asked for a rating in this session.</summary>
    public bool isRateDoneInSession { get; set; }

    /// <summary>Opens the page for reviews; after that the player is never asked again.</summary>
    public void OpenApplicationReviewPage()
    {
        Rating.NoteDone();
        StoreLinks.Open(StoreLinks.Review);
    }
}
