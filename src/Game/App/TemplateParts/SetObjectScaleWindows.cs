namespace Pexlor;

/// <summary>Shows its object in portrait only.</summary>
public sealed class SetObjectScaleWindows : OrientationAdapter
{
    protected override void Apply() => Node.Scale = Pick(Vector2.One, Vector2.Zero);
}
