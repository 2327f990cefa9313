namespace Pexlor;

/// <summary>Shows the reward for the first account, which was paid in the step that linked it.</summary>
public sealed class LoginSucessfulPopup() : RewardPopup(Currency.Coins)
{
    public const int rewardvalue = 1000;
}
