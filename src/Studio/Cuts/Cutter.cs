namespace Pexlor.Studio;

/// <summary>Cuts the board into pieces. Neighbours share the very same stroke, so they fit exactly.</summary>
internal sealed class Cutter
{
    private const float CornerPlay = 0.018f;

    /// <summary>Any two strokes of a puzzle are at least this share of a cell apart somewhere.</summary>
    private const float LeastDifference = 0.014f;

    /// <summary>How often a knob breaks the classic in-and-out rhythm; this gives the pieces their different kinds.</summary>
    private const double OddKnobs = 0.24;

    private readonly CutPlan plan;
    private readonly Random random;
    private readonly List<Vector2[]> usedShapes = [];
    private readonly Vector2[,] corners;

    private Cutter(CutPlan plan)
    {
        this.plan = plan;
        // Saved games hold positions of these very pieces: the cut of a count must never change.
        random = new Random(plan.Count);
        corners = new Vector2[plan.Columns + 1, plan.Rows + 1];
    }

    /// <summary>The outlines of all pieces, row by row from the upper left.</summary>
    public static List<Outline> Cut(CutPlan plan) => new Cutter(plan).Cut();

    private List<Outline> Cut()
    {
        PlaceCorners();
        var level = new Vector2[plan.Columns, plan.Rows + 1][];
        var upright = new Vector2[plan.Columns + 1, plan.Rows][];
        for (var row = 0; row <= plan.Rows; row++)
        {
            for (var column = 0; column <= plan.Columns; column++)
            {
                var even = (row + column) % 2 == 0;
                if (column < plan.Columns)
                {
                    level[column, row] = Stroke(corners[column, row], corners[column + 1, row], row % plan.Rows == 0, even);
                }

                if (row < plan.Rows)
                {
                    upright[column, row] = Stroke(corners[column, row], corners[column, row + 1], column % plan.Columns == 0, even);
                }
            }
        }

        return
        [
            .. from row in Enumerable.Range(0, plan.Rows)
               from column in Enumerable.Range(0, plan.Columns)
               select new Outline(
               [
                   .. level[column, row],
                   .. upright[column + 1, row].Skip(1),
                   .. Enumerable.Reverse(level[column, row + 1]).Skip(1),
                   .. Enumerable.Reverse(upright[column, row]).Skip(1),
               ]),
        ];
    }

    private void PlaceCorners()
    {
        double Play(int line, int last) => line % last == 0 ? 0 : CornerPlay * (2 * random.NextDouble() - 1);
        for (var row = 0; row <= plan.Rows; row++)
        {
            for (var column = 0; column <= plan.Columns; column++)
            {
                corners[column, row] = plan.At(column + Play(column, plan.Columns), row + Play(row, plan.Rows));
            }
        }
    }

    private Vector2[] Stroke(Vector2 from, Vector2 to, bool isBorder, bool knobToTheLeft)
    {
        if (isBorder)
        {
            return [from, from, to, to];
        }

        if (random.NextDouble() < OddKnobs)
        {
            knobToTheLeft = !knobToTheLeft;
        }

        var height = Math.Min(plan.Cell.X, plan.Cell.Y);
        return UnusedShape().Trace(from, to, knobToTheLeft ? height : -height);
    }

    private EdgeShape UnusedShape()
    {
        for (var attempt = 0; attempt < 10_000; attempt++)
        {
            var shape = EdgeShape.Draw(random);
            var trace = shape.Trace(Vector2.Zero, Vector2.UnitX, 1);
            if (usedShapes.TrueForAll(used => Differ(used, trace)))
            {
                usedShapes.Add(trace);
                return shape;
            }
        }

        throw new InvalidOperationException("The die has no shape left that differs enough from all others.");
    }

    private static bool Differ(Vector2[] one, Vector2[] other) =>
        one.Zip(other, Vector2.Distance).Any(distance => distance >= LeastDifference);
}
