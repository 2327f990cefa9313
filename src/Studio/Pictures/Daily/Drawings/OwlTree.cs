/*
 * Paints an oak full of owls against a moonlit sky, from back to front. Sky, moon and firs come
 * first, then the boughs, then the trunk, which covers the boughs' thick ends. Leaves are strewn
 * before the perched owls so that none hides a face, and the sparkles go on top of everything.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A parliament of owls in an old oak, before the full moon.</summary>
internal sealed class OwlTree() : DailyDrawing(2, "The owl tree")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(1000, 330, 1200, 0x68A8D8, 0x3050A8, 0x382878, 0x581C68).Mottled(0.3f, 60));
        e.Starfield(Sheet, 19);
        e.Glow(1000, 330, 480, 0xFFF0C0, 0.6f);
        e.Ball(1000, 330, 240, Ink.Wash(70, 0xE0C080, 0xFFF0C0, 0xFFFCE8).Mottled(0.12f, 12), Flat);
        e.Plant(Box(-40, 1040, 1580, 120), 60, 2.6f, () => e.Fir(e.Pick<Rgb>([0x186070, 0x205880, 0x287868])));
        e.Bough([110, 60, 20], 260, 640, 600, 540, 1000, 520, 1460, 440);
        e.Bough([120, 70, 26], 260, 1020, 640, 950, 1050, 930, 1520, 860);
        e.Bough([80, 44, 14], 260, 260, 520, 130, 860, 50, 1300, 20);
        e.Fill(Taper([420, 320, 300, 330], 200, 1140, 240, 800, 230, 400, 180, -60), Woods.Bark(0x7A5238), Soft.Lifted(16).Rough(0.3f, 14));
        // The hollow's owl is drawn as part of this fill, standing at y 650, the bottom of the
        // oval. The bark ring that follows is slightly larger and covers the edge of the opening.
        e.Fill(Oval(235, 500, 112, 150), Ink.Around(235, 540, 160, 0xF0A040, 0x502418), Sunk(22), () => e.Put(235, 650, 1.55f, () => e.Owl(0xD8B890)));
        e.Fill(Oval(235, 500, 116, 154).Edge(24), Woods.Bark(0x9A6A44), Soft.Rough(0.3f, 9));
        e.Vine(Curve(60, 1100, 150, 900, 330, 780, 390, 640), 0x38885C, 66);
        e.Vine(Curve(70, 420, 150, 290, 330, 220), 0x38885C, 60);
        // Leaves gather along the top, at the bough ends and in thin bands below the two lower
        // boughs.
        var crown = Box(-20, -30, 1540, 100) + Oval(560, 130, 210, 80) + Oval(1440, 470, 130, 130) + Oval(1460, 850, 120, 150) + Oval(1450, 90, 190, 130)
            + Oval(950, 590, 330, 24) + Oval(900, 1020, 460, 40);
        e.Strew(crown, 30, 0.72f, () => e.VeinedLeaf(e.Vary(e.Pick<Rgb>([0xE8A030, 0xD86828, 0x58A060, 0x289088])), 56));
        // Each x and y is a perch just above a bough's centre line: three owls sit on the middle
        // bough and four on the lowest. Moving a bough means moving its owls.
        foreach (var (x, y, scale, colour) in (ReadOnlySpan<(float, float, float, Rgb)>)
            [(650, 512, 1.9f, 0x8890A8), (970, 500, 2.4f, 0xA86030), (1220, 470, 1.3f, 0xC89050), (560, 925, 1.35f, 0xE8D8C0), (780, 912, 1.85f, 0xC07838),
                (990, 908, 1.1f, 0x9878A0), (1200, 885, 1.7f, 0x786050)])
        {
            e.Put(x, y, scale, () => e.Owl(colour), e.Spread(5));
        }

        foreach (var place in e.Scatter(Box(420, 560, 1060, 500), 150))
        {
            e.Sparkle(place.X, place.Y, 10, 0xFFE880);
        }
    }
}
