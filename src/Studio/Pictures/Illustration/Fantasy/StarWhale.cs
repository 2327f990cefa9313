/*
 * Paints a night sky in which a large whale carries a town and trails lanterns, with a smaller
 * whale below. Draw puts the lanterns, Town and the large Whale at the same place, (720, 590), so
 * their coordinates can be compared directly. The order matters: the whale comes after the other
 * two, and its body covers the upper lantern strings and the feet of the buildings. Bloom is
 * applied once the picture is complete.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A whale with a town on its back, swimming over the clouds of the night.</summary>
internal sealed class StarWhale() : Drawing("fantasy_7", "The whale among the stars")
{
    protected override void Draw(Easel e)
    {
        // Height alone moves the colour from 0.1 at the top to about 0.93 at y 1080; noise then
        // breaks the even bands into cloud.
        e.Fill(Sheet, new Ink(p => Rgb.Along(p.Y / 1300 + 0.1f + 0.35f * Clouds(p / 260, 5), 0x101850, 0x283898, 0x7840A8, 0xE870A0, 0xFCB878)));
        e.Starfield(Sheet, 15);
        e.Glow(1290, 170, 330, 0xFFE0A0, 0.6f);
        e.Ball(1290, 170, 105, Ink.Wash(26, 0xE8C880, 0xFFF8D8), Soft with { Lift = 0, Depth = 0.3f });
        e.Put(150, 170, 0.7f, () => e.Balloon(0xF07F24, Palette.Cream, 0xE75F94));
        e.Put(1400, 665, 0.5f, () => e.Balloon(0x1E9E94, Palette.Cream, 0xF5C033));
        e.Put(95, 740, 0.4f, () => e.Balloon(0xE75F94, 0xF5C033, Palette.Cream));
        e.Put(1010, 130, 0.34f, () => e.Balloon(0x2D7CC9, Palette.Cream, 0xF07F24));
        e.Plant(Box(-40, 910, 1600, 250), 88, 1.15f, () => e.Cloud(e.Pick<Rgb>([0xFFD8C0, 0xF8B8D8, 0xD0C0FF]), 0x7848A8));
        // The six lanterns hang from x -540 to -170, and i also indexes the palette, which
        // therefore needs at least six colours. The sine lowers the middle of the row by up to
        // about 60.
        for (int i = 0; i < 6; i++)
        {
            e.Put(720, 590, 1, () => Lantern(e, -540 + i * 74, 150 + 60 * Sin(i * 0.6f), Palette.Bright[i]));
        }

        e.Put(720, 590, 1, () => Town(e));
        e.Put(720, 590, 1, () => Whale(e, 0x2878C8));
        e.Put(1090, 930, 0.3f, -10, () => Whale(e, 0x28A8B8));
        e.Bloom(0.35f);
    }

    private static void Town(Easel e)
    {
        e.Put(-170, -170, 2.5f, () => e.Castle(0xF8E0C0, 0xE05078));
        // Heights follow the whale's back, so a change to the body outline has to be carried over
        // here. The tree at (150, -90), for one, stands 10 below the outline point (150, -100),
        // which buries its foot.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-450, -120), (-330, -160), (20, -140), (150, -90)])
        {
            e.Put(x, y, 1.4f, () => e.Tree(e.Pick<Rgb>([0x58B058, 0xF898C0])));
        }

        // The turn tips a cottage with the slope: -10 on the left, where the back rises, and 19 on
        // the right, where it falls away.
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-380, -146, -10), (-20, -138, 13), (115, -93, 19)])
        {
            e.Put(x, y, 0.95f, turn, () => e.Cottage(0xFCE8B8, e.Pick(Palette.Bright), 0xE85828));
            // This stands outside the Put, so it is in whale coordinates, and the 26 is neither
            // scaled nor turned with the cottage.
            e.Glow(x, y - 26, 60, Palette.Candlelight, 0.5f);
        }
    }

    private static void Whale(Easel e, Rgb hide)
    {
        // Light, middle and dark tones are derived from hide, so one colour is enough to paint a
        // whale.
        var skin = Ink.Down(-180, 160, hide.Tone(0.25f), hide, hide.Dark(0.35f)).Mottled(0.2f, 30);
        var smooth = Soft with { Depth = 0.7f, Gloss = 0.12f, Lift = 0 };
        // Body, two tail flukes and the disc at their root are joined into one shape, so no edge
        // shows between them. The flukes are turned by -18 and 72 degrees, a right angle apart.
        var body = Blob(-600, 20, -540, -100, -340, -170, -100, -170, 150, -100, 360, -20, 490, -50, 550, -130, 600, -80, 530, 70, 330, 170, 0, 240, -320,
            220, -540, 130) + Leaf(250, 150, -50).Moved(566, -84, 1, -18) + Leaf(230, 150, 50).Moved(552, -84, 1, 72) + Circle(570, -92, 44);
        e.Fill(body, skin, smooth, () =>
        {
            // The outline runs well past the body, down to y 300; drawing it inside the body's
            // callback keeps it within the skin.
            var belly = Outline("M-620 20Q-460 90-300 70Q0 190 480 110V300H-620z");
            e.Fill(belly, Ink.Across(-600, 400, 0xFFF0E0, 0xC8C8F0), Flat, () =>
            {
                for (int i = 1; i < 10; i++)
                {
                    // The grooves fan out below the mouth: from the first to the ninth, y grows by
                    // 72 at the front, by 152 at x -330 and by only 40 at the rear.
                    e.Fill(Line(3.5f, -610, 24 + i * 9, -330, 76 + i * 19, 0, 140 + i * 13, 380, 122 + i * 6, 500, 96 + i * 5), hide.Pale(0.3f));
                }
            });
            e.Fill(Line(7, -604, 26, -460, 68, -320, 72, -284, 50), hide.Dark(0.8f));
            // The circle cut out around (-330, 10) keeps stars off the eye at (-345, 14).
            var back = Oval(30, -20, 420, 110) - Circle(-330, 10, 80);
            e.Starfield(back, 13);
            // A star stays only if the point 40 above it is still inside the body, which holds it
            // clear of the upper edge. Sorting by x makes the lines run from left to right, and
            // the list keeps lines and stars on the same places.
            var stars = e.Scatter(back, 95).Where(star => body.Contains(star - new Vector2(0, 40))).OrderBy(star => star.X).ToList();
            // Pairs each star with the next, so ten stars give nine lines, and one star or none
            // gives no line.
            foreach (var (from, to) in stars.Zip(stars.Skip(1)))
            {
                e.Dab(from, to, 2, 2, 0xFCE8A8, 0.7f);
            }

            foreach (var star in stars)
            {
                e.Fill(Star(5, 15, 7).Moved(star.X, star.Y), (Rgb)0xFFE070 * 1.2f);
            }

            e.FlowerBed(Line(26, -480, -132, -330, -168, -100, -166, 190, -86), 30, Palette.Blossoms);
            e.Apart(3, () =>
            {
                // Moss has settled where the flowers end, and stars on the tail.
                foreach (var place in e.Scatter(Line(34, 190, -84, 300, -36, 420, -28), 15))
                {
                    e.Foliage(place, e.Between(9, 15), 0x58A078, 4);
                }

                e.Starfield(Blob(430, -20, 540, -60, 600, -300, 760, -120, 560, 30, 460, 60), 15);
            });
        });
        e.Fill(Leaf(310, 130, -60).Moved(-170, 90, 1, 138), skin, smooth.Lifted(8));
        e.Eye(-345, 14, 19, 0x68C8E8, 0.7f);
    }

    private static void Lantern(Easel e, float x, float y, Rgb colour)
    {
        // The string starts at y 0, inside the whale, and ends 70 to 130 below the given y, so
        // neighbouring lanterns differ in length.
        float foot = y + e.Between(70, 130);
        e.Dab(x, 0, x, foot, 2, 0xFCE0A0);
        e.Glow(x, foot + 20, 80, colour.Pale(0.4f), 0.5f);
        // Star and ink share a centre 22 below the end of the string. The points reach 32 out, so
        // the top one overlaps the string by 10.
        e.Fill(Star(5, 32, 16).Moved(x, foot + 22), Ink.Around(x, foot + 22, 30, 0xFFF8C8, 0xFCD040, colour), Soft.Lifted(0));
    }
}
