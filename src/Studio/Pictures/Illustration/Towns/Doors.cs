/*
 * Fills a sheet with a grid of ten house fronts, each drawn around the centre of its cell. The
 * cell number alone settles wall, paint, door shape and ornaments through remainders and lookup
 * tables. Draw paints the wall and, inside its callback, plinth, door, step, plants and cat in
 * that order, and calls Door for the door itself.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Ten painted doors, each in its own wall and with its own flowers.</summary>
internal sealed class Doors() : Drawing("towns_7", "Doors of the old town")
{
    protected override void Draw(Easel e) => e.Grid(SKRect.Create(0, 0, 1500, 1080), 5, 2, i =>
    {
        // Five columns by two rows give i from 0 to 9, so this table and the next each need ten
        // entries.
        Rgb wall = ((Rgb[])[0xF4C860, 0xE8E0D0, 0xC06848, 0x88C0C8, 0xF0A8A0, 0x6890C8, 0xF09850, 0xB8C890, 0xD8C0A0, 0xB898C8])[i];
        var paint = Palette.Bright[((int[])[5, 0, 4, 1, 3, 2, 4, 6, 0, 2])[i]];
        e.Fill(Arranging.Slab(150, 270), i % 3 == 1 ? Houses.Stonework(wall, 34) : ((Ink)wall).Mottled(0.16f, 30).Gritty(0.05f), Sunk(3), () =>
        {
            if (i is 2 or 8)
            {
                e.Bricks(Arranging.Slab(150, 270), wall, 22);
            }

            e.Fill(Box(-160, 232, 320, 40), Houses.Stonework(0xA89C90, 16));
            Door(e, i, paint);
            e.Fill(Box(-112, 214, 224, 24, 3), ((Ink)0xD8CCB8).Gritty(0.12f), Plank);
            // Gives -1 for even cells and 1 for odd ones, so climbers change sides from door to
            // door. Stone walls, where i % 3 is 1, get bunting instead.
            float side = i % 2 * 2 - 1;
            if (i % 3 != 1)
            {
                e.Vine(Curve(side * 128, 230, side * 136, 0, side * 110, -190, 0, -244), 0x4C9440, 38);
                e.FlowerBed(Line(56, side * 134, -90, side * 100, -200, -side * 30, -240), 38, [Palette.Blossoms[i * 3 % 8], Palette.Blossoms[i * 3 % 8].Pale(0.4f)]);
            }
            else
            {
                e.Bunting(Curve(-160, -256, 0, -232, 160, -256), 32);
            }

            e.BothSides(() => e.Put(116, 256, 0.85f, () => e.PottedPlant(e.Roll(6))));
            if (i is 3 or 6)
            {
                e.Put(10, 240, 0.42f, () => e.Cat(i == 3 ? 0x9CA0AC : 0xF8E8D0, 0x6C605E, 0xF8F4EC, 0xF0B428));
            }
        });
    });

    private static void Door(Easel e, int kind, Rgb paint)
    {
        // All three shapes end at y = 216, so the doorstep and panels fit whichever is chosen.
        var opening = (kind % 4) switch
        {
            1 => Box(-80, -170, 160, 386),
            3 => Outline("M-80 216V-80Q-80-150 0-190Q80-150 80-80V216z"),
            _ => Arch(-80, -180, 160, 396),
        };
        e.Fill(opening.Edge(40), kind % 2 == 0 ? ((Ink)Palette.Cream).Gritty(0.08f) : Prints.Links(20, 0xF8F4E8, kind % 4 == 1 ? 0x2858A8 : 0xC84828), Plank);
        var wood = Ink.Wood(paint, true, kind);
        e.Fill(opening, wood, Sunk(9), () =>
        {
            if (kind % 4 == 3)
            {
                e.Boards(Box(-80, -200, 160, 420), paint, 27, true);
                foreach (float y in (float[])[-70, 150])
                {
                    e.Fill(Taper([16, 9, 5], -80, y, 30, y) + Ring(22, y - 12, 10, 4) + Ring(22, y + 12, 10, 4), 0x303038, Enamel);
                }

                e.Casement(Circle(0, -122, 24), 0xF8C860, 0x303038, 5);
                // Leaves only this callback: the plank door skips the fanlight and panels, but
                // still gets the knocker and knob drawn after the fill.
                return;
            }

            e.Put(0, -96, 1, () =>
            {
                // Six panes of 30 degrees each make the half circle from -90 to 90.
                for (int i = 0; i < 6; i++)
                {
                    e.Pane(Sector(0, 120, i * 30 - 90, i * 30 - 60), kind % 2 == 0 ? Palette.Bright[(i + kind) % 8].Pale(0.3f) : 0x88C8E8, 3);
                }

                e.Pane(Sector(0, 26, -90, 90), 0xFCD860, 3);
            });
            e.Fill(Box(-80, -98, 160, 12), Palette.Cream, Paper);
            // Even kinds have two rows of panels with half height 58, odd ones three rows with 36,
            // to suit cells 143 or about 95 high.
            e.Grid(SKRect.Create(-72, -78, 144, 286), 2, 2 + kind % 2, _ =>
            {
                float down = kind % 2 == 0 ? 58 : 36;
                e.Fill(Arranging.Slab(27, down, 3), wood, Sunk(4));
                e.Fill(Arranging.Slab(18, down - 9, 2), wood, Enamel.Lifted(2));
            });
        });
        e.Fill(Ring(0, 6, 14, 5) + Circle(0, -9, 8) + Box(-22, 58, 44, 13, 3), Palette.Brass, Metal);
        e.Ball(64, 66, 8, Palette.Brass, Metal);
    }
}
