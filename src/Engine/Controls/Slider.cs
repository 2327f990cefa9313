namespace Pexlor.Engine;

/// <summary>Chooses a number by a place along its object's width.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float value;

    /// <summary>Raised for changes by the player and by code; <see cref="Show"/> stays silent.</summary>
    public event Action<float>? OnChange;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>Values are multiples of this, counted from <see cref="Min"/>; 0 for any value.</summary>
    public float Step { get; set; }

    public float Value
    {
        get => value;
        set
        {
            var before = Value;
            Show(value);
            if (Value != before)
            {
                Runtime.Raise(OnChange, Value, this);
            }
        }
    }

    /// <summary>The filled stretch; its right anchor follows the value.</summary>
    public Node? Fill { get; set; }

    /// <summary>Its anchors follow the value, and its parent's width is the way it can go.</summary>
    public Node? Knob { get; set; }

    /// <summary>Sets the value without announcing it.</summary>
    public void Show(float wanted)
    {
        // Before it is live, a template may not have set the range yet.
        value = IsLive ? Math.Clamp(Step > 0 ? Min + MathF.Round((wanted - Min) / Step) * Step : wanted, Min, Max) : wanted;
        var share = Max > Min ? Math.Clamp((value - Min) / (Max - Min), 0, 1) : 0;
        Fill?.AnchorMax = Fill.AnchorMax with { X = share };
        Knob?.AnchorMin = Knob.AnchorMin with { X = share };
        Knob?.AnchorMax = Knob.AnchorMax with { X = share };
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    float IDragHandler.DragThreshold(PointerEvent e) => 0;

    void IDragHandler.OnDrag(PointerEvent e) => Follow(e);

    protected override void Enable()
    {
        base.Enable();
        Show(value);
    }

    private void Follow(PointerEvent e)
    {
        var track = Knob?.Parent ?? Node;
        if (Interactable && e.Button == PointerButton.Left && track.Width > 0)
        {
            Value = float.Lerp(Min, Max, (e.In(track).X - track.Rect.Min.X) / track.Width);
        }
    }
}
