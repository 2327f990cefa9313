namespace Pexlor.Engine;

/// <summary>Something to press. It shows its state through the skin of an image, by default the one on its own object.</summary>
public abstract class Control : Component, IPointerHandler
{
    private const float PressTime = 0.09f;
    private const float HoverTime = 0.13f;

    private bool hovered;
    private bool pressed;

    public Image? Face { get => field ??= Node?.Get<Image>(); set; }

    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>Shows it as the present choice.</summary>
    public bool Selected { get; set => Change(ref field, value); }

    /// <summary>The pointer is on it.</summary>
    public bool IsHovered => hovered;

    public virtual CursorShape Cursor => Interactable ? CursorShape.Hand : CursorShape.Arrow;

    protected virtual string State => !Interactable ? "disabled" : Selected ? "selected" : pressed && hovered ? "pressed" : hovered ? "hover" : "normal";

    public virtual void OnPointerDown(PointerEvent e) => Feel(ref pressed, e.Button == PointerButton.Left);

    public void OnPointerUp(PointerEvent e) => Feel(ref pressed, false);

    public void OnPointerEnter(PointerEvent e) => Feel(ref hovered, true);

    public void OnPointerExit(PointerEvent e) => Feel(ref hovered, false);

    public void OnPointerClick(PointerEvent e)
    {
        if (Interactable && e.Button == PointerButton.Left)
        {
            Clicked();
        }
    }

    protected virtual void Clicked()
    {
    }

    protected override void Enable() => ShowState();

    protected override void Disable() => hovered = pressed = false;

    protected void ShowState()
    {
        if (IsLive)
        {
            Face?.State = State;
        }
    }

    private void Feel(ref bool flag, bool value)
    {
        flag = value;
        if (IsLive)
        {
            Face?.EaseTo(State, pressed ? PressTime : HoverTime);
        }
    }

    private void Change(ref bool flag, bool value)
    {
        flag = value;
        ShowState();
    }
}
