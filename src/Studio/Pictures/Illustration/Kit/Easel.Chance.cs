using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

internal sealed partial class Easel
{
    private Random random = new(seed);

    /// <summary>Draws something with dice of its own, so that whatever follows falls as if it were not there.</summary>
    public void Apart(int seed, Action draw)
    {
        var outer = random;
        random = new Random(seed);
        draw();
        random = outer;
    }

    public float Between(float least, float most) => Mix(least, most, random.NextSingle());

    public float Spread(float reach) => Between(-reach, reach);

    public int Roll(int choices) => random.Next(choices);

    public bool Chance(float share) => random.NextSingle() < share;

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Roll(choices.Count)];

    public Vector2 InDisc(float radius) => Heading(Between(0, 360)) * radius * Sqrt(random.NextSingle());

    /// <summary>Nearly the same colour, as no two leaves are quite alike.</summary>
    public Rgb Vary(Rgb colour, float amount = 0.1f) =>
        colour.Tone(Spread(amount)) * new Rgb(1 + Spread(amount * 0.6f), 1 + Spread(amount * 0.25f), 1 + Spread(amount * 0.4f));

    /// <summary>Places all over a shape, about this far apart, in no order.</summary>
    public Vector2[] Scatter(Shape within, float spacing)
    {
        var bounds = within.Bounds;
        var places = new List<Vector2>();
        for (int row = 0; row * spacing * 0.87f < bounds.Height; row++)
        {
            for (float x = bounds.Left + row % 2 * spacing / 2; x < bounds.Right; x += spacing)
            {
                places.Add(new Vector2(x, bounds.Top + (row + 0.4f) * spacing * 0.87f) + InDisc(spacing * 0.42f));
            }
        }

        Vector2[] chosen = [.. places.Where(within.Contains)];
        random.Shuffle(chosen);
        return chosen;
    }

    /// <summary>Draws things that stand on the ground all over a shape, the farthest first.</summary>
    public void Plant(Shape within, float spacing, float scale, Action draw, float sway = 0)
    {
        foreach (var place in Scatter(within, spacing).OrderBy(place => place.Y))
        {
            using (At(place, scale * Between(0.8f, 1.2f), Spread(sway)))
            {
                draw();
            }
        }
    }

    /// <summary>Draws things all over a shape, turned any way.</summary>
    public void Strew(Shape within, float spacing, float scale, Action draw)
    {
        foreach (var place in Scatter(within, spacing))
        {
            using (At(place, scale * Between(0.75f, 1.25f), Spread(180)))
            {
                draw();
            }
        }
    }

    /// <summary>Discs that fill a shape without overlapping, the largest first.</summary>
    public List<(Vector2 Place, float Radius)> Pack(Shape within, float largest, float smallest, int tries = 6000)
    {
        var bounds = within.Bounds;
        var discs = new List<(Vector2 Place, float Radius)>();
        for (int i = 0; i < tries; i++)
        {
            float radius = Mix(smallest, largest, Pow(1 - (float)i / tries, 14) * 0.6f + 0.4f * Pow(1 - (float)i / tries, 2));
            var place = new Vector2(Between(bounds.Left, bounds.Right), Between(bounds.Top, bounds.Bottom));
            if (within.Contains(place) && discs.TrueForAll(disc => Vector2.Distance(disc.Place, place) > disc.Radius + radius))
            {
                discs.Add((place, radius));
            }
        }

        return discs;
    }
}
