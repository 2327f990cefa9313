/*
 * Turns the plan of a house into a model. Build raises the walls, runs AddFacade for each of the
 * four sides and then closes the top according to Roofline, while Row repeats this along a street.
 * Helpers draw into frames that At opens and using closes, so a facade works with its wall face at
 * z = 0 and the outside towards negative z. Random choices are made during building too, so one
 * plan can come out differently each time.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>How a house ends at the top.</summary>
internal enum Roofline
{
    /// <summary>The gable faces the street.</summary>
    Gable,

    /// <summary>The eaves face the street.</summary>
    Eaves,
    Hipped,
    Stepped,
    Terrace,
}

/// <summary>The plan of a house, in metres. It stands on the middle of its floor and faces the eye.</summary>
internal sealed record House
{
    private const float Storey = 2.8f;

    public static Pigment[] SunnyWalls { get; } = [0xF6C24C, 0xF08A5A, 0xF4A6A0,
        0xFAE6B8, 0xE0604C, 0x8CC4D8, 0xF7D27C, 0xA8CE9C, 0xF0A040];

    public static Pigment[] Joinery { get; } = [0x2C7A58, 0x2A68A8, 0x1E8E94, 0x9A3428, 0x5A8A3A];

    public float Width { get; init; } = 6;

    public float Depth { get; init; } = 6;

    /// <summary>
    /// The door belongs to floor 0, so zero floors would leave walls without any openings.
    /// </summary>
    public int Floors { get; init; } = 2;

    public Substance Wall { get; init; } = Substances.Plaster(0xFAE6B8);

    public Substance Roof { get; init; } = Substances.Tiles(0xD0603A);

    public Roofline Roofline { get; init; }

    /// <summary>Rise of the roof for each metre of its run.</summary>
    public float Pitch { get; init; } = 0.6f;

    public float Overhang { get; init; } = 0.4f;

    public Substance Trim { get; init; } = Substances.White;

    public Pigment Door { get; init; } = 0x2A68A8;

    public bool Shutters { get; init; }

    /// <summary>The share of windows with a lamp behind them.</summary>
    public float Lit { get; init; }

    /// <summary>A flowering plant for window boxes.</summary>
    public Model? Flowers { get; init; }

    /// <summary>
    /// Chance of a balcony for each bay above the ground floor, on all four sides unless PlainSides
    /// is set.
    /// </summary>
    public float Balconies { get; init; }

    /// <summary>Whether balconies have rails at their ends too, for houses that are seen from the side.</summary>
    public bool EndRails { get; init; }

    /// <summary>Whether balconies hang on the front only, for rows in which a neighbour stands farther back.</summary>
    public bool PlainSides { get; init; }

    public bool HalfTimbered { get; init; }

    public bool Snowy { get; init; }

    /// <summary>The colour of a striped awning over the ground floor.</summary>
    public Pigment? Awning { get; init; }

    private float Height => Floors * Storey + 0.2f;

    /// <summary>A tall, sun-coloured house of the south, never twice the same.</summary>
    public static House Southern(Model flowers, float lit = 0) => new()
    {
        Width = Rand(5, 7.5f),
        Floors = (int)Rand(2, 4.8f),
        Wall = Substances.Plaster(Pick(SunnyWalls)),
        Roof = Substances.Tiles(Vary(0xD8663A, 0.3f)),
        Roofline = Pick([Roofline.Hipped, Roofline.Eaves, Roofline.Gable]),
        Pitch = 0.5f,
        Door = Pick(Joinery),
        Shutters = true,
        Flowers = flowers,
        Balconies = 0.2f,
        Lit = lit,
    };

    /// <summary>A boarded house of the north.</summary>
    public static House Boarded(Pigment colour) => new()
    {
        Wall = Substances.Planks(0.24f, true, colour),
        Roof = Substances.Tiles(0x6A6670),
        Pitch = 0.85f,
        Door = 0x2C6A58,
    };

    /// <summary>A steep old town house with its beams showing.</summary>
    public static House Timbered() => new()
    {
        Width = Pick([4.6f, 6.2f]),
        Depth = 8,
        Floors = (int)Rand(2.4f, 4),
        Wall = Substances.Plaster(Pick<Pigment>([0xFAE8C4, 0xF6C458, 0xF09C88, 0x92C0DC, 0xAED094, 0xF4A860])),
        Roof = Substances.Tiles(Vary(0xC0502E, 0.3f)),
        Pitch = Rand(1.1f, 1.45f),
        Door = Pick(Joinery),
        HalfTimbered = true,
    };

    /// <summary>Builds houses shoulder to shoulder along x, with their fronts on the line z = 0.</summary>
    public static void Row(Model m, float from, float to, Func<House> plan)
    {
        // The test comes before the plan is drawn, so the last house may pass the end: from 0 to
        // 10 with widths of 6, houses start at 0 and 6.05 and the row ends at 12.05. Widths must
        // be positive for x to move on.
        for (var x = from; x < to;)
        {
            var house = plan();
            // Half the depth brings the front to z = 0, and the random part then sets it back by
            // up to 0.4.
            m.Put(house.Build(), V(x + house.Width / 2, 0, house.Depth / 2 + Rand(0, 0.4f)));
            x += house.Width + 0.05f;
        }
    }

    public Model Build()
    {
        var m = new Model();
        m.Box(Origin, Width, Height, Depth, Wall);
        // A plinth from -6 to 0.3 that stands 0.06 proud of the walls and fills the gap where the
        // ground falls away.
        m.Box(Up(-6), Width + 0.12f, 6.3f, Depth + 0.12f, Roofline == Roofline.Terrace
            ? Wall : Substances.Stones(0x8E8478, 0xC4B49C, 0.4f));
        for (var side = 0; side < 4; side++)
        {
            var (length, reach) = side % 2 == 0 ? (Width, Depth / 2) : (Depth, Width / 2);
            using var turned = m.At(Origin, side * 90);
            // Turning first and stepping out second puts the wall face at local z = 0. Both frames
            // close at the end of each pass, so the turns don't add up.
            using var face = m.At(V(0, 0, -reach));
            AddFacade(m, length, side == 0);
        }

        using var top = m.At(Up(Height), Roofline == Roofline.Eaves ? 90 : 0);
        // Half the roof's breadth across the ridge, then half its length along it. Eaves turns the
        // frame by 90 degrees, so width and depth must swap with it.
        var (span, run) = Roofline == Roofline.Eaves ? (Depth / 2, Width / 2) : (Width / 2, Depth / 2);
        if (Roofline == Roofline.Terrace)
        {
            m.Cushion(Up(0.05f), V(span + 0.15f, 0.3f, run + 0.15f), Wall, 0.12f);
            return m;
        }

        if (Roofline == Roofline.Hipped)
        {
            Landmarks.Pyramid(m, Up(-0.05f), span + Overhang, run + Overhang, span * Pitch, Roof);
        }
        else
        {
            AddSaddleRoof(m, span, run);
        }

        var chimney = V(span * 0.45f, 0, Spread(run * 0.5f));
        // At 0.45 of the span the slope stands at 0.55 of the rise, so the stack ends 1.1 above
        // it: span 3 and pitch 0.6 give 0.99 + 1.1 = 2.09.
        m.Box(chimney, 0.6f, span * Pitch * 0.55f + 1.1f, 0.6f, Substances.Bricks(0xB86A4A));
        m.Box(chimney + Up(span * Pitch * 0.55f + 1.1f), 0.8f, 0.16f, 0.8f, Snowy ? Substances.Snow : 0xCFC4B4);
        return m;
    }

    private void AddSaddleRoof(Model m, float span, float run)
    {
        var rise = span * Pitch;
        var stepped = Roofline == Roofline.Stepped;
        // A stepped gable has no overhang, and its roof stops 0.3 short so that the front edge is
        // buried in the parapet, which is 0.4 thick.
        float edge = span + (stepped ? 0 : Overhang), end = run + (stepped ? -0.3f : Overhang);
        foreach (var side in BothSides)
        {
            m.Flat(Wall, V(-span, 0, side * run), V(span, 0, side * run), V(0, rise, side * run));
            // The eave follows the slope past the wall and so drops below the wall top: span 3,
            // pitch 0.6 and overhang 0.4 give 1.8 - 2.04 + 0.12 = -0.12. The 0.12 lifts the roof
            // off the gable walls.
            Vector3 eave = V(side * edge, rise - edge * Pitch + 0.12f, 0), ridge = Up(rise + 0.12f), along = V(0, 0, end);
            m.Flat(Roof, eave - along, eave + along, ridge + along, ridge - along);
            foreach (var way in BothSides)
            {
                m.Beam(eave + along * way - Up(0.12f), ridge + along * way - Up(0.12f), 0.2f, HalfTimbered ? Substances.Timber : Trim);
            }

            if (!Snowy)
            {
                continue;
            }

            using var slope = m.At((eave + ridge) / 2 + Up(0.16f), roll: -side * MathF.Atan(Pitch) * 180 / Pi);
            m.Cushion(Origin, V(Vector3.Distance(eave, ridge) / 2 + 0.15f, 0.24f, end + 0.2f), Substances.Snow, 0.18f);
        }

        m.Rod(V(0, rise + 0.12f, -end), V(0, rise + 0.12f, end), 0.12f, Roof);

        // Zero steps skip the loop for other roofs. The five courses shrink from the full width to
        // 0.24 of it at t = 0.8, and their stack ends 0.8 above the rise.
        foreach (var t in Steps(stepped ? 5 : 0))
        {
            var width = 2 * span * (1 - t * 0.95f);
            m.Box(V(0, t * (rise + 0.8f), 0.19f - run), width, (rise + 0.8f) / 5, 0.4f, Wall);
            foreach (var side in BothSides)
            {
                m.Box(V(side * (width / 2 - span * 0.1f), (t + 0.2f) * (rise + 0.8f), 0.19f - run),
                    span * 0.28f + 0.1f, 0.14f, 0.54f, Trim);
            }
        }

        // The window's head is 1.7 above the wall top, so a lower gable would not hold it.
        if (rise > 2.2f)
        {
            AddWindow(m, V(0, 0.3f, -run - 0.02f), false);
        }

        if (HalfTimbered)
        {
            AddGableTimbers(m, span, rise, -run);
        }
    }

    private static void AddGableTimbers(Model m, float span, float rise, float z)
    {
        // At 0.55 of the rise the gable is 0.9 of the span wide, so this beam just reaches both
        // slopes. The braces below end at 0.68 of the span and 0.3 of the rise, barely inside the
        // edge.
        m.Box(V(0, rise * 0.55f, z), span * 0.9f, 0.18f, 0.12f, Substances.Timber);
        m.Box(V(0, rise * 0.55f, z), 0.16f, rise * 0.43f, 0.11f, Substances.Timber);
        foreach (var side in BothSides)
        {
            m.Box(V(side * span * 0.32f, 0, z), 0.16f, rise * 0.55f, 0.11f, Substances.Timber);
            m.Beam(V(side * span * 0.32f, 0, z), V(side * span * 0.68f, rise * 0.3f, z), 0.12f, Substances.Timber);
        }
    }

    private void AddFacade(Model m, float length, bool front)
    {
        // Bays come out at least 1.9 wide, enough for a window with shutters, unless the wall
        // itself is shorter and gets a single bay. A length of 6 gives 3 bays of 2; 4.6 gives 2 of
        // 2.3, with the door in the second.
        var bays = Math.Max(1, (int)(length / 1.9f));
        var bay = length / bays;
        for (var floor = 0; floor < Floors; floor++)
        {
            for (var i = 0; i < bays; i++)
            {
                var foot = V((i + 0.5f) * bay - length / 2, floor * Storey, 0);
                if (front && floor == 0 && i == bays / 2)
                {
                    AddDoor(m, foot);
                }
                else
                {
                    AddWindow(m, foot + Up(1), true);
                }

                // Chance is asked before the side is tested, so a draw is spent even where
                // PlainSides forbids the balcony. Swapping the tests would change which draws
                // later choices get.
                if (floor > 0 && Chance(Balconies) && (front || !PlainSides))
                {
                    AddBalcony(m, foot + Up(0.3f), bay * 0.48f);
                }

                if (HalfTimbered && floor > 0)
                {
                    AddTimbers(m, foot, bay / 2);
                }
            }
        }

        if (front && Awning is { } colour)
        {
            Outdoors.Awning(m, Up(2.85f), length - 0.4f, 1.5f, colour);
        }
    }

    private void AddWindow(Model m, Vector3 sill, bool withBox)
    {
        using var frame = m.At(sill);
        var pane = Chance(Lit)
            ? Substances.Glowing(Pick<Pigment>([0xFFA038, 0xFFB050, 0xFF8C28]), Rand(0.8f, 1.6f))
            : Substances.Patterned(s => Blend(0x1C2C40, 0x5C88B0, s.V * 0.5f + Wobble(s.P) - 0.5f), 0.9f);
        // The layers grow deeper, 0.08 for the frame, 0.1 for the pane, then 0.13 and 0.14 for the
        // bars, so each shows in front of the last instead of sharing its plane.
        m.Box(Origin, 0.98f, 1.4f, 0.08f, Trim);
        m.Box(Up(0.09f), 0.8f, 1.22f, 0.1f, pane);
        m.Box(Origin, 0.05f, 1.4f, 0.14f, Trim);
        m.Box(Up(0.82f), 0.9f, 0.05f, 0.13f, Trim);
        m.Box(Up(-0.07f), 1.14f, 0.08f, 0.32f, Snowy ? Substances.Snow : Trim);
        if (Shutters)
        {
            var slats = Substances.Planks(0.11f, false, Door);
            m.Box(V(-0.69f, 0.02f, 0), 0.38f, 1.36f, 0.14f, slats);
            m.Box(V(0.69f, 0.02f, 0), 0.38f, 1.36f, 0.14f, slats);
        }

        // Where a box is allowed and flowers are given, about six windows in ten get one. The draw
        // is made only once the first two tests have passed.
        if (!withBox || Flowers is null || Chance(0.4f))
        {
            return;
        }

        var colour = Pick(Blooms.Potted);
        m.Box(V(0, -0.3f, -0.2f), 1, 0.22f, 0.26f, Substances.Timber);
        foreach (var x in Every(0.33f, -0.33f, 0.33f))
        {
            m.Plant(Flowers, V(x, -0.2f, -0.28f), 0.3f, colour);
        }
    }

    private void AddDoor(Model m, Vector3 foot)
    {
        m.Box(foot, 1.36f, 2.4f, 0.16f, Trim);
        m.Box(foot + Up(0.2f), 1.06f, 2.05f, 0.2f, Substances.Planks(0.18f, true, Door));
        m.Box(foot, 1.6f, 0.2f, 0.9f, 0xB8AC9C);
        m.Ball(foot + V(0.36f, 1.15f, -0.14f), 0.05f, Substances.Gold, 6);
    }

    private void AddBalcony(Model m, Vector3 foot, float half)
    {
        // The slab reaches 0.7 out from the wall with its top just above foot, and the front
        // railing stands 0.02 inside its outer edge.
        m.Box(foot - V(0, 0.1f, 0.35f), half * 2, 0.12f, 0.7f, 0xD8CCB8);
        Outdoors.Railing(m, foot + V(-half, 0, -0.68f), foot + V(half, 0, -0.68f), 0.85f, 0.16f, 0.035f, Substances.Iron);
        foreach (var end in EndRails ? BothSides : [])
        {
            Outdoors.Railing(m, foot + V(end * half, 0, -0.68f), foot + V(end * half, 0, -0.02f), 0.85f, 0.16f, 0.035f, Substances.Iron);
        }
    }

    private static void AddTimbers(Model m, Vector3 foot, float half)
    {
        foreach (var level in new[] { 0, 0.8f, Storey })
        {
            m.Box(foot + Up(level - 0.04f), half * 2, 0.17f, 0.13f, Substances.Timber);
        }

        foreach (var side in BothSides)
        {
            // Neighbouring bays put their posts on the same line, so the two merge into one.
            m.Box(foot + V(side * half, 0, 0), 0.18f, Storey, 0.15f, Substances.Timber);
            m.Beam(foot + V(side * half, 0.05f, 0), foot + Up(0.8f), 0.11f, Substances.Timber);
            m.Beam(foot + V(side * half, Storey - 0.7f, 0), foot + V(side * half * 0.5f, Storey, 0), 0.1f, Substances.Timber);
        }
    }
}
