using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>An armful of garden flowers in a jug, with smaller bunches beside it.</summary>
internal sealed class Bouquet() : DailyDrawing(14, "Straight from the garden")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(700, 400, 950, 0x3878A8, 0x182858).Dotted(0x5888B8, 64, 8, 5).Woven(0.1f));
        e.Grid(SKRect.Create(-75, -75, 1650, 1000), 11, 7, i => e.FolkRosette(52 + i % 2 * 12, [0x78B0D8, 0xE8C070, 0x4888C0, 0xE89098], Flat));
        e.Put(125, 540, 1.3f, -3, () => e.Framed(3));
        e.Put(1390, 420, 1.15f, 3, () => e.Framed(1));
        e.Boards(Box(-20, 880, 1540, 220), 0xB87840, 70);
        e.Put(750, 990, 1, () =>
        {
            using var flat = e.At(0, 0, 1, 0, 0.22f);
            e.Fill(Polar(a => 350 + 14 * Cos(a * 28)), ((Ink)Palette.Cream).Dotted(0xB87840, 30, 9, 6), Paper);
        });
        e.Put(750, 1000, 3.9f, () => e.Jug(0x2D68C0));
        Bunch(e, 750, 400, 1);
        e.Put(180, 1010, 2.1f, () => e.Teapot(0xE8A020));
        e.Put(1310, 1020, 2, () => e.Jug(0xD9382F));
        Bunch(e, 1310, 750, 0.36f);
        e.Put(455, 985, 1.3f, () => e.Cup(0xE75F94));
        e.Put(1060, 975, 1, () => e.BookPile(4, 170));
        e.Put(1060, 880, 1, () => e.Cup(0x6FB043));
        e.Strew(Box(560, 1030, 620, 40), 74, 0.34f, () => e.AnyBloom(e.Pick(Palette.Blossoms)));
        e.Put(130, 200, 0.8f, () => e.Butterfly(0xF0A01E, 0xFDE870, 4), 30);
        e.Put(1370, 170, 0.7f, () => e.Butterfly(0xE75F94, 0xFBF4E8, 1), -30);
        e.Put(290, 800, 0.5f, () => e.Butterfly(0x48B8E8, 0xD8F8FF, 2), 60);
    }

    private static void Bunch(Easel e, float x, float y, float size)
    {
        using var middle = e.At(x, y, size);
        for (float degrees = -100; degrees <= 100; degrees += 12.5f)
        {
            var root = Heading(degrees) * new Vector2(290, 130);
            e.Put(root.X, root.Y + 30, 3, () => e.Frond(e.Pick(Palette.Greens), 18), degrees);
            e.Put(root.X, root.Y + 30, 2.8f, () => e.Spire(e.Pick<Rgb>([0x8860E8, 0x68A0F8, 0xF888C0])), degrees + 6);
        }

        e.Strew(Oval(0, 20, 400, 250), 44, 1.1f, () => e.VeinedLeaf(e.Vary(e.Pick(Palette.Greens))));
        foreach (var (place, radius) in e.Pack(Oval(0, 20, 410, 250), size < 1 ? 130 : 92, size < 1 ? 60 : 20, 1500).AsEnumerable().Reverse())
        {
            e.Put(place.X, place.Y, radius / 44, () => e.AnyBloom(e.Pick(Palette.Blossoms)), e.Spread(180));
        }
    }
}
