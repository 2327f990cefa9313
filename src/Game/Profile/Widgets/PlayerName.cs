namespace Pexlor;

/// <summary>Keeps a label on the player's name.</summary>
public sealed class PlayerName : Component
{
    public Text Label { get; set; } = null!;

    protected override void Enable()
    {
        UserProfile.OnProfileSaved += Show;
        Show(AWSUpdateProfile.None);
    }

    protected override void Disable() => UserProfile.OnProfileSaved -= Show;

    private void Show(AWSUpdateProfile update) => Label.Value = UserProfile.Instance.DisplayName;
}
