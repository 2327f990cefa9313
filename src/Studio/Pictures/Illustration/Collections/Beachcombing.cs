/*
 * Paints a beach from the sand upward. Draw lays rippled sand, puts finds into packed discs, then
 * runs Wave over the finished sheet. That order matters, because Wave recolours what is already
 * painted and so tints the finds under water along with the sand. Depth alone sets the shoreline:
 * Draw uses it to thin out finds in deeper water, and Wave to choose colour and foam.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Shells, starfish and sea glass on the sand, with a wave just reaching them.</summary>
internal sealed class Beachcombing : Illustrated
{
    private static readonly Rgb[] Tints = [0xE8683C, 0xD9486A, 0x9A5AA8, 0xE89A2E, 0xA85A34, 0xF08C84, 0x5C7CB0];

    public override string Name => "collections_5";

    public override string Title => "Left by the tide";

    protected override void Draw(Easel e)
    {
        var ripples = Flat with { Slope = p => new Vector2(0.14f, 0.24f) * Sin((p.Y + p.X * 0.5f) / 12 + 4 * Noise(p.X / 150, p.Y / 150)) };
        e.Fill(Sheet, Ink.Wash(300, 0xD4B07C, 0xE8CC9C).Gritty(0.13f), ripples);
        foreach (var (place, radius) in e.Pack(Sheet, 128, 13, 4200).AsEnumerable().Reverse())
        {
            if (Depth(place) > 40 && e.Chance(0.6f))
            {
                continue;
            }

            using (e.At(place, radius / 49, e.Spread(180)))
            {
                Find(e, radius);
            }
        }

        e.Retouch(Sheet, Wave);
    }

    /// <summary>
    /// Positive under water and negative on dry sand, rising towards the top right. Without the
    /// cloud term, (1500, 0) gives 430 and (0, 0) gives -200.
    /// </summary>
    private static float Depth(Vector2 p) => 430 - p.Y * 0.85f - (1500 - p.X) * 0.42f + 70 * Clouds(p / 230, 3);

    private static Rgb Wave(Vector2 p, Rgb sand)
    {
        float depth = Depth(p);
        // The damp darkening below starts from this same depth, so returning early leaves no
        // visible edge. Change both values together.
        if (depth < -70)
        {
            return sand;
        }

        var (_, _, border, _) = Cell(p / 52 + 0.5f * new Vector2(Clouds(p / 46, 2), Clouds(p / 46 + Vector2.One * 9, 2)));
        var water = (sand * Rgb.Along(depth / 420, 0xC0F0E8, 0x58D0E0, 0x20A0D8)).To(0x18A8C8, depth / 700).Pale(0.4f * Step(0.08f, 0, border));
        // The exponential widens the foam near the shore: it takes off 0.5 at depth 0, about 0.18
        // at 34 and 0.03 at 100, where little but the cell borders stays white.
        float foam = Step(0.03f, -0.03f, border - 0.5f * Exp(-depth / 34) - 0.1f * Clouds(p / 7, 2) + 0.04f);
        return sand.Dark(0.3f * Step(-70, 0, depth))
            .To(water.To(((Rgb)0xF6FBFA).Tone(0.1f * Clouds(p / 5, 2)), foam * 0.95f), Step(-1, 1, depth + 6 * Clouds(p / 9, 2)));
    }

    private static void Find(Easel e, float radius)
    {
        var tint = e.Vary(e.Pick(Tints));
        // Small discs roll 4 to 8 and larger ones 0 to 5, so starfish, coils and urchins need a
        // radius of at least 27, while pebbles and glass appear only below it.
        switch (radius < 27 ? 4 + e.Roll(5) : e.Roll(6))
        {
            case 0:
                e.Starfish(e.Pick<Rgb>([0xE8552C, 0xF08A2A, 0xD43A4A, 0x3F78C8]));
                break;
            case 1:
                e.Coil(tint);
                break;
            case 2:
                e.Urchin(e.Pick<Rgb>([0x8A5AA8, 0x5CA088, 0xD96A84]));
                break;
            case 3 or 4:
                e.Scallop(tint);
                break;
            case 5:
                e.Whelk(tint);
                break;
            case 6:
                e.Pebble(((Ink)e.Pick<Rgb>([0x7A8088, 0xB0A090, 0x565A68, 0xEDE4D6])).Mottled(0.25f, 9), Soft.Lifted(14));
                break;
            default:
                e.Pebble(Ink.Around(14, 16, 60, 0xD0F8EC, e.Pick<Rgb>([0x2CB0A0, 0x3C8CD8, 0x48A850])),
                    Glossy with { Gloss = 0.4f, Rounding = 10, Lift = 12 });
                break;
        }
    }
}
