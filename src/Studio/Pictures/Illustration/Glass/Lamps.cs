/*
 * Paints a crowd of hanging mosaic lamps in two depths. Small lamps are scattered over the dusk
 * sky, the light is changed, and then larger ones go to fixed places in front. Lamp draws the
 * glow, chain, ball and metal caps of one lamp, and Pattern computes the ball's tiles point by
 * point as an ink. One scheme counter runs through both loops, so neighbours in drawing order get
 * different colours.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Mosaic lamps hanging in a bazaar at dusk.</summary>
internal sealed class Lamps : Illustrated
{
    /// <summary>
    /// Draw takes the counter modulo 7 and Pattern indexes modulo 3, so there must be seven schemes
    /// of at least three colours.
    /// </summary>
    private static readonly Rgb[][] Schemes =
    [
        [0xF83828, 0xFCA828, 0xFFF0B0], [0x1878F0, 0x38D8E8, 0xF0FCFF], [0xA040E8, 0xF868B0, 0xFFE0A0], [0x18B070, 0xB8E040, 0xFFF8C0],
        [0xF87818, 0x18B8C0, 0xFFE890], [0xE82860, 0x3860E8, 0xFFD860], [0xFCB818, 0xF05820, 0xFFFCE0],
    ];

    public override string Name => "glass_6";

    public override string Title => "The lamp seller";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wash(420, 0x101040, 0x28144C, 0x401830).Dotted(0x583850, 60, 22, 8));
        e.Dapple(Sheet, 20, [0xF8A030, 0x100828, 0x100828, 0x2860C0, 0x100828, 0x301838]);
        int scheme = 0;
        // Lower lamps come first, so lamps higher up cover the chains that rise behind them.
        foreach (var place in e.Scatter(Sheet, 170).OrderByDescending(place => place.Y))
        {
            Lamp(e, place, e.Between(0.5f, 0.78f), Schemes[scheme++ % 7]);
        }

        // This stands between the loops, when the far lamps are on the sheet and the near ones are
        // not.
        e.Illuminate(new Rgb(0.62f, 0.55f, 0.68f));
        (float X, float Y, float Scale)[] lamps =
        [
            (130, 900, 1.1f), (560, 900, 1.2f), (980, 910, 1), (1350, 830, 1.35f), (330, 600, 1.3f), (1110, 560, 1.1f), (760, 480, 1.75f),
            (90, 300, 1.05f), (1400, 330, 1), (440, 190, 1.1f), (1120, 170, 1.15f),
        ];
        foreach (var (x, y, scale) in lamps)
        {
            Lamp(e, new Vector2(x, y), scale * 1.2f, Schemes[scheme++ % 7]);
        }

        e.Bloom(0.55f, 13);
    }

    private static void Lamp(Easel e, Vector2 place, float scale, Rgb[] colours)
    {
        using var placement = e.At(place, scale);
        Rgb bronze = 0x7A4C24;
        e.Glow(0, 0, 210, colours[0].To(Palette.Candlelight, 0.4f), 0.65f * scale);
        // The sheet's top lies at -place.Y / scale in lamp units, and links continue to just past
        // it. At y 900 and scale 1.32 that is -682, giving 28 links; at y 170 and scale 1.38 the
        // loop does not run.
        for (float y = -150; y > -place.Y / scale - 20; y -= 20)
        {
            e.Fill(Oval(0, y, 4.5f, 8).Edge(2.6f), bronze.Tone(0.15f));
            e.Dab(0, y - 5, 0, y - 15, 3, bronze.Dark(0.3f));
        }

        float squash = e.Between(0.85f, 1.05f);
        using (e.At(0, 0, 1, 0, squash))
        {
            e.Ball(0, 0, 100, Pattern(colours, e.Roll(3), e.Spread(0.5f)), Glossy with { Gloss = 0.3f, Lift = 0 });
        }

        var pierced = ((Ink)bronze).Dotted(0xFFE090, 10, 2);
        // Both caps are moved by 86 * squash, so they stay seated on a flattened ball.
        e.Fill(Turned(54, 0, 50, 12, 26, 28, 12, 44, 15, 54, 4, 68).Moved(0, 4 - 86 * squash), pierced, Metal);
        e.Fill(Turned(46, 0, 38, 12, 12, 24, 6, 34, 11, 42, 0, 62).Moved(0, 88 * squash - 2, 1, 180), pierced, Metal);
    }

    private static Ink Pattern(Rgb[] colours, int kind, float turn) => new(p =>
    {
        float latitude = Asin(Math.Clamp(p.Y / 100.5f, -1, 1));
        // Turns the flat point into latitude and longitude, so chips narrow towards the rim as on
        // a real ball. Clamping keeps Asin within its range at and beyond the edge.
        var onBall = new Vector2(Asin(Math.Clamp(p.X / 100.5f / Cos(latitude), -1, 1)) + turn, latitude) * 9;

        // The chips are diamonds: squares of a grid turned by 45 degrees.
        var grid = new Vector2(onBall.X + onBall.Y, onBall.X - onBall.Y) * 0.72f + new Vector2(0.5f);
        int u = (int)Floor(grid.X);
        int v = (int)Floor(grid.Y);
        // Folds the columns into a mirrored zigzag from 0 to 6: sums of -3 and 3 both give 3.
        // Adding 66 keeps the remainder from going negative.
        int across = Math.Abs((u + v + 66) % 12 - 6);
        int down = Math.Abs(u - v);
        int ring = kind switch
        {
            0 => (across + down) / 2,
            1 => (u - v + across + 60) / 4,
            _ => down > 6 ? down / 2 : (Math.Min(across, down) + across + down) / 3,
        };
        float joint = Max(Abs(Fraction(grid.X) - 0.5f), Abs(Fraction(grid.Y) - 0.5f));
        // The chip's ring picks its colour, with ring 0 giving the third and ring 1 the first.
        // Hash depends on u and v alone, so a chip has one even tone.
        var chip = colours[(ring + 2) % 3].Tone(Hash(u, v) * 0.36f - 0.08f + 0.6f * Step(90, 0, p.Length()));
        return chip.To(0x40241C, Step(0.38f, 0.45f, joint) * 0.9f);
    });
}
