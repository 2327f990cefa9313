namespace Pexlor;

/// <summary>Shows the coins, tickets and hints of a reward side by side, leaving out what it does not hold.</summary>
public sealed class PayoutView : Component
{
    [Child("coin/txt-rewardValue")] private Text coins = null!;
    [Child("ticket/txt-rewardValue")] private Text tickets = null!;
    [Child("HintPower/txt-rewardValue")] private Text hints = null!;

    /// <param name="isExtra">Marks amounts that come on top of others with a plus.</param>
    public void Show(Payout payout, bool isExtra = false)
    {
        Show(coins, payout.Coins, isExtra);
        Show(tickets, payout.Tickets, isExtra);
        Show(hints, payout.Hints, isExtra);
    }

    /// <summary>Leaves a reward that is already credited out of the balances below <paramref name="screen"/>, until it flies there.</summary>
    public static void HoldBack(Payout payout, Node screen)
    {
        foreach (var balance in screen.AllBelow<BalanceLabel>())
        {
            balance.CountIn(balance.Currency == Currency.Coins ? payout.Coins : payout.Tickets, delay: float.MaxValue);
        }
    }

    /// <summary>Lets a reward that is already credited fly from here to the balances below <paramref name="screen"/>.</summary>
    public void Fly(Payout payout, Node screen, float delay = 0)
    {
        CoinFlight.Play(Currency.Coins, payout.Coins, coins.Node.Parent!, screen, delay);
        CoinFlight.Play(Currency.Tickets, payout.Tickets, tickets.Node.Parent!, screen, delay);
    }

    private static void Show(Text label, int amount, bool isExtra)
    {
        label.SetFigures($"{(isExtra ? "+" : "")}{amount:N0}");
        label.Node.Parent!.ActiveSelf = amount > 0;
    }
}
