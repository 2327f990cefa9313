/*
 * Builds a round church window from rings of glass, with stone laid over the joints. Draw sets
 * smaller roundels around the edges of the sheet and then the great window in the middle. Rose
 * works in rings around its own centre and reuses Roundel for the outer circles and the hub.
 * Tracery comes after the glass it frames, because the stone hides the pane edges.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A great round window in stone tracery, with smaller ones beside it.</summary>
internal sealed class RoseWindow : Illustrated
{
    /// <summary>
    /// Roundel takes indexes modulo 6, and other code uses fixed positions, such as 2 for the
    /// centres. Changing the length or the order affects them all.
    /// </summary>
    private static readonly Rgb[] Jewels = [0x1850D8, 0xE01C38, 0xFCC028, 0x18A868, 0x9030C0, 0x38B8F0];

    public override string Name => "glass_1";

    public override string Title => "The rose window";

    protected override void Draw(Easel e)
    {
        e.Pane(Sheet, Ink.Wash(260, 0x101C80, 0x1848C8, 0x188CB8, 0x6830A8), 4, 40);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(105, 140), (1395, 140), (105, 940), (1395, 940), (20, 540), (1480, 540)])
        {
            using (e.At(x, y, y == 540 ? 1.3f : 1.75f))
            {
                Roundel(e, e.Roll(6), 12);
            }
        }

        using (e.At(750, 540))
        {
            Rose(e);
        }

        e.Illuminate(new Rgb(1, 1, 1.05f), (620, 420, 520, new Rgb(0.35f, 0.32f, 0.22f)));
        e.Bloom(0.5f, 10);
    }

    private static void Rose(Easel e)
    {
        // Sixty-four steps of 5.625 degrees hold panes 5.6 wide, so the ring closes almost without
        // gaps.
        e.Around(64, i => e.Pane(Sector(560, 610, -2.8f, 2.8f), Jewels[1 + i % 2]));
        e.Pane(Circle(0, 0, 565), Ink.Wash(90, 0xA81038, 0xE83828, 0xF87820), 4, 26);
        e.Around(16, i =>
        {
            using (e.At(0, -482, 0.72f))
            {
                // Alternates two kinds: first colour 0 with six petals, and first colour 3 with
                // eight. The half-step offset puts these roundels between the lancets.
                Roundel(e, i % 2 * 3, 6 + i % 2 * 2);
            }
        }, 0.5f);
        e.Around(16, i =>
        {
            // One outline serves as the glass pane and, further down, as the stone frame, so the
            // two always match.
            var lancet = Outline("M-30-160L-72-372Q-70-440 0-486Q70-440 72-372L30-160z");
            e.Pane(lancet, Ink.Around(0, 0, 480, 0x70E0F8, 0x38B8F0, Jewels[0], i % 2 == 0 ? 0x1830A8 : 0x7028B8), 3.5f, 22);
            for (int leaf = 0; leaf < 3; leaf++)
            {
                e.BothSides(() => e.Pane(Leaf(44 + leaf * 11, 24).Moved(0, -185 - leaf * 42, 1, 30), i % 2 == 0 ? 0x58C838 : 0xFCD858, 3.5f));
            }

            using (e.At(0, -378))
            {
                e.Around(6, _ => e.Pane(Petal(52, 38), i % 2 == 0 ? 0xFFF0D0 : 0xF84878, 3.5f));
            }

            e.Jewel(0, -378, 13, Jewels[2]);
            Tracery(e, lancet, 13);
        });
        using (e.At(0, 0, 1.65f))
        {
            // At scale 1.65 the hub's radius is 165, which covers the lancets' feet at 160. It
            // must therefore follow them.
            Roundel(e, 1, 12);
        }

        // The two stone rings hide seams: the first covers the edges at 560 and 565, the second
        // the outer rim at 610.
        Tracery(e, Circle(0, 0, 562), 13);
        Tracery(e, Circle(0, 0, 614), 18);
    }

    /// <summary>
    /// Offsets of 1, 2 and 4 keep the other main colours different from the field: first 3 gives
    /// leaves 5, petal tips 4 and star 1. Petal widths shrink as the count grows, 66.7 for six
    /// leaves and 33.3 for twelve, so petals must be above zero.
    /// </summary>
    private static void Roundel(Easel e, int first, int petals)
    {
        e.Pane(Circle(0, 0, 100), Jewels[first], 3, 18);
        e.Around(petals, _ => e.Pane(Leaf(96, 400f / petals), Jewels[(first + 2) % 6], 3.2f), 0.5f);
        e.Around(petals, _ => e.Pane(Petal(70, 300f / petals), Ink.Around(0, 0, 70, 0xFFF8E0, 0xFFF0C0, Jewels[(first + 1) % 6]), 3.2f));
        e.Around(petals, _ => e.Jewel(0, -84, 6, 0xFFF0C0));
        e.Pane(Star(petals, 38, 24), Jewels[(first + 4) % 6], 3);
        e.Jewel(0, 0, 15, Jewels[2]);
        Tracery(e, Circle(0, 0, 102), 11);
    }

    private static void Tracery(Easel e, Shape opening, float width) =>
        e.Fill(opening.Edge(width), ((Ink)0x54464C).Mottled(0.25f, 8), Soft.Lifted(3));
}
