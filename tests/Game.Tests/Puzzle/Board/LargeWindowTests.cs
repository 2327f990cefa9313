/*
 * Holds the short cuts in drawing against the plain way: drafts during a zoom, sprites pressed for
 * one density, enlarged shadows and a faint picture kept in tiles. Three of the four tests draw a
 * scene twice and let DifferingShare count the pixels that differ, while the sprite test compares
 * frames. DraftedShare sets the screen as it was drawn step by step against a fresh render of the
 * same moment.
 */
namespace Pexlor.Tests;

/// <summary>The short cuts that spare the processor must not show.</summary>
public sealed class LargeWindowTests
{
    /// <summary>
    /// The lower bound of 0.001 proves that drafts are in use during the zoom; without it the test
    /// would also pass with the short cut gone. At rest, 0.00001 of 2700 by 1520 pixels leaves room
    /// for about 41.
    /// </summary>
    [Fact]
    public void AZoomingBoardIsDraftedInItsPlaceAndIsSharpAgainAtRest()
    {
        using var game = new TestGame();
        var host = game.Host;
        BoardSamples.Open(new PuzzleStart(BoardSamples.Picture, 70), locked: 0.4f, loose: 10);
        host.Resize(2700, 1520);
        host.Run(1);
        host.Wheel(new Vector2(1300, 760), 2);
        host.Run(0.05);
        Assert.InRange(DraftedShare(host), 0.001, 0.04);

        host.Run(1);
        Assert.InRange(DraftedShare(host), 0, 0.00001);
    }

    [Fact]
    public void PiecesThatWerePressedForAZoomGoneByAreNeverShown()
    {
        using var game = new TestGame();
        var layout = ReadXml.Read(24)!;
        using var art = new PieceArt(TestBoard.Plain(24).Picture!, layout, "atlas");
        art.StartAtlas();
        var (piece, turned) = (layout.totalPiecesList[7], layout.totalPiecesList[8]);
        using var sharp = new SharpPieces(art, () => [piece, turned]);
        sharp.Follow(1);
        sharp.Follow(3);
        game.Host.Run(0.1);
        Assert.False(sharp.Follow(3));

        sharp.Follow(0.5f);
        game.Host.Run(0.1);
        Assert.False(sharp.Follow(0.5f));
        // The turn changes while the sprites for 0.5 are still awaited, so the finished ones must
        // fit both the last density and the present turn.
        turned.Turns = 1;
        game.Host.RunUntil(() => sharp.Follow(0.5f));

        Assert.All([piece, turned], shown => Assert.Equal(art.Press.FrameOf(shown, 0.5f, shown.Turns).ToPiece, sharp.SpriteOf(shown).ToPiece));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AnEnlargedShadowLiesWhereTheStretchedOneWould(int turns)
    {
        const float density = 3;
        using var game = new TestGame();
        var layout = ReadXml.Read(280, new LayoutOptions(0, false, ""))!;
        var piece = layout.totalPiecesList[47];
        piece.Turns = turns;
        using var shadows = new PieceShadows(layout, PieceLook.Of(layout).Loose);

        Texture Cast(PieceSprite? enlarged) => Texture.Draw(600, 600, canvas =>
        {
            canvas.Clear(SKColors.White);
            canvas.Translate(300, 300);
            canvas.Scale(density);
            canvas.RotateDegrees(-piece.Angle);
            shadows.Draw(canvas, piece, 1, enlarged);
        });

        Assert.Equal(0, DifferingShare(Cast(null), Cast(shadows.Enlarge(piece, density))));
    }

    [Fact]
    public void TheFaintPictureInTilesLiesWhereTheStretchedOneDid()
    {
        using var rig = new TableRig(140, locked: 0.2f);
        rig.Game.onPreview();
        rig.Host.Wheel(new Vector2(500, 300), 3);
        rig.Host.Run(1);
        rig.Host.Drag(new Vector2(700, 450), new Vector2(533, 381), button: PointerButton.Right);

        // Tiles are made when it is drawn again at the same size, a few each time.
        var stretched = rig.Host.Render();
        for (var frame = 0; frame < 5; frame++)
        {
            rig.Host.Render().Dispose();
        }

        Assert.InRange(DifferingShare(stretched, rig.Host.Render()), 0, 0.0001);
    }

    private static double DraftedShare(HeadlessHost host)
    {
        host.Draw();
        return DifferingShare(host.Drawn(), host.Render());
    }

    /// <summary>
    /// Disposes both textures, so a caller must not use them again. Red alone is compared, and a
    /// difference of up to 16 passes. Zip stops at the shorter picture, so both need the same size.
    /// </summary>
    private static double DifferingShare(Texture one, Texture other)
    {
        using (one)
        using (other)
        {
            return one.ReadPixels().Zip(other.ReadPixels()).Count(pair => Math.Abs(pair.First.Red - pair.Second.Red) > 16) / (double)(one.Width * one.Height);
        }
    }
}
