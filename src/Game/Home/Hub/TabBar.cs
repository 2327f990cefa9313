namespace Pexlor;

/// <summary>Keeps the tabs together in the middle of their bar while there are too few to fill it.</summary>
public sealed class TabBar : Component
{
    public float WidestTab { get; set; }

    public float Margin { get; set; }

    protected override void Resized()
    {
        var layout = Node.Get<HorizontalLayout>()!;
        var side = Math.Max(Margin, (Node.Width - (WidestTab * Node.Children.Count(tab => tab.ActiveSelf))) / 2);
        layout.Padding = layout.Padding with { Left = side, Right = side };
    }
}
