namespace Pexlor.Engine;

/// <summary>Gives its object the size that its layout group or graphic prefers.</summary>
public sealed class SizeFitter : Layout
{
    public bool Width { get; set => Change(ref field, value); }

    public bool Height { get; set => Change(ref field, value); }

    protected override void Arrange()
    {
        if (Width)
        {
            Node.Width = PreferredSizeOf(Node).X;
        }

        if (Height)
        {
            Node.Height = PreferredSizeOf(Node).Y;
        }
    }
}
