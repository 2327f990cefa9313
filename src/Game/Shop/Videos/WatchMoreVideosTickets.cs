namespace Pexlor;

/// <summary>The series of videos for tickets.</summary>
public sealed class WatchMoreVideosTickets() : WatchMorePopup(Currency.Tickets, VideoSeries.Tickets);
