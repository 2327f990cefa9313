namespace Pexlor;

// The home's ways into a match.
public sealed partial class EpisodeScreen
{
    private const string HintName = "Multiplayerhelp";
    private const string HintShownKey = "IsMuiltiplayerhelpcalled";

    [Child("Content/Rows/Modes/TwoPlayers/btn-pieceMode")] private Node pieceBaseModeButton = null!;

    public void OnPieceModeButtonPressed() => OnPieceModeButton(MultiplayerType.TwoPlayer);

    /// <summary>Once in a player's life a hand points at the match for two; the next call takes it away.</summary>
    public void CallMultiplayerHandHelp()
    {
        DisabledHandAnim();
        if (Prefs.GetInt(HintShownKey) == 0 && IsOnTop)
        {
            Prefs.SetInt(HintShownKey, 1);
            Template.Spawn($"Match/{HintName}", pieceBaseModeButton, HintName);
        }
    }

    public void DisabledHandAnim() => pieceBaseModeButton.Find(HintName)?.DestroyNow();

    public void OnPieceModeButton(MultiplayerType type)
    {
        DisabledHandAnim();
        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        MatchFlow.Choose(GameMode.PieceBase, type);
        if (MultiplayerImagesDownloadPopup.IsDue)
        {
            DataBaseManager.Instance.DownLoadMultiplayerPuzzleImage();
            StackManager.Instance.SpawnUIScreen(MultiplayerImagesDownloadPopup.ScreenName);
        }
        else
        {
            MatchFlow.BackToRooms();
        }
    }

    private void OnTimeModeButtonPressed()
    {
        DisabledHandAnim();
        MatchFlow.OpenRooms(GameMode.TimeBase, MultiplayerType.TwoPlayer);
    }
}
