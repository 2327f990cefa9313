/*
 * Covers a woven ground with coiled paper shapes, flowers over a filling of small leaves and
 * discs. Draw packs the flowers first to learn where they are, but draws them after the filling,
 * whose outer parts may then slip under the petals. Flower arranges its petals in rings, and the
 * petals, leaves and discs are all wound by Coil.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Strips of coloured paper, coiled and pinched into petals, leaves and tendrils.</summary>
internal sealed class Quilling() : Drawing("patterns_8", "Flowers of rolled paper")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(750, 540, 950, 0x284078, 0x141C48).Woven());
        var flowers = e.Pack(Box(0, 0, 1500, 1080), 290, 70, 3000);
        // Keeps a small disc if its centre lies beyond 0.86 of the radius of all flowers, so the
        // filling closes up to the petals without a bare gap.
        foreach (var (place, radius) in e.Pack(Sheet, 46, 13, 30000).Where(disc =>
            flowers.TrueForAll(flower => Vector2.Distance(flower.Place, disc.Place) > flower.Radius * 0.86f)))
        {
            e.Put(place.X, place.Y, 1, e.Spread(180), () => Coil(e, radius > 24 ? Leaf(radius * 2.5f, radius * 1.7f).Moved(0, radius * 1.25f) : Circle(0, 0, radius),
                radius > 24 ? e.Pick<Rgb>([0x68C040, 0x28A878, 0xA8D040]) : e.Pick(Palette.Blossoms)));
        }

        foreach (var (i, (place, radius)) in flowers.Index())
        {
            e.Put(place.X, place.Y, 1, e.Spread(180), () => Flower(e, radius, i * 3));
        }
    }

    private static void Flower(Easel e, float radius, int hue)
    {
        Rgb[] papers = [0xF03848, 0xF88028, 0xFCC830, 0xF870A8, 0xA860E0, 0x48A0F0, 0x30C8C8];
        int rings = radius > 190 ? 3 : radius > 110 ? 2 : 1;
        bool pointed = e.Chance(0.5f);
        for (int ring = 0; ring < rings; ring++)
        {
            float reach = radius * (1 - 0.8f * ring / rings);
            // Limits a petal to its ring's share of the radius. At radius 200 there are three
            // rings of 17, 12 and 7 petals, with reaches of 200, 147 and 93 and a length of 70 in
            // each.
            float length = Min(reach * 0.8f, radius * 1.05f / rings);
            int count = 7 + (rings - ring - 1) * 5;
            // Shares out the circumference a little inside the petal tips, so neighbours fill the
            // ring.
            float width = (reach - length * 0.45f) * Tau / count;
            var petal = (pointed ? Leaf(length, width * 1.1f) : Petal(length, width)).Moved(0, length - reach);
            e.Around(count, _ => Coil(e, petal, papers[(hue + ring) % 7]), ring * 0.5f);
        }

        Coil(e, Circle(0, 0, radius * 0.17f), 0xFFF0B0);
    }

    /// <summary>A strip standing on its edge, wound inwards from the outline that it was pinched to.</summary>
    private static void Coil(Easel e, Shape outline, Rgb paper)
    {
        // Points about 4 apart along the outline serve as the track that the spiral follows on
        // each turn.
        var rim = outline.Walk(4).Select(step => step.Place).ToList();
        var eye = new Vector2(outline.Bounds.MidX, outline.Bounds.MidY) + e.InDisc(outline.Bounds.Width * 0.1f);
        // Wider shapes get more turns: a width of 40 gives 2 + 40 / 20 = 4.
        int steps = rim.Count * (2 + (int)(outline.Bounds.Width / 20));
        // The point goes round the rim while sliding towards the eye, so the turns keep the
        // pinched shape as they shrink. Stopping at 0.94 leaves a small opening, and false keeps
        // the end from being joined to the start.
        var spiral = Poly(Enumerable.Range(0, steps).Select(i => Vector2.Lerp(rim[i % rim.Count], eye, 0.94f * i / steps)), false);
        e.Fill(outline, paper.Tone(0.12f), Flat.Lifted(9));
        e.Fill(spiral.Edge(3.4f), paper.Pale(0.3f).Tone(0.15f), Paper.Lifted(2));
        // The rim goes on last and covers the spiral's outer start.
        e.Fill(outline.Edge(4.4f), paper.Tone(0.2f), Paper);
    }
}
