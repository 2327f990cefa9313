/*
 * Cuts a drag short with one random event: a new window size, lost focus, a pause, a question on
 * top or Escape. Drag runs Interrupt while it holds a piece, then stops moving and releases the
 * mouse. Whatever the event, the hand must be empty a frame later.
 */
using System.Collections;

namespace Pexlor.Benchmarks;

// What life does to a player in the middle of a drag.
public sealed partial class Robot
{
    internal static readonly (int Width, int Height)[] WindowShapes =
        [(1440, 900), (900, 600), (1000, 1000), (640, 1136), (1920, 800), (800, 1100)];

    /// <summary>The share of drags that are cut short.</summary>
    public double Interruptions { get; init; }

    /// <summary>False in a real window, whose size is not the robot's to change.</summary>
    public bool MayResize { get; init; } = true;

    public int Resizes { get; private set; }

    private IEnumerable Interrupt()
    {
        switch (random.Next(5))
        {
            // When resizing is not allowed, a 0 falls through to the default, and Escape then gets
            // two chances in five.
            case 0 when MayResize:
                // Leaves out the present size, so that each resize is a real change.
                var shapes = Array.FindAll(WindowShapes, shape => shape != (Screen.Width, Screen.Height));
                var (width, height) = shapes[random.Next(shapes.Length)];
                Screen.Resize(width, height);
                Resizes++;
                break;
            case 1:
                Input.LoseFocus();
                break;
            case 2:
                Runtime.Pause();
                Runtime.Resume();
                break;
            case 3:
                Question.Ask(new("txt_excellent", "txt_goodJob", Yes: "txt_awesome"), onYes: () => { });
                // Gives the question a frame on the screen before it is closed unanswered.
                yield return null;
                StackManager.Instance.CloseAbove(game.Node);
                break;
            default:
                PressEscape();
                break;
        }

        yield return null;
        if (game.Hand.IsHolding)
        {
            throw new RobotException("an interruption left a piece in the hand");
        }
    }

    private void PressEscape()
    {
        // Escape may neither change the pieces on the board, their order included, nor leave the
        // game's screen, so both are compared straight after the key.
        var before = Board.BoardPieces();
        Input.KeyDown(new KeyEvent(Key.Escape));
        Input.KeyUp(new KeyEvent(Key.Escape));
        if (!before.SequenceEqual(Board.BoardPieces()) || StackManager.Instance.PeekScreen() != game.Node)
        {
            throw new RobotException("Escape did more than put the piece back");
        }
    }
}
