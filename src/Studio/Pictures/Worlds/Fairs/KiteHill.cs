/*
 * Paints kites over a headland by the sea. Compose shapes the land, fixes one flyer for each kite,
 * then draws each string in world coordinates before AddKite builds the kite in a local frame of
 * its own. AddDragon strings discs along a curve behind a head, and AddPinwheel fills the
 * foreground. Colours, tilts and tail shapes are partly random, so values that several shapes must
 * share are drawn once and kept.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Kites of all shapes over a flowering headland, with pinwheels spinning in the grass.</summary>
internal sealed class KiteHill() : WorldPainting("fairs_3", "Kites in the wind")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 9.8f, 0), V(0, 15, 30), 60);
        w.Weather = Weather.Day with { Sun = (-135, 35), CloudSeed = 33, SoftClouds = true, Cover = 0.42f, Fleece = 0.55f };
        // The plateau lies at 10 - 2 = 8 and drops to -2, below the water at 0, as z + 0.8x goes
        // from 35 to 85. The shore therefore runs aslant: at x = 0 the fall begins at z = 35, at x
        // = 50 already at z = -5. The bumps fade in from z = 5, leaving the ground at the camera
        // even.
        w.Land(2, 500, Grounds.Lawn, (x, z) =>
            10 * Ramp(85, 35, z + x * 0.8f) - 2 + Ramp(5, 30, z) * (Rough(x * 0.04f, z * 0.04f, 2) - 0.4f) * 3, 200);
        w.Level(0, Substances.Water(0x1080C0, 4, 0.25f) with { Mirror = 0.02f });
        Blooms.Meadow(w, w.Scatter(8000, 4, 48), 0.3f, 0.85f);
        w.Put(Fairground.Tent(0, 0xE5383B, 0xFFF6E6), w.On(-19, 44), 4);
        w.Put(Fairground.Tent(0, 0x2F7DE0, 0xFFF6E6), w.On(-11, 47), 3);

        (float X, float Y, float Distance, int Corners)[] kites =
        [
            (0.14f, 0.2f, 8, 4), (0.84f, 0.46f, 10, 4), (0.44f, 0.46f, 12, 8), (0.91f, 0.13f, 13, 6), (0.07f, 0.55f, 18, 6),
            (0.62f, 0.53f, 19, 4),
            (0.35f, 0.11f, 16, 3), (0.29f, 0.4f, 21, 6), (0.73f, 0.56f, 27, 8), (0.54f, 0.62f, 34, 3), (0.95f, 0.62f, 27, 3),
            (0.33f, 0.62f, 34, 4),
        ];

        // Everyone stands below their own kite, so that no two lines cross.
        var flyers = kites.Select(kite => w.On((kite.X - 0.5f) * 26, Rand(21, 27))).ToList();
        // ToList matters here: a lazy query would draw Rand again on each pass, and the strings
        // would end away from the people. The list keeps the order of kites, so flyers[index]
        // belongs to kites[index]; a kite at X = 0.84 puts its flyer at x = 0.34 * 26 = 8.84.
        Creatures.Crowd(w, flyers);
        foreach (var (index, (x, y, distance, corners)) in kites.Index())
        {
            var place = w.InAir(x, y, distance);
            w.Rope(place + V(0, 0, 0.1f), flyers[index] + Up(1), 0.3f, 0.0065f, 0xF8F8F0);
            // Opened after the rope, whose two ends are world points. The roll changes sign at the
            // middle of the picture, so kites on the left and right lean opposite ways.
            using var frame = w.At(place, Spread(25), -15, x < 0.5f ? Rand(8, 18) : -Rand(8, 18));
            AddKite(w, corners);
        }

        AddDragon(w);
        foreach (var t in Steps(11))
        {
            // Eleven steps of t spread the wheels almost evenly about the centre, from x = -3.1 to
            // about 3.1.
            AddPinwheel(w, w.On(t * 6.8f - 3.1f, Rand(5.7f, 6.1f)), Rand(0.85f, 1.4f));
        }
    }

    private static void AddKite(World w, int corners)
    {
        var first = Floor(Rand(0, 8));
        // Corner 0 points up. With four corners, corner 2 is pulled down to -1.4 to make the long
        // tip of a diamond. Asking for Corner(corners) is valid and needed by the last panel: it
        // is one full turn on from corner 0, so the outline closes.
        Vector3 Corner(int i) => corners == 4 && i % 4 == 2 ? Up(-1.4f) : Dial(0.25f + i / (float)corners, corners == 4 ? 0.8f : 1);
        for (var i = 0; i < corners; i++)
        {
            Pigment outer = Cycle(Substances.Brights, first + i), inner = Cycle(Substances.Brights, first + i + 4);
            var cloth = Substances.Cloth(s => s.V > 0.58f ? outer : s.V > 0.5f ? 0xFFFFFF : inner) with { Glow = 0.1f };
            // Each panel runs from the centre at v = 0 to the rim at v = 1. The bulge is zero at u
            // = 0 and u = 1, so neighbouring panels meet along the spars.
            w.Sheet(6, 6, cloth, (u, v) => Mix(Corner(i), Corner(i + 1), u) * v + V(0, 0, 0.14f * Sin(u * Pi) * v));
            w.Rod(Origin, Corner(i) * 1.04f, 0.012f, Substances.Timber);
        }

        // The tail must start on the kite's lower edge: the tip of a diamond, -0.5 for a triangle
        // of radius 1 (its lower corners lie at that height), and -1 for six or eight corners,
        // which have a corner straight down. The phase is kept so that all tails of one kite sway
        // alike.
        var (root, phase) = (corners == 4 ? Corner(2) : Up(corners == 3 ? -0.5f : -1), Rand(0, 6));
        Vector3 Tail(float t, float shift) =>
            root + V(t * t * 0.5f + (0.35f * Sin(t * 9 + phase + shift * 5) + shift) * t, -t * 1.9f, 0.2f * t);
        if (corners != 4)
        {
            // Kites other than diamonds get three ribbons that share the root at t = 0 and spread
            // apart as t grows, since shift is multiplied by t.
            foreach (var shift in Every(0.4f, -0.4f, 0.4f))
            {
                w.Sheet(1, 40, Substances.Leaf(Pick(Substances.Brights)), (u, t) => Tail(t, shift) + Around(t * 1.5f, u * 0.13f));
            }

            return;
        }

        w.Tube(40, 0xFFFFFF, t => Tail(t, 0), _ => 0.008f, 4);
        foreach (var t in Every(0.2f, 0.2f, 1))
        {
            foreach (var side in BothSides)
            {
                w.Flat(Substances.Leaf(Cycle(Substances.Brights, t * 5)), Tail(t, 0),
                    Tail(t, 0) + V(side * 0.16f, 0.09f, 0), Tail(t, 0) + V(side * 0.16f, -0.08f, 0));
            }
        }
    }

    private static void AddDragon(World w)
    {
        // The head is at t = 0, 11 away, and the tail end at t = 1, 11 + 26 + 6 = 43 away. The
        // discs are all one size, so the body thins by distance alone.
        Vector3 Spine(float t) =>
            w.InAir(0.63f - 0.1f * Sin(t * 7) + t * 0.1f, 0.3f - t * 0.25f + 0.04f * Sin(t * 9), 11 + t * t * 26 + t * 6);
        foreach (var t in Every(1 / 44f, 0.02f, 1))
        {
            using var disc = w.At(Spine(t), 0, -100);
            var colour = Cycle(Substances.Brights, t * 22);
            w.Drum(Origin, 0.45f, 0.02f, Substances.Cloth(s => s.V < 0.25f ? colour : 0xFFF0C8));
            foreach (var side in BothSides)
            {
                w.Blade(V(side * 0.4f, 0, 0), V(side * 1.05f, 0, 0.1f), 0.16f, Substances.Leaf(colour), 0);
            }
        }

        using var head = w.At(Spine(0), -10, -15);
        foreach (var turn in Steps(18))
        {
            // The added 0.5 puts the index mid-step, so rounding in turn * 18 cannot pick the
            // neighbouring colour. An even number of rays lets the two colours alternate right
            // round.
            w.Rod(Origin, Dial(turn, 0.85f), 0.2f, Cycle<Pigment>([0xFFCB2E, 0xFF8A24], turn * 18 + 0.5f), 0);
        }

        w.Egg(Origin, V(0.55f, 0.5f, 0.35f), Substances.Paint(0xE5383B));
        w.Egg(V(0, -0.16f, -0.3f), V(0.32f, 0.17f, 0.2f), Substances.Paint(0xFFCB2E));
        foreach (var side in BothSides)
        {
            w.Ball(V(side * 0.21f, 0.14f, -0.26f), 0.14f, Substances.White);
            // Negative z faces the viewer. The pupil reaches to -0.435 and the white to -0.4, so
            // the pupil shows in front.
            w.Ball(V(side * 0.19f, 0.13f, -0.37f), 0.065f, Substances.Iron);
            w.Ball(V(side * 0.1f, -0.13f, -0.48f), 0.035f, Substances.Iron);
            w.Bough(0x4FB548, 0.03f, 0.01f, V(side * 0.28f, -0.2f, -0.35f), V(side * 0.7f, -0.25f, -0.4f),
                V(side * 0.8f, -0.7f, -0.4f), V(side * 1.1f, -0.8f, -0.4f));
        }
    }

    private static void AddPinwheel(World w, Vector3 foot, float height)
    {
        w.Rod(foot, foot + Up(height), 0.008f, Substances.White);
        using var wheel = w.At(foot + V(0, height, -0.02f), Spread(25), roll: Rand(0, 90));
        Pigment[] colours = [Pick(Substances.Brights), Pick<Pigment>([0xFFFFFF, 0xFFE040])];
        foreach (var turn in Steps(8))
        {
            var foil = Substances.Paint(Cycle(colours, turn * 8 + 0.5f), 0.6f) with { Thin = 0.5f };
            // A blade covers 0.2 of a turn but the next one starts after 0.125, so they overlap.
            // The sine in z curls each blade forward to separate them, while the radius shrinks
            // from 0.27 to a quarter of that.
            w.Sheet(8, 1, foil, (u, v) => Dial(turn + u * 0.2f, 0.27f * (1 - u * u * 0.75f), -0.07f * Sin(u * 2.5f)) * v);
        }

        w.Ball(V(0, 0, -0.03f), 0.025f, Substances.Gold);
    }
}
