namespace Pexlor.Engine;

/// <summary>The look of an element in each of its states.</summary>
public sealed class Skin(IReadOnlyDictionary<string, SkinState> states, Vector2 size)
{
    internal static readonly Skin Missing = new(
        new Dictionary<string, SkinState> { ["normal"] = new([new SkinLayer(0, [StandIn.Color])]) }, Vector2.Zero);

    private const int BlendSteps = 4;

    private readonly SkinState normal = states["normal"];
    private readonly Dictionary<(SkinState From, SkinState To, int Step), SkinState> blends = [];

    /// <summary>The usual size of such an element; 0 where it has none.</summary>
    public Vector2 Size => size;

    /// <summary>A state that is not listed looks like the normal one.</summary>
    public SkinState this[string state] => states.GetValueOrDefault(state, normal);

    /// <summary>The look on the way from one state to another. There are only a few steps, so each is painted once and then copied.</summary>
    public SkinState Between(string from, string to, float share)
    {
        var key = (From: this[from], To: this[to], Step: (int)MathF.Ceiling(share * BlendSteps));
        if (key.Step >= BlendSteps || key.From == key.To)
        {
            return key.To;
        }

        return blends.TryGetValue(key, out var known) ? known : blends[key] = key.From.Towards(key.To, (float)key.Step / BlendSteps);
    }
}
