namespace Pexlor;

/// <summary>What a chest or a gift has granted, for its cards to show.</summary>
/// <param name="Chest">What was opened.</param>
/// <param name="LevelBefore">The player's level before its experience.</param>
/// <param name="PointsBefore">Their points within that level.</param>
public sealed record Haul(ChestBox Chest, int LevelBefore, int PointsBefore)
{
    /// <summary>Where its pieces went; none when it held none.</summary>
    public TreasureGain? Treasure { get; init; }

    /// <summary>One card for each kind that it held, in the order in which they are dealt.</summary>
    public List<CardData> Deck()
    {
        List<CardData> cards =
        [
            new(cardType.coin, Chest.Amount(ChestBoxRewardType.coin)),
            new(cardType.ticket, Chest.Amount(ChestBoxRewardType.ticket)),
            new(cardType.xp, Chest.Amount(ChestBoxRewardType.xp)),
            new(cardType.bg, Chest.Amount(ChestBoxRewardType.bg)),
            new(cardType.imagepiece, Chest.Amount(ChestBoxRewardType.imagepiece)),
        ];
        return cards.FindAll(card => card.value > 0);
    }
}
