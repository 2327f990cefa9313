namespace Pexlor.Engine;

/// <summary>The picture that a screen leaves of itself. It takes no input, and shows nothing once the window has been resized.</summary>
public sealed class Still : Graphic
{
    private static readonly SKPaint Paint = new();
    private Texture? picture;

    /// <summary>Whether there is still a picture to show.</summary>
    public bool HasPicture => picture is not null;

    /// <summary>
    /// Takes a picture of a screen, which must still be active, and puts it on a new object just behind the screen,
    /// or last below another <paramref name="parent"/>. That object can be moved, faded and destroyed like any other.
    /// </summary>
    public static Still Of(Node screen, Node? parent = null)
    {
        var node = new Node($"{screen.Name}(Still)", parent ?? screen.Parent);
        if (parent is null)
        {
            node.SiblingIndex = screen.SiblingIndex;
        }

        node.Add(new LayoutElement { Ignore = true });
        var still = node.Add<Still>();
        if (Renderer.Capture(screen) is var (picture, area) && node.PixelsPerUnit > 0)
        {
            still.picture = picture;
            node.WorldPosition = Screen.ToWorld(new Vector2(area.Left + area.Right, area.Top + area.Bottom) / 2);
            node.Size = picture.Size / node.PixelsPerUnit;
        }

        return still;
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (picture is null)
        {
            return;
        }

        Paint.Color = Color;
        var pixels = canvas.TotalMatrix.MapRect(rect);
        if (Math.Abs(pixels.Width - picture.Width) + Math.Abs(pixels.Height - picture.Height) < 0.5f)
        {
            canvas.ResetMatrix();
            canvas.DrawImage(picture.Image, MathF.Round(pixels.Left), MathF.Round(pixels.Top), SKSamplingOptions.Default, Paint);
        }
        else
        {
            canvas.DrawImage(picture.Image, rect, Resampler.Linear, Paint);
        }
    }

    protected override void Wake() => Screen.Resized += Drop;

    protected override void Destroyed()
    {
        Screen.Resized -= Drop;
        Drop();
    }

    private void Drop()
    {
        picture?.Dispose();
        picture = null;
        Invalidate();
    }
}
