namespace Pexlor.Engine;

/// <summary>The look of an element in each of its states.</summary>
public sealed class Skin(IReadOnlyDictionary<string, SkinState> states, Vector2 size)
{
    internal static readonly Skin Missing = new(
        new Dictionary<string, SkinState> { ["normal"] = new([new SkinLayer(0, [StandIn.Color])]) }, Vector2.Zero);

    private readonly SkinState normal = states["normal"];

    /// <summary>The usual size of such an element; 0 where it has none.</summary>
    public Vector2 Size => size;

    /// <summary>A state that is not listed looks like the normal one.</summary>
    public SkinState this[string state] => states.GetValueOrDefault(state, normal);
}
