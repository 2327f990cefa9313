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
        e.Put(750, 540, 1, -8, () => e.Grid(SKRect.Create(-1015, -725, 2030, 1450), 7, 5, _ => Square(e)));
        e.Rumple(Sheet, 0.3f);
    }

    private static void Square(Easel e)
    {
        int first = e.Roll(Wools.Length);
        int stride = e.Pick([1, 5, 7]);
        for (int round = 5; round > 2; round--)
        {
            var wool = round == 5 ? 0x283C78 : Wools[(first + round * stride) % Wools.Length];
            float reach = 10 + round * 27;
            e.Around(4, _ =>
            {
                for (int cluster = 0; cluster <= round; cluster++)
                {
                    float x = (cluster - round / 2f) * (reach * 2 - 40) / round;
                    for (int post = -1; post <= 1; post++)
                    {
                        Post(e, new Vector2(x * 0.86f + post * 7, 31 - reach), new Vector2(x + post * 13, 4 - reach), wool);
                    }
                }

                Chain(e, Curve(4 - reach, 4 - reach, reach - 4, 4 - reach), wool);
            });
        }

        for (int ring = 2; ring >= 0; ring--)
        {
            var wool = Wools[(first + ring * stride) % Wools.Length];
            e.Around(8 + ring * 4, _ =>
            {
                foreach (float x in (float[])[-4, 4])
                {
                    Post(e, new Vector2(x * ring * 0.4f, -5 - ring * 21), new Vector2(x * (1 + ring * 0.3f), -26 - ring * 22), wool);
                }
            });
            Chain(e, Circle(0, 0, 26 + ring * 22), wool);
        }
    }

    /// <summary>One tall stitch: a strand wound several times round another.</summary>
    private static void Post(Easel e, Vector2 foot, Vector2 top, Rgb wool)
    {
        var twist = Heading(Degrees(top - foot) + 48) * 4.5f;
        for (float share = 0.1f; share < 1; share += 0.2f)
        {
            e.Thread(Vector2.Lerp(foot, top, share) - twist, Vector2.Lerp(foot, top, share) + twist, 6, e.Vary(wool, 0.06f).Tone(0.12f));
        }
    }

    private static void Chain(Easel e, Shape along, Rgb wool) =>
        e.Along(along, 10, _ => e.BothSides(() => e.Thread(new Vector2(3.5f, -6), new Vector2(1, 5), 4.6f, e.Vary(wool, 0.06f).Tone(0.16f))));
}
