/*
 * Paints ten table surfaces and saves each twice, as a full background and as a darker strip for
 * the tray. Write runs through a list of painters, where the position gives both the easel's seed
 * and the file number. Pool supplies the soft light that they share. Most patterned painters draw
 * in strong contrast first and then blend the whole sheet towards their pool, which calms the
 * pattern and evens out the light.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The ten tables. They stay calm and low in contrast, so that pieces stand out on them.</summary>
internal static class Backgrounds
{
    public static void Write()
    {
        // Moving an entry changes its file name and its random pattern, since both come from the
        // index.
        Action<Easel>[] tables =
        [
            e => e.Fill(Sheet, Pool(0x3A7480, 0x265665).Woven(0.035f, 1.6f)),
            Wood,
            e => e.Fill(Sheet, Pool(0x6E9C63, 0x43713F).Mottled(0.07f, 2.5f)),
            e => e.Fill(Sheet, Pool(0x5A5F86, 0x343A60).Mottled(0.025f, 30).Mottled(0.04f, 2)),
            e => e.Fill(Sheet, Pool(0xEADDC3, 0xCDB88E).Woven(0.05f, 2)),
            Stars,
            Leaves,
            Tiles,
            Velvet,
            Fans,
        ];
        foreach (var (index, draw) in tables.Index())
        {
            var e = new Easel(index);
            draw(e);
            Save(e, $"bg{index + 1}.jpg", 1200);
            // Retouching changes the easel's own picture, so the full background has to be saved
            // first. Blue is dimmed least, which makes the tray slightly cooler.
            e.Retouch(Sheet, (_, colour) => colour * new Rgb(0.6f, 0.62f, 0.66f));
            Save(e, $"bg{index + 1}_tray.jpg", 320);
        }
    }

    private static void Save(Easel e, string name, int height)
    {
        using var full = e.ToBitmap();
        using var fitted = PictureFiles.Shrink(full, 1920, height);
        PictureFiles.SaveJpeg(fitted, PictureFiles.PathOf("Backgrounds", name), 84);
    }

    /// <summary>
    /// The centre of the light lies up and to the left of the sheet's middle, and the colour
    /// darkens towards the far corners.
    /// </summary>
    private static Ink Pool(Rgb light, Rgb colour) => Ink.Around(675, 455, 1300, light, colour, colour.Dark(0.3f));

    private static void Wood(Easel e)
    {
        var pool = Pool(0xC99A63, 0x9C6B3C);
        e.Fill(Sheet, 0x6A4526);
        for (int plank = 0; plank < 7; plank++)
        {
            var grain = Ink.Wood(0xB5824E, false, plank);
            // Planks are 168.5 tall but 170 apart, so the dark ground shows through as a seam of
            // 1.5.
            e.Fill(Box(-20, plank * 170 - 50, 1540, 168.5f), new Ink(p => pool.At(p).To(grain.At(p * 1.4f), 0.45f)), Paper.Lifted(0));
        }
    }

    private static void Stars(Easel e)
    {
        e.Fill(Sheet, Pool(0x2A3F78, 0x18244E).Mottled(0.14f, 240));
        // About one in seven is a crescent, cut from a disc by a smaller one set off to the side.
        e.Strew(Sheet, 88, 1, () => e.Fill(e.Chance(0.14f) ? Circle(0, 0, 13) - Circle(6, -3, 11) : Star(5, 8, 3.6f), 0xE8CC84, Faint(0.36f)));
        e.Strew(Sheet, 30, 1, () => e.Dot(0, 0, 1.1f, 0xCCDDFF, 0.3f));
    }

    private static void Leaves(Easel e)
    {
        var pool = Pool(0x2F6B58, 0x1C4A40);
        e.Fill(Sheet, pool);
        foreach (var (place, radius) in e.Pack(Sheet, 80, 30))
        {
            using (e.At(place, radius / 44, e.Spread(180)))
            using (e.At(0, 52))
            {
                e.Frond(0x5C9C74, 30, 9);
            }
        }

        // Only 32 percent of the drawn contrast remains after this blend.
        e.Retouch(Sheet, (p, colour) => colour.To(pool.At(p), 0.68f));
    }

    private static void Velvet(Easel e)
    {
        var pool = Pool(0x5E3C8C, 0x3A2262);
        e.Fill(Sheet, 0x24123F);
        for (int i = 0; i < 11 * 16; i++)
        {
            // Odd rows shift by half the pitch of 160, so the squares, turned by 45 degrees,
            // interlock as diamonds. The stud at a square's corner lands about 80 above its
            // centre, where four of them meet.
            using var place = e.At(i % 11 * 160 + i / 11 % 2 * 80 - 50, i / 11 * 80 - 60, 1, 45);
            e.Fill(Box(-55, -55, 110, 110, 14), Ink.Around(-14, 0, 90, 0x8A62BE, 0x4A2C7A), Plank);
            e.Dot(-56.5f, -56.5f, 6, 0xFFD98A, 1);
        }

        e.Retouch(Sheet, (p, colour) => colour.To(pool.At(p), 0.66f));
    }

    private static void Fans(Easel e)
    {
        var pool = Pool(0x2C3A46, 0x18222C);
        e.Fill(Sheet, pool);
        for (int i = 0; i < 12 * 18; i++)
        {
            // Discs are 144 wide and rows only 72 apart, so each row hides the lower half of the
            // one above and leaves overlapping scales.
            using var place = e.At(i % 12 * 144 + i / 12 % 2 * 72 - 42, i / 12 * 72 - 72);
            e.Fill(Circle(0, 0, 72), 0x1E2A35);
            e.Fill(Ring(0, 0, 71, 2.6f) + Ring(0, 0, 52, 1.6f) + Ring(0, 0, 33, 1.6f) + Circle(0, -8, 5), 0xE2B65C);
        }

        e.Retouch(Sheet, (p, colour) => colour.To(pool.At(p), 0.74f));
    }

    private static void Tiles(Easel e)
    {
        var pool = Pool(0x7C3446, 0x561F34);
        e.Fill(Sheet, 0x30101E);
        for (int i = 0; i < 13 * 9; i++)
        {
            using var place = e.At(i % 13 * 120 + 30, i / 13 * 120 + 60);
            e.Fill(Box(-59, -59, 118, 118, 4), e.Vary(0x70293E, 0.08f), Plank, () =>
            {
                e.Around(8, petal => e.Fill(Leaf(petal % 2 == 0 ? 34 : 46, 16), 0xC98A6A));
                // The rings are centred on the corner of the 120 pitch, so four neighbouring tiles
                // complete each circle.
                e.Around(4, _ => e.Fill(Ring(60, 60, 28, 3) + Circle(60, 60, 12), 0xC98A6A));
            });
        }

        e.Retouch(Sheet, (p, colour) => colour.To(pool.At(p), 0.78f));
    }
}
