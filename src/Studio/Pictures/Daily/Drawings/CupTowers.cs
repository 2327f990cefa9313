using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Towers of odd cups, each leaning its own way, with birds on top.</summary>
internal sealed class CupTowers() : DailyDrawing(24, "One more cup")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 1000, 0x482858, 0x883868).Woven(0.1f));
        for (float x = 0; x < 1560; x += 150)
        {
            e.Vine(Curve(x, 1000, x + 40, 750, x - 30, 500, x + 40, 250, x, -20), 0x58806C, 52);
        }

        e.Strew(Sheet, 120, 0.5f, () => e.Blossom(0xD888A8, 0x883868));
        e.Haze(0x582858, 0.35f);
        e.Fill(Box(-20, 930, 1540, 170), Ink.Checks(26, 0x38A098, 0xFBF4E8).Woven(), Plank);
        Plumage[] guests = [Plumage.BlueTit, Plumage.Robin, Plumage.Goldfinch];
        int count = 0;
        for (int tower = 0; tower < 6; tower++)
        {
            float x = 125 + tower * 247, y = 1000 + tower % 2 * 30;
            e.Shade(Oval(x + 14, y, 120, 16), 0.7f, 7);
            for (int cups = tower % 2 == 0 ? 6 - tower / 4 : 5 + tower / 2 % 2; cups > 0; cups--, y -= 128)
            {
                e.Put(x += e.Spread(14), y, e.Chance(0.5f) ? 2.7f : -2.7f, () => e.Cup(Palette.Bright[count++ * 3 % 8]), e.Spread(6));
            }

            count++;
            if (tower % 2 == 0)
            {
                e.Put(x, y + 2, tower < 3 ? 1.35f : -1.35f, () => e.Songbird(guests[tower / 2]));
            }
            else
            {
                e.Put(x, y + 4, tower < 3 ? -1.8f : 1.8f, () => e.Teapot(e.Pick(Palette.Bright)), e.Spread(6));
            }
        }

        e.Strew(Box(0, 1040, 1500, 40), 85, 0.55f, () => e.Rose(e.Pick(Palette.Blossoms)));
    }
}
