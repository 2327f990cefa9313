namespace Pexlor;

/// <summary>The puzzle of a match. Whoever opens it brings the picture; all else that makes it a match lies in the template that it adds to the board.</summary>
public sealed class MatchPuzzle(MatchSession session) : PuzzleKind
{
    public MatchSession Session => session;

    public override IsFromPuzzle Origin => IsFromPuzzle.PlayMultiplayer;

    public override GameMode Mode => session.Mode;

    public override float PanelThickness => 104;

    public override bool IsSaved => false;

    public override string LeaveQuestion => QuitConfirmMatch.ScreenName;

    /// <summary>Opens the board of a match; none when its cut cannot be read.</summary>
    public static GamePlay? Open(MatchSession session, MatchPicture picture, Texture texture) => GamePlay.Open(new(picture.Name, session.Room.Pieces)
    {
        Kind = new MatchPuzzle(session),
        Rotate = session.Room.Rotates,
        Flip = picture.Flip,
        Picture = texture,
    });

    public override void OnOpened(GamePlay game)
    {
        var stack = StackManager.Instance;
        foreach (var screen in stack.GameWindowStack.Where(screen => screen.Name is MatchFlow.SearchScreen or nameof(LevelUpScreen)).ToList())
        {
            stack.Close(screen);
        }

        // Over the table, under the menu.
        Template.Spawn(session.Room.IsForFour ? "Match/Four/Play" : "Match/Play", game.Node)!.SiblingIndex = game.Menu.SettingsPanel.SiblingIndex;
    }

    public override void RecordRun(GamePlay game)
    {
        if (Mode == GameMode.TimeBase)
        {
            var data = UserProfile.Instance.userData;
            data.LongestCombo = Math.Max(data.LongestCombo, game.Score.localComboCount);
        }
    }

    public override void Finish(GamePlay game) => game.Node.GetBelow<GamePlayContoller>()!.UpdateAllCompletedPieceCount();

    public override void Leave(PuzzleStart puzzle, bool wasFinished) => MatchFlow.BackToRooms();
}
