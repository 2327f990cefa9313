/*
 * Holds fixed colours and lists for pictures to draw from, so that separate props look as if they
 * belong together.
 */
namespace Pexlor.Studio.Illustration;

/// <summary>Colours that many pictures share.</summary>
internal static class Palette
{
    public static readonly Rgb Cream = 0xF8EDD4;
    public static readonly Rgb Brass = 0xD9A23C;
    public static readonly Rgb Soot = 0x241C26;
    public static readonly Rgb Candlelight = 0xFFB850;

    /// <summary>
    /// These arrays are shared, and readonly guards only the reference. Changing an element would
    /// recolour whatever is drawn afterwards, so treat them as constants.
    /// </summary>
    public static readonly Rgb[] Bright = [0xD9382F, 0xF07F24, 0xF5C033, 0x6FB043, 0x1E9E94, 0x2D7CC9, 0x7752B3, 0xE75F94];
    public static readonly Rgb[] Mellow = [0xB5382F, 0xD9772E, 0xE0AE45, 0x5F8A48, 0x27797A, 0x2F5690, 0x74406F, 0xD27C7C, 0xE9DABA];
    public static readonly Rgb[] Blossoms = [0xF2628F, 0xFFC93C, 0xFBF4E8, 0x9B72D8, 0xF2763A, 0xE23B44, 0x6C9BEB, 0xF9A8C4];
    public static readonly Rgb[] Greens = [0x3F8A3C, 0x5DA53E, 0x2C7448, 0x82B642, 0x3C9463];
    public static readonly Rgb[] Autumn = [0xD9482A, 0xF08A24, 0xF4B92F, 0xB5302C, 0xC9752A, 0xA9A335];
}
