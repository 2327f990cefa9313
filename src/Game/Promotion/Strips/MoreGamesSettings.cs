namespace Pexlor;

/// <summary>A strip whose games are written into its template, and come in another order each time.</summary>
public sealed class MoreGamesSettings : PromotionView
{
    public Node Game_Content { get; set; } = null!;

    protected override bool HasGames => Game_Content.Children.Count > 0;

    protected override void Fill()
    {
        var icons = Game_Content.Children.ToArray();
        Rng.Shared.Shuffle(icons);
        Array.ForEach(icons, icon => icon.SetAsLastSibling());
    }

    private void OnGameIconClick(MoreAppsDetails app)
    {
        if (!ConnectionLost.OpenIfOffline() && StackManager.Instance.SpawnUIScreen(nameof(PlayStoreRedirectConfirm))?.Get<PlayStoreRedirectConfirm>() is { } popup)
        {
            popup.googleUrl = StoreLinks.OfGame(app.googleUrl, "CAMPAIGN");
            popup.LoadImage(app.Icon);
        }
    }
}
