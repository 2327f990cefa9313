namespace Pexlor;

/// <summary>Tells the player, once, that the profile was damaged and what became of it.</summary>
public sealed class ProfileRecoveryPopup : Component
{
    public Text Words { get; set; } = null!;

    protected override void Start()
    {
        var profile = UserProfile.Instance;
        Words.SetId(profile.Recovery == ProfileRecovery.StartedAfresh ? "txt_profileStartedAfresh" : "txt_profileRestored");
        profile.Recovery = ProfileRecovery.None;
    }
}
