namespace Pexlor;

/// <summary>Fills the home's large card.</summary>
public sealed class HomePictures : StartedGamesView
{
    [Child("Hero/Showcase/Card/Puzzle")] private Showpiece showpiece = null!;
    [Child("Hero/Showcase/btn-started")] private Node started = null!;
    [Child("Hero/Showcase/btn-started/Label")] private Text startedLabel = null!;

    private HomeOffers? offers;

    /// <summary>The picture's popup: its started game, or a new one.</summary>
    public void OnPicturePressed()
    {
        if (offers?.Save is { } save)
        {
            PieceSelectPopupFilter.Open(save);
        }
        else if (offers is not null)
        {
            PieceSelectPopupFilter.Open(offers.Picture);
        }
    }

    protected override void Enable()
    {
        DiscoveryScreenManager.ReFreshDiscoveryData += Refresh;
        base.Enable();
    }

    protected override void Disable()
    {
        DiscoveryScreenManager.ReFreshDiscoveryData -= Refresh;
        base.Disable();
    }

    protected override void Show(IReadOnlyList<StartedGame> games)
    {
        offers = HomeOffers.Choose(DiscoveryScreenManager.Instance.FreeStandings.Offered, games, PlayDay.Today);
        showpiece.Show(offers.Picture, games.FirstOrDefault(game => game.Name == offers.Save)?.Effect);
        started.ActiveSelf = games.Count > 0;
        startedLabel.SetId("txt_startedCount", ("###", $"{games.Count}"));
    }
}
