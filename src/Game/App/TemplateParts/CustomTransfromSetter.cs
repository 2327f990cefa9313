namespace Pexlor;

/// <summary>An angle and a scale for each orientation, as far as they are switched on.</summary>
public sealed class CustomTransfromSetter : OrientationAdapter
{
    public bool doUpdateRotation, doUpdateScale;
    public float Rotation_P, Rotation_L;
    public Vector2 Scale_P = Vector2.One, Scale_L = Vector2.One;

    protected override void Apply()
    {
        Node.Rotation = doUpdateRotation ? Pick(Rotation_P, Rotation_L) : Node.Rotation;
        Node.Scale = doUpdateScale ? Pick(Scale_P, Scale_L) : Node.Scale;
    }
}
