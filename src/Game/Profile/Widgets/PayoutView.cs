namespace Pexlor;

/// <summary>Shows the coins, tickets and hints of a reward side by side, leaving out what it does not hold.</summary>
public sealed class PayoutView : Component
{
    [Child("coin/txt-rewardValue")] private Text coins = null!;
    [Child("ticket/txt-rewardValue")] private Text tickets = null!;
    [Child("HintPower/txt-rewardValue")] private Text hints = null!;

    public void Show(Payout payout)
    {
        Show(coins, payout.Coins);
        Show(tickets, payout.Tickets);
        Show(hints, payout.Hints);
    }

    /// <summary>Lets a reward that is already credited fly from here to the balances below <paramref name="screen"/>.</summary>
    public void Fly(Payout payout, Node screen, float delay = 0)
    {
        CoinFlight.Play(Currency.Coins, payout.Coins, coins.Node.Parent!, screen, delay);
        CoinFlight.Play(Currency.Tickets, payout.Tickets, tickets.Node.Parent!, screen, delay);
    }

    private static void Show(Text label, int amount)
    {
        label.SetFigures($"{amount:N0}");
        label.Node.Parent!.ActiveSelf = amount > 0;
    }
}
