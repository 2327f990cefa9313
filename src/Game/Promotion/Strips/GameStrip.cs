namespace Pexlor;

/// <summary>The icons of the games for everybody, in a line. A click on one asks before it leads to the store.</summary>
public class GameStrip : PromotionView
{
    public Node Content { get; set; } = null!;

    /// <summary>A hidden icon in <see cref="Content"/>, which is copied for each game.</summary>
    public Node DummyContent { get; set; } = null!;

    protected override bool HasGames => Games.ParentGameList.Count > 0;

    protected virtual bool TakesClicks => true;

    protected override void Fill()
    {
        foreach (var game in Games.ParentGameList.Where(game => Content.Child(game.GameId) is null))
        {
            var icon = DummyContent.Copy(name: game.GameId);
            icon.GetBelow<GamePicture>()!.Show(game, SpotAdArt.Icon);
            icon.Get<Button>()!.OnClick += () => OnGameIconClick(game);
        }
    }

    private void OnGameIconClick(SpotAdDetails game)
    {
        if (TakesClicks)
        {
            RedirectToStorePopup.Open(game);
        }
    }
}
