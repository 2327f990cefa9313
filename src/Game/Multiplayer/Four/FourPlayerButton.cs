namespace Pexlor;

/// <summary>The home's way to the rooms for four. It wears a mark until it has been pressed once.</summary>
public sealed class FourPlayerButton : Component
{
    private const string PressedKey = "FourPlayerModeButtonPressed";

    [Child("FourPlayerNotifyAnim")] private Node FourPlayerNotifyAnim = null!;

    protected override void Enable() => FourPlayerNotifyAnim.ActiveSelf = Prefs.GetInt(PressedKey) == 0;

    protected override void Start() => Node.ActiveSelf = Prefs.GetInt("isEnableFourPlayerS", 1) == 1;

    private void OnFourPlayerModeButtonPressed()
    {
        Prefs.SetInt(PressedKey, 1);
        FourPlayerNotifyAnim.ActiveSelf = false;
        EpisodeScreen.Instance?.OnPieceModeButton(MultiplayerType.FourPlayer);
    }
}
