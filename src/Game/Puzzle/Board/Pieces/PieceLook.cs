using System.Text.Json;

namespace Pexlor;

/// <summary>The theme's light and shade for the pieces of one cut, with lengths in board units.</summary>
public sealed record PieceLook(float Bevel, SKColor Light, SKColor Dark, SKColor Line, Shadow Locked, Shadow Loose, Shadow Held)
{
    /// <summary>The width of piece for which the theme's shares hold exactly.</summary>
    private const float UsualWidth = 107;

    /// <summary>Card is about as thick in a large piece as in a small one, so edges grow more slowly than pieces do.</summary>
    private const float Growth = 0.6f;

    /// <summary>How far the shadow of a piece that lies flat reaches beyond its outline.</summary>
    public float Hair => Locked.Y + Locked.Blur;

    public static PieceLook Of(PuzzleLayout layout)
    {
        var look = Theme.Section("board")!.Value.GetProperty("piece");
        var width = UsualWidth * MathF.Pow(layout.BoxSize.X / UsualWidth, Growth);

        float Length(JsonElement owner, string name) => owner.GetProperty(name).GetSingle() * width;
        SKColor Color(JsonElement owner, string name) => Theme.Color(owner.GetProperty(name).GetString()!);
        Shadow Cast(JsonElement shadow) => new(Length(shadow, "y"), Length(shadow, "blur"), Color(shadow, "color"));

        return new PieceLook(
            Length(look, "bevel"),
            Color(look, "light"),
            Color(look, "dark"),
            Color(look, "line"),
            Cast(look.GetProperty("shadowLocked")),
            Cast(look.GetProperty("shadowLoose")),
            Cast(look.GetProperty("shadowHeld")));
    }
}
