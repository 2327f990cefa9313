namespace Pexlor;

/// <summary>The payload of a gift's message. It only tells of the gift; the coins come from the inbox.</summary>
public sealed record GiftNotificationData(int coinCount, int tickerCount);
