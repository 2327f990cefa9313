using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>An open box of macarons in every colour on a blue table strewn with berries and flowers.</summary>
internal sealed class Macarons() : WorldPainting("treats_1", "Macarons and berries")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(0, 21, -17), V(0, 0, -0.3f), 40);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Planks(2.6f, false, 0x68B8C8), 400);

        Pigment[] shells = [0xF05888, 0xFF9448, 0xFFD448, 0x98D060, 0x48C0C0, 0x6898E8, 0xB078E0, 0xFAA8C0, 0x8C5030];
        Model[] macarons = [Bakery.Macaron(Bakery.Cream), Bakery.Macaron(Bakery.Cream),
            Bakery.Macaron(Bakery.Chocolate), Bakery.Macaron(Substances.Paint(0xC01838, 0.7f))];
        using (w.At(V(-2.6f, 0, 1.6f), -14))
        {
            w.Box(Origin, 10.6f, 0.1f, 7.2f, 0xFAF0E0);
            var card = Substances.Stripes(2.5f, 0xF078A0, 0xFFF4E8);
            foreach (var side in BothSides)
            {
                w.Box(V(0, 0, side * 3.6f), 10.7f, 1.2f, 0.1f, card);
                w.Box(V(side * 5.3f, 0, 0), 0.1f, 1.21f, 7.2f, card);
                w.Box(V(0, 0, side * 1.18f), 10.5f, 1, 0.06f, Substances.Gold);
            }

            for (var i = 0; i < 24; i++)
            {
                w.Put(Pick(macarons), V(i % 8 * 1.24f - 3.85f, 1.05f, (i / 8 - 1) * 2.36f),
                    1, Spread(5), Cycle(shells, i % 8 + i / 8 * 3), roll: 72);
            }
        }

        var plate = V(5.2f, 0, -4.3f);
        w.Put(Bakery.Plate(0xF6C040), plate, 3.7f);
        foreach (var turn in Steps(6))
        {
            w.Put(Pick(macarons), plate + Around(turn, 2, 0.2f), 0.98f, tint: Cycle(shells, turn * 6.1f + 1));
        }

        foreach (var turn in Steps(3))
        {
            w.Put(Pick(macarons), plate + Around(turn, 1.12f, 1.26f), 0.98f, tint: Cycle(shells, turn * 9.1f + 6));
        }

        w.Put(Fruit.Raspberry(0xE82048), plate + Up(2.1f), 0.5f);
        var cup = V(6.6f, 0, 3.6f);
        w.Put(Bakery.Cup(0xF05888, Substances.Paint(0xA85010, 0.9f)), cup, 1.8f, 30);
        w.Put(Fruit.CitrusSlice(0xFFD820), cup + V(-0.4f, 1.84f, 0.2f), 0.8f);

        List<(Vector3 At, float Radius)> taken = [(plate, 3.7f), (cup, 2.9f)];
        (Model Model, float Size, int Count)[] strewn =
        [
            (macarons[0], 1, 9), (Blooms.Rosette(6), 0.95f, 9), (Fruit.Strawberry(), 0.6f, 9), (Fruit.Mint(), 0.6f, 12),
            (Fruit.Raspberry(0xE82048), 0.42f, 30), (Fruit.Blueberry(), 0.28f, 60),
        ];
        foreach (var (index, (model, size, count)) in strewn.Index())
        {
            bool Free(Vector3 p) => !InBox(p, size) && taken.All(other => Vector3.Distance(other.At, p) > other.Radius + size);
            foreach (var place in Several(400, () => w.OnLand(Rand(), Rand())).Where(Free).Take(count))
            {
                taken.Add((place, size));
                var lying = index == 2;
                w.Put(model, place + Up(lying ? 0.55f : 0), index == 1 ? size * 2 : size, Rand(0, 360), Pick(shells[..^1]), lying ? 95 : 0);
            }
        }
    }

    private static bool InBox(Vector3 p, float margin)
    {
        var local = Vector3.Transform(p - V(-2.6f, 0, 1.6f), Matrix4x4.CreateRotationY(14 * Pi / 180));
        return Abs(local.X) < 5.4f + margin && Abs(local.Z) < 3.7f + margin;
    }
}
