namespace Pexlor;

/// <summary>The series of videos for coins.</summary>
public sealed class WatchMoreVideos() : WatchMorePopup(Currency.Coins, VideoSeries.Coins);
