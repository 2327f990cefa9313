namespace Pexlor;

/// <summary>A row of stars that is clicked or swept over.</summary>
public sealed class StarSlider : Component, IPointerHandler, IDragHandler
{
    public const int Stars = 5;

    /// <summary>Raised with the stars up to the pointer; to the left of the row there are none.</summary>
    public event Action<int>? OnChange;

    public event Action? OnRelease;

    public void OnPointerDown(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e) => OnChange?.Invoke(Math.Clamp((int)MathF.Ceiling(((e.In(Node).X / Node.Width) + Node.Pivot.X) * Stars), 0, Stars));

    public void OnPointerUp(PointerEvent e) => OnRelease?.Invoke();

    public void OnEndDrag(PointerEvent e) => OnRelease?.Invoke();
}
