namespace Pexlor;

/// <summary>One milestone and who hears of it: the analytics, the cloud's counters, the social network.</summary>
public sealed record LogEventData(string EventName, bool FireBase = true, bool Aws = false, bool Fb = false);
