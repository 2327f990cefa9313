namespace Pexlor.Engine;

/// <summary>Stands on the root of a template that names a wide form, and gives its nodes that form or their own as the window changes.</summary>
internal sealed class WideForm(List<WidePart> parts) : Component
{
    private bool isWide;

    public void Apply()
    {
        if (isWide == Canvas.IsWide)
        {
            return;
        }

        isWide = !isWide;

        // Backwards on the way back, so that every node finds its old place among its siblings.
        foreach (var part in isWide ? parts : parts.AsEnumerable().Reverse())
        {
            part.Apply(isWide);
        }
    }

    protected override void Enable()
    {
        Apply();
        Screen.Reshaped += Apply;
    }

    protected override void Disable() => Screen.Reshaped -= Apply;
}
