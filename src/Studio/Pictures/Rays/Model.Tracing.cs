/*
 * Finds what a ray meets in a model made of triangles and of other models placed inside it. Seal
 * must run first: it builds a box tree over the faces and another over the placements, and without
 * them every ray misses. Blocks and Trace start a Hit at the reach allowed and hand it by
 * reference through Meet and Walk, which test faces in MeetFaces and enter placed models through
 * MeetPlacement. The hit's distance only shrinks, so each find cuts off what lies behind it. Trace
 * then has Describe follow the recorded path to work out the surface.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>What a ray is sent for.</summary>
internal enum Errand
{
    /// <summary>The nearest surface of any kind.</summary>
    Sight,

    /// <summary>The nearest surface that is not clear.</summary>
    Bounce,

    /// <summary>Any surface that is not clear.</summary>
    Shadow,
}

/// <summary>The surface a ray has met, with its pattern, tint and relief worked out.</summary>
internal readonly record struct Touch(float Distance, Vector3 Normal, Vector3 FlatNormal, Vector3 Colour, Substance Substance);

// Finding what a ray meets.
internal partial class Model
{
    private BoxTree.Branch[]? faceTree;
    private BoxTree.Branch[]? placementTree;
    private EightFaces[] packets = [];
    /// <summary>
    /// Kept in the order of the tree's leaves, so a leaf's number serves as index here and as the
    /// entry in Hit.Path.
    /// </summary>
    private Placement[] leafPlacements = [];
    private Extent? bounds;

    /// <summary>Readies the model and all its parts for rays. Nothing may be added afterwards.</summary>
    public Extent Seal()
    {
        // A model that is placed many times is sealed once; later calls return the same bounds and
        // rebuild nothing.
        if (bounds is { } known)
        {
            return known;
        }

        var all = Extent.Empty;
        if (faces.Count > 0)
        {
            var tree = new BoxTree([.. faces.Select(face =>
                Extent.Empty.With(corners[face.A].P).With(corners[face.B].P).With(corners[face.C].P))], 8);
            (faceTree, packets, all) = (tree.Branches, [.. tree.Leaves.Select(Pack)], tree.Bounds);
        }

        if (placements.Count > 0)
        {
            var tree = new BoxTree([.. placements.Select(ExtentOf)], 1);
            (placementTree, leafPlacements, all) = (tree.Branches,
                [.. tree.Leaves.Select(leaf => placements[leaf[0]])], all.With(tree.Bounds));
        }

        bounds = all;
        return all;
    }

    /// <summary>
    /// Only a hit nearer than reach counts, measured in lengths of direction. Clear surfaces don't
    /// block.
    /// </summary>
    public bool Blocks(Vector3 from, Vector3 direction, float reach)
    {
        var hit = new Hit { Distance = reach };
        return Meet(from, direction, Errand.Shadow, 0, ref hit);
    }

    public bool Trace(Vector3 from, Vector3 direction, float reach, Errand errand, out Touch touch)
    {
        var hit = new Hit { Distance = reach };
        var met = Meet(from, direction, errand, 0, ref hit);
        touch = met ? Describe(hit, direction, 0, null, errand == Errand.Sight) : default;
        return met;
    }

    /// <summary>
    /// Seals the placed model on the way, so sealing the outermost one readies all below it. The
    /// pose may turn the box, so all eight corners are carried over; i = 5 picks high X, low Y and
    /// high Z.
    /// </summary>
    private static Extent ExtentOf(Placement placement)
    {
        var (low, high) = placement.Model.Seal();
        var box = Extent.Empty;
        for (var i = 0; i < 8; i++)
        {
            box = box.With(Vector3.Transform(low + (high - low) * V(i & 1, (i >> 1) & 1, i >> 2), placement.Pose));
        }

        return box;
    }

    /// <summary>
    /// Lanes beyond the leaf's count keep edges of zero. In MeetFaces these give zero times
    /// infinity, which is NaN and fails the comparisons, so an empty lane is not hit even though
    /// Sight masks none out.
    /// </summary>
    private EightFaces Pack(ArraySegment<int> leaf)
    {
        var packet = new EightFaces();
        for (var lane = 0; lane < leaf.Count; lane++)
        {
            var face = faces[leaf[lane]];
            packet.Corner.Set(lane, corners[face.A].P);
            packet.EdgeB.Set(lane, corners[face.B].P - corners[face.A].P);
            packet.EdgeC.Set(lane, corners[face.C].P - corners[face.A].P);
            packet.Faces[lane] = leaf[lane];
            packet.Solid |= face.Substance.Clear > 0 ? 0 : 1u << lane;
        }

        return packet;
    }

    private Touch Describe(in Hit hit, Vector3 direction, int depth, Pigment? tint, bool withRelief)
    {
        // Goes down the path to the model that owns the face, then turns the normals back on the
        // way up. Pattern and relief thus work in that model's own space, and the innermost tint
        // given wins.
        if (depth < hit.Depth)
        {
            var placement = leafPlacements[hit.Path[depth]];
            var inner = placement.Model.Describe(hit, Vector3.TransformNormal(direction, placement.Inverse),
                depth + 1, placement.Tint ?? tint, withRelief);
            // The transposed inverse keeps normals square to their surface even when the pose
            // stretches unevenly.
            var outward = Matrix4x4.Transpose(placement.Inverse);
            return inner with
            {
                Normal = Unit(Vector3.TransformNormal(inner.Normal, outward)),
                FlatNormal = Unit(Vector3.TransformNormal(inner.FlatNormal, outward)),
            };
        }

        var face = faces[hit.Face];
        Corner a = corners[face.A], b = corners[face.B], c = corners[face.C];
        var share = V(1 - hit.B - hit.C, hit.B, hit.C);
        var point = a.P * share.X + b.P * share.Y + c.P * share.Z;
        var flat = Unit(Vector3.Cross(b.P - a.P, c.P - a.P));
        // A face can be met from either side, so its flat normal is turned against the ray, and
        // the smooth one is then made to agree with it.
        flat = Vector3.Dot(flat, direction) > 0 ? -flat : flat;
        // The trace of flat gives Unit a direction where the corner normals add up to zero.
        var normal = Unit(a.Normal * share.X + b.Normal * share.Y + c.Normal * share.Z + flat * 1e-4f);
        normal = Vector3.Dot(normal, flat) < 0 ? -normal : normal;

        var substance = face.Substance;
        var spot = new Spot(point, normal, Vector3.Dot(share, V(a.U, b.U, c.U)), Vector3.Dot(share, V(a.V, b.V, c.V)));
        var colour = (substance.Pattern?.Invoke(spot) ?? substance.Colour).Light;
        if (substance.Tinted && tint is { } given)
        {
            colour *= given.Light;
        }

        if (withRelief && substance.Relief is { } relief)
        {
            var (side, other) = Across(normal);
            // The step grows with the distance from the model's origin, as floats get coarser
            // there: 0.002 close by, 0.004 at 100. The differences in level over this step tilt
            // the normal away from rising ground.
            var step = 0.002f + point.Length() * 2e-5f;
            var level = relief(point);
            normal = Unit(normal - (side * (relief(point + side * step) - level) + other * (relief(point + other * step) - level)) / step);
        }

        return new Touch(hit.Distance, normal, flat, Vector3.Max(colour, Vector3.Zero), substance);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool Meet(Vector3 from, Vector3 direction, Errand errand, int depth, ref Hit hit)
    {
        var met = faceTree is not null && Walk(faceTree, from, direction, errand, depth, ref hit);
        if (met && errand == Errand.Shadow)
        {
            return true;
        }

        // Walk must stand before met. The other way round, a face already found would skip the
        // placements, and a nearer surface among them would be missed.
        return (placementTree is not null && Walk(placementTree, from, direction, errand, depth, ref hit)) || met;
    }

    [SkipLocalsInit]
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private unsafe bool Walk(BoxTree.Branch[] tree, Vector3 from, Vector3 direction, Errand errand, int depth, ref Hit hit)
    {
        // Taking one branch off and putting up to eight children on adds seven at most, so 256
        // places serve a tree up to 36 branches deep. Nothing checks these pointers' bounds.
        var waiting = stackalloc int[256];
        var entries = stackalloc float[256];
        var nears = stackalloc float[8];
        var origin = EightVectors.All(from);
        // The tiny addend keeps a zero component from giving an infinite slope, which would become
        // NaN for a box side level with the origin.
        var slope = EightVectors.All(Vector3.One / (direction + new Vector3(1e-20f)));
        var met = false;
        var count = 1;
        waiting[0] = 0;
        entries[0] = 0;
        while (count > 0)
        {
            var next = waiting[--count];
            // The hit may have come nearer since this box was put on the pile.
            if (entries[count] > hit.Distance)
            {
                continue;
            }

            // Leaves are stored as the complement of their number, so leaf 0 is -1 and can't be
            // mistaken for branch 0.
            if (next < 0)
            {
                met |= tree == faceTree
                    ? MeetFaces(in packets[~next], origin, direction, errand, depth, ref hit)
                    : MeetPlacement(~next, from, direction, errand, depth, ref hit);
                if (met && errand == Errand.Shadow)
                {
                    return true;
                }

                continue;
            }

            ref var branch = ref tree[next];
            Vector256<float> x0 = (branch.Low.X - origin.X) * slope.X, x1 = (branch.High.X - origin.X) * slope.X;
            Vector256<float> y0 = (branch.Low.Y - origin.Y) * slope.Y, y1 = (branch.High.Y - origin.Y) * slope.Y;
            Vector256<float> z0 = (branch.Low.Z - origin.Z) * slope.Z, z1 = (branch.High.Z - origin.Z) * slope.Z;
            var near = Vector256.MaxNative(
                Vector256.MaxNative(Vector256.MinNative(x0, x1), Vector256.MinNative(y0, y1)),
                Vector256.MaxNative(Vector256.MinNative(z0, z1), Vector256<float>.Zero));
            // A box counts only if it is entered before the nearest hit so far; near stops at 0,
            // so a box around the origin counts too.
            var far = Vector256.MinNative(
                Vector256.MinNative(Vector256.MaxNative(x0, x1), Vector256.MaxNative(y0, y1)),
                Vector256.MinNative(Vector256.MaxNative(z0, z1), Vector256.Create(hit.Distance)));
            near.Store(nears);

            // The nearest box ends on top of the pile.
            var bottom = count;
            // The small margin saves boxes that rounding would lose, such as flat ones. Each round
            // clears the lowest set bit.
            for (var lanes = Vector256.LessThanOrEqual(near, far * 1.000001f)
                .ExtractMostSignificantBits() & branch.Used; lanes != 0; lanes &= lanes - 1)
            {
                var lane = BitOperations.TrailingZeroCount(lanes);
                var place = count++;
                // Nearer boxes move up to make room: 2 arriving on 3, 1 leaves 3, 2, 1. Older
                // entries below bottom stay put.
                for (; place > bottom && entries[place - 1] < nears[lane]; place--)
                {
                    entries[place] = entries[place - 1];
                    waiting[place] = waiting[place - 1];
                }

                entries[place] = nears[lane];
                waiting[place] = branch.Children[lane];
            }
        }

        return met;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool MeetPlacement(int leaf, Vector3 from, Vector3 direction, Errand errand, int depth, ref Hit hit)
    {
        var placement = leafPlacements[leaf];
        var inverse = placement.Inverse;
        // The direction is not brought back to unit length, so distances mean the same inside and
        // out. In a model placed at twice its size both the direction and the way to the face are
        // halved, and the distance stays equal.
        if (!placement.Model.Meet(Vector3.Transform(from, inverse),
            Vector3.TransformNormal(direction, inverse), errand, depth + 1, ref hit))
        {
            return false;
        }

        // Written only after a nearer hit inside, so a miss leaves the earlier path whole. Deeper
        // levels have filled their own entries by now.
        hit.Path[depth] = leaf;
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool MeetFaces(in EightFaces packet, in EightVectors origin, Vector3 direction, Errand errand, int depth, ref Hit hit)
    {
        var heading = EightVectors.All(direction);
        var offset = new EightVectors(origin.X - packet.Corner.X, origin.Y - packet.Corner.Y, origin.Z - packet.Corner.Z);
        var p = EightVectors.Cross(heading, packet.EdgeC);
        var q = EightVectors.Cross(offset, packet.EdgeB);
        // Dividing by the signed value makes b, c and distance come out alike for both sides of a
        // face.
        var scale = Vector256<float>.One / EightVectors.Dot(packet.EdgeB, p);
        var b = EightVectors.Dot(offset, p) * scale;
        var c = EightVectors.Dot(heading, q) * scale;
        var distance = EightVectors.Dot(packet.EdgeC, q) * scale;
        var inside = Vector256.GreaterThanOrEqual(Vector256.MinNative(b, c), Vector256<float>.Zero)
            & Vector256.LessThanOrEqual(b + c, Vector256<float>.One)
            & Vector256.GreaterThan(distance, Vector256<float>.Zero)
            & Vector256.LessThan(distance, Vector256.Create(hit.Distance));
        var lanes = inside.ExtractMostSignificantBits() & (errand == Errand.Sight ? 255 : packet.Solid);
        if (lanes == 0)
        {
            return false;
        }

        for (; lanes != 0; lanes &= lanes - 1)
        {
            var lane = BitOperations.TrailingZeroCount(lanes);
            // Several lanes may lie before the old hit, so each is compared again with the nearest
            // so far.
            if (distance[lane] < hit.Distance)
            {
                (hit.Distance, hit.B, hit.C, hit.Face, hit.Depth) = (distance[lane], b[lane], c[lane], packet.Faces[lane], depth);
            }
        }

        return true;
    }

    private struct EightFaces
    {
        public EightVectors Corner;
        public EightVectors EdgeB;
        public EightVectors EdgeC;
        public EightNumbers Faces;
        /// <summary>
        /// One bit for each lane, set if its substance is not clear. Bounce and Shadow see only
        /// these.
        /// </summary>
        public uint Solid;
    }

    private struct Hit
    {
        public float Distance;
        /// <summary>
        /// B and C are the weights of the face's second and third corners; the first gets the rest,
        /// so 0.2 and 0.3 leave it 0.5.
        /// </summary>
        public float B;
        public float C;
        /// <summary>
        /// An index into the faces of the model that Path leads to, not of the outermost one.
        /// </summary>
        public int Face;
        public int Depth;

        /// <summary>The placements that lead from the world down to the face, as far as the depth says.</summary>
        public EightNumbers Path;
    }
}
