namespace Pexlor;

/// <summary>The kinds of card that a reward is shown on.</summary>
public enum cardType
{
    coin,
    Coin_2,
    imagepiece,
    ticket,
    bg,
    xp,
}
