using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Paintings hung frame to frame over a sideboard, where the cat has found room.</summary>
internal sealed class GalleryWall() : DailyDrawing(10, "The little gallery")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(40, 90, 0x285848, 0x346C58).Dotted(0x88A870, 40, 10, 6).Woven(0.06f));
        (float X, float Y, float Scale, float Across, float Down, int Kind)[] frames =
        [
            (750, 250, 3.1f, 76, 60, 0), (330, 170, 2.1f, 66, 56, 3), (1180, 170, 2.1f, 70, 56, 2), (80, 130, 1.3f, 46, 62, 8), (1435, 140, 1.3f, 44, 62, 9),
            (140, 450, 1.9f, 52, 62, 7), (385, 450, 1.7f, 50, 58, 5), (1120, 460, 1.8f, 48, 60, 11), (1365, 470, 2, 56, 66, 1),
            (620, 570, 1.4f, 60, 52, 6), (865, 580, 1.6f, 62, 54, 4), (110, 710, 1.3f, 56, 52, 10), (1400, 740, 1.3f, 56, 50, 6),
        ];
        foreach (var (x, y, scale, across, down, kind) in frames)
        {
            e.Put(x, y, scale, () => e.Framed(kind, across, down), e.Spread(1.5f));
        }

        e.Fill(Box(-20, 900, 1540, 200), Ink.Wood(0xA83828), Plank);
        e.Drawers(SKRect.Create(0, 930, 1500, 150), 6, 1, () => e.Pick(Palette.Mellow));
        e.Fill(Box(-20, 890, 1540, 34, 5), Ink.Wood(0xC88848), Plank.Lifted(10));
        e.Put(320, 894, 2, () => e.PottedPlant(0));
        e.Put(500, 894, 1.4f, () => e.BookPile(5, 110));
        e.Put(760, 892, 1.35f, () => e.SleepingCat(0xF0A04C, 0xC4601E));
        e.Put(1020, 894, 1.8f, () => e.Clock(0x8A4A26));
        e.Put(1210, 894, 1.8f, () => e.PottedPlant(1));
    }
}
