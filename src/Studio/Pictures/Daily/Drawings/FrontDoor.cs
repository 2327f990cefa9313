using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A blue front door with its wreath, between lanterns and climbing roses.</summary>
internal sealed class FrontDoor() : DailyDrawing(16, "Welcome home")
{
    protected override void Draw(Easel e)
    {
        e.Bricks(Sheet, 0xC89068, 34);
        e.Fill(Arch(450, 30, 600, 940), Houses.Stonework(0xF0E0C0, 44), Plank.Lifted(10));
        e.Fill(Arch(500, 80, 500, 880), Ink.Wood(0x1868A8, true), Sunk(14), () =>
        {
            e.Put(750, 320, 1, () => e.Around(14, i => e.Pane(Sector(70, 260, 0, 25.7f) & Box(-300, -300, 600, 600), Palette.Bright[i % 8].Pale(0.2f), 6, 70)));
            e.Pane(Circle(750, 320, 72), 0xFFE070, 6);
            e.Fill(Box(490, 320, 520, 650), Ink.Wood(0x1868A8, true), Plank);
            foreach (var (x, y, height) in (ReadOnlySpan<(float, float, float)>)[(550, 370, 330), (775, 370, 330), (550, 790, 130), (775, 790, 130)])
            {
                e.Fill(Box(x, y, 175, height, 4), Ink.Wood(0x2880C0, true), Sunk(7));
            }
        });
        e.Fill(Box(680, 730, 140, 36, 6), Palette.Brass, Metal);
        e.Ball(965, 740, 19, Palette.Brass, Metal);
        var wreath = Circle(750, 520, 150) - Circle(750, 520, 105);
        e.Fill(Circle(750, 520, 128).Edge(20), Ink.Stripes(5, 45, 0x8C5C30, 0xA87440), Soft.Lifted(9));
        e.FlowerBed(wreath, 52, [0xFFC93C, 0xFBF4E8, 0xF2763A, 0xE23B44]);
        e.Fill(Box(-20, 990, 1540, 110), Houses.Stonework(0x989088, 46));
        e.Fill(Box(420, 955, 660, 54, 6), ((Ink)0xD8CCB8).Mottled(0.2f, 12), Plank.Lifted(10));
        e.Fill(Poly(560, 1015, 940, 1015, 970, 1075, 530, 1075), Ink.Stripes(22, 90, 0xC84030, 0xE8B860).Woven(0.3f), Paper);
        using (e.At(750, 0))
        {
            e.BothSides(() =>
            {
                e.Casement(Box(500, 300, 200, 300), 0x5890B8, Palette.Cream, 14);
                e.FlowerBed(Oval(600, 610, 130, 34), 50, [0xE23B44, 0xF9A8C4]);
                e.Boards(Box(475, 635, 250, 56), 0x28786C, 28);
                e.Vine(Curve(740, 900, 730, 400, 620, 130, 330, 50, 120, 10), 0x3C8848, 70);
                e.FlowerBed(Oval(560, 50, 280, 110) + Oval(750, 260, 50, 170), 68, [0xB088F0, 0xF2789F, 0xF9D0E0]);
                e.Glow(390, 390, 150, Palette.Candlelight, 0.8f);
                e.Casement(Poly(352, 340, 428, 340, 415, 440, 365, 440), 0xFFD060, Palette.Soot, 6);
                e.Fill(Poly(340, 342, 390, 296, 440, 342) + Circle(390, 290, 9), 0x30303C, Enamel);
                e.Put(660, 1060, 2.3f, () => e.PottedPlant(e.Pick([0, 2, 5])));
                e.Put(470, 1030, 1.8f, () => e.PottedPlant(0));
            });
        }

        e.Put(560, 965, 0.85f, () => e.Cat(0xF0A04C, 0xC4601E, 0xFFF4E0, 0x8CC044));
    }
}
