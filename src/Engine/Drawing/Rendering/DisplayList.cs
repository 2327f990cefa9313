/*
 * Flattens branches of nodes into one array in which a group item stands before its contents and
 * its End is the index after the last of them, so a loop that jumps to End takes the group as one
 * step. The walk hands clip, shift and context hash down by value, so siblings cannot disturb each
 * other, while Open and Close bracket what a group holds. Compare then matches the filled list
 * with the previous one through the index that a graphic remembers. It crosses entries off in that
 * older list, which must be cleared and refilled before it serves again.
 */
namespace Pexlor.Engine;

/// <summary>Everything that one frame shows, flattened from back to front. Refilling it allocates nothing.</summary>
internal sealed partial class DisplayList
{
    private DisplayItem[] items = new DisplayItem[256];

    public int Count { get; private set; }

    public ref readonly DisplayItem this[int index] => ref items[index];

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    /// <summary>Adds a branch as it shows in a window of a size.</summary>
    public void Add(Node root, SKRect window)
    {
        var place = new Surroundings(window, Vector2.Zero, 0, WholePixels: false);
        var alpha = CanvasGroup.AlphaOf(root.Parent);
        if (alpha > 0)
        {
            var fade = alpha < 1 ? Open(DisplayKind.Fade, null, alpha, ref place) : -1;
            Add(root, place);
            Close(fade);
        }
    }

    /// <summary>Notes where this frame differs from the one before.</summary>
    public void Compare(DisplayList before, DamageList damage)
    {
        // The highest old index matched so far. Matches must ascend, because a new order changes
        // what covers what: with A, B, C before and B, A, C now, B matches at 1, A at 0 is damaged
        // and C matches at 2.
        var latest = -1;
        for (var i = 0; i < Count; i++)
        {
            ref var item = ref items[i];
            // Groups need no check of their own, as a changed opacity or clip shows in the Context
            // of the graphics inside.
            if (item.Kind != DisplayKind.Draw)
            {
                continue;
            }

            var graphic = (Graphic)item.Source!;
            var old = graphic.DisplayIndex;
            graphic.DisplayIndex = i;
            // The remembered index may be stale, so both its range and the graphic found there are
            // checked.
            if (old > latest && old < before.Count && before.items[old].Source == graphic && item.LooksLike(before.items[old]))
            {
                latest = old;
                before.items[old].Source = null;
            }
            else
            {
                damage.Add(item.Bounds);
            }
        }

        // What was not crossed off above has changed, moved or gone.
        foreach (ref var item in before.items.AsSpan(0, before.Count))
        {
            if (item is { Kind: DisplayKind.Draw, Source: not null })
            {
                damage.Add(item.Bounds);
            }
        }
    }

    /// <summary>
    /// Turns y up into y down, so the upper edge becomes the smaller number: y from 10 to 50 gives
    /// top -50 and bottom -10.
    /// </summary>
    private static SKRect Downwards(Rect rect) => new(rect.Min.X, -rect.Max.Y, rect.Max.X, -rect.Min.Y);

    private static SKRect Pixels(Rect rect, in Matrix3x2 toPixels)
    {
        var (min, max) = rect.Transformed(toPixels);
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    // Drawing has y down, so the second axis is turned round. Rounding lets a plain move be seen as one.
    private static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, Clean(-m.M21), m.M31, Clean(m.M12), -m.M22, m.M32, 0, 0, 1);

    /// <summary>
    /// Painting tests SkewX against exactly 0 to choose smoothing and to find an opaque ground, so
    /// noise such as 5e-7 must vanish.
    /// </summary>
    private static float Clean(float skew) => Math.Abs(skew) < 1e-6f ? 0 : skew;

    private static Matrix3x2 ToPixels(Node node, Vector2 shift)
    {
        var matrix = node.LocalToPixels;
        matrix.Translation += shift;
        return matrix;
    }

    private void Add(Node node, Surroundings place)
    {
        var (alpha, mask, layer, skin) = Survey(node);
        alpha *= skin?.Opacity ?? 1;
        if (alpha <= 0)
        {
            return;
        }

        if (place.WholePixels)
        {
            // Scrolled content moves by whole pixels, or its parts would each round differently and tremble.
            var corner = ToPixels(node, place.Shift).Translation;
            // A child at (10.3, 20.6) is shifted by (-0.3, 0.4). The flag then drops, so its
            // descendants inherit that shift and move with it instead of rounding again.
            place = place with { Shift = place.Shift + Vector2.Round(corner) - corner, WholePixels = false };
        }

        var fade = alpha < 1 ? Open(DisplayKind.Fade, null, alpha, ref place) : -1;
        var apart = layer is not null ? Open(layer is KeptLayer ? DisplayKind.Keep : DisplayKind.Draft, layer, 0, ref place) : -1;
        var toPixels = ToPixels(node, place.Shift);
        foreach (var component in node.Components)
        {
            if (component is Graphic { IsLive: true, Alpha: > 0 } graphic)
            {
                Add(graphic, toPixels, place);
            }
        }

        if (node.Children.Count > 0)
        {
            AddChildren(node, toPixels, mask, skin, place);
        }

        Close(apart);
        Close(fade);
    }

    /// <summary>
    /// The first skin found counts, but for groups, masks and layers the last live component does.
    /// </summary>
    private static (float Alpha, Mask? Mask, Component? Layer, SkinState? Skin) Survey(Node node)
    {
        (float Alpha, Mask? Mask, Component? Layer, SkinState? Skin) found = (1, null, null, null);
        foreach (var component in node.Components)
        {
            switch (component.IsLive ? component : null)
            {
                case Image image:
                    found.Skin ??= image.SkinState;
                    break;
                case CanvasGroup group:
                    found.Alpha = group.Alpha;
                    break;
                case Mask mask:
                    found.Mask = mask;
                    break;
                case KeptLayer:
                case DraftLayer when Renderer.IsStrained:
                    found.Layer = component;
                    break;
            }
        }

        return found;
    }

    private void AddChildren(Node node, in Matrix3x2 toPixels, Mask? mask, SkinState? skin, Surroundings place)
    {
        // Moves only the children, as the node's own graphics are already listed. Text enters the
        // context so that its change repaints children whose versions stayed the same.
        if (skin is not null)
        {
            var shift = Vector2.Round(Vector2.TransformNormal(new Vector2(0, -skin.Shift), toPixels));
            place = place with { Shift = place.Shift + shift, Context = HashCode.Combine(place.Context, skin.Text) };
        }

        var clip = -1;
        if (mask is not null)
        {
            var (area, matrix, bounds) = (Downwards(mask.Area), ToSkia(toPixels), SKRect.Inflate(Pixels(mask.Area, toPixels), 1, 1));
            if (!bounds.IntersectsWith(place.Clip))
            {
                return;
            }

            place = new Surroundings(SKRect.Intersect(bounds, place.Clip), place.Shift, HashCode.Combine(place.Context, area, matrix), WholePixels: true);
            // A radius of 30 on an area of 100 by 40 becomes 20, half the shorter side.
            clip = Open(DisplayKind.Clip, mask, Math.Min(mask.Radius, Math.Min(area.Width, area.Height) / 2), ref place);
            (items[clip].Rect, items[clip].Matrix) = (area, matrix);
        }

        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { ActiveSelf: true } child && !Canvas.SortsItself(child))
            {
                Add(child, place);
            }
        }

        Close(clip);
    }

    private void Add(Graphic graphic, in Matrix3x2 toPixels, Surroundings place)
    {
        var rect = graphic.Node.Rect;
        // Two pixels more cover smoothed edges and the rounding to whole pixels.
        var bounds = SKRect.Inflate(Pixels(rect.Grown(graphic.Overhang), toPixels), 2, 2);
        if (!bounds.IntersectsWith(place.Clip) || toPixels.GetDeterminant() == 0)
        {
            return;
        }

        // A cached graphic applies its alpha while it draws, so a fade around it would count the
        // alpha twice.
        var fade = graphic.Alpha < 1 && graphic is not CachedGraphic ? Open(DisplayKind.Fade, null, graphic.Alpha, ref place) : -1;
        // Count is read before Append raises it, so End is the index after this item.
        Append(new DisplayItem
        {
            Source = graphic,
            Matrix = ToSkia(toPixels),
            Rect = Downwards(rect),
            Bounds = SKRect.Intersect(bounds, place.Clip),
            Amount = graphic.Alpha,
            Version = graphic.Version,
            Context = place.Context,
            End = Count + 1,
        });
        Close(fade);
    }

    /// <summary>
    /// Returns an index, not a reference, because the array may be replaced while the group fills.
    /// Contents must be added with the updated place, or a change of amount would not repaint them.
    /// </summary>
    private int Open(DisplayKind kind, Component? source, float amount, ref Surroundings place)
    {
        place = place with { Context = HashCode.Combine(place.Context, (int)kind, amount) };
        Append(new DisplayItem { Kind = kind, Source = source, Amount = amount, Matrix = SKMatrix.Identity });
        return Count - 1;
    }

    /// <summary>
    /// Groups must be closed innermost first, since everything after the group up to Count becomes
    /// its contents: one at 4 with graphics at 5 and 6 gets End 7. A group that was never opened is
    /// -1.
    /// </summary>
    private void Close(int group)
    {
        if (group < 0)
        {
            return;
        }

        if (group == Count - 1)
        {
            // An empty group is taken back, and its slot wiped here because Clear reaches only up
            // to Count.
            items[--Count] = default;
            return;
        }

        items[group].End = Count;
        items[group].Bounds = BoundsOf(group + 1, Count);
        (items[group].Source as KeptLayer)?.Holds(Signature(group + 1, Count));
    }

    /// <summary>
    /// Needs at least one item, and starts from its bounds because an empty rectangle would pull
    /// the corner (0, 0) into the union.
    /// </summary>
    public SKRect BoundsOf(int from, int to)
    {
        var bounds = items[from].Bounds;
        for (var i = from; i < to; i = items[i].End)
        {
            bounds = SKRect.Union(bounds, items[i].Bounds);
        }

        return bounds;
    }

    /// <summary>
    /// Visits nested items too instead of jumping to End, so a change at any depth alters the hash.
    /// </summary>
    private int Signature(int from, int to)
    {
        var hash = HashCode.Combine(Theme.Revision, Localisation.Revision);
        foreach (ref var item in items.AsSpan(from, to - from))
        {
            hash = HashCode.Combine(hash, item.Source, item.Version, item.Context, item.Amount, item.Bounds, item.Matrix);
        }

        return hash;
    }

    private void Append(in DisplayItem item)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
        }

        items[Count++] = item;
    }

    /// <summary>What an object inherits from those above it; clip and shift are in pixels.</summary>
    private readonly record struct Surroundings(SKRect Clip, Vector2 Shift, int Context, bool WholePixels);
}
