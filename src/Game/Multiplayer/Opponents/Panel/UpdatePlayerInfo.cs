namespace Pexlor;

/// <summary>Keeps a tile on the local player or the opponent of a match for two: portrait, name, level and crown.</summary>
public sealed class UpdatePlayerInfo : Component
{
    [Child("Portrait/Art")] private Image photo = null!;
    [Child("Portrait/Level/Label")] private Text txtRank = null!;
    [Child("Portrait/Crown")] private Node VIPBadgeIcon = null!;
    [Child("Name")] private NameLabel txtName = null!;

    public bool isOtherPlayer { get; set; }

    protected override void Enable()
    {
        GameController.OnPlayerDataUpdate += GameController_OnPlayerDataUpdate;

        // The result leads to the settings.
        SettingsScreen.OnCrownChanged += GameController_OnPlayerDataUpdate;
        Localisation.Changed += GameController_OnPlayerDataUpdate;
        GameController_OnPlayerDataUpdate();
    }

    protected override void Disable()
    {
        GameController.OnPlayerDataUpdate -= GameController_OnPlayerDataUpdate;
        SettingsScreen.OnCrownChanged -= GameController_OnPlayerDataUpdate;
        Localisation.Changed -= GameController_OnPlayerDataUpdate;
    }

    private void GameController_OnPlayerDataUpdate()
    {
        var player = isOtherPlayer ? PublicProfile.OfOpponent() : PublicProfile.OfPlayer();
        photo.Art = player.Portrait;
        txtRank.Value = $"{player.Record.UserRank}";
        txtName.Show(player.Name);
        VIPBadgeIcon.ActiveSelf = player.IsVip;
    }
}
