/*
 * Draws the fittings of a room, from the floor and rug to shelves, drawers, a chair and curtains.
 * Floor and Shelves share one vanishing point, so boards and compartments recede towards the same
 * spot and must be drawn in the picture's own coordinates. Shelves and WallShelf move the origin
 * to a shelf and hand over to a callback that stocks it, and Row can be used there to space things
 * along the width. Fronts are painted after what stands behind them, so the order of the fills
 * matters.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The fittings of a room.</summary>
internal static class Furniture
{
    private static readonly Vector2 VanishingPoint = new(750, 440);

    /// <summary>Floorboards running away from the viewer, with a skirting board where they meet the wall.</summary>
    public static void Floor(this Easel e, float top, Rgb colour)
    {
        var grain = Ink.Wood(colour, true);
        e.Fill(Box(-20, top, 1540, 1100 - top), new Ink(p =>
        {
            // Turns a height on the picture into depth: 2 at y = 740 and 1 at y = 1040, so a board
            // 110 wide covers 55 units at the first and 110 at the second. It divides by the
            // distance below the vanishing point, so top must be greater than 440.
            float distance = 600 / (p.Y - VanishingPoint.Y);
            float across = (p.X - VanishingPoint.X) * distance;
            float board = MathF.Floor(across / 110);
            // The board number shifts the grain and picks the tone, so neighbouring boards look
            // like separate pieces of wood.
            var wood = grain.At(new Vector2(across, distance * 1300 + board * 777)).Tone(0.2f * Hash((int)board, 3) - 0.1f);
            return wood.Dark(0.8f * Step(0.465f, 0.49f, Abs(Fraction(across / 110) - 0.5f)) + 0.5f * Step(top + 60, top, p.Y));
        }));
        // Reaches 2 units below top, so that no seam shows between wall and floor.
        e.Fill(Box(-20, top - 30, 1540, 32), Ink.Wood(colour.Dark(0.3f)), Plank);
    }

    /// <summary>A braided oval rug lying on the floor.</summary>
    public static void RagRug(this Easel e, float x, float y, float across, float down, params Rgb[] colours)
    {
        e.Fill(Oval(x, y, across, down), colours[0].Dark(0.6f), Flat.Lifted(5));
        // The rings lie 19 units apart, and the test keeps share above zero. With across at 190
        // there are ten, shrinking from 1 to 0.1. At least one colour must be given, since the
        // first is read before the loop.
        for (int ring = 0; ring * 19 < across; ring++)
        {
            float share = 1 - ring * 19 / across;
            foreach (var (index, (place, degrees, _)) in Oval(x, y, across * share, down * share).Walk(6).Index())
            {
                var twist = Heading(degrees + 30) * 6;
                // Two rings in a row share a main colour, and every third stitch takes the next
                // one. With three colours, ring 4 uses colour 2 with stitches of colour 0.
                e.Thread(place - twist, place + twist, 6, e.Vary(colours[(ring / 2 + (index % 3 == 0 ? 1 : 0)) % colours.Length]));
            }
        }
    }

    /// <summary>An open case whose compartments are seen in perspective. Each is stocked from its row and width, with the origin at its lower left.</summary>
    public static void Shelves(this Easel e, SKRect box, int rows, Rgb wood, Ink back, Action<int, float> stock)
    {
        const float board = 17;
        e.Fill(Box(box.Left, box.Top, box.Width, box.Height, 3), Ink.Wood(wood, true), Plank.Lifted(16));
        // Takes off one board for the top, so each row holds an opening and the board under it. A
        // case 357 high with 4 rows gives a pitch of 85 and openings of 68, and the last board
        // ends exactly at the bottom. The pitch must exceed 17 for an opening to remain.
        float pitch = (box.Height - board) / rows;
        for (int row = 0; row < rows; row++)
        {
            var front = SKRect.Create(box.Left + board, box.Top + board + row * pitch, box.Width - 2 * board, pitch - board);
            e.Fill(Box(front.Left, front.Top, front.Width, front.Height), back, Sunk(11), () =>
            {
                // The corners run clockwise from the upper left, so side 0 is the ceiling, 1 and 3
                // are the walls and 2 is the floor, which alone keeps the full wood colour.
                Vector2[] corners = [new(front.Left, front.Top), new(front.Right, front.Top), new(front.Right, front.Bottom),
                    new(front.Left, front.Bottom)];
                for (int side = 0; side < 4; side++)
                {
                    var (from, to) = (corners[side], corners[(side + 1) % 4]);
                    var face = Poly([from, to, Vector2.Lerp(to, VanishingPoint, 0.055f), Vector2.Lerp(from, VanishingPoint, 0.055f)]);
                    e.Fill(face, Ink.Wood(side == 2 ? wood : wood.Dark(0.4f), side % 2 == 1));
                }

                // Below eye level the floor of a compartment is visible, so things stand a little
                // up on it: 6 units when the opening ends at y = 840. Above eye level they sink by
                // up to 1 unit, which the board drawn afterwards hides.
                using (e.At(front.Left, front.Bottom - Math.Clamp((front.Bottom - VanishingPoint.Y) * 0.015f, -1, 8)))
                {
                    stock(row, front.Width);
                }
            });
            e.Fill(Box(box.Left + 4, front.Bottom, box.Width - 8, board), Ink.Wood(wood.Tone(0.08f), false, row), Plank.Lifted(4));
        }
    }

    /// <summary>A board on two brackets, stocked with the origin at its left end.</summary>
    public static void WallShelf(this Easel e, float left, float y, float width, Rgb wood, Action stock)
    {
        using var place = e.At(left, y);
        // The brackets are 16 wide, so they overlap on a shelf narrower than 90.
        foreach (float x in (float[])[30, width - 44])
        {
            e.Fill(Outline($"M{x} 10h16v34q-8 22-16 0z"), Ink.Wood(wood.Dark(0.2f), true), Plank);
        }

        stock();
        // Comes after the stock and starts 2 units above the origin, so the front edge covers the
        // feet of what stands there.
        e.Fill(Box(0, -2, width, 18, 3), Ink.Wood(wood, false, y), Plank.Lifted(15));
    }

    /// <summary>Stands things side by side along a shelf, about this far apart.</summary>
    public static void Row(this Easel e, float width, float spacing, float scale, Action<int> draw)
    {
        // Rounds to a whole number of things and then divides the width evenly: 500 at a spacing
        // of 120 gives 4, placed 125 apart. A narrow shelf still gets one.
        int count = Math.Max(1, (int)Round(width / spacing));
        for (int i = 0; i < count; i++)
        {
            using (e.At(width * (i + 0.5f) / count + e.Spread(spacing * 0.05f), 0, scale * e.Between(0.9f, 1.06f)))
            {
                draw(i);
            }
        }
    }

    /// <summary>Drawers side by side, each with a brass knob.</summary>
    public static void Drawers(this Easel e, SKRect box, int columns, int rows, Func<Rgb> colour)
    {
        float width = box.Width / columns;
        float height = box.Height / rows;
        for (int i = 0; i < columns * rows; i++)
        {
            using var place = e.At(box.Left + (i % columns + 0.5f) * width, box.Top + (i / columns + 0.5f) * height);
            // Asks for a colour once per drawer, so the caller can vary them, and reuses the ink
            // so that front and panel match. Drawers must be over 32 units each way for the panel
            // to have any size.
            var wood = Ink.Wood(colour(), false, i);
            e.Fill(Box(5 - width / 2, 5 - height / 2, width - 10, height - 10, 4), wood, Plank.Lifted(4));
            e.Fill(Box(16 - width / 2, 16 - height / 2, width - 32, height - 32, 3), wood, Sunk(3));
            e.Ball(0, 0, 10, Palette.Brass, Metal.Lifted(6));
        }
    }

    /// <summary>A buttoned wing chair about 430 units high.</summary>
    public static void Armchair(this Easel e, Rgb colour)
    {
        var velvet = ((Ink)colour).Mottled(0.1f, 30).Woven(0.06f, 2);
        e.Shade(Oval(20, -6, 230, 30), 0.9f, 12);
        e.Fill(Outline("M-140-150L-150-370Q-140-430 0-436Q140-430 150-370L140-150z"), velvet, Cushion with { Rounding = 26, Lift = 20 }, () =>
        {
            for (int i = 0; i < 63; i++)
            {
                // Nine rows of seven, with odd rows shifted by half a step: i = 10 is column 3 of
                // row 1, at x = 30 and y = -420. The diamonds overlap by a unit or so, and the
                // grid overruns the back so that no edge is left bare.
                var place = new Vector2(i % 7 * 60 - 180 + i / 7 % 2 * 30, i / 7 * 40 - 460);
                e.Fill(Poly(0, -41, 31, 0, 0, 41, -31, 0).Moved(place.X, place.Y), velvet, Soft with { Lift = 0, Depth = 0.55f });
                // Sits on the upper tip of its diamond, out of reach of the diamonds drawn later.
                e.Ball(place.X, place.Y - 40, 5, colour.Dark(0.5f), Soft.Lifted(1));
            }
        });
        e.BothSides(() =>
        {
            e.Fill(Turned(7, 0, 9, 16, 16, 32, 12, 50).Moved(140, 0), Ink.Wood(0x6A3C20, true), Glossy);
            e.Fill(Blob(122, -390, 164, -396, 184, -330, 164, -220, 124, -200), velvet, Soft.Lifted(8));
        });
        e.Fill(Box(-160, -104, 320, 62, 14), velvet, Cushion);
        e.Fill(Outline("M-112-186H112L138-140Q142-98 110-98H-110Q-142-98-138-140z"),
            Ink.Down(-150, -135, colour.Tone(0.2f), colour).Woven(0.06f, 2), Cushion);
        e.BothSides(() =>
        {
            var arm = Circle(166, -200, 44) + Box(124, -200, 62, 158, 12);
            e.Fill(arm, velvet, Cushion with { Rounding = 12 });
            foreach (var (place, _, _) in (Circle(166, -200, 29) + Box(138, -200, 34, 144, 8)).Walk(13))
            {
                e.Ball(place.X, place.Y, 3.4f, Palette.Brass, Glossy.Lifted(1));
            }
        });
    }

    /// <summary>Cloth hanging in folds that gather towards a point.</summary>
    public static void Curtain(this Easel e, Shape shape, Ink cloth, Vector2 gather)
    {
        var folds = Cushion with
        {
            Rounding = 6,
            Lift = 12,
            Slope = p => new Vector2(0.7f * Sin((p.X - gather.X) / (Abs(p.Y - gather.Y) + 260) * 52), 0),
        };
        e.Fill(shape, cloth.Woven(0.06f), folds);
    }
}
