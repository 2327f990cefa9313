namespace Pexlor;

/// <summary>The kinds of reward; the names are stored in reward texts.</summary>
public enum GameRewardType
{
    coin = 1,
    ticket = 2,
    xp = 3,
    morecoins = 4,
    HintPower = 5,
}
