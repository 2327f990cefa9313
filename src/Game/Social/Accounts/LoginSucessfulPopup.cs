namespace Pexlor;

/// <summary>Shows the reward for the first account, which was paid in the step that linked it. The account's code follows.</summary>
public sealed class LoginSucessfulPopup() : RewardPopup(Currency.Coins), IBackHandler
{
    public const int rewardvalue = 1000;

    public bool OnBackButton()
    {
        StackManager.Instance.Close(Node);
        StackManager.Instance.SpawnUIScreen(nameof(AccountCodePopup));
        return false;
    }
}
