using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The depth of a wood or a garden behind a subject.</summary>
internal static class Woods
{
    /// <summary>Lays air over everything so far, so that it falls back.</summary>
    public static void Haze(this Easel e, Rgb colour, float share) => e.Retouch(Sheet, (_, under) => under.To(colour, share));

    /// <summary>Spots of colour far out of focus.</summary>
    public static void Dapple(this Easel e, Shape within, float size, IReadOnlyList<Rgb> colours) =>
        e.Strew(within, size * 1.5f, 1, () =>
            e.Fill(Circle(0, 0, size), e.Pick(colours), Faint(e.Between(0.25f, 0.6f), size * e.Between(0.05f, 0.3f))));

    /// <summary>A trunk from the ground out of the top of the picture.</summary>
    public static void Trunk(this Easel e, float x, float foot, float width, Ink bark)
    {
        float lean = e.Spread(50);
        var trunk = Taper([width * 1.45f, width, width * 0.92f, width * 0.85f, width * 0.8f, width * 0.7f], x, foot, x + e.Spread(8), foot * 0.7f,
            x + lean * 0.4f, foot * 0.35f, x + lean, -80);
        foreach (int side in (int[])[-1, 1])
        {
            float fork = foot * e.Between(0.2f, 0.5f);
            trunk += Taper([width * 0.4f, width * 0.25f, width * 0.1f], x + lean * 0.3f, fork, x + side * (width + 40), fork - 110,
                x + side * (width + 90), -60);
        }

        e.Fill(trunk, bark, Soft.Lifted(0));
    }

    public static Ink Birch { get; } = new(p => ((Rgb)0xF4ECDA).To(0x3E302C, Step(0.38f, 0.55f, Clouds(new Vector2(p.X / 34, p.Y / 7), 3))));

    public static Ink Bark(Rgb colour) => ((Ink)colour).Streaked(0.5f, 6, 46).Mottled(0.15f, 5);
}
