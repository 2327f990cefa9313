namespace Pexlor;

/// <summary>The menu's way into the music player.</summary>
public sealed class MusicTile : Component
{
    private void OpenMusicPlayer()
    {
        Node.GetAbove<GamePlay>()!.Menu.onSettingDrag();
        FirebaseController.analytics.LogEventWithoutParameters("mplayer_click");
        StackManager.Instance.SpawnUIScreen("ShopScreenMusic");
    }
}
