using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>What several of the daily drawings share.</summary>
internal static class Staging
{
    /// <summary>Draws one prop at a place.</summary>
    public static void Put(this Easel e, float x, float y, float scale, Action draw, float degrees = 0)
    {
        using (e.At(x, y, scale, degrees))
        {
            draw();
        }
    }

    /// <summary>A summer sky with clouds down to the given height.</summary>
    public static void SummerSky(this Easel e, float horizon)
    {
        e.Fill(Sheet, Ink.Down(0, horizon, 0x2C88D8, 0x78C4EC, 0xE0F0E0).Streaked(0.22f, 90, 14));
        e.Plant(Box(-40, 30, 1580, horizon - 30), 215, 1.15f, () => e.Cloud(0xFFFDF6, 0xB0BCE0));
    }

    /// <summary>Grass with small flowers in it.</summary>
    public static void Lawn(this Easel e, Shape within, float flowers)
    {
        e.Fill(within, Ink.Wash(120, 0x2C7438, 0x5DA53E, 0xA8C848));
        e.Grass(within, 15);
        e.Strew(within, flowers, 0.17f, () => e.Daisy(e.Pick<Rgb>([0xFFFFFF, 0xFFFFFF, 0xFFD838, 0xF9A8C4]), 9));
    }

    /// <summary>A clothes peg that grips at the origin.</summary>
    public static void Peg(this Easel e)
    {
        e.Fill(Box(-5, -22, 10, 42, 2), Ink.Wood(0xE8C488, true), Plank.Lifted(3));
        e.Dab(-5, -2, 5, -2, 2.5f, 0x707880);
    }
}
