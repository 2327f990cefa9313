namespace Pexlor;

/// <summary>What a rewarded video was asked for; it comes back with the result.</summary>
public enum AdPlacement
{
    FreeCoins = 1,
    HintPower = 2,
    Achievement = 3,
    Other = 4,
    TournamentRewardPopup = 5,
}
