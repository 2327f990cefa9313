using System.Collections;

namespace Pexlor;

/// <summary>The show on the board between the last piece and the result. It decides and pays nothing.</summary>
/// <remarks>The picture lies in the dusk while light runs through its cut; each butterfly brings some of the day back, and the flash the rest.</remarks>
public sealed class Celebration : Component
{
    /// <summary>The white edge that the finished picture gets, in board units.</summary>
    public const float RimWidth = 14;

    private const float LightDelay = 0.15f;
    private const float LightSeconds = 1.4f;
    private const float ClearingSeconds = 0.3f;
    private const float CentringSeconds = 0.9f;
    private const float ConfettiSeconds = 1.1f;
    private const float LinesFadeSeconds = 0.6f;
    private const float AweSeconds = 1.2f;

    [Child("../puzzleBlastBlack")] private Node puzzleBlastBlack = null!;
    [Child("../Rays")] private Node rays = null!;
    [Child("../Tools")] private Node tools = null!;
    [Child("../Table/BottomArea")] private Node tray = null!;
    [Child("../Table/PlayArea/Board")] private Node board = null!;
    [Child("../Table/PlayArea/Board/Mat")] private Node mat = null!;
    [Child("../Table/PlayArea/Board/Veil")] private Image veil = null!;
    [Child("../Table/PlayArea/Board/CutLight")] private CutLight light = null!;
    [Child("../Table/PlayArea/Board/WinImages/big_image")] private RawImage picture = null!;
    [Child("../Table/PlayArea/Board/WinImages/Flash")] private Node flash = null!;
    [Child("../Table/PlayArea/Board/WinImages/Gleam")] private Gleam gleam = null!;
    [Child("../Table/PlayArea/Board/WinImages/Rim")] private Image rim = null!;
    [Child("Butterflies")] private ButterflyBlasts butterflies = null!;

    private GamePlay game = null!;
    private Action<bool> then = null!;
    private Vector2 lastPlace;
    private bool staysOnTable;

    /// <summary>The picture without its lines, lying where the pieces were.</summary>
    public Node WinImages => picture.Node.Parent!;

    /// <param name="coins">What the butterflies are to find; without any there is only a short show, which leaves the picture on the table.</param>
    /// <param name="then">Called once at the end, with whether the player skipped ahead.</param>
    public void Play(GamePlay finished, int? coins, Action<bool> then)
    {
        (game, this.then, staysOnTable) = (finished, then, coins is null);
        game.OnPieceLanded += drop => lastPlace = drop.Piece.BodyCentre;
        butterflies.OnLanded += landed => veil.FadeTo(1 - landed, 0.4f);
        picture.Texture = game.Picture;
        Node.ActiveSelf = true;
        StartRoutine(Show(coins));
    }

    private IEnumerator Show(int? coins)
    {
        if (game.isShow)
        {
            game.onPreview();
        }

        yield return Wait.Until(() => game.Table.AirLayer.GetBelow<AirPieces>() is null);
        if (game.Board.IsComplete)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Section_completed_Sound, LightDelay);
            light.Run(game.Board.Layout, lastPlace, LightDelay);
        }

        // Light and butterflies would be lost on a bright, busy picture.
        veil.Node.ActiveSelf = true;
        veil.FadeTo(1, 0.6f);
        yield return Wait.Seconds(LightSeconds);

        ClearTable();
        yield return Wait.Seconds(ClearingSeconds);
        if (coins is { } found)
        {
            UIAudioController.Instance.FadeOutBGSoundForUI();
            UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Puzzle_Blast);
            Effects.Spawn("Puzzle_blast", Node);
            yield return Wait.Seconds(ConfettiSeconds);
            yield return butterflies.Release(game.Board, game.Table.piceHolder, found);
        }

        Reveal();
        yield return Wait.Seconds(AweSeconds);
        End(wasSkipped: false);
    }

    private void ClearTable()
    {
        tools.FadeTo(0, ClearingSeconds);
        tray.FadeTo(0, ClearingSeconds);
        mat.FadeTo(0, ClearingSeconds);
        puzzleBlastBlack.ActiveSelf = true;
        puzzleBlastBlack.Get<Image>()!.FadeTo(1, 2 * ClearingSeconds);
        WinImages.ActiveSelf = true;
        rim.FadeTo(1, ClearingSeconds).After(ClearingSeconds);

        Centre(game.Zoom.Camera.Bands, CentringSeconds);

        // The picture stays on the table after the show, under the tutorial's last words.
        Node.GetAbove<OrientationChangedTrigger>()!.OnArranged += bands => Centre(bands, seconds: 0);
    }

    /// <summary>With tools and tray gone, the middle of the table is the middle of the window.</summary>
    private void Centre(TableBands bands, float seconds)
    {
        var atRest = new BoardCamera(bands, BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize));
        game.Zoom.Frame(BoardArea.Around(atRest.Origin / atRest.Scale, PuzzleLayout.BoardSize), seconds);
    }

    private void Reveal()
    {
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Image_Done_Camera_Flash);
        flash.ActiveSelf = true;
        flash.Get<Image>()!.FadeTo(0, LinesFadeSeconds);
        picture.FadeTo(1, LinesFadeSeconds).OnComplete(HidePieces);
        gleam.Run(LinesFadeSeconds / 2);
        if (!staysOnTable)
        {
            rays.ActiveSelf = true;
            rays.FadeTo(1, LinesFadeSeconds);
        }
    }

    // The result lifts the picture off the table, and must find nothing beneath it.
    private void HidePieces()
    {
        foreach (var layer in board.Children.Where(layer => layer != WinImages))
        {
            layer.Group().Alpha = 0;
        }
    }

    private void Skip()
    {
        StopAllRoutines();
        UIAudioController.Instance.FadeOutBGSoundForUI();
        if (staysOnTable && !flash.ActiveSelf)
        {
            ClearTable();
            Reveal();
        }

        End(wasSkipped: true);
    }

    private void End(bool wasSkipped)
    {
        Node.ActiveSelf = false;
        then(wasSkipped);
    }
}
