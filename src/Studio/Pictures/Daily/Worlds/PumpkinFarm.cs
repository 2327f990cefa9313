/*
 * Composes a pumpkin field with farm buildings and woods behind it and a scarecrow in the
 * foreground. The scenery is placed in world coordinates on ground kept level as far as the
 * buildings. The scarecrow's spot is claimed before pumpkins are sown, and the figure itself is
 * built last, inside a frame that stays open until the method ends.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A red barn behind its field of pumpkins, with a scarecrow on watch.</summary>
internal sealed class PumpkinFarm() : DailyWorld(5, "The pumpkin farm")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.2f, 0), V(0, 2, 30), 56);
        w.Weather = Weather.Golden with { Sun = (-140, 26), CloudSeed = 31, Sky = Weather.Day.Sky };
        // Soil turns to grass at z = 28, just behind the fence. Hills begin only at z = 45, so the
        // field, fence and sunflowers can be placed at height 0.
        w.Land(2, 900, Substances.Patterned(s => s.P.Z < 28 ? Blend(0x4A3018, 0x9A7838, Rough(s.P * 7)) : Grounds.Grass(s.P)), (x, z) =>
            Ramp(45, 400, z) * 70 * Rough(x * 0.005f, z * 0.005f), 200);
        var barn = House.Boarded(0xC82820) with { Width = 10, Depth = 12, Door = 0xF4F0E6, Pitch = 0.8f };
        w.Put(barn.Build(), V(-6, 0.2f, 38), 1, -22);
        // The with expression copies the barn, so the first one keeps its size. Both use the turn
        // of -22 and so stay parallel.
        w.Put((barn with { Floors = 1, Width = 7, Depth = 6, Roofline = Roofline.Eaves }).Build(), V(-15, 0.2f, 35), 1, -22);
        w.Drum(V(2.6f, 0, 42), 2.3f, 10, Substances.Patterned(s => Blend(0xC8B8A0, 0xF0E8D8, Fract(s.V * 14))));
        w.Turned(V(2.6f, 10, 42), Substances.Paint(0x3888A8), [(2.45f, 0), (1.9f, 1.3f), (0, 2.2f)], 14);
        Outdoors.Railing(w, V(-20, 0, 27), V(20, 0, 27), 1.1f, 1.6f, 0.11f, Substances.White);
        Trees.Wood(w, w.Scatter(700, 52, 300), () => Trees.Broadleaf(0.25f), Trees.Autumn);
        Trees.Wood(w, [V(14, 0, 33)], () => Trees.Broadleaf(0.12f), [0xE85018], 1.2f);
        var (pumpkin, leaves, sunflower) = (Fruit.Pumpkin(), Fruit.Mint(), Blooms.Sunflower());
        var post = V(2.6f, 0, 9.5f);
        List<(Vector3 At, float Radius)> taken = [(post, 0.75f)];
        foreach (var place in w.Scatter(640, 4.5f, 26))
        {
            var size = Rand(0.2f, 0.42f);
            // A pumpkin is planted only if its circle can be claimed, so fewer than 640 may
            // appear. The factor 1.15 leaves a margin: size 0.4 claims 0.46.
            if (Claim(taken, place, size * 1.15f))
            {
                w.Plant(pumpkin, place, size, Pick<Pigment>([0xFF7810, 0xFF8C18, 0xF05810, 0xFF7810, 0xF8E8C0, 0xFFB820, 0x6C9870]), 12);
            }
        }

        foreach (var place in w.Scatter(3600, 4, 27))
        {
            w.Plant(leaves, place + Up(0.05f), 0.22f, lean: 25);
        }

        foreach (var x in Every(0.4f, -16, 16))
        {
            w.Put(sunflower, V(x, 0, Rand(27.5f, 29)), Rand(1, 1.4f), Spread(30), 0xFFC818);
        }

        // From here to the end of the method, coordinates belong to the scarecrow, turned, tilted
        // and enlarged by 1.3. New scenery has to be added above this line.
        using var scarecrow = w.At(post, 12, roll: 4, scale: 1.3f);
        // The two parities add up to 0, 1 or 2, giving blends of 0, 0.3 and 0.6: the three shades
        // of a woven check.
        var shirt = Substances.Patterned(s => Blend(0x2868C0, 0xF8F0E0, ((Floor(s.P.X * 11) & 1) + (Floor(s.P.Y * 11) & 1)) * 0.3f));
        w.Rod(Origin, Up(1.2f), 0.04f, Substances.Timber);
        w.Cushion(Up(1.45f), V(0.27f, 0.38f, 0.16f), shirt, 0.6f);
        w.Ring(Up(1.83f), 0.11f, 0.06f, 0xE02828);
        w.Ball(Up(2.03f), 0.2f, Substances.Mottled(0xF0C888, 0xFCE4B8, 9));
        // The parabola lifts the mouth's ends to 1.98 while its middle stays at 1.93, which makes
        // a smile. Negative z is the side facing the camera.
        w.Tube(12, 0x803020, t => V(0.1f * (2 * t - 1), 1.93f + 0.05f * (2 * t - 1) * (2 * t - 1), -0.185f), _ => 0.008f);
        w.Ring(Up(2.2f), 0.2f, 0.025f, 0xD02828);
        w.Cushion(Up(1.18f), V(0.25f, 0.12f, 0.16f), Substances.Paint(0x3058A0, 0), 0.6f);
        w.Rod(V(0, 2.02f, -0.18f), V(0.04f, 2, -0.36f), 0.04f, 0xFF7810, 0);
        w.Turned(Up(2.15f), Substances.Wicker(0xE8B850, 24, 12), [(0.44f, -0.02f), (0.2f, 0.04f), (0.16f, 0.22f), (0, 0.26f)]);
        foreach (var side in BothSides)
        {
            w.Ball(V(side * 0.075f, 2.08f, -0.18f), 0.025f, Substances.Iron);
            w.Rod(Up(1.68f), V(side * 0.8f, 1.66f, 0), 0.12f, shirt);
            w.Rod(V(side * 0.12f, 1.2f, 0), V(side * 0.2f, 0.62f, -0.05f), 0.12f, Substances.Paint(0x3058A0, 0), 0.135f);
            w.Box(V(side * 0.15f, 0.86f, -0.155f), 0.11f, 0.11f, 0.02f, side < 0 ? 0xF0C030 : 0xE04838);
            // Straws start inside the trouser leg and sleeve and end beyond them: the leg stops at
            // height 0.62, and its straws run from 0.7 to around 0.47. That hides where they
            // begin.
            for (var i = 0; i < 24; i++)
            {
                w.Rod(V(side * 0.19f, 0.7f, -0.04f), V(side * 0.2f, 0.47f, -0.05f) + AnyDirection() * 0.12f, 0.01f, 0xF8D060, sides: 3);
                w.Rod(V(side * 0.7f, 1.66f, 0), V(side * 0.95f, 1.62f, 0) + AnyDirection() * 0.14f, 0.01f, 0xF8D060, sides: 3);
            }
        }
    }
}
