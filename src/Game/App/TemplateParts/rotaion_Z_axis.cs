namespace Pexlor;

/// <summary>Turns its object steadily, at the same speed whatever the frame rate.</summary>
public sealed class rotaion_Z_axis : Component
{
    /// <summary>Degrees in a sixtieth of a second.</summary>
    public float inRotate;

    protected override void Update() => Node.Rotation = (Node.Rotation + inRotate * Clock.Delta * 60) % 360;
}
