/*
 * Sets up an underwater view and fills it from near to far. Compose fixes camera and light, lays
 * the ground from Height, then plants and places models over it. Staghorn, Brain, Sponges, Anemone
 * and Plates each return a finished model that is built once and reused for many plantings. Their
 * shared material comes from Polyps, which is white so that the colour handed to Plant decides the
 * look. Surface supplies the glow of the water overhead, and AddTurtle adds the one animal built
 * here from parts. The ground comes first because later places are filtered by their height on it.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Corals, bright fish and a turtle in the sunbeams of a shallow sea.</summary>
internal sealed class CoralReef() : WorldPainting("harbour_4", "The coral garden")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.3f, 0), V(0, 2.2f, 10), 60);
        // Dapple mixes part of Y into both coordinates, so the light pattern also changes up an
        // upright face. From X and Z alone it would be constant along any vertical line and show
        // as streaks.
        w.Weather = Weather.Day with
        {
            Sun = (-140, 58),
            Skylight = (Pigment)0xA8DCFF * 0.6f,
            Sky = [0x0C78C0, 0x14A0D8, 0x58D8F0],
            Cover = 0,
            Fleece = 0,
            Glow = Surface,
            Haze = 0x0C78C0,
            Visibility = 55,
            Dapple = p => Substances.Caustics((p.X + p.Y * 0.4f) * 1.4f, (p.Z + p.Y * 0.48f) * 1.4f),
        };
        var rock = Substances.Rock(0x504070, 0xB08878, 2);
        // Sand gives way to rock between heights 0.1 and 0.3. The lambda reads the pattern of the
        // first rock value, not of the copy made by "with", so it does not call itself.
        w.Land(1.5f, 200, rock with { Pattern = s => Blend(Grounds.Sand(s.P), rock.Pattern!(s), Ramp(0.1f, 0.3f, s.P.Y)) }, Height, 300);

        // Staghorn(false) fills two of the seven slots, which makes it likelier to be picked, and
        // its random branching gives two different shapes.
        Model[] corals = [Staghorn(false), Staghorn(false), Staghorn(true), Brain(), Sponges(), Anemone(), Plates()];
        Pigment[] colours = [0xFF5C8C, 0xFF8A30, 0xFFD040, 0xB868F0, 0xF04048, 0x58D8B0, 0xFF9CB8, 0xA8D840];
        // The 0.12 limit lies just above the height where sand starts to blend into rock, so the
        // sandy channel in Height stays bare. Plants sink by 0.05 to hide their base on sloping
        // ground, and grow with distance: 0.8 at Z 10, 1.52 at Z 50.
        foreach (var place in w.Scatter(620, 3.6f, 15).Concat(w.Scatter(1500, 15, 50)).Where(p => p.Y > 0.12f))
        {
            w.Plant(Pick(corals), place - Up(0.05f), 0.62f + place.Z * 0.018f, Pick(colours), 14);
        }

        foreach (var root in w.Scatter(240, 9, 30).Where(p => p.Y > 0.1f && Wobble(p.X, p.Z) > 0.6f))
        {
            // Drawn once per blade, outside the lambda. The sheet calls that lambda for many
            // points, and a fresh draw at each would tear the blade apart.
            var (height, phase) = (Rand(1.5f, 3.2f), Rand(0, 6));
            // The sway depends on v alone, so both edges move together. The width term is 0.16 at
            // mid height and vanishes at root and tip, where the 0.05 offset in Z is left.
            w.Sheet(1, 24, Substances.Leaf(Vary(0x68B838)), (u, v) =>
                root + V(0.16f * Sin(v * 11 + phase) + u * 0.16f * Sin(v * Pi), v * height, u * 0.05f));
        }

        // The value is the distance from the middle of a band that repeats about every 0.3 of X.
        // The repeated white stops hold the band white before it turns black at its edge and then
        // orange, and the squared Y bends the bands.
        var clown = Creatures.Fish(0.21f, 0.1f, p =>
            Gradient(Abs(Fract(p.X * 3.3f + 0.7f + p.Y * p.Y * 4) - 0.5f) * 5, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0x101010, 0xFF7010), 0xFF7818);
        // The dark stripe follows the curve Y = 0.13 - 0.7 X², 0.035 to each side; at X 0.3 its
        // middle is at 0.067.
        var tang = Creatures.Fish(0.27f, 0.07f, p => Abs(p.Y - 0.13f + p.X * p.X * 0.7f) < 0.035f ? 0x101848 : 0x2060FF, 0xFFD820);
        var butterfly = Creatures.Fish(0.33f, 0.06f, p =>
            Abs(p.X - 0.35f) < 0.04f ? 0x181818 : Blend(0xFFD010, 0xFFFFFF, p.X * 3 + 0.4f * Sin((p.X + p.Y) * 70)), 0xFFC810);
        var emperor = Creatures.Fish(0.3f, 0.07f, p => Sin(p.Y * 75 + p.X * 22) > 0.2f ? 0xFFE030 : 0x3038C8, 0xFFB020);
        var anthias = Creatures.Fish(0.16f, 0.06f, p => Blend(0xFF68A8, 0xFF9020, p.Y * 5 + 0.5f), 0xFF7060);
        var sardine = Creatures.Fish(0.12f, 0.05f, p => p.Y > 0.04f ? 0xFFE040 : 0xE0F4FF, 0xFFE040);
        foreach (var (fish, x, y, size, turn) in new[]
        {
            (clown, 0.43f, 0.66f, 0.44f, 10), (clown, 0.5f, 0.87f, 0.36f, -15), (tang, 0.8f, 0.56f, 0.5f, 170),
            (tang, 0.91f, 0.42f, 0.36f, 195),
            (butterfly, 0.14f, 0.31f, 0.42f, -10), (butterfly, 0.27f, 0.41f, 0.33f, 15), (emperor, 0.66f, 0.76f, 0.52f, 190),
            (butterfly, 0.86f, 0.84f, 0.3f, 180),
        })
        {
            w.Put(fish, w.InAir(x, y, 3.6f), size, turn, roll: Spread(12));
        }

        foreach (var t in Steps(150))
        {
            // The shoal follows a sine path and the roll uses the cosine of the same angle, so
            // each fish leans with the slope of the path. At t 0 the roll is 25; near t 0.286,
            // where the sine peaks, it is 0. Change both 5.5 factors together.
            w.Put(sardine, w.InAir(t * 1.05f + Spread(0.03f), 0.16f - 0.1f * Sin(t * 5.5f) + Spread(0.075f), Rand(9, 14)),
                0.34f, Spread(15), roll: 25 * Cos(t * 5.5f));
        }

        foreach (var t in Steps(46))
        {
            w.Put(anthias, w.InAir(0.35f + t * 0.6f, 0.5f - t * 0.2f + Spread(0.1f), Rand(6.5f, 10)),
                0.25f, 180 + Spread(25), roll: Spread(15));
        }

        AddTurtle(w, w.InAir(0.5f, 0.3f, 5.6f));
    }

    /// <summary>
    /// A winding channel runs along X = 0.9 sin(0.35 Z). Within 0.4 of that line the first term is
    /// zero, so up to Z 22 the floor there is exactly 0; the reef reaches full height 5.5 away. The
    /// last term lifts the far ground from Z 22 to 45 to close the view.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(0.4f, 5.5f, Abs(x - 0.9f * Sin(z * 0.35f))) * (0.3f + 4 * Pow(Rough(x * 0.35f, z * 0.35f), 1.6f))
            + Ramp(22, 45, z) * 4 * Rough(x * 0.2f, z * 0.2f);

    private static Pigment Surface(float bearing, float height)
    {
        // Equal values lie on straight lines through bearing -0.3 and height 0.95, so the beams
        // fan out from that point. The second ramp fades them to nothing at height 0.
        var beams = Ramp(0.4f, 0.8f, Rough((bearing + 0.3f) / (0.95f - height) * 17, 0, 3)) * Ramp(0, 0.4f, height);
        // Dividing by the height projects the pattern onto a flat surface overhead, so it tightens
        // towards the horizon. The 0.02 keeps the divisor above zero at height 0, and the ramp
        // hides the part below 0.16, where the pattern would be too dense.
        var ripples = (Substances.Caustics(bearing * 3 / (height + 0.02f), 3.4f / (height + 0.02f)) - 0.7f) * Ramp(0.16f, 0.42f, height);
        return (Pigment)0xC0F8FF * (0.26f * beams + 0.32f * ripples);
    }

    private static Substance Polyps(float shade) =>
        new() { Tinted = true, Glow = 0.08f, Pattern = s => (Pigment)0xFFFFFF * (shade * (0.6f + 0.6f * Wobble(s.P * 60))) };

    private static Model Staghorn(bool fan)
    {
        var m = new Model();
        // Draws one branch, then calls itself from the tip with length times 0.82, radius times
        // 0.8 and one level fewer. It ends when more is 0, where a ball closes the tip. Starting
        // at 3 gives four rods in a row, the last 0.26 * 0.82³, about 0.14 long.
        void Grow(Vector3 root, Vector3 heading, float length, float radius, int more)
        {
            var tip = root + heading * length;
            m.Rod(root, tip, radius, Polyps(1.1f - more * 0.1f), radius * 0.8f, 6);
            if (more == 0)
            {
                m.Ball(tip, radius * 0.95f, fan ? Polyps(1.2f) : 0xFFF0E0, 6);
            }

            // The chance is rolled at each check but matters just when i is 2, so two children are
            // certain and a third comes 40 times in 100. At a tip, more > 0 fails first and
            // nothing is rolled.
            for (var i = 0; more > 0 && i < (Chance(0.4f) ? 3 : 2); i++)
            {
                // For a fan the random Z part shrinks to 0.05, which keeps the branches close to
                // one upright plane. The small upward push stops them from drooping over many
                // levels.
                Grow(tip, Unit(heading + AnyDirection() * V(0.85f, 0.6f, fan ? 0.05f : 0.85f) + Up(0.12f)),
                    length * 0.82f, radius * 0.8f, more - 1);
            }
        }

        foreach (var side in Every(1, -1, 1))
        {
            Grow(Origin, Unit(V(side * 0.7f, 1, 0)), fan ? 0.3f : 0.26f, fan ? 0.024f : 0.05f, fan ? 6 : 3);
        }

        return m;
    }

    private static Model Brain()
    {
        var m = new Model();
        // Used for both shade and relief, so the dark grooves fall exactly where the surface is
        // lowest. Changing one use alone would part them.
        static float Folds(Vector3 p) => Abs(Sin(Wobble(p * 6) * 17));
        m.Lump(Up(0.12f), V(0.45f, 0.36f, 0.45f),
            Polyps(1) with { Pattern = s => (Pigment)0xFFFFFF * (0.25f + 0.75f * Folds(s.P)), Relief = p => 0.012f * Folds(p) }, 0.25f);
        return m;
    }

    private static Model Sponges()
    {
        var m = new Model();
        foreach (var turn in Steps(7))
        {
            // The tilt and roll follow the sine and cosine of the turn, so the tubes lean in a
            // ring. The frame ends with each pass; otherwise the next tube would stand inside the
            // last one's.
            using var tube = m.At(Around(turn, 0.13f), tilt: Sin(turn * Tau) * 16, roll: -Cos(turn * Tau) * 16, scale: Rand(0.55f, 1.15f));
            // The outline climbs the outside to 0.8, steps inwards, then goes back down to 0.3,
            // which makes the tube hollow. The ring covers the lip between radius 0.1 and 0.075.
            m.Turned(Origin, Polyps(0.9f), [(0.05f, 0), (0.09f, 0.4f), (0.1f, 0.8f), (0.075f, 0.8f), (0.04f, 0.3f)]);
            m.Ring(Up(0.83f), 0.085f, 0.018f, Polyps(1.5f), 14);
        }

        return m;
    }

    private static Model Anemone()
    {
        var m = new Model();
        for (var i = 0; i < 170; i++)
        {
            var root = InDisc(0.22f);
            // Tips spread to about twice the root's distance and lose height as they do: 0.55 at
            // the centre, 0.33 for a root at the rim.
            var tip = root * 2.1f + V(0.1f, 0.55f - root.Length(), 0) + InDisc(0.06f);
            m.Tube(4, Polyps(1), t => Hanging(root, tip, -0.08f, t), _ => 0.016f, 5);
            m.Ball(tip, 0.022f, 0xFFF0F4, 6);
        }

        return m;
    }

    private static Model Plates()
    {
        var m = new Model();
        var rings = Polyps(1) with
        {
            Thin = 0.5f,
            Pattern = s => (Pigment)0xFFFFFF * (s.V > 0.92f ? 1.6f : 0.4f + 0.4f * s.V + 0.15f * Sin(s.U * 300)),
        };
        // Each tier turns by 0.4 of a circle, rises by 0.09 and shrinks by 0.06 in radius. The
        // last, at t 0.8, is 0.26 wide from its centre and 0.36 up, so lower plates show beneath
        // it.
        foreach (var t in Steps(5))
        {
            m.Sheet(48, 4, rings, (u, v) =>
                Around(t * 2, 0.15f, t * 0.45f) + Around(u, v * (0.5f - t * 0.3f), v * 0.16f + v * v * 0.04f * Sin(u * Tau * 7)));
        }

        return m;
    }

    private static void AddTurtle(World w, Vector3 at)
    {
        var m = new Model();
        // Cell splits the surface into plates: near a border the pale seam colour wins, elsewhere
        // the shade goes from light to dark by distance from the middle. A larger fineness gives
        // smaller plates, 17 for skin against 4.6 for the shell.
        Substance Plated(Pigment dark, Pigment light, float fineness) => Substances.Patterned(s =>
        {
            var (middle, border, _) = Cell(s.P.X * fineness, (s.P.Z + s.P.Y * 0.5f) * fineness);
            return border < 0.08f ? 0xF0E0A0 : Blend(light, dark, middle * 1.7f);
        }, 0.5f) with
        { Glow = 0.15f };
        var skin = Plated(0x3C6030, 0x90A850, 17);
        m.Egg(Origin, V(0.56f, 0.2f, 0.43f), Plated(0x583014, 0xD89038, 4.6f), 30);
        m.Egg(Up(-0.05f), V(0.58f, 0.09f, 0.46f), 0xE0C880, 30);
        m.Rod(V(0.4f, -0.02f, 0), V(0.7f, 0.04f, 0), 0.11f, skin, 0.085f, 12);
        m.Egg(V(0.76f, 0.05f, 0), V(0.16f, 0.1f, 0.105f), skin);
        // The body faces +X, and side mirrors eyes and flippers across Z.
        foreach (var side in BothSides)
        {
            m.Ball(V(0.81f, 0.09f, side * 0.075f), 0.027f, Substances.Paint(0x101010, 0.9f));
            m.Blade(V(0.38f, -0.04f, side * 0.25f), V(0.12f, -0.1f, side * 1.02f), 0.27f, skin, 0.12f, 0.6f, 10);
            m.Blade(V(-0.35f, -0.04f, side * 0.18f), V(-0.8f, -0.08f, side * 0.42f), 0.2f, skin, 0.05f, 0.6f, 10);
        }

        w.Put(m, at, 1.05f, 20, tilt: -42, roll: 14);
    }
}
