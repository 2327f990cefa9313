namespace Pexlor;

/// <summary>Keeps a portrait widget showing the player's avatar.</summary>
public sealed class PlayerPortrait : Component
{
    [Child("Art")] private Image art = null!;

    protected override void Enable()
    {
        UserProfile.OnAvtarChanged += Show;
        Show();
    }

    protected override void Disable() => UserProfile.OnAvtarChanged -= Show;

    private void Show() => art.Art = UserProfile.Instance.playerDisplayImage;
}
