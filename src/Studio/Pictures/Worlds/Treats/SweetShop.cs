using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Shelves of glass jars full of sweets, with lollipops and candy canes between them.</summary>
internal sealed class SweetShop() : WorldPainting("treats_5", "The sweet shop")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 7.4f, -21), V(0, 5.15f, 0), 41);
        w.Weather = Bakery.WindowLight with { Sun = (-160, 14), Skylight = (Pigment)0xF8F0F0 * 0.95f, Sky = [0xFFF4E8, 0xFFFFFF] };
        w.Box(V(0, -4, 2), 40, 24, 0.4f, Substances.Planks(0.5f, true, 0x48B0A8, 0xF8ECD0));
        w.Box(V(0, -1, -1), 40, 1, 8, Substances.Planks(0.9f, false, 0xC08048));

        Model ball = new(), bean = new(), allsort = new(), twist = new();
        var glossy = Substances.Dyed with { Gloss = 0.85f };
        ball.Ball(Up(0.8f), 1, glossy, 16);
        bean.Tube(10, glossy, t => V(Sin(t * 2.4f - 1.2f) * 1.3f, 0.5f + 0.35f * Cos(t * 3 - 1.5f), 0), t =>
            0.62f * Pow(Sin(t * Pi), 0.4f));
        foreach (var layer in Every(1, 0, 4))
        {
            allsort.Box(Up(layer * 0.28f), 1.5f, 0.28f, 1.5f, layer % 2 == 1 ? 0x201818 : layer == 2 ? 0xFFF8F0 : Substances.Dyed);
        }

        twist.Egg(Up(0.8f), V(0.9f, 0.7f, 0.7f), glossy with { Pattern = s => Fract(s.P.X * 1.6f) < 0.5f ? 0xFFFFFF : 0xA0A0A0 });
        foreach (var side in BothSides)
        {
            twist.Sheet(24, 1, glossy, (u, v) =>
                V(side * (0.8f + v * 0.7f), 0.8f, 0) + V(0, Sin(u * Tau), Cos(u * Tau)) * (0.1f + v * (0.5f + 0.12f * Sin(u * Tau * 6))));
        }

        Model gumdrop = Bakery.Gumdrop(), peppermint = Bakery.Peppermint();
        (Model Sweet, Pigment[] Colours)[] sorts =
        [
            (ball, Substances.Brights), (Fruit.CitrusSlice(0xFF9018), [0]), (allsort, [0xFF78B0, 0xFFD030, 0xFF9030]),
            (gumdrop, [0x48C038, 0xC8E030]), (peppermint, [0]),
            (bean, [0x3080F0, 0x50D0E8, 0xFFFFFF]), (twist, [0xB050E0, 0xFF60A8]), (gumdrop, Substances.Brights),
            (ball, [0xFFD020, 0xFFF0A0]), (bean, Substances.Brights), (gumdrop, [0xE82038, 0xFF90B0]),
            (ball, [0x6A3818, 0xB87840, 0xFFF0D8]), (twist, [0xFFC020, 0xF04020, 0x30B060]), (Fruit.CitrusSlice(0x90D020), [0]),
            (ball, Substances.Pastels), (bean, [0xF03030, 0xFF9020, 0xFFE040]), (allsort, [0x50B8F0, 0x80D860]),
        ];

        var count = 0;
        foreach (var shelf in Every(1, 0, 2))
        {
            var y = shelf * 3.65f;
            if (shelf > 0)
            {
                AddShelf(w, y);
            }

            foreach (var x in Every(2.45f, -8 + shelf % 2 * 0.9f, 9))
            {
                using var place = w.At(V(x, y, 0.3f));
                if (count++ % 6 == 4)
                {
                    AddBouquet(w, count % 12 == 11);
                }
                else
                {
                    var (sweet, colours) = Cycle(sorts, count * 3);
                    AddJar(w, sweet, colours, Cycle(Substances.Brights, count * 5), isLong: sweet == twist);
                }
            }
        }

        AddShelf(w, 10.95f);
        foreach (var t in Steps(90))
        {
            var (sweet, colours) = Pick(sorts);
            w.Put(sweet, V(t * 16 - 8, 0, -Rand(1, 3)), 0.22f, Rand(0, 360), Pick(colours));
        }
    }

    private static void AddShelf(World w, float y)
    {
        w.Box(V(0, y - 0.22f, 0.5f), 40, 0.22f, 2.6f, Substances.Paint(0xF078A0));
        var lace = Substances.Patterned(s => Hypot(Fract(s.P.X * 2) - 0.5f, (s.P.Y - y + 0.3f) * 2) < 0.14f ? 0xE85888 : 0xFFF8F0);
        w.Sheet(480, 1, lace, (u, v) => V(u * 20 - 10, y - 0.16f - v * (0.12f + 0.17f * Abs(Sin(u * 40 * Pi))), -0.82f));
    }

    private static void AddJar(World w, Model sweet, Pigment[] colours, Pigment lid, bool isLong)
    {
        var (height, belly) = (Rand(1.9f, 2.35f), Rand(0, 0.2f));
        float Radius(float y) => 0.9f + belly * Sin(y / height * Pi);
        w.Turned(Origin, Substances.Glass,
            [(0.9f, 0), (Radius(height / 2) + 0.04f, height / 2), (0.92f, height * 0.9f), (0.68f, height + 0.1f)]);
        w.Drum(Up(height + 0.05f), 0.76f, 0.22f, Bakery.Dotted(lid, 18, 1));
        w.Turned(Up(height + 0.27f), Substances.Paint(lid, 0.8f), [(0.76f, 0), (0.12f, 0.13f), (0.2f, 0.3f), (0, 0.42f)]);
        w.Ring(Up(0.05f), 0.87f, 0.05f, Substances.Glass);
        foreach (var y in Every(0.28f, 0.2f, height * 0.86f))
        {
            foreach (var (count, share) in new[] { (14, 1), (8, 0.58f), (3, 0.2f) })
            {
                foreach (var turn in Steps(count))
                {
                    // What is long lies along the glass, or its ends would stick out.
                    var (around, lift, yaw, pitch, roll) = (turn + y * 3, Spread(0.04f), Rand(0, 360), Rand(0, 180), Spread(60));
                    var lies = isLong && share == 1;
                    using var place = w.At(Around(around, (Radius(y) - (isLong ? 0.34f : 0.26f)) * share, y + lift),
                        lies ? 90 - around * 360 : yaw, lies ? 0 : pitch, lies ? roll / 6 : roll);
                    w.Put(sweet, Up(-0.1f), 0.19f, tint: Pick(colours));
                }
            }
        }
    }

    private static void AddBouquet(World w, bool canes)
    {
        w.Turned(Origin, Bakery.Dotted(Pick(Substances.Brights), 12, 4), [(0.5f, 0), (0.68f, 0.5f), (0.55f, 1), (0.62f, 1.15f)]);
        foreach (var t in Every(0.25f, 0, 1))
        {
            var sweet = canes ? Bakery.CandyCane(Cycle<Pigment>([0xE81828, 0x28A048], t * 4)) : Bakery.Lollipop(Pick(Substances.Brights),
                0xFFFFFF, Pick(Substances.Brights));
            var high = Floor(t * 4) % 2 == 0;
            w.Put(sweet, V(0, high ? 0.7f : 0.15f, high ? t * 0.3f : -0.3f - t * 0.15f), canes ? 0.68f : 0.58f, 0, roll: (0.5f - t) * 48);
        }
    }
}
