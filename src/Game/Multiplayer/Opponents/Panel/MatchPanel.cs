namespace Pexlor;

/// <summary>The band above a match's table: the players with their points, and what they play for.</summary>
public sealed class MatchPanel : Component
{
    private const float TipSeconds = 5;
    private const float LastPiecesSeconds = 4;

    [Child("..")] private GamePlayContoller match = null!;
    [Child("Row/Player/Score")] private Text? txtPlayer = null;
    [Child("Row/Other/Score")] private Text? txtOtherPlayer = null;
    [Child("Row/Stake/Pot/Label")] private Text txttotalCoins = null!;
    [Child("Row/Stake/Pieces/Label")] private Text txttotalPoints = null!;
    [Child("Row/Stake/Pieces/Icon")] private Image imgMode = null!;
    [Child("TopPanelTip")] private Node TopPanelTip = null!;
    [Child("TopPanelTip/Label")] private Text tip = null!;

    private (int Own, int Other) shown;
    private bool hasToldOfLastPieces;

    /// <summary>In a wide window the tiles keep together, where one glance takes in both.</summary>
    public float MaxWidth { get; set; }

    private GamePlay Game => match.Game;

    /// <summary>Says for a few seconds what the numbers mean.</summary>
    public void topPanelTipView() => Tell("txt_matchTip", TipSeconds);

    protected override void Wake()
    {
        txttotalCoins.SetFigures($"{match.Session.Pot:N0}");
        txttotalPoints.Value = $"{Game.Puzzle.Pieces}";
        imgMode.Icon = Game.Puzzle.Rotate ? "rotate-right" : "puzzle";
        match.OnScoreChanged += ShowScores;
        Game.OnBoardChanged += TellOfLastPieces;
        match.OnDecided += _ => Node.FadeTo(0, 0.3f).After(1.4f);
        Game.OnPlayEnded += () =>
        {
            Node.Group().Interactable = false;
            EndTip();
        };
        Game.Node.Get<OrientationChangedTrigger>()!.OnArranged += Arrange;
        Arrange(Game.Bands);
        ShowScores();
    }

    internal static void pointAnim(Text label, int score, int before)
    {
        label.Value = $"{score}";
        if (score > before)
        {
            label.Node.Scale = new Vector2(1.35f);
            label.Node.ScaleTo(1, 0.35f).Eased(Ease.BackOut);
        }
    }

    private void Tell(string textId, float seconds)
    {
        tip.Id = textId;
        TopPanelTip.ActiveSelf = true;
        CancelInvoke(nameof(EndTip));
        Invoke(nameof(EndTip), seconds);
    }

    private void EndTip() => TopPanelTip.ActiveSelf = false;

    /// <summary>They can turn a match, so both sides hear of it while there is still time.</summary>
    private void TellOfLastPieces()
    {
        if (match.IsShared && !hasToldOfLastPieces && !Game.Board.IsComplete && PieceScore.IsEndgame(Game.Board.UnlockedCount))
        {
            hasToldOfLastPieces = true;
            Tell("txt_ruleLastPieces", LastPiecesSeconds);
            Sound.Play("notice");
        }
    }

    private void Arrange(TableBands bands)
    {
        var size = bands.Panel.Size / bands.ControlScale;
        Node.Cover(Rect.Around(bands.Panel.Center, size with { X = Math.Min(size.X, MaxWidth) }));
        Node.Scale = new Vector2(bands.ControlScale);
    }

    private void ShowScores()
    {
        // The tiles of a match for four keep their own.
        if (txtPlayer is null || txtOtherPlayer is null)
        {
            return;
        }

        var before = shown;
        shown = (match.Score.PlayerCount, match.Score.OtherPlayerCount);
        pointAnim(txtPlayer, shown.Own, before.Own);
        pointAnim(txtOtherPlayer, shown.Other, before.Other);

        // On boards of their own, this is all that the players see of each other's progress.
        if (!match.IsShared && shown.Other > before.Other)
        {
            var at = Node.FromWorld(txtOtherPlayer.Node.WorldPosition) - new Vector2(0, Node.Height * 0.8f);
            Effects.Spawn("text_animation_multiplayer_L", Node, at)?.Node.GetBelow<Text>()!.Value = $"+{shown.Other - before.Other}";
        }
    }

    private void OnOpponentProfileViewButtonPressed() => ShowProfile(isOtherPlayerData: true);

    private void OnUserProfileViewButtonPressed() => ShowProfile(isOtherPlayerData: false);

    private void ShowProfile(bool isOtherPlayerData)
    {
        Game.OnDisableHelp();
        OpponentProfilePopup.Open()?.DataUpdate(isOtherPlayerData, isDisplayAchievement: false);
    }
}
