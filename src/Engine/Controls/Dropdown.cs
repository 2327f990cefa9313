namespace Pexlor.Engine;

/// <summary>Shows one of several texts, and on a press a list of all of them.</summary>
public sealed class Dropdown : Button, IFormField
{
    private const int InFront = 10_000;

    private readonly List<Node> rows = [];
    private Node? shield;

    /// <summary>Raised with the new <see cref="Index"/>, for changes by the player and by code.</summary>
    public event Action<int>? OnChange;

    public string[] Options
    {
        get;
        set
        {
            field = value;
            ShowChoice();
        }
    } = [];

    public int Index
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            ShowChoice();
            Runtime.Raise(OnChange, value, this);
        }
    }

    public Text? Label { get; set; }

    /// <summary>The inactive panel that opens.</summary>
    public Node List { get; set; } = null!;

    /// <summary>The inactive pattern of a row inside the list: a button with a text on or below it.</summary>
    public Node Item { get; set; } = null!;

    public bool IsOpen => List.ActiveSelf;

    protected override string State => Input.Focus == this ? "focus" : base.State;

    /// <summary>Takes the keyboard: the arrow keys then change the choice, and Space shows the list.</summary>
    public void Focus()
    {
        Input.Focus = this;
        ShowState();
    }

    bool ITextReceiver.OnKey(KeyEvent e)
    {
        switch (e.Key)
        {
            case Key.Up or Key.Down when Options.Length > 0:
                Index = Math.Clamp(Index + (e.Key == Key.Up ? -1 : 1), 0, Options.Length - 1);
                rows.ForEach(row => row.Get<Button>()!.Selected = rows.IndexOf(row) == Index);
                return true;
            case Key.Space or Key.Enter:
                if (IsOpen)
                {
                    Close();
                }
                else
                {
                    Pressed();
                }

                return true;
            case Key.Tab:
                Close();
                return Node.GetAbove<TabOrder>()?.Move(this, e.Shift ? -1 : 1) ?? false;
            default:
                return false;
        }
    }

    void ITextReceiver.OnText(string text)
    {
    }

    void ITextReceiver.OnComposition(string text)
    {
    }

    void ITextReceiver.OnFocusLost()
    {
        if (!IsDestroyed)
        {
            ShowState();
        }
    }

    public void Close()
    {
        List.ActiveSelf = false;
        shield.OrNull()?.DestroyNow();
    }

    protected override void Pressed()
    {
        // A press on the open list's rim, where no row takes it, comes here too.
        if (IsOpen)
        {
            return;
        }

        rows.ForEach(row => row.DestroyNow());
        rows.Clear();
        foreach (var (index, option) in Options.Index())
        {
            rows.Add(Item.Copy(name: option, prepare: row => FillRow(row, index)));
        }

        // A press anywhere else, or Escape, only closes the list.
        shield = new Node("Shield", Node) { Size = Canvas.WindowSize * 4 };
        shield.Add(new Canvas { Order = InFront });
        shield.Add<Button>().OnClick += Close;
        (List.Get<Canvas>() ?? List.Add<Canvas>()).Order = InFront + 1;
        (List.Get<Closer>() ?? List.Add<Closer>()).Owner = this;
        List.ActiveSelf = true;
    }

    protected override void Enable()
    {
        base.Enable();
        ShowChoice();
    }

    protected override void Disable()
    {
        base.Disable();
        Close();
        if (Input.Focus == this)
        {
            Input.Focus = null;
        }
    }

    private void FillRow(Node row, int index)
    {
        row.GetBelow<Text>()?.Value = Options[index];
        var button = row.Get<Button>() ?? row.Add<Button>();
        button.Selected = index == Index;
        button.OnClick += () =>
        {
            Close();
            Index = index;
        };
    }

    private void ShowChoice() => Label?.Value = Options.ElementAtOrDefault(Index) ?? "";

    private sealed class Closer : Component, IKeyHandler
    {
        public Dropdown? Owner { get; set; }

        public bool OnKey(KeyEvent e)
        {
            if (e.Key == Key.Escape)
            {
                Owner?.Close();
            }

            return e.Key == Key.Escape;
        }
    }
}
