namespace Pexlor.Engine;

/// <summary>A button that is on or off; below a <see cref="ToggleGroup"/>, one choice of several.</summary>
public sealed class Toggle : Button
{
    private const float SlideTime = 0.14f;

    private long enabledIn;

    /// <summary>Raised for changes by the player and by code; <see cref="Show"/> stays silent.</summary>
    public event Action<bool>? OnChange;

    public bool IsOn
    {
        get => Selected;
        set
        {
            if (IsOn == value)
            {
                return;
            }

            Show(value);
            Runtime.Raise(OnChange, value, this);
            if (value)
            {
                Group?.Chose(this);
            }
        }
    }

    /// <summary>The knob of a switch: it lies <see cref="KnobTravel"/> to the left or right of its anchor.</summary>
    public Node? Knob { get; set; }

    public float KnobTravel { get; set; } = 26;

    /// <summary>An object that is active only while the toggle is on.</summary>
    public Node? Mark { get; set; }

    private ToggleGroup? Group => Node?.GetAbove<ToggleGroup>();

    /// <summary>Sets the toggle without announcing it.</summary>
    public void Show(bool on)
    {
        Selected = on;
        Mark?.ActiveSelf = on;
        if (!IsLive || Knob is null)
        {
            return;
        }

        // A switch that is set as its screen opens must not be seen to flip.
        var slide = Knob.MoveTo(KnobPlace(Knob), SlideTime).Eased(Ease.CubicOut).InRealTime();
        if (Clock.Frame == enabledIn)
        {
            slide.Complete();
        }
    }

    protected override void Pressed() => IsOn = !IsOn || Group is not null;

    protected override void Enable()
    {
        base.Enable();
        enabledIn = Clock.Frame;
        Mark?.ActiveSelf = IsOn;
        Knob?.AnchoredPosition = KnobPlace(Knob);
    }

    private Vector2 KnobPlace(Node knob) => knob.AnchoredPosition with { X = IsOn ? KnobTravel : -KnobTravel };
}
