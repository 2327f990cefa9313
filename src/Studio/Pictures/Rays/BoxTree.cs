/*
 * Sorts boxes into a tree whose branches have up to eight children, stored lane by lane for vector
 * instructions. The constructor does all the work: Gather measures a range, Grow divides it into
 * at most eight groups by repeated calls to Split, and calls itself for groups that are still too
 * large for a leaf. Groups are ranges of one array that is reordered in place, with a second array
 * of numbers kept in step, so that leaves can name the boxes by their first positions.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pexlor.Studio;

/// <summary>An upright box around something.</summary>
internal readonly record struct Extent(Vector3 Low, Vector3 High)
{
    /// <summary>
    /// Low lies above High, so the first box or point joined to it replaces both.
    /// </summary>
    public static Extent Empty => new(new Vector3(1e30f), new Vector3(-1e30f));

    public Vector3 Middle => (Low + High) * 0.5f;

    /// <summary>
    /// Half the surface, which is enough for comparing. Sizes below zero count as zero, so an empty
    /// extent has no area instead of an overflowing one.
    /// </summary>
    public float Area
    {
        get
        {
            var size = Vector3.MaxNative(High - Low, Vector3.Zero);
            return size.X * size.Y + size.Y * size.Z + size.Z * size.X;
        }
    }

    public Extent With(Vector3 point) => new(Vector3.MinNative(Low, point), Vector3.MaxNative(High, point));

    public Extent With(Extent other) => new(Vector3.MinNative(Low, other.Low), Vector3.MaxNative(High, other.High));
}

/// <summary>Boxes within boxes, eight to a branch, so that a ray is tried against eight at once.</summary>
internal sealed class BoxTree
{
    private const int Bins = 12;

    private readonly List<Branch> growing = [];
    /// <summary>
    /// This is the caller's own array, and building the tree changes its order.
    /// </summary>
    private readonly Extent[] boxes;
    /// <summary>
    /// Holds at each position the first number of the box that now lies there; the two arrays must
    /// be swapped together.
    /// </summary>
    private readonly int[] order;
    private readonly int leafSize;

    /// <summary>
    /// The leaf size must be at least one, or a single box would be divided without end. No boxes
    /// give a root with one empty leaf.
    /// </summary>
    public BoxTree(Extent[] boxes, int leafSize)
    {
        this.boxes = boxes;
        this.leafSize = leafSize;
        order = [.. Enumerable.Range(0, boxes.Length)];
        var all = Gather(0, boxes.Length);
        Bounds = all.Box;
        Grow(all);
        Branches = [.. growing];
    }

    public Extent Bounds { get; }

    /// <summary>The root comes first.</summary>
    public Branch[] Branches { get; }

    /// <summary>For each leaf, the numbers of the boxes in it.</summary>
    public List<ArraySegment<int>> Leaves { get; } = [];

    private int Grow(Group whole)
    {
        List<Group> groups = [whole];
        while (groups.Count < 8)
        {
            var widest = -1;
            for (var i = 0; i < groups.Count; i++)
            {
                // Of the groups too large for a leaf, the one with the most surface is divided
                // first, as a ray is likeliest to hit it.
                if (groups[i].Count > leafSize && (widest < 0 || groups[i].Box.Area > groups[widest].Box.Area))
                {
                    widest = i;
                }
            }

            if (widest < 0)
            {
                break;
            }

            var group = groups[widest];
            var left = Split(group);
            groups[widest] = Gather(group.Start, left);
            groups.Add(Gather(group.Start + left, group.Count - left));
        }

        var index = growing.Count;
        // The place is taken before the children grow, so the root gets index 0 and a parent comes
        // before its children.
        growing.Add(default);
        // One bit for each lane in use: three groups give binary 111.
        var branch = new Branch { Used = (1u << groups.Count) - 1 };
        for (var lane = 0; lane < groups.Count; lane++)
        {
            var group = groups[lane];
            branch.Low.Set(lane, group.Box.Low);
            branch.High.Set(lane, group.Box.High);
            if (group.Count <= leafSize)
            {
                Leaves.Add(new ArraySegment<int>(order, group.Start, group.Count));
            }

            // The leaf has just been added, so the first one gives -1, the complement of 0. Zero
            // and above are branches.
            branch.Children[lane] = group.Count <= leafSize ? -Leaves.Count : Grow(group);
        }

        // The branch is stored only when its children are known. The span must be taken this late,
        // because growing them may have moved the list's storage.
        CollectionsMarshal.AsSpan(growing)[index] = branch;
        return index;
    }

    private Group Gather(int start, int count)
    {
        // The middles have an extent of their own, because Split bins boxes by their middles and
        // not by their edges.
        Extent box = Extent.Empty, middles = Extent.Empty;
        foreach (var item in boxes.AsSpan(start, count))
        {
            box = box.With(item);
            middles = middles.With(item.Middle);
        }

        return new Group(start, count, box, middles);
    }

    /// <summary>Sorts a group into the two halves with the least surface and returns the size of the first.</summary>
    private int Split(Group group)
    {
        var size = group.Middles.High - group.Middles.Low;
        var axis = size.X >= size.Y && size.X >= size.Z ? Vector3.UnitX : size.Y >= size.Z ? Vector3.UnitY : Vector3.UnitZ;
        // With all middles nearly in one spot no cut is better than another, and the scale below
        // would divide by almost nothing, so the range is halved as it stands.
        if (Vector3.Dot(size, axis) < 1e-7f)
        {
            return group.Count / 2;
        }

        // The factor 0.999 keeps the farthest middle at 11.988, in the last bin, instead of
        // starting a thirteenth.
        var scale = axis * (Bins * 0.999f / Vector3.Dot(size, axis));
        int BinOf(int item) => (int)Vector3.Dot(boxes[item].Middle - group.Middles.Low, scale);

        Span<Extent> bins = stackalloc Extent[Bins];
        Span<int> counts = stackalloc int[Bins];
        Span<float> costAbove = stackalloc float[Bins];
        // A default extent would be a point at the origin and would stretch the bins towards it.
        bins.Fill(Extent.Empty);
        for (var item = group.Start; item < group.Start + group.Count; item++)
        {
            var bin = BinOf(item);
            bins[bin] = bins[bin].With(boxes[item]);
            counts[bin]++;
        }

        var (box, count) = (Extent.Empty, 0);
        for (var bin = Bins - 1; bin > 0; bin--)
        {
            (box, count) = (box.With(bins[bin]), count + counts[bin]);
            // The cost of the bins from this one up: their joint surface times their number of
            // boxes. The second sweep adds the same for those below, so each cut is priced without
            // going over the boxes again.
            costAbove[bin] = box.Area * count;
        }

        var (cut, least) = (1, float.MaxValue);
        (box, count) = (Extent.Empty, 0);
        for (var bin = 1; bin < Bins; bin++)
        {
            (box, count) = (box.With(bins[bin - 1]), count + counts[bin - 1]);
            if (box.Area * count + costAbove[bin] < least)
            {
                (cut, least) = (bin, box.Area * count + costAbove[bin]);
            }
        }

        var next = group.Start;
        for (var item = group.Start; item < group.Start + group.Count; item++)
        {
            // Boxes below the cut are swapped to the front, where next marks the end of those
            // already placed.
            if (BinOf(item) >= cut)
            {
                continue;
            }

            (boxes[item], boxes[next]) = (boxes[next], boxes[item]);
            (order[item], order[next]) = (order[next], order[item]);
            next++;
        }

        // If one side came out empty, halving by count makes sure that both parts are smaller than
        // the group.
        return next == group.Start || next == group.Start + group.Count ? group.Count / 2 : next - group.Start;
    }

    private readonly record struct Group(int Start, int Count, Extent Box, Extent Middles);

    /// <summary>Up to eight boxes. A child below zero is the complement of a leaf's number.</summary>
    internal struct Branch
    {
        public EightVectors Low;
        public EightVectors High;
        public EightNumbers Children;
        /// <summary>
        /// Lanes without a bit hold zeros, not empty boxes, and must be left out by whoever reads
        /// the branch.
        /// </summary>
        public uint Used;
    }
}

/// <summary>One whole number for each lane.</summary>
[InlineArray(8)]
internal struct EightNumbers
{
    /// <summary>
    /// The attribute repeats this field eight times, so the numbers lie inside the branch itself
    /// and are reached by index.
    /// </summary>
    private int first;
}

/// <summary>Eight vectors side by side, for the processor's wide registers.</summary>
internal struct EightVectors(Vector256<float> x, Vector256<float> y, Vector256<float> z)
{
    /// <summary>
    /// Holds the X of eight vectors, one in each lane; a single vector is spread over the three
    /// fields.
    /// </summary>
    public Vector256<float> X = x;
    public Vector256<float> Y = y;
    public Vector256<float> Z = z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static EightVectors All(Vector3 v) => new(Vector256.Create(v.X), Vector256.Create(v.Y), Vector256.Create(v.Z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<float> Dot(in EightVectors a, in EightVectors b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static EightVectors Cross(in EightVectors a, in EightVectors b) =>
        new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);

    public void Set(int lane, Vector3 v)
    {
        // WithElement returns a changed copy, so it has to be assigned back; the lane must be from
        // 0 to 7.
        X = X.WithElement(lane, v.X);
        Y = Y.WithElement(lane, v.Y);
        Z = Z.WithElement(lane, v.Z);
    }
}
