using System.Collections;

namespace Pexlor.Benchmarks;

/// <summary>Works the screens as a patient player does: scrolls to a button, waits until it can be pressed, and clicks.</summary>
/// <param name="afterFrame">Called after every frame has been drawn.</param>
internal sealed class Hands(HeadlessHost host, Random random, Action afterFrame)
{
    private const double Patience = 20;

    /// <summary>Longer than a double click, and than the entrance of a screen.</summary>
    private const double PauseAfterClick = 0.55;

    public long Frames { get; private set; }

    public static Node Top => StackManager.Instance.PeekScreen() ?? throw new RobotException("no screen is open");

    /// <summary>The active object of the top screen at the end of a path.</summary>
    public static Node? Find(string path) => Scene.FindAll(path).FirstOrDefault(node => node.IsWithin(Top));

    /// <summary>Runs and draws a frame of a slow machine, now and then with a hitch.</summary>
    public void Frame()
    {
        host.Step(random.Next(200) == 0 ? 0.2 : 2 * HeadlessHost.FrameTime);
        host.Draw();
        Frames++;
        afterFrame();
    }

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

    public void WaitUntil(Func<bool> condition, string what)
    {
        for (var until = Clock.RealTime + Patience; !condition(); Frame())
        {
            // Game time runs faster than the workers' here, and must not use up the patience.
            if (Clock.RealTime > until - Patience / 2)
            {
                MainQueue.WaitForWorkers();
            }

            if (Clock.RealTime > until)
            {
                throw new RobotException($"waited in vain for {what}, on {Top}");
            }
        }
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

    public void Click(Vector2 pixel)
    {
        Input.Move(pixel);
        Input.Press(pixel);
        Input.Release(pixel);
        Wait(PauseAfterClick);
    }

    public void Press(Key key)
    {
        Input.KeyDown(new KeyEvent(key));
        Input.KeyUp(new KeyEvent(key));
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
