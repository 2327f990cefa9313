namespace Pexlor;

/// <summary>The profile of one of the players of a match for four, from what they have told the room.</summary>
public sealed class OpponentProfileFourPopup : ProfileCard
{
    public static void Open(StatsHelper.PlayerData pd) =>
        StackManager.Instance.SpawnUIScreen<OpponentProfileFourPopup>(nameof(OpponentProfileFourPopup))?.Show(pd.IsLocal
            ? PublicProfile.OfPlayer()
            : PublicProfile.Of(PlayerProperties.Read(pd.properties ?? new Dictionary<string, object>())) with { Name = PublicProfile.Shortened(pd.nikName) });
}
