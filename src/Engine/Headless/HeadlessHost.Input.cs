namespace Pexlor.Engine;

// What a player's hands do, each followed by a frame. Finer work goes straight to Input.
public sealed partial class HeadlessHost
{
    /// <summary>Clicks the active object at the end of a path that nothing covers; throws when there is none.</summary>
    public void Click(string path)
    {
        var matches = Scene.FindAll(path).ToList();
        Layout.Settle();
        Click(matches.FindLast(HitTest.Reaches) ?? matches.LastOrDefault() ?? throw new InvalidOperationException($"There is no active \"{path}\"."));
    }

    public void Click(Node node)
    {
        Layout.Settle();
        if (!HitTest.Reaches(node))
        {
            throw new InvalidOperationException($"A click on {node} would hit {HitTest.At(node.PixelBounds.Center)?.Path ?? "nothing"}.");
        }

        Click(node.PixelBounds.Center);
    }

    public void Click(Vector2 pixel, PointerButton button = PointerButton.Left)
    {
        Input.Move(pixel);
        Input.Press(pixel, button);
        Input.Release(pixel, button);
        Step();
    }

    public void Hover(Vector2 pixel)
    {
        Input.Move(pixel);
        Step();
    }

    /// <summary>Presses, moves in a straight line over a number of frames, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 6, PointerButton button = PointerButton.Left, PointerKind kind = PointerKind.Mouse)
    {
        Input.Press(from, button, kind: kind);
        for (var frame = 1; frame <= frames; frame++)
        {
            Step();
            Input.Move(Vector2.Lerp(from, to, (float)frame / frames), kind: kind);
        }

        Input.Release(to, button, kind: kind);
        Step();
    }

    /// <summary>Turns the wheel; negative notches scroll down.</summary>
    public void Wheel(Vector2 pixel, float notches)
    {
        Input.Wheel(pixel, new Vector2(0, notches));
        Step();
    }

    public void Press(Key key, Modifiers modifiers = Modifiers.None)
    {
        Input.KeyDown(new KeyEvent(key, modifiers));
        Input.KeyUp(new KeyEvent(key));
        Step();
    }

    public void Type(string text)
    {
        Input.Type(text);
        Step();
    }
}
