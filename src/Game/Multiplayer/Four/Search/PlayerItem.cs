namespace Pexlor;

/// <summary>One seat of a search for four. Its portraits roll until somebody has taken it.</summary>
public sealed class PlayerItem : Component
{
    [Child("Crown")] private Node VIPBadgeIcon = null!;

    private string? shownId;

    [Child(".")]
    public SearchTile Tile { get; private set; } = null!;

    public void ShowLocalPlayer()
    {
        if (MatchPlan.Present.Room is var room && room.Fee < room.Stake)
        {
            Tile.ShowFree();
        }

        Show(PublicProfile.OfPlayerByName());
    }

    /// <summary>None gives the seat free again.</summary>
    public void SetPlayerData(MatchSeat? seat)
    {
        if (seat?.Player.userUID == shownId)
        {
            return;
        }

        shownId = seat?.Player.userUID;
        if (seat is null)
        {
            VIPBadgeIcon.ActiveSelf = false;
            Tile.Clear();
            return;
        }

        Show(seat.Profile);
        Sound.Play("notice");
        Tile.Roll.Node.Scale = new(0.6f);
        Tile.Roll.Node.ScaleTo(1, 0.35f).Eased(Ease.BackOut);
    }

    private void Show(PublicProfile player)
    {
        Tile.Show(player);
        Tile.ShowStake(MatchPlan.Present.Room.Stake);
        Tile.FadeStake(1);
        VIPBadgeIcon.ActiveSelf = player.IsVip;
    }
}
