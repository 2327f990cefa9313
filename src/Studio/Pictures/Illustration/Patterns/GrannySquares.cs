/*
 * Fills a tilted grid with crocheted squares, their wools and hearts worked out from the grid
 * index rather than by chance. Square lays the outer rounds first and works inwards, then finishes
 * the middle either with a full Wheel or with three outlined rows over a partial one. The
 * stitching comes down to two strokes: Post for the tall stitches and Chain for the edging that
 * covers their tops.
 */
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Squares of crochet with a flower in each, no two in the same wools.</summary>
internal sealed class GrannySquares() : Drawing("patterns_7", "The crocheted blanket")
{
    private static readonly Rgb[] Wools = [.. Palette.Bright, 0xFBF0DC, 0x88D0E0, 0xF8A8B8, 0xB8D860];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x1C1428);
        // Seven by five cells of 290 make a blanket larger than the 1500 by 1080 sheet, so its
        // corners stay covered after the turn of -8 degrees.
        e.Put(750, 540, 1, -8, () => e.Grid(SKRect.Create(-1015, -725, 2030, 1450), 7, 5, i => Square(e, i)));
        e.Rumple(Sheet, 0.3f);
    }

    private static void Square(Easel e, int index)
    {
        // Every square takes another mixture, and neighbours neither the same wools nor the same heart.
        int first = (index * 5 + index / 7 * 3) % Wools.Length, stride = ((int[])[1, 5, 7])[(index + index / 7) % 3], heart = (index + index / 7 * 2) % 4;
        // Round 5 has one fixed wool, which joins the squares visually, and its reach of 10 + 5 *
        // 27 = 145 is half a cell. Rounds 4 and 3 take strides 4 and 3 from the first wool; the
        // heart takes strides 0 to 2.
        for (int round = 5; round > 2; round--)
        {
            var wool = round == 5 ? 0x283C78 : Wools[(first + round * stride) % Wools.Length];
            float reach = 10 + round * 27;
            e.Around(4, _ =>
            {
                for (int cluster = 0; cluster <= round; cluster++)
                {
                    // Spreads the clusters evenly between the corners. Round 3 has reach 91, so
                    // its four clusters stand at -71, -23.7, 23.7 and 71. Dividing by 2f matters,
                    // since odd rounds centre on a half.
                    float x = (cluster - round / 2f) * (reach * 2 - 40) / round;
                    for (int post = -1; post <= 1; post++)
                    {
                        Post(e, new Vector2(x * 0.86f + post * 7, 31 - reach), new Vector2(x + post * 13, 4 - reach), wool);
                    }
                }

                Chain(e, Curve(4 - reach, 4 - reach, reach - 4, 4 - reach), wool);
            });
        }

        Rgb[] shades = [.. Enumerable.Range(0, 3).Select(ring => Wools[(first + ring * stride) % Wools.Length])];
        if (heart == 0)
        {
            Wheel(e, shades);
            return;
        }

        // Rows of stitches within an outline: a star, a heart, or a flower of six petals.
        Func<float, Shape> outline = heart switch
        {
            1 => size => Star(8, size, size * 0.62f),
            2 => size => Heart(size * 0.86f).Moved(0, 4),
            _ => size => Polar(a => size * (0.68f + 0.32f * MathF.Abs(MathF.Cos(a * 3)))),
        };
        // Backs the motif with the outer ring alone: 74 - 22 = 52, ring 2 has radius 70 and is
        // drawn, ring 1 has 48 and ends the loop.
        Wheel(e, [shades[2], shades[2], shades[2]], 74);
        for (int row = 0; row < 3; row++)
        {
            var edge = outline(72 - row * 25);
            e.Fill(edge, shades[row].Dark(0.25f));
            // The stitches follow an outline 8 to 10 smaller than the filled edge and stand across
            // it, so the darker fill shows between them.
            foreach (var (place, degrees, _) in outline(62 - row * 24).Walk(8))
            {
                Post(e, place - Heading(degrees + 90) * 9, place + Heading(degrees + 90) * 11, shades[row]);
            }

            Chain(e, edge, shades[row].Pale(0.12f));
        }
    }

    /// <summary>Rounds of stitches from the middle outwards.</summary>
    private static void Wheel(Easel e, Rgb[] shades, float within = 0)
    {
        for (int ring = 2; ring >= 0; ring--)
        {
            // Rings run outside in, so the first one hidden by the motif ends the loop. With the
            // default of 0 the test fails for all three.
            if (26 + ring * 22 < within - 22)
            {
                break;
            }

            e.Around(8 + ring * 4, _ =>
            {
                foreach (float x in (float[])[-4, 4])
                {
                    Post(e, new Vector2(x * ring * 0.4f, -5 - ring * 21), new Vector2(x * (1 + ring * 0.3f), -26 - ring * 22), shades[ring]);
                }
            });
            Chain(e, Circle(0, 0, 26 + ring * 22), shades[ring]);
        }
    }

    /// <summary>One tall stitch: a strand wound several times round another.</summary>
    private static void Post(Easel e, Vector2 foot, Vector2 top, Rgb wool)
    {
        // Five short strands, at 0.1 to 0.9 of the way up, lie 48 degrees off the stitch and read
        // as windings.
        var twist = Heading(Degrees(top - foot) + 48) * 4.5f;
        for (float share = 0.1f; share < 1; share += 0.2f)
        {
            e.Thread(Vector2.Lerp(foot, top, share) - twist, Vector2.Lerp(foot, top, share) + twist, 6, e.Vary(wool, 0.06f).Tone(0.12f));
        }
    }

    private static void Chain(Easel e, Shape along, Rgb wool) =>
        e.Along(along, 10, _ => e.BothSides(() => e.Thread(new Vector2(3.5f, -6), new Vector2(1, 5), 4.6f, e.Vary(wool, 0.06f).Tone(0.16f))));
}
