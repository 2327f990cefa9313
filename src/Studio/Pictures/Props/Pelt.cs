using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A furry body: lumps that run softly into one another, with hair all over.</summary>
internal sealed class Pelt
{
    private const float UsualSoftness = 0.035f;

    private readonly List<Lump> lumps = [];

    /// <summary>How far the lumps reach into one another's creases; less for small animals.</summary>
    public float Softness { get; init; } = UsualSoftness;

    /// <summary>Where the next lumps lie: a body turns its head as a whole.</summary>
    public Matrix4x4 Frame { get; set; } = Matrix4x4.Identity;

    public static Matrix4x4 Pose(Vector3 at, float turn = 0, float tilt = 0, float roll = 0) =>
        Matrix4x4.CreateFromYawPitchRoll(turn * Pi / 180, tilt * Pi / 180, roll * Pi / 180) * Matrix4x4.CreateTranslation(at);

    public void Add(Vector3 middle, Vector3 radii, float roll = 0)
    {
        var pose = Pose(middle, roll: roll) * Frame;
        Matrix4x4.Invert(pose, out var inverse);
        lumps.Add(new Lump(pose, inverse, radii));
    }

    /// <summary>The same lump on both sides.</summary>
    public void AddPair(Vector3 middle, Vector3 radii, float roll = 0)
    {
        Add(middle, radii, roll);
        Add(middle * V(1, 1, -1), radii, roll);
    }

    /// <summary>Lays the skin, and the hair upon it.</summary>
    /// <param name="m">The model that gets them.</param>
    /// <param name="hairs">About how many.</param>
    /// <param name="coat">The length and the colour of the hair at a place.</param>
    /// <param name="combed">The way that the hair at a place runs.</param>
    public void Grow(Model m, int hairs, Func<Vector3, (float Length, Pigment Colour)> coat, Func<Vector3, Vector3> combed)
    {
        foreach (var lump in lumps)
        {
            var skin = coat(lump.Pose.Translation).Colour * 0.6f;
            m.Sheet(24, 16, skin, (u, v) => lump.OnSkin(Around(u, Sin(v * Pi), -Cos(v * Pi)) * 0.97f));
        }

        var whole = lumps.Sum(lump => lump.Size);
        foreach (var lump in lumps)
        {
            for (var i = 0; i < hairs * lump.Size / whole; i++)
            {
                var root = lump.OnSkin(AnyDirection());
                if (Depth(root) > -0.05f * (Softness / UsualSoftness))
                {
                    AddHair(m, root, coat, combed);
                }
            }
        }
    }

    private void AddHair(Model m, Vector3 root, Func<Vector3, (float Length, Pigment Colour)> coat, Func<Vector3, Vector3> combed)
    {
        var outward = Outward(root);
        for (var step = 0; step < 2; step++)
        {
            root -= outward * Depth(root);
            outward = Outward(root);
        }

        var (length, colour) = coat(root);
        var way = combed(root);
        var along = Unit(Unit(way - outward * Vector3.Dot(way, outward)) + outward * Rand(0.15f, 0.5f) + AnyDirection() * 0.28f) * length * Rand(0.6f, 1.25f);
        var across = Unit(Vector3.Cross(outward, along)) * length * 0.085f;
        m.Flat(new Substance { Colour = Vary(colour, 0.22f), Gloss = 0.12f }, root - across, root + across, root + along);
    }

    /// <summary>The distance from the common skin; negative inside it.</summary>
    private float Depth(Vector3 p)
    {
        var sum = 0f;
        foreach (var lump in lumps)
        {
            sum += MathF.Exp(-Min(lump.Distance(p), 1) / Softness);
        }

        return -Softness * MathF.Log(sum);
    }

    private Vector3 Outward(Vector3 p)
    {
        const float step = 0.004f;
        var here = Depth(p);
        return Unit(V(Depth(p + V(step, 0, 0)) - here, Depth(p + V(0, step, 0)) - here, Depth(p + V(0, 0, step)) - here));
    }

    private sealed record Lump(Matrix4x4 Pose, Matrix4x4 Inverse, Vector3 Radii)
    {
        public float Size { get; } = Pow(Radii.X * Radii.Y, 0.8f) + Pow(Radii.Y * Radii.Z, 0.8f) + Pow(Radii.X * Radii.Z, 0.8f);

        public Vector3 OnSkin(Vector3 direction) => Vector3.Transform(direction * Radii, Pose);

        public float Distance(Vector3 p)
        {
            var own = Vector3.Transform(p, Inverse);
            var near = (own / Radii).Length();
            return near * (near - 1) / Max((own / (Radii * Radii)).Length(), 1e-6f);
        }
    }
}
