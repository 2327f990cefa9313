/*
 * Paints seven snow globes on two shelves, four above and three larger ones below. Draw sets out
 * greenery, board and globes shelf by shelf, and one counter running through both tells Globe
 * which scene, sky and stand to use. Globe paints the world inside the glass, then the reflections
 * and the stand over it; TrimmedTree is one of the scenes.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Little winter worlds under glass, on two shelves dressed with fir.</summary>
internal sealed class SnowGlobes() : Drawing("winter_2", "Snow globes")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(750, 500, 950, 0xC83838, 0x701828).Woven());
        e.Strew(Sheet, 110, 0.7f, () => e.Fill(e.Snowflake(3), 0xF8D8A0, Faint(0.55f)));
        int count = 0;
        foreach (var (y, spacing, scale) in (ReadOnlySpan<(float, float, float)>)[(465, 375, 1.6f), (1025, 500, 2.02f)])
        {
            e.Evergreens(Box(-20, y - 60, 1540, 60));
            e.Fill(Box(-20, y - 4, 1540, 36), Ink.Wood(0xD8A868), Plank.Lifted(16));
            // A length of 1500 at spacings of 375 and 500 makes 4 + 3 globes, so the counter runs
            // from 0 to 6 and just fits the seven scenes. Another globe would need another scene,
            // or the index runs out of range.
            e.Put(0, y, 1, () => e.Row(1500, spacing, scale, _ => Globe(e, count++)));
        }
    }

    private static void Globe(Easel e, int kind)
    {
        Rgb sky = ((Rgb[])[0x2858B8, 0x7848B0, 0x1888A8])[kind % 3];
        e.Ball(0, -148, 102, Ink.Down(-250, -90, sky.Dark(0.4f), sky, sky.Pale(0.7f)), Glossy with { Depth = 0.5f, Lift = 12, Gloss = 0 }, () =>
        {
            // Moves the origin to the ground inside the glass until the callback ends. The snow
            // circle at -52 is thereby centred on -148, like the ball.
            using var ground = e.At(0, -96);
            foreach (float x in (float[])[-76, 74, -50, 52])
            {
                e.Put(x, -6, e.Between(0.5f, 0.75f), () => e.Fir(0x388868));
            }

            // The snow is 130 to either side while the ball is 102, so it relies on being painted
            // inside the glass.
            e.Fill(Oval(0, 26, 130, 38), Ink.Down(-10, 50, 0xFFFFFF, 0xB8CCF0).Gritty(0.05f));
            Action[] scenes =
            [
                () => e.Castle(0xF8E8D8, 0xE05888), () => e.Owl(0xD8D0C8), () => e.Put(0, 0, 0.26f, e.Fox), e.Locomotive,
                () => e.Cottage(0xE84838, 0xF0F4FC, 0x208850), () => TrimmedTree(e), () => e.Put(4, 0, 0.9f, () => e.Songbird(Plumage.Robin)),
            ];
            e.Put(0, 6, kind == 1 ? 0.8f : 1, scenes[kind]);
            e.Snowfall(Circle(0, -52, 100), 17);
        });
        e.Fill(Ring(0, -148, 100, 4), 0xFFFFFF, Faint(0.5f, 1));
        e.Fill(Sector(80, 91, -72, -22).Moved(0, -148) + Sector(86, 91, 100, 135).Moved(0, -148), 0xFFFFFF, Faint(0.6f, 1.2f));
        // The stand reaches up to -64 and the ball down to -46, so painting the stand later seats
        // the glass in it.
        e.Fill(Turned(84, 0, 80, 20, 68, 50, 66, 64), e.Print(Palette.Bright[(kind * 3 + 4) % 8], 20), Glossy.Lifted(6).Barrel(88));
        e.Fill(Box(-71, -68, 142, 10, 5) + Box(-88, -10, 176, 10, 5), Palette.Brass, Metal);
    }

    private static void TrimmedTree(Easel e)
    {
        // The larger scale holds for tree, baubles and star alike and ends with the method.
        using var size = e.At(0, 8, 1.35f);
        e.Fir(0x309848);
        e.Strew(Poly(-24, -14, 0, -88, 24, -14), 10, 1, () => e.Ball(0, 0, 2.8f, e.Pick(Palette.Bright), Glossy.Lifted(1)));
        e.Sparkle(0, -100, 16, Palette.Candlelight);
    }
}
