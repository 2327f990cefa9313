/*
 * Composes a landing stage ringed with boats, then two loose boats, swans and lily pads on the
 * open water. AddBoat places each hull with its cushions, while one running count picks the
 * colours in Compose. The taken list collects the stage and loose boats first, because the swans
 * and pads are then fitted around it.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Painted rowing boats moored round a landing stage, seen from above.</summary>
internal sealed class MooredBoats() : DailyWorld(3, "Boats for hire")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 22, -9), V(0, 0, -0.2f), 44);
        w.Weather = Weather.Day with { Sun = (-100, 48), Cover = 0.2f };
        w.Level(-0.9f, Substances.Mottled(0x185858, 0xD8D8A0, 1.4f), 900);
        w.Level(0, Substances.Water(0x0890A8, 0.9f, 0.08f, 2.2f), 900);
        w.Drum(Origin, 2.4f, 0.6f, Substances.Patterned(s => Blend(0xA07848, 0xE0BC88, Hash(Floor(s.P.X * 4))) * Min(1, 0.3f + Fract(s.P.X * 4) * 6)),
            sides: 48);
        w.Put(Outdoors.Jetty(12, 1.5f), V(0, -0.08f, -14));
        w.Put(Outdoors.Parasol(0xE5383B, 0xFFF6E6), V(0.3f, 0.6f, -0.2f));
        var (boat, pot) = (Boats.Rowing(4, 1.5f), Blooms.Pot());
        var count = 0;
        // Fifteen slots make a full turn. Starting one step after -0.25 and ending at 0.7 fills
        // fourteen of them, which leaves a gap at -0.25 for the jetty.
        foreach (var turn in Every(1 / 15f, -0.25f + 1 / 15f, 0.7f))
        {
            w.Plant(pot, Around(turn, 2.05f, 0.6f), 0.8f, Pick(Blooms.Potted), 0);
            AddBoat(w, boat, Around(turn, 5), 180 - turn * 360 + Spread(4), Cycle(Substances.Brights, count++));
        }

        List<(Vector3 At, float Radius)> taken = [(Origin, 7)];
        foreach (var (x, y, turn) in new[] { (0.1f, 0.2f, 50), (0.91f, 0.78f, 120) })
        {
            taken.Add((w.OnLand(x, y), 1.7f));
            // The ring leaves count at 14, and += yields the new value, so these two boats take
            // colours 17 and 20.
            AddBoat(w, boat, w.OnLand(x, y), turn, Cycle(Substances.Brights, count += 3));
        }

        foreach (var place in Room(w, taken, 5, 0.8f))
        {
            w.Put(Creatures.Swan(), place, 1.2f, Rand(0, 360));
        }

        LilyPads(w, Room(w, taken, 260, 0.36f, p => Abs(p.X) > 1.2f && Rough(p.X * 0.3f, p.Z * 0.3f) > 0.4f), 0.42f, 0.35f);
    }

    private static void AddBoat(World w, Model boat, Vector3 at, float turn, Pigment colour)
    {
        // The frame lasts until the method returns, so hull and cushions share the boat's own
        // coordinates and turn together.
        using var frame = w.At(at + Up(0.12f), turn);
        w.Put(boat, Origin, tint: colour);
        w.Cushion(V(-0.6f, 0.42f, 0), V(0.4f, 0.1f, 0.52f), Substances.Stripes(16, colour, 0xFFF6E6));
        w.Cushion(V(0.8f, 0.4f, 0), V(0.3f, 0.08f, 0.42f), Substances.Paint(colour));
    }
}
