namespace Pexlor;

/// <summary>The thanks for a video of the ticket shop.</summary>
public sealed class ThanksForWatching() : RewardPopup(Currency.Tickets)
{
    public const string ScreenName = "ThanksWatchingTicketPopup";
}
