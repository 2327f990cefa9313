/*
 * Feeds a random stream of pointer, wheel, keyboard, focus and window events straight into Input,
 * without checking that the game is ready for them. Play repeats Act and lets a random number of
 * frames pass between actions through Hands, which also calls the audit after each. The presses
 * not yet released are shared state: Hold adds them, MoveHeld and LetGo use them, and Play empties
 * them before it returns.
 */
namespace Pexlor.Benchmarks;

/// <summary>Clicks, drags and types anywhere and waits for nothing, so that it also hits screens while they come and go.</summary>
internal sealed class Monkey(Hands hands, Random random)
{
    /// <summary>What it types.</summary>
    public static readonly string[] Texts = ["a", "Zoë ", "<&\"'>", "拼图", "🧩", "\u0001\t\n", "\u202Eabc", "../..", new('W', 300)];

    private const int Fingers = 3;

    private static readonly Key[] AllKeys = Enum.GetValues<Key>();
    /// <summary>
    /// Escape stands twice, so it is drawn two times in eight.
    /// </summary>
    private static readonly Key[] UsefulKeys = [Key.Escape, Key.Escape, Key.Enter, Key.Space, Key.Tab, Key.Backspace, Key.Plus, Key.Minus];

    /// <summary>
    /// Where each pressed button was last put, so that its release comes at that place. A pair that
    /// is present must not be pressed again.
    /// </summary>
    private readonly Dictionary<(int Id, PointerButton Button), Vector2> held = [];

    public int Actions { get; private set; }

    public void Play(int actions)
    {
        for (var left = actions; left > 0; left--, Actions++)
        {
            // Quitting would end the long run, whose memory is being watched.
            while (Hands.Top.Name == QuitConfirmGame.ScreenName)
            {
                // Gestures are dropped first, so that a drag under way does not interfere with the
                // Escape that leaves this screen.
                Input.CancelGestures();
                hands.Press(Key.Escape);
            }

            // Several events may fall into one frame, but the books are audited one change at a time.
            Act();
            hands.Look();
            // One action in three is followed by no frame here, so the next can fall into the same
            // one.
            if (random.Next(3) > 0)
            {
                hands.Frame();
            }

            if (random.OneIn(12))
            {
                hands.Wait(random.NextDouble() * 0.7);
            }
        }

        // Without this, buttons would stay down after the call and their entries would carry over
        // into the next one.
        Input.CancelGestures();
        while (held.Count > 0)
        {
            LetGo();
        }

        hands.Frame();
    }

    private static PointerKind KindOf(int id) => id == PointerEvent.MouseId ? PointerKind.Mouse : PointerKind.Finger;

    private void Act()
    {
        // Each bound is the upper end of a share in a hundred: a roll of 40 passes 35 and clicks
        // any pixel, which therefore happens in 8 of 100 cases.
        switch (random.Next(100))
        {
            case < 35:
                Click(AnyControl() ?? AnyPixel());
                break;
            case < 43:
                Click(AnyPixel());
                break;
            case < 47:
                Click(Input.MousePosition);
                break;
            case < 57:
                Hold();
                break;
            case < 72:
                MoveHeld();
                break;
            case < 82:
                LetGo();
                break;
            case < 87:
                Input.Wheel(AnyPixel(), new Vector2(random.Next(-1, 2), random.Next(-6, 7)));
                break;
            case < 95:
                PressKey();
                break;
            case < 97:
                Input.Type(random.Pick(Texts));
                break;
            case < 98:
                Input.LoseFocus();
                break;
            case < 99:
                Mishaps.Pause(random);
                break;
            default:
                Mishaps.Resize(random);
                break;
        }
    }

    private void Click(Vector2 pixel)
    {
        // The release below also ends a left-button hold, so its entry goes first; otherwise LetGo
        // would release the same button a second time.
        held.Remove((PointerEvent.MouseId, PointerButton.Left));
        Input.Move(pixel);
        Input.Press(pixel);
        Input.Release(pixel);
    }

    private void PressKey()
    {
        var key = random.Pick(random.OneIn(2) ? AllKeys : UsefulKeys);
        // Casting 0 to 7 gives every combination of the three lowest modifier bits.
        Input.KeyDown(new KeyEvent(key, random.OneIn(4) ? (Modifiers)random.Next(8) : Modifiers.None));
        Input.KeyUp(new KeyEvent(key));
    }

    private void Hold()
    {
        // Half the holds use the mouse; the others use one of the three ids after it, so several
        // pointers can be down at once.
        var id = random.OneIn(2) ? PointerEvent.MouseId : PointerEvent.MouseId + 1 + random.Next(Fingers);
        // The upper bound is exclusive, so the cast yields button 1 or 2. Fingers only ever use
        // the left one.
        var button = id == PointerEvent.MouseId && random.OneIn(3) ? (PointerButton)random.Next(1, 3) : PointerButton.Left;
        var pixel = (random.OneIn(3) ? AnyControl() : AnyPiece()) ?? AnyPixel();
        if (held.TryAdd((id, button), pixel))
        {
            Input.Press(pixel, button, id, KindOf(id));
        }
    }

    private void MoveHeld()
    {
        // With nothing held the mouse merely hovers, and the check below keeps that from being
        // recorded as a press.
        var pointer = held.Count > 0 ? random.Pick([.. held.Keys]) : (Id: PointerEvent.MouseId, Button: PointerButton.Left);
        // Reaches a tenth beyond each edge: on a width of 1000, x runs from -100 to just under
        // 1100, so drags also leave the window.
        var pixel = AnyPixel() * 1.2f - new Vector2(Screen.Width, Screen.Height) * 0.1f;
        if (held.ContainsKey(pointer))
        {
            held[pointer] = pixel;
        }

        Input.Move(pixel, pointer.Id, KindOf(pointer.Id));
    }

    private void LetGo()
    {
        if (held.Count == 0)
        {
            return;
        }

        var pointer = random.Pick([.. held.Keys]);
        held.Remove(pointer, out var pixel);
        Input.Release(pixel, pointer.Button, pointer.Id, KindOf(pointer.Id));
    }

    private Vector2 AnyPixel() => new(random.Next(Screen.Width), random.Next(Screen.Height));

    private Vector2? AnyControl()
    {
        // Shuffling before the search makes the first reachable control a fair pick without
        // hit-testing all of them. Null when none can be reached.
        var controls = Scene.All().Where(node => node.IsActive && node.Get<Control>() is not null).ToArray();
        random.Shuffle(controls);
        return Array.Find(controls, HitTest.Reaches)?.PixelBounds.Center;
    }

    private Vector2? AnyPiece()
    {
        if (GamePlay.Instance is not { GameplayReady: true } game)
        {
            return null;
        }

        // Serves only to tell which pieces are in sight and where they lie on the screen; it plays
        // nothing here.
        var eye = new Robot(game);
        var pieces = game.Board.Tray.Take(20).Concat(game.Board.LooseGroups.SelectMany(group => group.Members)).Where(eye.IsInSight).ToList();
        return pieces.Count > 0 ? eye.PixelOf(random.Pick(pieces)) : null;
    }
}
