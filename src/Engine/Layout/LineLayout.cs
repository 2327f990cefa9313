namespace Pexlor.Engine;

/// <summary>Lines children up along one axis. They keep their own size unless the group controls or expands it.</summary>
public abstract class LineLayout(int along) : LayoutGroup
{
    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Gives children the width they prefer; where room is short, those without a fixed width give way.</summary>
    public bool ControlWidth { get; set => Change(ref field, value); }

    public bool ControlHeight { get; set => Change(ref field, value); }

    /// <summary>Across the line, children fill the group; along it, they share the room in equal parts.</summary>
    public bool ExpandWidth { get; set => Change(ref field, value); }

    public bool ExpandHeight { get; set => Change(ref field, value); }

    private int Across => 1 - along;

    public override Vector2 Measure()
    {
        var members = Members();
        var total = Vector2.Zero;
        total[along] = Spacing * Math.Max(0, members.Count - 1);
        foreach (var child in members)
        {
            var size = Wanted(child);
            total[along] += size[along];
            total[Across] = Math.Max(total[Across], size[Across]);
        }

        return total + Padding.Total;
    }

    protected override void Arrange()
    {
        var members = Members();
        var inner = InnerSize;
        var spare = inner[along] - Spacing * Math.Max(0, members.Count - 1);
        float flexible = 0, yielding = 0;
        foreach (var child in members)
        {
            var length = BaseLength(child);
            spare -= length;
            flexible += Flexibility(child);
            yielding += Give(child, length);
        }

        var perShare = spare > 0 && flexible > 0 ? spare / flexible : 0;
        var (taken, sharing) = (0f, flexible);
        foreach (var child in members)
        {
            // What a child at its widest leaves of its share goes to the others.
            if (perShare * Flexibility(child) > Room(child))
            {
                taken += Room(child);
                sharing -= Flexibility(child);
            }
        }

        perShare = taken > 0 && sharing > 0 ? (spare - taken) / sharing : perShare;
        var squeeze = spare < 0 && yielding > 0 ? Math.Min(1, -spare / yielding) : 0;
        var corner = Vector2.Zero;
        corner[along] = (spare - taken - perShare * sharing + squeeze * yielding) * Bias[along];
        foreach (var child in members)
        {
            var size = Wanted(child);
            var length = BaseLength(child);
            size[along] = length + Math.Min(Room(child), perShare * Flexibility(child)) - squeeze * Give(child, length);
            if (Expands(Across) || (Controls(Across) && size[Across] > inner[Across]))
            {
                size[Across] = inner[Across];
            }

            corner[Across] = (inner[Across] - size[Across]) * Bias[Across];
            Place(child, corner, size);
            corner[along] += size[along] + Spacing;
        }
    }

    private bool Controls(int axis) => axis == 0 ? ControlWidth : ControlHeight;

    private bool Expands(int axis) => axis == 0 ? ExpandWidth : ExpandHeight;

    private Vector2 Wanted(Node child)
    {
        if (!ControlWidth && !ControlHeight)
        {
            return child.Size;
        }

        var preferred = PreferredSizeOf(child);
        return new Vector2(ControlWidth ? preferred.X : child.Width, ControlHeight ? preferred.Y : child.Height);
    }

    // A child that takes a share starts from its least size: its present one is only the result of the last pass.
    private float BaseLength(Node child) => Flexibility(child) > 0 ? Least(child) : Wanted(child)[along];

    private float Flexibility(Node child) => child.Get<LayoutElement>() is { IsLive: true, Flexible: > 0 } element ? element.Flexible : Expands(along) ? 1 : 0;

    private float Least(Node child) => child.Get<LayoutElement>() is { IsLive: true } element ? (along == 0 ? element.MinWidth : element.MinHeight) : 0;

    /// <summary>How much a child that takes a share can grow.</summary>
    private float Room(Node child) =>
        along == 0 && child.Get<LayoutElement>() is { IsLive: true } element ? Math.Max(0, element.MaxWidth - element.MinWidth) : float.MaxValue;

    /// <summary>How much a child can shrink. Only what knows its own preferred size can grow back afterwards.</summary>
    private float Give(Node child, float length)
    {
        var isFixed = child.Get<LayoutElement>() is { IsLive: true } element && (along == 0 ? element.PreferredWidth : element.PreferredHeight) is not null;
        var measures = child.Get<LayoutGroup>() is not null || child.Get<Graphic>() is { } graphic && graphic.PreferredSize != Vector2.Zero;
        return Controls(along) && measures && !isFixed ? Math.Max(0, length - Least(child)) : 0;
    }
}
