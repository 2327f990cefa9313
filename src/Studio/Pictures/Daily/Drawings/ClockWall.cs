using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A wall of clocks, none of which agrees with another.</summary>
internal sealed class ClockWall() : DailyDrawing(8, "What time is it")
{
    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x286870, 94, true);
        foreach (var (place, radius) in e.Pack(Sheet, 215, 30, 5000).AsEnumerable().Reverse())
        {
            e.Put(place.X, place.Y, radius / 101, () => Clock(e));
        }
    }

    private static void Clock(Easel e)
    {
        var colour = e.Pick(Palette.Bright);
        var raised = Enamel.Lifted(10);
        switch (e.Roll(5))
        {
            case 0:
                e.Around(14, _ => e.Fill(Petal(100, 38), e.Vary(colour), raised));
                break;
            case 1:
                e.Fill(Star(20, 102, 72), Palette.Brass, Metal.Lifted(10));
                break;
            case 2:
                e.Fill(Star(4, 100, 100).Moved(0, 0, 1, 22.5f), Ink.Wood(e.Pick<Rgb>([0x9A5428, 0xC88848, 0x6A3820])), raised);
                break;
            case 3:
                e.Around(24, i => e.Fill(Sector(60, 98, 0, 15), i % 2 == 0 ? colour : Palette.Cream, Paper.Lifted(5)));
                break;
            default:
                e.Fill(Circle(0, 0, 98), e.Glaze(colour), raised);
                break;
        }

        bool dark = e.Chance(0.25f);
        var (face, marks) = dark ? ((Rgb)0x203058, Palette.Cream) : (colour.Pale(0.9f), Palette.Soot);
        e.Fill(Circle(0, 0, 70), ((Ink)face).Mottled(0.08f, 12), Sunk(5), () =>
            e.FolkRosette(36, [colour.To(face, 0.3f), e.Pick(Palette.Bright).To(face, 0.4f), face], Flat));
        e.Fill(Ring(0, 0, 71, 7), e.Chance(0.5f) ? Palette.Brass : colour, Metal);
        e.Around(60, _ => e.Dab(0, -65, 0, -62, 0.9f, marks));
        string[] hours = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        e.Around(12, hour =>
        {
            float x = -hours[hour].Sum(sign => sign == 'I' ? 3.6f : 8) / 2;
            foreach (char sign in hours[hour])
            {
                float width = sign == 'I' ? 3.6f : 8;
                var (middle, top, foot) = (x + width / 2, sign == 'I' ? 0 : 2.8f, sign == 'X' ? 2.8f : 0);
                e.Dab(middle - top, -58, middle + foot, -44, 1.8f, marks);
                e.Dab(middle + top, -58, middle - foot, -44, 1, marks);
                x += width;
            }
        });
        float time = e.Between(0, 360);
        e.Fill(Leaf(42, 11).Moved(0, 0, 1, time), marks, Paper);
        e.Fill(Leaf(62, 7).Moved(0, 0, 1, time * 12), marks, Paper);
        e.Ball(0, 0, 5, Palette.Brass, Metal);
    }
}
