/*
 * Sets a race game on a table and strews dominoes, dice and stacks of counters round it. Compose
 * draws one quarter of the board four times in turned frames, then fills the table through Room,
 * whose shared taken list keeps the pieces apart. Beside keeps them off the board, and AddPips
 * marks both dominoes and dice.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio.Daily;

/// <summary>A race game in full swing, among dice, dominoes and counters.</summary>
internal sealed class GamesEvening() : DailyWorld(37, "Games evening")
{
    private static readonly Pigment[] Sides = [0xE02830, 0xFFC020, 0x28A048, 0x2870D8];

    protected override void Compose(World w)
    {
        w.Look(V(0, 22, -15), V(0, 0, -0.3f), 44);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Planks(2.2f, false, 0xB87840), 900);
        using (w.At(V(-1, 0, 0.6f), 20))
        {
            w.Box(Origin, 11.7f, 0.2f, 11.7f, 0x283860);
            foreach (var (index, colour) in Sides.Index())
            {
                using var quarter = w.At(Up(0.2f), index * 90);
                w.Box(V(3.5f, 0, 3.5f), 3.9f, 0.03f, 3.9f, Substances.Patterned(s =>
                    Cycle([colour, Blend(colour, 0xFFFFFF, 0.5f)], Hypot(s.U - 1.95f, s.V - 1.95f) * 3.4f)));
                for (var i = 0; i < 15; i++)
                {
                    // Numbers the fields of one arm in three columns and five rows: i = 7 gives x
                    // = 0, z = 3.
                    var (x, z) = (i % 3 - 1, i / 3 + 1);
                    // The inner corner fields of neighbouring arms fall on the same spot, so each
                    // quarter's discs are 0.002 thicker than the last to keep their tops apart.
                    w.Drum(V(x, 0, z), 0.44f, 0.03f + index * 0.002f, x == 0 && z < 5 ? colour : Chance(0.25f) ? Pick(Substances.Pastels) : 0xFAF0DC);
                }

                // Two pieces wait in the corner and two are on the track, in rows that depend on
                // the index, from 2 and 5 for the first colour to 5 and 2 for the last.
                foreach (var place in new[] { V(2.8f, 0, 3), V(4.2f, 0, 4), V(1, 0, 2 + index), V(-1, 0, 5 - index) })
                {
                    w.Turned(place, Substances.Paint(colour, 0.85f), [(0.46f, 0), (0.42f, 0.2f), (0.2f, 0.7f), (0.14f, 1.1f)]);
                    w.Ball(place + Up(1.3f), 0.32f, Substances.Paint(colour, 0.85f), 20);
                }
            }
        }

        List<(Vector3 At, float Radius)> taken = [];
        // Undoes the board's shift and turn, then tests against a square. The limit of 6.6 leaves
        // 0.75 beyond the board's half width of 5.85. The shift and the 20 degrees must match the
        // board's frame above.
        bool Beside(Vector3 p) => Vector3.Transform(p - V(-1, 0, 0.6f), Matrix4x4.CreateRotationY(-20 * Pi / 180)) is var local && Max(Abs(local.X),
            Abs(local.Z)) > 6.6f;
        foreach (var place in Room(w, taken, 18, 1.2f, Beside))
        {
            using var domino = w.At(place, Rand(0, 360));
            w.Cushion(Up(0.2f), V(1.25f, 0.2f, 0.63f), Substances.Paint(0xFCF4E0, 0.7f), 0.12f);
            w.Box(Origin, 0.05f, 0.41f, 1, Substances.Iron);
            foreach (var side in BothSides)
            {
                // Gives 1 to 6, and also picks the colour, so Brights needs an entry at index 6.
                var pips = (int)Rand(1, 7);
                AddPips(w, V(side * 0.62f, 0.4f, 0), pips, Substances.Brights[pips]);
            }
        }

        foreach (var place in Room(w, taken, 24, 0.75f, Beside).Append(V(-1, 0.2f, 0.6f)))
        {
            using var die = w.At(place + Up(0.6f), Rand(0, 360));
            w.Cushion(Origin, new Vector3(0.6f), Substances.Paint(Pick(Substances.Brights), 0.85f), 0.2f);
            // Only three faces are listed, since opposite faces add up to 7: a front of 2 puts 5
            // at the back. The bottom is left bare.
            var (top, front, flank) = Pick([(1, 2, 3), (6, 3, 2), (5, 1, 3), (4, 1, 2), (3, 6, 5)]);
            foreach (var (tilt, roll, pips) in new[] { (0, 0, top), (90, 0, front), (-90, 0, 7 - front), (0, 90, flank), (0, -90, 7 - flank) })
            {
                // Turning the frame brings each face to the top, so AddPips only has to mark a
                // level surface.
                using var face = w.At(Origin, 0, tilt, roll);
                AddPips(w, Up(0.59f), pips, 0xFFFFFF);
            }
        }

        foreach (var place in Room(w, taken, 70, 0.42f, Beside))
        {
            foreach (var y in Every(0.13f, 0, Rand(0, 0.5f)))
            {
                w.Drum(place + InDisc(0.06f) + Up(y), 0.42f, 0.12f, Substances.Stripes(12, Pick(Sides), 0xFFF6E6) with { Thin = 0 });
            }
        }
    }

    private static void AddPips(World w, Vector3 middle, int count, Pigment colour)
    {
        (int X, int Z)[] pairs = [(1, 1), (1, -1), (1, 0)];
        // Each pair gives a pip and its opposite, and an odd count adds the middle one. For 5, two
        // pairs make the four corners; for 6, the third pair fills the sides.
        var places = pairs.Take(count / 2).SelectMany(pair => BothSides.Select(side => V(pair.X, 0, pair.Z) * side * 0.29f));
        foreach (var place in count % 2 == 1 ? places.Append(Origin) : places)
        {
            w.Egg(middle + place, V(0.11f, 0.03f, 0.11f), colour);
        }
    }
}
