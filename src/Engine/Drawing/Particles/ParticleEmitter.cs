namespace Pexlor.Engine;

/// <summary>Throws out small sprites from its rectangle. A pair of numbers is a range from which each particle draws its own.</summary>
public sealed class ParticleEmitter : Graphic
{
    private const int MostParticles = 2000;

    private static int made;

    // Ornaments have their own dice, so that the game's run the same with and without them.
    private readonly Random dice = new(++made);
    private Particle[] particles = new Particle[16];
    private float emitted;
    private float due;
    private float reach;
    private Vector2 lastPosition;

    static ParticleEmitter() => Runtime.Resetting += () => made = 0;

    /// <summary>"glow", "ring", "strip", an icon's name, or "art:" and a drawing's name.</summary>
    public string Shape { get; set; } = "glow";

    /// <summary>Each particle takes one of these; without any, all have <see cref="Graphic.Color"/>.</summary>
    public SKColor[] Colors { get; set; } = [];

    /// <summary>How many come at once at the start.</summary>
    public int Burst { get; set; }

    /// <summary>How many more come each second, for <see cref="Seconds"/>.</summary>
    public float Rate { get; set; }

    /// <summary>0 goes on until <see cref="Stop"/>.</summary>
    public float Seconds { get; set; }

    public Vector2 Lifetime { get; set; } = new(0.6f);

    public Vector2 Speed { get; set; }

    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public Vector2 Direction { get; set; } = new(0, 360);

    public Vector2 Size { get; set; } = new(24);

    /// <summary>Degrees a second; spinning particles also start at any angle.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>The size at the end of a particle's life, as a multiple of that at the start.</summary>
    public float Growth { get; set; } = 1;

    /// <summary>The last share of its life in which a particle fades away.</summary>
    public float Fade { get; set; } = 0.4f;

    public float Gravity { get; set; }

    /// <summary>How quickly speed is lost: at 1, to about a third in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Particles stay behind when the object moves.</summary>
    public bool Trails { get; set; }

    /// <summary>Particles are drawn towards this object and reach it as their life ends.</summary>
    public Node? Target { get; set; }

    public int Count { get; private set; }

    public bool IsEmitting { get; private set; }

    public bool IsPlaying => IsEmitting || Count > 0;

    public override float Overhang => reach;

    public void Play()
    {
        (emitted, due, IsEmitting, lastPosition) = (0, Burst, true, Node.WorldPosition);
        Scene.Touch();
    }

    /// <summary>Lets no more come; those under way live to their end.</summary>
    public void Stop() => IsEmitting = false;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        foreach (ref var particle in particles.AsSpan(0, Count))
        {
            var color = Colors.Length > 0 ? Colors[particle.Hue % Colors.Length] : Color;
            var (size, left) = (SizeOf(particle), 1 - (particle.Age / particle.Lifetime));
            var opacity = color.Alpha / 255f * (left < Fade ? left / Fade : 1);
            var middle = new SKPoint(particle.Position.X, -particle.Position.Y);
            Sprites.Draw(canvas, Sprites.Get(Shape, color.WithAlpha(255)), middle, new SKSize(size, size), particle.Rotation, opacity);
        }
    }

    protected override void Enable() => Play();

    protected override void Disable() => (IsEmitting, Count, reach) = (false, 0, 0);

    // Late, so that tweens and whoever spawned the effect have put the object in its place.
    protected override void LateUpdate()
    {
        if (!IsPlaying || Clock.Delta <= 0)
        {
            return;
        }

        Move(Clock.Delta);
        if (IsEmitting)
        {
            Emit(Clock.Delta);
        }

        var (middle, half) = (Node.Rect.Center, Node.Size / 2);
        reach = 0;
        foreach (ref var particle in particles.AsSpan(0, Count))
        {
            var beyond = Vector2.Abs(particle.Position - middle) - half;
            reach = Math.Max(reach, Math.Max(beyond.X, beyond.Y) + (SizeOf(particle) * 0.71f));
        }

        Invalidate();
    }

    private float SizeOf(in Particle particle)
    {
        var left = 1 - (particle.Age / particle.Lifetime);
        return particle.Size * float.Lerp(Growth, 1, left * left);
    }

    private float Roll(Vector2 range) => float.Lerp(range.X, range.Y, dice.NextSingle());

    private void Emit(float seconds)
    {
        due += Rate * seconds;
        emitted += seconds;
        IsEmitting = Rate > 0 && (Seconds <= 0 || emitted < Seconds);
        var (min, max) = Node.Rect;
        for (; due >= 1 && Count < MostParticles; due--)
        {
            if (Count == particles.Length)
            {
                Array.Resize(ref particles, Count * 2);
            }

            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Roll(Direction)));
            particles[Count++] = new Particle
            {
                Position = new Vector2(Roll(new Vector2(min.X, max.X)), Roll(new Vector2(min.Y, max.Y))),
                Velocity = new Vector2(cos, sin) * Roll(Speed),
                Lifetime = Math.Max(0.01f, Roll(Lifetime)),
                Size = Roll(Size),
                Rotation = Spin == Vector2.Zero ? 0 : dice.Next(360),
                Spin = Roll(Spin),
                Hue = dice.Next(),
            };
        }
    }

    private void Move(float seconds)
    {
        var leftBehind = Trails ? Node.FromWorld(lastPosition) : Vector2.Zero;
        Vector2? goal = Target is { IsDestroyed: false } ? Node.FromWorld(Target.ToWorld(Target.Rect.Center)) : null;
        var slowing = MathF.Exp(-Drag * seconds);
        lastPosition = Node.WorldPosition;
        var living = 0;
        for (var i = 0; i < Count; i++)
        {
            var particle = particles[i];
            var left = particle.Lifetime - particle.Age;
            particle.Age += seconds;
            particle.Velocity = (particle.Velocity - new Vector2(0, Gravity * seconds)) * slowing;
            particle.Position += leftBehind + (particle.Velocity * seconds);
            particle.Rotation += particle.Spin * seconds;
            if (goal is { } end)
            {
                // The pull begins gently and is complete with the last frame.
                var life = particle.Age / particle.Lifetime;
                particle.Position = Vector2.Lerp(particle.Position, end, Math.Min(1, 2 * life * life * seconds / left));
            }

            if (particle.Age < particle.Lifetime)
            {
                particles[living++] = particle;
            }
        }

        Count = living;
    }
}
