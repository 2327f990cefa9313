/*
 * Tests the layout suffix that follows from the window's shape, and the OrientationDetector, which
 * reports landscape only while a GamePlay board is open. Nodes with position adapters serve as
 * gauges: their x tells which of their values is in force, on the board and on the canvas outside
 * it. Resizing the host turns the window, and locks on the detector hold the board's state
 * meanwhile.
 */
namespace Pexlor.Tests;

public sealed class OrientationTests
{
    /// <summary>
    /// Only the ratio of the long side to the short one counts: 1.4 is the first to give "_1", and
    /// 1.7 and 1.96 give no suffix.
    /// </summary>
    [Theory]
    [InlineData(1399, "_2")]
    [InlineData(1400, "_1")]
    [InlineData(1700, "")]
    [InlineData(1960, "")]
    [InlineData(1970, "_3")]
    [InlineData(2200, "_4")]
    public void TheLayoutSuffixFollowsTheSidesWhicheverWayRound(int longSide, string suffix)
    {
        Assert.Equal(suffix, new WindowShape(longSide, 1000).LayoutSuffix);
        Assert.Equal(suffix, new WindowShape(1000, longSide).LayoutSuffix);
    }

    [Fact]
    public void OnlyAnOpenUnlockedBoardFollowsTheWindow()
    {
        using var game = new TestGame();
        var detector = OrientationDetector.Instance;
        var onStage = Adapted(StackManager.Instance.UICanvas);
        // The window is wide from the start, as the board shows below, but without a board that
        // does not count.
        Assert.False(detector.IsLandscape);

        var board = new Node("GamePlay", StackManager.Instance.BoardCanvas).Add<GamePlay>().Node;
        var onBoard = Adapted(board);
        Assert.Equal((1, 2), (onStage.AnchoredPosition.X, onBoard.AnchoredPosition.X));

        detector.LockOrientationToPortrait();
        game.Host.Resize(700, 1000);
        // The window is now tall, but the lock holds the board in landscape and an unforced unlock
        // does not lift it.
        detector.UnlockOrientation(doForceUnlock: false);
        Assert.True(detector.IsLandscape);

        detector.UnlockOrientation(doForceUnlock: true);
        Assert.Equal(1, onBoard.AnchoredPosition.X);

        // With this side the adapter takes its landscapeLeftPosition, 3, in place of 2.
        DataManagerScript.Instance.userSide = 1;
        game.Host.Resize(1400, 900);
        Assert.Equal((1, 3), (onStage.AnchoredPosition.X, onBoard.AnchoredPosition.X));

        detector.LockOrientation(doHardLock: true);
        // Even a hard lock does not outlast the board.
        board.DestroyNow();
        Assert.False(detector.IsLandscape);
    }

    /// <summary>
    /// The node starts at x 10. The position for several players, 9, must not be taken here, the
    /// offset setter doubles both x and scale, and the last adapter leaves scale_L alone because
    /// only its rotation is switched on.
    /// </summary>
    [Theory]
    [InlineData("<UIPopup_Rotation />", 0, 1, 10, -90)]
    [InlineData("<UIPopup_Position_Edges landscapePosition='7 0' landscapePosition_Multi='9 0' />", 0, 1, 7)]
    [InlineData("<UIPopUp_OffsetSetter />", 0, 2, 20)]
    [InlineData("<CustomTransfromSetter doUpdateRotation='true' rotation_L='45' scale_L='3' />", 45, 1, 10)]
    public void AdaptersTakeTheirLandscapeValuesOnAWideBoard(string adapter, float rotation, float scale, float x, float portraitRotation = 0)
    {
        using var game = new TestGame();
        game.Host.Resize(1800, 900);
        var board = new Node("GamePlay", StackManager.Instance.BoardCanvas).Add<GamePlay>().Node;
        var node = Template.FromText($"<Node x='10' width='40'>{adapter}</Node>", board);
        Assert.Equal((rotation, scale, x), (node.Rotation, node.Scale.X, node.AnchoredPosition.X));

        game.Host.Resize(900, 1800);
        Assert.Equal(portraitRotation, node.Rotation);
    }

    private static Node Adapted(Node parent) => Template.FromText(
        """<Node><UIPopup_PositionTwoSide portraitPostion="1 0" landscapePosition="2 0" landscapeLeftPosition="3 0" /></Node>""", parent);
}
