/*
 * Poses nine robots on a dusty moon below banded planets, painting from the sky forwards.
 * Mountains come before the ground, which covers their feet, and rockets come before the robots
 * that stand in front. A counter shared by the robot callbacks hands out their colours, and
 * crystals close the scene along the bottom edge.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Tin robots line up for a photograph on a far moon.</summary>
internal sealed class RobotMoon() : DailyDrawing(20, "Robots on the moon")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wash(330, 0x101850, 0x283088, 0x8838A0, 0xE87098).Mottled(0.25f, 30));
        e.Starfield(Sheet, 16);
        foreach (var (x, y, radius, colour) in (ReadOnlySpan<(float, float, float, Rgb)>)[(250, 200, 150, 0x28A8B8), (880, 110, 66, 0xF09030),
            (590, 290, 36, 0xE8D050), (1440, 80, 90, 0xE85880)])
        {
            e.Glow(x, y, radius * 1.7f, colour, 0.5f);
            e.Ball(x, y, radius, Ink.Stripes(radius / 5, 15, colour, colour.Pale(0.5f), colour, colour.Dark(0.3f)).Mottled(0.2f, 14), Soft.Lifted(0));
        }

        using (e.At(0, 45))
        {
            e.Plant(Box(-40, 600, 1580, 60), 130, 2.3f, () => e.Mountain(0x9868B8, 0.8f));
        }

        var ground = Ridge(-60, 660, 400, 620, 1000, 625, 1560, 670);
        e.Fill(ground, Ink.Wash(200, 0xC86848, 0xE8A058, 0xF0C888).Gritty(0.14f), Flat.Rough(0.3f, 24));
        // Craters are planted in the same shape that was filled, so they stay on the ground if the
        // ridge changes.
        e.Plant(ground, 120, 1, () =>
        {
            e.Fill(Oval(0, 0, 44, 14), 0xC87050, Sunk(6));
            // The rim is slightly larger than the hollow and is drawn second, so it covers the
            // hollow's edge.
            e.Fill(Oval(0, 0, 46, 15).Edge(6), 0xF0C080, Soft.Lifted(2).Rough(0.4f, 5));
        });
        e.Put(1230, 700, 5.2f, () => e.Rocket(0xD9382F), 4);
        e.Put(1010, 340, 1.3f, () => e.Rocket(0x1E9E94), -50);
        int count = 0;
        // The back row, y 730 to 760, is listed first so that nearer robots overlap it.
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)[(110, 740, 2.4f), (420, 730, 2.7f), (960, 760, 2.5f), (700, 930, 4.6f),
            (270, 1030, 3.4f), (1090, 1040, 3.1f), (1380, 1010, 2.6f), (500, 1060, 1.6f), (890, 1060, 1.4f)])
        {
            // The shadow lies outside the robot's frame, so scale is applied by hand and the
            // random tilt leaves it flat.
            e.Shade(Oval(x + 14, y - 2, scale * 34, scale * 5), 0.7f, 6);
            e.Put(x, y, scale, () =>
            {
                e.Fill(Box(-8, -68, 16, 7), 0x687480);
                // The increment relies on the callback running once per robot. Colours go 0, 3, 6,
                // 1, 4, 7, 2, 5, and the ninth robot returns to 0.
                e.Robot(Palette.Bright[count++ * 3 % 8]);
            }, e.Spread(4));
        }

        e.Plant(Box(0, 1060, 1500, 40), 100, 0.7f, () =>
        {
            var colour = e.Pick<Rgb>([0x48D8E0, 0xC078F8, 0x78E890]);
            // The upright shard comes last and stands in front of the two leaning ones.
            foreach (int degrees in (int[])[-35, 32, 0])
            {
                e.Fill(Poly(-9, 0, -15, -60, 0, -86, 15, -60, 9, 0).Moved(0, 0, 1, degrees), Ink.Across(-20, 20, colour.Pale(0.6f), colour.Dark(0.3f)), Enamel);
            }
        });
    }
}
