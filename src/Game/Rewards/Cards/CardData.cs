namespace Pexlor;

/// <summary>One card of a chest or a gift.</summary>
public sealed record CardData(cardType card_type, int value);
