namespace Pexlor.Engine;

/// <summary>The usual tweens. Each starts from the value that the property has when its delay is over.</summary>
public static class Tweens
{
    private const string Position = nameof(Position);

    public static Tween MoveTo(this Node node, Vector2 anchored, float seconds) =>
        Vector(node, Position, () => node.AnchoredPosition, value => node.AnchoredPosition = value, anchored, seconds);

    public static Tween MoveToLocal(this Node node, Vector2 local, float seconds) =>
        Vector(node, Position, () => node.LocalPosition, value => node.LocalPosition = value, local, seconds);

    public static Tween MoveToWorld(this Node node, Vector2 world, float seconds) =>
        Vector(node, Position, () => node.WorldPosition, value => node.WorldPosition = value, world, seconds);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds) =>
        Vector(node, nameof(node.Scale), () => node.Scale, value => node.Scale = value, scale, seconds);

    public static Tween ScaleTo(this Node node, float scale, float seconds) => node.ScaleTo(new Vector2(scale), seconds);

    public static Tween SizeTo(this Node node, Vector2 sizeDelta, float seconds) =>
        Vector(node, nameof(node.SizeDelta), () => node.SizeDelta, value => node.SizeDelta = value, sizeDelta, seconds);

    public static Tween RotateTo(this Node node, float degrees, float seconds) =>
        Number(node, nameof(node.Rotation), () => node.Rotation, value => node.Rotation = value, degrees, seconds);

    /// <summary>Fades an object with all below it, through a group that is added if there is none.</summary>
    public static Tween FadeTo(this Node node, float alpha, float seconds) => node.Group().FadeTo(alpha, seconds);

    public static Tween FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Number(group, nameof(group.Alpha), () => group.Alpha, value => group.Alpha = value, alpha, seconds);

    public static Tween FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Number(graphic, nameof(graphic.Alpha), () => graphic.Alpha, value => graphic.Alpha = value, alpha, seconds);

    /// <summary>The object's group, added if there is none.</summary>
    public static CanvasGroup Group(this Node node) => node.Get<CanvasGroup>() ?? node.Add<CanvasGroup>();

    public static Tween Number(object target, string property, Func<float> get, Action<float> set, float to, float seconds) => new(target, property, seconds, () =>
    {
        var from = get();
        return share => set(float.Lerp(from, to, share));
    });

    public static Tween Vector(object target, string property, Func<Vector2> get, Action<Vector2> set, Vector2 to, float seconds) => new(target, property, seconds, () =>
    {
        var from = get();
        return share => set(Vector2.Lerp(from, to, share));
    });

    public static SKColor Mix(SKColor from, SKColor to, float share)
    {
        return new SKColor(Channel(from.Red, to.Red), Channel(from.Green, to.Green), Channel(from.Blue, to.Blue), Channel(from.Alpha, to.Alpha));

        byte Channel(byte a, byte b) => (byte)Math.Clamp(float.Lerp(a, b, share) + 0.5f, 0, 255);
    }
}
