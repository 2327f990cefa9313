/*
 * Paints five toy soldiers in a row before a patterned wall, with ornaments, presents and greenery
 * about them. Draw works from back to front: wall, hanging ornaments, floor, presents, soldiers,
 * and last the garlands that overlap them. Soldier builds one figure upwards from its feet at the
 * origin, so heights are negative, and uses Hair for the side locks and the beard. The index of a
 * soldier settles its place, size, colours and headgear together.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Five wooden soldiers on parade under a garland.</summary>
internal sealed class Nutcrackers() : Drawing("winter_1", "The nutcracker guard")
{
    protected override void Draw(Easel e)
    {
        // These lie about midway between the soldiers, who stand at 160, 455, 750, 1045 and 1340,
        // so ornaments and presents show in the spaces. Moving the soldiers means moving these
        // too.
        float[] gaps = [12, 307, 602, 897, 1192, 1488];
        e.Fill(Sheet, Prints.Links(90, 0x1C3C50, 0x3C7C88).Dotted(0xF4CC68, 45, 4));
        foreach (float x in gaps)
        {
            e.Put(x, e.Between(120, 165), 1, () =>
            {
                e.Dab(0, -160, 0, 0, 3, Palette.Brass);
                e.Fill(e.Snowflake(5).Moved(0, 55, 1.15f), 0xF4F8FF, Soft.Lifted(9));
            });
            e.Put(x, 330, 1, () =>
            {
                e.Dab(0, -170, 0, 0, 3, Palette.Brass);
                e.Ball(0, 46, 44, Prints.Chevrons(11, e.Pick(Palette.Bright), Palette.Cream), Glossy.Lifted(14));
                e.Fill(Box(-9, -8, 18, 14, 3), Palette.Brass, Metal);
            });
        }

        e.Floor(960, 0xA86838);
        foreach (float x in gaps)
        {
            e.Put(x - 8, 975, 1, () => e.Present(e.Between(92, 112), e.Between(120, 190), e.Pick(Palette.Bright)));
        }

        Rgb[] coats = [0x208850, 0xF4ECDC, 0xD82428, 0x2878D0, 0x8838A0];
        // Runs from the outer pair inwards, so that the middle soldier, the largest, is painted
        // last and overlaps his neighbours.
        foreach (int i in (int[])[0, 4, 1, 3, 2])
        {
            // Size falls by 0.07 per step from the middle: 1.42, then 1.35, then 1.28. The second
            // colour is the coat two places on, wrapping round, so soldier 4 takes coats[1] and no
            // one wears a single colour twice.
            e.Put(160 + i * 295, 1030, 1.42f - Abs(i - 2) * 0.07f, () => Soldier(e, coats[i], coats[(i + 2) % 5], i));
        }

        e.Evergreens(Line(70, -20, 90, 300, 40, 750, -20, 1200, 40, 1520, 90) + Box(-20, 1066, 1540, 40));
        e.Along(Curve(-20, 110, 300, 60, 750, 5, 1200, 60, 1520, 110), 60, _ => e.Sparkle(e.Spread(25), 0, 20, Palette.Candlelight));
    }

    /// <summary>
    /// Expects a kind from 0 to 4: even kinds wear a crown, odd ones a tall plumed hat. Parts are
    /// painted so that later ones hide the joints of earlier ones, and reordering them would bare
    /// those joints.
    /// </summary>
    private static void Soldier(Easel e, Rgb coat, Rgb second, int kind)
    {
        var lacquer = Glossy with { Gloss = 0.5f, Lift = 8 };
        Rgb skin = 0xF8C8A0;
        e.Fill(Box(-88, -36, 176, 36, 6), Prints.Chevrons(7, second, Palette.Brass), lacquer.Barrel(92));
        // Legs, boots and arms are given for the right side only and repeated on the left. They
        // come before the coat, which covers their inner ends.
        e.BothSides(() =>
        {
            e.Fill(Box(6, -220, 46, 110, 8), second, lacquer, () => e.Dab(44, -220, 44, -110, 6, Palette.Brass));
            e.Fill(Box(4, -126, 50, 88, 8) + Oval(32, -46, 32, 13), 0x282430, lacquer);
            e.Fill(Box(2, -130, 54, 12, 5), Palette.Brass, Metal);
            e.Fill(Box(62, -378, 34, 142, 14), coat, lacquer, () => e.Fill(Box(60, -266, 40, 26), Ink.Stripes(6, 0, Palette.Brass, second)));
            e.Ball(79, -224, 18, skin, lacquer);
        });
        // The belt is 140 wide while the coat is at most 132, so these trimmings rely on being
        // painted inside the coat's own shape.
        e.Fill(Turned(66, 196, 56, 244, 62, 320, 62, 376, 30, 392), coat, lacquer, () =>
        {
            e.Fill(Poly(-40, -390, 40, -390, 22, -250, -22, -250), second);
            e.Fill(Box(-70, -256, 140, 24), 0x282430);
            e.Fill(Box(-70, -206, 140, 7), Palette.Brass);
        });
        e.Fill(Box(-15, -257, 30, 26, 4).Edge(6), Palette.Brass, Metal);
        for (int i = 0; i < 3; i++)
        {
            // The braid narrows with the chest: half-widths of 34, 31 and 28 at heights -326, -302
            // and -278, its middle hanging 8 lower.
            e.Fill(Line(4, -34 + i * 3, -326 + i * 24, 0, -318 + i * 24, 34 - i * 3, -326 + i * 24), Palette.Brass, Metal.Lifted(1));
            e.BothSides(() => e.Ball(35 - i * 3, -326 + i * 24, 6.5f, Palette.Brass, Metal));
        }

        // The side hair goes on before the head, which hides the inner part and leaves a fringe at
        // either side.
        e.BothSides(() =>
        {
            e.Fill(Box(54, -376, 50, 26), Ink.Stripes(3, 90, 0xF8D060, 0xA87020), Paper);
            e.Fill(Oval(78, -380, 28, 11), Palette.Brass, Metal);
            Hair(e, Oval(52, -440, 20, 50));
        });
        e.Fill(Box(-50, -496, 100, 112, 18), skin, lacquer with { Gloss = 0.25f });
        // The beard must follow the head and precede the mouth, since it lies over the chin and
        // the teeth lie over it.
        Hair(e, Poly(-23, -400, 23, -400, 18, -360, 0, -338, -18, -360));
        e.Fill(Box(-22, -420, 44, 20, 3), Ink.Stripes(3.7f, 90, 0xFFFFFF, 0xFFFFFF, 0x808088), Sunk(2));
        e.Fill(Box(-22, -420, 44, 20, 3).Edge(3) + Box(-22, -411, 44, 2), 0xB82028);
        e.BothSides(() =>
        {
            e.Fill(Circle(34, -436, 11), 0xF06060, Faint(0.8f, 2));
            e.Fill(Oval(21, -462, 12, 10), 0xFFFFFF);
            e.Fill(Taper([9, 10, 2], 0, -428, 22, -423, 42, -434) + Taper([3, 6, 1], 9, -476, 22, -481, 36, -475), Palette.Soot, Paper.Lifted(1));
        });
        e.Eye(-21, -462, 6.5f, 0x3888D8);
        e.Eye(21, -462, 6.5f, 0x3888D8);
        e.Fill(Petal(30, 18).Moved(0, -462, 1, 180), 0xF8A888, Soft.Lifted(3));
        if (kind % 2 == 0)
        {
            e.Fill(Turned(52, 488, 60, 560, 40, 588, 0, 596), kind == 2 ? 0x282430 : coat, lacquer);
            e.Fill(Outline("M-54-488L-68-556L-40-526L-26-566L0-530L26-566L40-526L68-556L54-488z"), Palette.Brass, Metal with { Rounding = 5 });
            // Steps of five through eight colours do not repeat within eight jewels: 0, 5, 2, 7
            // and so on.
            e.Put(-50, -505, 1, () => e.Row(100, 25, 1, i => e.Ball(0, 0, 8, Palette.Bright[i * 5 % 8])));
            e.Ball(0, -604, 12, Palette.Brass, Metal);
        }
        else
        {
            // The feather comes before the hat, whose top at -596 hides its foot at -580.
            e.Put(0, -580, 1, () => e.Feather(66, 34, second, second.Pale(0.5f)));
            e.Fill(Poly(-52, -490, -60, -596, 60, -596, 52, -490), second, lacquer.Barrel(62));
            e.Fill(Star(8, 25, 14).Moved(0, -556) + Line(5, -54, -540, 0, -512, 54, -540) + Box(-61, -600, 122, 9, 3), Palette.Brass, Metal);
            e.Fill(Oval(0, -492, 58, 9), 0x282430, lacquer.Lifted(4));
        }
    }

    private static void Hair(Easel e, Shape shape)
    {
        e.Fill(shape, 0xF8F4F0, Soft.Lifted(3));
        // The angle leans with distance from the middle, 170 at x = 50 and 190 at x = -50, so the
        // strands fan out instead of hanging parallel.
        e.Fur(shape, 14, p => 180 - p.X * 0.2f, 0.12f, 2);
    }
}
