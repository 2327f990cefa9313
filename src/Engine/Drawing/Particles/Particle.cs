namespace Pexlor.Engine;

/// <summary>One living particle, in its emitter's local coordinates.</summary>
internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Rotation;
    public float Spin;
    public int Hue;
}
