/*
 * Covers a patterned silk with sixteen open fans and strews blossom over them. Draw sets out four
 * staggered rows from top to bottom, so a lower fan overlaps the ones above. Fan builds one fan
 * around its pivot at the origin, opening upwards, and calls Motif to decorate the leaf. A running
 * number alone decides silk, ribs, leaf and motif.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Painted fans spread over each other on a dark silk.</summary>
internal sealed class Fans() : Drawing("eastern_2", "Folding fans")
{
    private static readonly Rgb[] Silks = [0xD82C30, 0x1C58A8, 0xF0A828, 0x14988C, 0xEC6C98, 0x6C40A0, 0xF07028, 0x58A040];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Prints.Scales(46, 0x182858, 0xC89C48, 0x182858, 0x3858A0, 0x182858, 0xC89C48));
        int count = 0;
        for (int row = 0; row < 4; row++)
        {
            for (float x = 20 + row % 2 * 235; x < 1700; x += 480)
            {
                // The number goes up inside the callback, so the fans are numbered in the order in
                // which they are painted.
                e.Put(x + e.Spread(30), 250 + row * 285 + e.Spread(24), e.Between(2.6f, 2.95f), e.Spread(24), () => Fan(e, count++));
            }
        }

        e.Strew(Sheet, 250, 0.42f, () => e.Blossom(0xFCD8E0, 0xE04870));
    }

    private static void Fan(Easel e, int kind)
    {
        // 3 and 8 share no divisor, so eight fans in a row get eight different silks: 0, 3, 6, 1,
        // 4, 7, 2, 5.
        var colour = Silks[kind * 3 % 8];
        Rgb rib = kind % 3 == 0 ? 0x2C1C1C : kind % 3 == 1 ? 0xE0B468 : 0xA02820;
        for (float turn = -72; turn <= 72; turn += 8)
        {
            e.Fill(Box(-1.9f, -46, 3.8f, 54, 1.9f).Moved(0, 0, 1, turn), rib, Enamel with { Rounding = 0.8f, Lift = 1.5f });
        }

        // Points lie every 4 degrees from -72 to 72, at radius 100 for even i and 98.4 for odd.
        // The mask i & 1 gives 1 for negative odd numbers too, where a remainder would give -1.
        var leaf = Poly(Enumerable.Range(-18, 37).Select(i => Heading(i * 4) * (100 - (i & 1) * 1.6f)).Append(Vector2.Zero)) - Circle(0, 0, 38);
        // The sine changes sign every 4 degrees, in step with the points of the leaf. Multiplying
        // by 6 and clamping makes flat faces with a narrow turn at each fold.
        var pleats = Flat with { Lift = 7, Slope = p => Heading(Degrees(p) + 90) * 0.3f * Math.Clamp(6 * Sin(Degrees(p) * PI / 4), -1, 1) };
        e.Fill(leaf, kind % 2 == 0 ? e.Print(colour, 13) : Ink.Around(0, 0, 100, Palette.Cream, Palette.Cream, colour.Pale(0.45f), colour), pleats, () =>
        {
            Motif(e, kind, colour);
            e.Fill(Ring(0, 0, 98, 6) + Ring(0, 0, 39, 3), Ink.Wash(9, 0xD8A038, 0xFCE490));
        });
        e.BothSides(() => e.Fill(Taper([4, 3.4f, 5], 0, 8, 0, -40, 0, -101).Moved(0, 0, 1, 73), rib, Glossy.Lifted(2)));
        e.Ball(0, 0, 2.6f, Palette.Brass, Metal.Lifted(1));
    }

    /// <summary>
    /// Even kinds, which have a printed leaf, end up in the default branch with daisies; the odd
    /// ones have a plain wash and get a picture.
    /// </summary>
    private static void Motif(Easel e, int kind, Rgb colour)
    {
        switch (kind % 6)
        {
            case 1:
                e.Fill(Circle(26, -68, 19), 0xE03028);
                e.PlumTwig(13, 0xFCE0E8, -92, -30, -52, -52, -20, -74, 20, -62, 70, -52);
                break;
            case 3:
                e.Put(0, -46, 0.44f, () => e.Mountain(0x3860B0));
                e.Fill(Ridge(-100, -52, -50, -56, 0, -48, 50, -56, 100, -50), Prints.Scales(9, 0x184898, 0xFFFFFF, 0x2C78C8, 0xFFFFFF, 0x184898));
                break;
            case 5:
                e.Strew(Sector(48, 88, -64, 64), 23, 0.24f, () => e.MapleLeaf(e.Pick(Palette.Autumn)));
                break;
            default:
                e.Along(Sector(66, 66.1f, -66, 66), 61, _ => e.Put(e.Spread(9), 0, e.Between(0.26f, 0.4f), () =>
                    e.Daisy(e.Chance(0.5f) ? 0xFFF8E8 : colour.Pale(0.6f), 16)));
                break;
        }
    }
}
