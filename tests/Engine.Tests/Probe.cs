namespace Pexlor.Engine.Tests;

/// <summary>Writes down what the engine tells it.</summary>
public sealed class Probe : Component, IPointerHandler
{
    public List<string> Calls { get; set; } = [];

    public Action? Updating { get; set; }

    public string Story => string.Join(" ", Calls);

    public void Note() => Calls.Add("note");

    public void Choose(int count) => Calls.Add($"choose{count}");

    public void Switched(bool on) => Calls.Add($"switched{on}");

    public void OnPointerDown(PointerEvent e) => Calls.Add("down");

    public void OnPointerUp(PointerEvent e) => Calls.Add("up");

    public void OnPointerClick(PointerEvent e) => Calls.Add("click");

    protected override void Update() => Updating?.Invoke();
}
