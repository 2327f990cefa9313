using System.Collections;

namespace Pexlor.Benchmarks;

/// <summary>Works the screens as a patient player does: scrolls to a button, waits until it can be pressed, and clicks.</summary>
/// <param name="look">Called after every frame, click and key.</param>
internal sealed class Hands(HeadlessHost host, Random random, Action look)
{
    private const double Patience = 20;

    /// <summary>Drawing takes most of the time; this still draws every entrance and flight several times.</summary>
    private const int FramesPerDrawing = 5;

    /// <summary>Longer than a double click, and than the entrance of a screen.</summary>
    private const double PauseAfterClick = 0.55;

    public long Frames { get; private set; }

    public static Node Top => StackManager.Instance.PeekScreen() ?? throw new RobotException("no screen is open");

    /// <summary>The active object of the top screen at the end of a path.</summary>
    public static Node? Find(string path) => Scene.FindAll(path).FirstOrDefault(node => node.IsWithin(Top));

    /// <summary>Runs a frame of a slow machine, now and then with a hitch.</summary>
    public void Frame()
    {
        host.Step(random.Next(200) == 0 ? 0.2 : 2 * HeadlessHost.FrameTime);
        if (++Frames % FramesPerDrawing == 0)
        {
            host.Draw();
        }

        Look();
    }

    public void Look() => look();

    public void Play(IEnumerable routine)
    {
        foreach (var _ in routine)
        {
            Frame();
        }
    }

    public void Wait(double seconds)
    {
        for (var until = Clock.RealTime + seconds; Clock.RealTime < until;)
        {
            Frame();
        }
    }

    public void WaitUntil(Func<bool> condition, string what, double patience = Patience)
    {
        if (!HasCome(condition, patience))
        {
            throw new RobotException($"waited in vain for {what}, on {Top}");
        }
    }

    /// <summary>Waits for something; false when it does not come about in time.</summary>
    public bool HasCome(Func<bool> condition, double patience = Patience)
    {
        for (var until = Clock.RealTime + patience; !condition(); Frame())
        {
            // Game time runs faster than the workers' here, and must not use up the patience.
            if (Clock.RealTime > until - Patience / 2)
            {
                MainQueue.WaitForWorkers();
            }

            if (Clock.RealTime > until)
            {
                return false;
            }
        }

        return true;
    }

    public void WaitFor(string screen) => WaitUntil(() => Top.Name == screen, screen);

    public void Click(string path)
    {
        WaitUntil(() => Find(path) is not null, path);
        Click(Find(path)!);
    }

    public void Click(Node node)
    {
        WaitUntil(() => (InputController.canInput && HitTest.Reaches(node)) || ScrollTowards(node), $"{node} to be in reach");
        Click(node.PixelBounds.Center);
    }

    /// <summary>For what need not be there, or may go away: false when it does not come into reach soon.</summary>
    public bool TryClick(Node? node, Action? justBefore = null)
    {
        for (var until = Clock.RealTime + 3; node is { IsDestroyed: false, IsActive: true } && node.IsWithin(Top) && Clock.RealTime < until; Frame())
        {
            if (InputController.canInput && HitTest.Reaches(node))
            {
                justBefore?.Invoke();
                Click(node.PixelBounds.Center);
                return true;
            }

            ScrollTowards(node);
        }

        return false;
    }

    public void Click(Vector2 pixel)
    {
        Input.Move(pixel);
        Input.Press(pixel);
        Input.Release(pixel);
        Look();
        Wait(PauseAfterClick);
    }

    public void Press(Key key, Modifiers modifiers = Modifiers.None)
    {
        Input.KeyDown(new KeyEvent(key, modifiers));
        Input.KeyUp(new KeyEvent(key, modifiers));
        Look();
        Wait(PauseAfterClick);
    }

    private bool ScrollTowards(Node node)
    {
        var list = node.Parent;
        while (list is not null && list.Get<ScrollView>() is null)
        {
            list = list.Parent;
        }

        if (list is null)
        {
            return false;
        }

        var way = (node.PixelBounds.Center - list.PixelBounds.Center) / Screen.Height;
        Input.Wheel(list.PixelBounds.Center, new Vector2(0, -5 * (list.Get<ScrollView>()!.Horizontal ? way.X : way.Y)));
        Wait(PauseAfterClick);
        return false;
    }
}
