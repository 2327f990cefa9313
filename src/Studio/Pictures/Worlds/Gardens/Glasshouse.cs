/*
 * Builds a view down a paved path to a large domed hall flanked by two smaller ones, with flower
 * borders on both sides. Compose calls AddHall three times with a foot, radius and wall height,
 * then sets the doorway against the front of the middle hall. AddHall works in a frame at the
 * foot, so its coordinates are relative to the hall until the method returns.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A domed glasshouse at the end of a path between borders in full flower.</summary>
internal sealed class Glasshouse() : WorldPainting("gardens_7", "The palm house")
{
    private static readonly Substance Pane = Substances.Glass with { Colour = 0xB0E8E0, Mirror = 0.16f };

    protected override void Compose(World w)
    {
        w.Look(V(0, 2.7f, 0), V(0, 3.6f, 30), 58);
        w.Weather = Weather.Day with { Sun = (-132, 36), CloudSeed = 27 };
        w.Level(0, Grounds.Lawn);
        w.Box(V(0, 0, 12), 2.3f, 0.03f, 24, Substances.Stones(0xC08860, 0xF0D0A0, 0.36f));
        AddHall(w, V(0, 0, 28), 4.8f, 5.5f);
        foreach (var side in BothSides)
        {
            // The side halls just meet the main one: their centres lie about 8.46 away and the
            // radii add up to 8.5.
            AddHall(w, V(side * 8.4f, 0, 29), 3.7f, 3.2f);
            foreach (var z in Every(3.6f, 8, 22))
            {
                w.Put(Blooms.Pot(), V(side * 1.2f, 0, z), 0.9f, tint: Pick(Blooms.Potted));
            }

            Trees.Wood(w, [V(side * 19, 0, 34), V(side * 13, 0, 46)], () => Trees.Broadleaf(0.13f), [side < 0 ? 0xF8A0C8 : 0x8DB63A], 1.3f);
            Creatures.Flutter(w, 0.5f + side * 0.3f, 0.62f + side * 0.05f, 4, 0.26f, side < 0 ? 0x2890F8 : 0xFF8818);
        }

        // The main hall's front is at 28 - 4.8 = 23.2, so the white arch stands just before it.
        // The narrower door sits 0.05 nearer the eye and leaves the white showing as a frame.
        Landmarks.Arch(w, V(0, 0, 23.1f), 2.4f, 3.7f, Substances.White);
        Landmarks.Arch(w, V(0, 0, 23.05f), 1.9f, 3.45f, Substances.Planks(0.24f, true, 0x1C8878));
        Trees.Wood(w, w.Scatter(200, 50, 110), () => Trees.Broadleaf(), Trees.Greens);
        // The order matters: index 2 is the bush, which the planting loop gives its own scale.
        Model[] kinds = [Blooms.Lupins(), Blooms.Daisies(), Trees.Bush(2, 0.09f), Blooms.Daisies(5, 0x38281C)];
        Pigment[] colours = [0xF03050, 0xFFC820, 0x8858F0, 0xFF78B8, 0xFFFFFF, 0xFF7820, 0x4880F8];
        foreach (var place in w.Scatter(5200, 4.5f, 23).Where(p => Abs(p.X) > 1.6f))
        {
            // Every place in one cell shares its Id, so kind and colour change by patches, not
            // plant by plant. The smaller Z factor stretches patches along the path. An Id of 0.6
            // gives kind 2, the bush.
            var drift = Cell(place.X * 0.6f, place.Z * 0.36f).Id;
            var kind = Floor(drift * 4);
            w.Plant(kinds[kind], place, kind == 2 ? 0.42f : 1.25f, Cycle(colours, drift * 91));
        }
    }

    private static void AddHall(World w, Vector3 foot, float radius, float height)
    {
        using var frame = w.At(foot);
        // A quarter ellipse: t = 0 is the top of the wall at full radius, t = 1 the crown, 0.85 of
        // the radius higher. Ribs, rings and lantern take their places from it and so stay on the
        // glass.
        Vector3 Dome(float turn, float t) => Around(turn, radius * Cos(t * Pi / 2), height + radius * 0.85f * Sin(t * Pi / 2));
        w.Drum(Origin, radius + 0.1f, 0.9f, Substances.Stones(0xB85838, 0xE08858, 0.25f));
        w.Sheet(24, 1, Pane, (u, v) => Around(u, radius, v * height));
        w.Sheet(24, 8, Pane, Dome);
        foreach (var turn in Steps(24))
        {
            w.Rod(Around(turn, radius), Dome(turn, 0), 0.07f, Substances.White);
            w.Tube(8, Substances.White, t => Dome(turn, t), _ => 0.05f);
            w.Ball(Dome(turn, 0) * 1.03f + Up(0.1f), 0.13f, Substances.Gold);
        }

        foreach (var y in new[] { 0.95f, height * 0.62f, height })
        {
            // The exact comparison holds because the last entry is height itself; that ring is the
            // thick one.
            w.Ring(Up(y), radius, y == height ? 0.16f : 0.06f, Substances.White);
        }

        foreach (var t in new[] { 0.25f, 0.5f })
        {
            w.Ring(Up(Dome(0, t).Y), Dome(0, t).X, 0.05f, Substances.White);
        }

        // At t = 0.85 the dome has narrowed to about 0.23 of the radius, so a base of 0.25 covers
        // the glass there.
        w.Turned(Up(Dome(0, 0.85f).Y), Substances.Paint(0x28A090), [(radius * 0.25f, 0), (radius * 0.16f, 0.5f), (0.1f, 0.9f), (0.2f, 1.15f), (0, 1.7f)], 12);
        foreach (var turn in Steps(3))
        {
            w.Put(Trees.Palm(), Up(height * 0.35f), height * 0.1f, turn * 360 + 20); // small enough to stay under the glass
        }

        Trees.Wood(w, Several(12, () => InDisc(radius * 0.65f) + Up(1)), () => Trees.Bush(1), Blooms.Potted, 1.1f);
    }
}
