namespace Pexlor.Engine;

/// <summary>While enabled, its branch may be drawn at half the resolution. That happens only when <see cref="Renderer.IsStrained"/>.</summary>
/// <remarks>It pays for pictures that fill the window and are being stretched, and so are not sharp anyway.</remarks>
public sealed class DraftLayer : Component
{
    protected override void Enable() => Scene.Touch();

    protected override void Disable() => Scene.Touch();
}
