namespace Pexlor;

/// <summary>Shows a balance. There is only ever one count under way, and it ends on the true balance.</summary>
public abstract class BalanceLabel(Currency currency) : Component
{
    private const float CountSeconds = 0.6f;

    private int from;

    public Currency Currency => currency;

    /// <summary>The label; the text on this object unless the template names another.</summary>
    public Text? txtCurrency { get; set; }

    /// <summary>Where flying coins or tickets land.</summary>
    public Node? Target { get; set; }

    public int Shown { get; private set; }

    /// <summary>What is credited, but still to be counted in later, here or on the screen beneath.</summary>
    public int Withheld
    {
        get;
        set
        {
            field = value;
            Show(Balance);
        }
    }

    private int Balance => Math.Max(0, UserProfile.BalanceOf(currency) - Withheld);

    /// <summary>Goes back to before a gain that is already credited, and counts it in after the delay.</summary>
    public void CountIn(int gain, float delay)
    {
        Show(Math.Max(0, Balance - gain));
        UpdateWithDelay(delay);
    }

    protected override void Enable()
    {
        txtCurrency ??= Node.Get<Text>();
        Show(Balance);
        if (currency == Currency.Coins)
        {
            UserProfile.OnCoinUpdated += OnCurrencyUpdatedEvent;
        }
        else
        {
            UserProfile.OnTicketUpdated += OnCurrencyUpdatedEvent;
        }
    }

    protected override void Disable()
    {
        UserProfile.OnCoinUpdated -= OnCurrencyUpdatedEvent;
        UserProfile.OnTicketUpdated -= OnCurrencyUpdatedEvent;
        Tween.Kill(this);
    }

    protected virtual void OnCurrencyUpdatedEvent(int currentBalance, float delay)
    {
        if (currentBalance > Shown)
        {
            UpdateWithDelay(delay);
        }
        else
        {
            ShowAtOnce();
        }
    }

    protected void ShowAtOnce()
    {
        Tween.Kill(this);
        Show(Balance);
        RefreshStill();
    }

    // The share is tweened, not the number: a float cannot hold every large balance.
    private void UpdateWithDelay(float delay)
    {
        Tween.Kill(this);
        from = Shown;
        Tweens.Number(this, nameof(Shown), () => 0, share => Show((int)Math.Round(double.Lerp(from, Balance, share))), 1, CountSeconds)
            .After(delay)
            .InRealTime()
            .OnComplete(RefreshStill);
    }

    private void RefreshStill() => StackManager.Existing?.Scenery.Refresh(Node);

    private void Show(int amount)
    {
        Shown = amount;
        txtCurrency?.SetFigures($"{amount:N0}");
    }
}
