namespace Pexlor;

/// <summary>The chooser of backgrounds: a click lays one on the table at once, paying for it first if need be.</summary>
public sealed class GamePlayBGManager : Component
{
    private readonly List<BackgroundSwatch> swatches = [];

    [Child("Swatches/bg-template")] private Node backgroundTemplate = null!;

    /// <summary>A background was bought outside a match, where there is time to celebrate it.</summary>
    public static event Action<GamePlayBackgroundDetails>? OnBought;

    // A match does not wait for anybody: no screen opens over it.
    private bool IsRacing => Game.Kind.IsMatch;

    private GamePlay Game => field ??= Node.GetAbove<GamePlay>()!;

    protected override void Enable() => SetBGData();

    private void ReportPurchase(GamePlayBackgroundDetails bought)
    {
        if (IsRacing)
        {
            NotEnougCurrencyhNotification.ShowPurchase();
            Sound.Play("purchase");
        }
        else
        {
            OnBought?.Invoke(bought);
        }
    }

    // The order is settled when the chooser opens, so that nothing moves under the pointer after a purchase.
    private void SetBGData()
    {
        swatches.ForEach(swatch => swatch.Node.DestroyNow());
        swatches.Clear();
        foreach (var entry in BelongingOrder.Of(UserProfile.Instance.BGDetails))
        {
            var copy = backgroundTemplate.Copy(name: $"bg_{entry.backgroundId}", prepare: node => node.Get<BackgroundSwatch>()!.Background = entry);
            swatches.Add(copy.Get<BackgroundSwatch>()!);
        }
    }

    private void Choose(BackgroundSwatch chosen)
    {
        var background = chosen.Background;
        var wasOwned = background.IsOwned;
        if (!wasOwned && !IsRacing && background.Currency is { } currency && !UserProfile.CanPay(currency, background.Price))
        {
            UserProfile.OfferShop(currency, background.Price);
            return;
        }

        if (!UserProfile.Instance.TryBuyBackground(background))
        {
            return;
        }

        Game.manageGameplayBackGround(chosen.Node.Name);
        swatches.ForEach(swatch => swatch.Refresh());
        if (!wasOwned)
        {
            ReportPurchase(background);
        }
    }
}
