using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A thing made of triangles and of other models. Placing a model again costs next to nothing.</summary>
internal partial class Model
{
    private readonly List<Corner> corners = [];
    private readonly List<Face> faces = [];
    private readonly List<Placement> placements = [];
    private Matrix4x4 frame = Matrix4x4.Identity;

    /// <summary>
    /// Moves the origin for everything added until the result is disposed. Angles are in degrees: a positive turn
    /// brings the front round to the left, a positive tilt leans the top away, a positive roll leans it to the left.
    /// </summary>
    public Frame At(Vector3 origin, float turn = 0, float tilt = 0, float roll = 0, float scale = 1) =>
        Within(Pose(origin, new Vector3(scale), turn, tilt, roll));

    /// <summary>Moves the origin and lays the upward axis along a direction.</summary>
    public Frame Along(Vector3 origin, Vector3 direction)
    {
        var y = Unit(direction);
        var (z, x) = Across(y);
        return Within(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, origin.X, origin.Y, origin.Z, 1));
    }

    public Frame Stretched(Vector3 origin, Vector3 scale) => Within(Pose(origin, scale, 0, 0, 0));

    public void Put(Model model, Vector3 at, float scale = 1, float turn = 0, Pigment? tint = null, float tilt = 0, float roll = 0)
    {
        var pose = Pose(at, new Vector3(scale), turn, tilt, roll) * frame;
        if (Matrix4x4.Invert(pose, out var inverse))
        {
            placements.Add(new Placement(model, pose, inverse, tint));
        }
    }

    /// <summary>Places a model as nature would: facing anywhere, a little larger or smaller, not quite upright.</summary>
    public void Plant(Model model, Vector3 at, float scale = 1, Pigment? tint = null, float lean = 4) =>
        Put(model, at, scale * Rand(0.78f, 1.22f), Rand(0, 360), tint is { } colour
            ? Vary(colour) : (Pigment?)null, Spread(lean), Spread(lean));

    /// <summary>A flat, convex face. Its pattern is measured in lengths along the first edge and across it.</summary>
    public void Flat(Substance substance, params ReadOnlySpan<Vector3> outline)
    {
        var along = Unit(outline[1] - outline[0]);
        var normal = Unit(Vector3.Cross(along, outline[^1] - outline[0]));
        var across = Vector3.Cross(normal, along);
        var turned = Unit(Vector3.Cross(Vector3.TransformNormal(along, frame), Vector3.TransformNormal(across, frame)));
        var first = corners.Count;
        foreach (var point in outline)
        {
            var offset = point - outline[0];
            corners.Add(new Corner(Vector3.Transform(point, frame), turned, Vector3.Dot(offset, along), Vector3.Dot(offset, across)));
        }

        for (var i = 2; i < outline.Length; i++)
        {
            faces.Add(new Face(first, first + i - 1, first + i, substance));
        }
    }

    /// <summary>A smooth surface. Both arguments of its shape, and of its pattern, run from 0 to 1.</summary>
    public void Sheet(int columns, int rows, Substance substance, Func<float, float, Vector3> shape)
    {
        var stride = columns + 1;
        var points = new Vector3[stride * (rows + 1)];
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = Vector3.Transform(shape(i % stride / (float)columns, i / stride / (float)rows), frame);
        }

        // Neighbours on both sides of a point, reaching over the seam where the sheet closes on itself.
        Vector3 Sideways(int column, int row)
        {
            var line = points.AsSpan(row * stride, stride);
            var closed = Vector3.Distance(line[0], line[columns]) < 0.01f * Vector3.Distance(line[0], line[1]);
            return line[column < columns ? column + 1 : closed ? 1 : column] - line[column > 0 ? column - 1 : closed ? columns - 1 : 0];
        }

        var first = corners.Count;
        for (var i = 0; i < points.Length; i++)
        {
            int column = i % stride, row = i / stride;
            var lengthways = points[row < rows ? i + stride : i] - points[row > 0 ? i - stride : i];
            var sideways = Sideways(column, row);
            if (sideways.LengthSquared() < 1e-8f * lengthways.LengthSquared())
            {
                sideways = Sideways(column, row > 0 ? row - 1 : 1);
            }

            corners.Add(new Corner(points[i], Unit(Vector3.Cross(sideways, lengthways)), column / (float)columns, row / (float)rows));
            if (column == columns || row == rows)
            {
                continue;
            }

            faces.Add(new Face(first + i, first + i + 1, first + i + stride + 1, substance));
            faces.Add(new Face(first + i, first + i + stride + 1, first + i + stride, substance));
        }
    }

    /// <summary>Where a point given in the current frame lies in the model.</summary>
    protected Vector3 Placed(Vector3 point) => Vector3.Transform(point, frame);

    private static Matrix4x4 Pose(Vector3 at, Vector3 scale, float turn, float tilt, float roll) =>
        Matrix4x4.CreateScale(scale)
        * Matrix4x4.CreateFromYawPitchRoll(turn * Pi / 180, tilt * Pi / 180, roll * Pi / 180)
        * Matrix4x4.CreateTranslation(at);

    private Frame Within(Matrix4x4 pose)
    {
        var outer = new Frame(this, frame);
        frame = pose * frame;
        return outer;
    }

    /// <summary>Gives a model its former origin back when disposed.</summary>
    internal readonly struct Frame(Model model, Matrix4x4 former) : IDisposable
    {
        public void Dispose() => model.frame = former;
    }

    private readonly record struct Corner(Vector3 P, Vector3 Normal, float U, float V);

    private readonly record struct Face(int A, int B, int C, Substance Substance);

    private sealed record Placement(Model Model, Matrix4x4 Pose, Matrix4x4 Inverse, Pigment? Tint);
}
