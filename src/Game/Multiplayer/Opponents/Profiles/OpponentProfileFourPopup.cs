namespace Pexlor;

/// <summary>The profile of one of the players of a match for four, from what they have told the room.</summary>
public sealed class OpponentProfileFourPopup : ProfileCard
{
    public static void Open(PublicProfile player) => StackManager.Instance.SpawnUIScreen<OpponentProfileFourPopup>(nameof(OpponentProfileFourPopup))?.Show(player);
}
