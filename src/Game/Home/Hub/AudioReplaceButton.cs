namespace Pexlor;

/// <summary>The developers' way from the home to the tool that replaces sounds.</summary>
public sealed class AudioReplaceButton : Component
{
    protected override void Enable() => Node.ActiveSelf = AllSettings.Instance.useSoundReplacement;

    private static void OnAudioReplaceButtonPressed() => StackManager.Instance.SpawnUIScreen("ReplaceSound");
}
