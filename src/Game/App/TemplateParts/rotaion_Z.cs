namespace Pexlor;

/// <summary>Turns its object in steps, as a spinner does.</summary>
public sealed class rotaion_Z : Component
{
    /// <summary>Degrees a step.</summary>
    public float inRotate;

    /// <summary>Seconds between steps.</summary>
    public float speed = 0.05f;

    protected override void Enable() => InvokeRepeating(nameof(UpdateAnim), speed, speed);

    protected override void Disable() => CancelInvoke();

    private void UpdateAnim() => Node.Rotation = (Node.Rotation + inRotate) % 360;
}
