using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A tiered cake with candles among cupcakes, a teapot, presents and bunting.</summary>
internal sealed class TeaParty() : WorldPainting("treats_2", "The birthday table")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 11.5f, -25), V(0, 4.7f, 0), 47);
        w.Weather = Bakery.WindowLight with { Sun = (-150, 38) };
        w.Level(0, Bakery.Gingham(0x58A8E0, 0.8f), 400);
        w.Box(V(0, 0, 9), 60, 30, 1, Substances.Patterned(Wallpaper));
        Outdoors.Bunting(w, V(-15, 14.2f, 8), V(0, 14.4f, 8), 2.2f, 1.6f);
        Outdoors.Bunting(w, V(0, 14.4f, 8), V(15, 14.2f, 8), 2.2f, 1.6f);

        Model strawberry = Fruit.Strawberry(), cherry = Fruit.Cherry(),
            raspberry = Fruit.Raspberry(0xE82048), blueberry = Fruit.Blueberry();
        w.Put(Bakery.Stand(0x48C0B0), V(0, 0, 2), 4.6f);
        AddTier(w, V(0, 2.3f, 2), 3.7f, 0xF888B0, Bakery.Chocolate, strawberry);
        AddTier(w, V(0, 4.7f, 2), 2.6f, 0xFFD868, Substances.Paint(0xE83868, 0.7f), blueberry);
        AddTier(w, V(0, 7.1f, 2), 1.6f, 0x88D8C8, Bakery.Cream, raspberry);
        foreach (var turn in Steps(6))
        {
            var (foot, wax) = (V(0, 9.5f, 2) + Around(turn + 0.04f, 0.8f), Cycle(Substances.Brights, turn * 8));
            w.Rod(foot, foot + Up(1.4f), 0.09f, Substances.Patterned(s => Fract(s.U + s.V * 5) < 0.5f ? wax : 0xFFFFFF));
            w.Turned(foot + Up(1.4f), Substances.Glowing(0xFF7008, 1.2f), [(0, 0), (0.12f, 0.15f), (0, 0.55f)]);
        }

        Pigment[] frostings = [0xF880B0, 0xFCF2DC, 0x80D8C0, 0xB890F0, 0x6A3818, 0xFFD860, 0x78B8F8];
        var count = 0;
        Model Cupcake() => Bakery.Cupcake(Cycle(Substances.Brights, count * 3),
            Substances.Paint(Cycle(frostings, count), 0.35f), Cycle([cherry, strawberry, raspberry], count++));
        foreach (var (x, z) in new[]
        {
            (-7f, -5.2f), (-4.3f, -6.3f), (-1.5f, -5f), (1.2f, -6.4f), (3.7f, -4.6f), (-5.2f, -2.4f), (-8.4f, -1.8f),
        })
        {
            w.Put(Cupcake(), V(x, 0, z), 1.12f);
        }

        w.Put(Bakery.Stand(0xF888B0), V(-8.2f, 0, 4), 3.3f);
        foreach (var turn in Steps(4))
        {
            w.Put(Cupcake(), V(-8.2f, 1.75f, 4) + Around(turn + 0.07f, 1.75f), 1.1f);
        }

        w.Put(Bakery.Cup(0xE84048, Substances.Paint(0xA85010, 0.9f)), V(6.8f, 0, -5), 1.25f);
        AddTeapot(w, V(7.8f, 0, 0.6f));
        Fairground.Parcel(w, V(10, 0, 6), 3.6f, tied: true);
        Fairground.Parcel(w, V(6.3f, 0, 6.5f), 2.4f, tied: true);
        using (w.At(V(9.2f, 0, 5.6f), scale: 4))
        {
            Fairground.Balloons(w, Up(-0.1f), 5);
        }

        for (var i = 0; i < 260; i++)
        {
            w.Drum(V(Spread(11), Rand(0, 0.02f), Rand(-9, 4)), 0.12f, 0.02f, Pick(Substances.Brights), sides: 10);
        }
    }

    private static Pigment Wallpaper(Spot s)
    {
        float x = Fract(s.P.X / 2.2f) - 0.5f, y = Fract(s.P.Y / 2.2f + Floor(s.P.X / 2.2f) * 0.5f) - 0.5f;
        var reach = Hypot(x, y);
        if (reach < 0.13f + 0.12f * Abs(Cos(MathF.Atan2(y, x) * 2.5f)))
        {
            return reach < 0.07f ? 0xF8B828 : 0xFFF8EC;
        }

        return Abs(x) > 0.44f ? 0xF8E8C8 : Abs(x) > 0.37f ? 0x48988C : 0x78C0AC;
    }

    private static void AddTier(World w, Vector3 foot, float radius, Pigment icing, Substance glaze, Model berry)
    {
        using var frame = w.At(foot);
        w.Drum(Origin, radius, 2.35f, Substances.Paint(icing, 0.3f) with { Relief = p => 0.03f * Wobble(p * V(1, 5, 1)) }, sides: 64);
        w.Drum(Up(2.15f), radius + 0.03f, 0.25f, glaze, sides: 64);
        var pearls = foot.Y < 3 ? 0.36f : 0.16f; // the lowest tier stands in a plate with a rising rim
        foreach (var turn in Steps((int)(radius * 15)))
        {
            var drip = Rand(0.25f, 0.95f);
            w.Rod(Around(turn, radius - 0.1f, 2.38f), Around(turn, radius, 2.3f - drip), 0.25f, glaze, 0.11f, 12);
            w.Ball(Around(turn, radius, 2.3f - drip), 0.12f, glaze);
            w.Ball(Around(turn, radius + 0.05f, pearls), 0.2f, Bakery.Cream);
            w.Ball(Around(turn + Spread(0.01f), radius, Rand(0.5f, 1.2f)), 0.08f, Substances.Paint(Pick(Substances.Brights), 0.8f));
        }

        var count = (int)(radius * 3.4f);
        foreach (var turn in Steps(count))
        {
            Bakery.Swirl(w, Around(turn, radius - 0.42f, 2.38f), 0.42f, Bakery.Cream);
            w.Put(berry, Around(turn + 0.5f / count, radius - 0.4f, 2.38f), 0.36f);
        }
    }

    private static void AddTeapot(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -15, scale: 1.9f);
        var glaze = Substances.Paint(0xE84048, 0.8f);
        w.Turned(Origin, Bakery.Dotted(0xE84048, 13, 6), [(0.6f, 0), (1.02f, 0.45f), (1.08f, 1), (0.85f, 1.5f), (0.5f, 1.72f)]);
        w.Turned(Up(1.7f), Substances.White, [(0.56f, 0), (0.36f, 0.18f), (0.08f, 0.27f), (0.16f, 0.42f), (0, 0.52f)]);
        w.Ring(Up(1.72f), 0.55f, 0.04f, Substances.Gold);
        w.Bough(glaze, 0.27f, 0.1f, V(-0.85f, 0.6f, 0), V(-1.35f, 0.85f, 0), V(-1.5f, 1.4f, 0), V(-1.8f, 1.65f, 0));
        w.Tube(20, glaze, t => V(1.1f, 0.95f, 0) + Dial(t * 0.7f - 0.35f, 0.5f), _ => 0.09f);
    }
}
