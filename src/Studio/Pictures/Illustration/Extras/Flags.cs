/*
 * Builds one SVG per country code by joining strings of shape markup on a 64 by 43 canvas. Markup
 * later in a string paints over what came before it, so the ground of a flag stands first. Write
 * goes through the two dictionaries, which map a code to its shapes, and sets each entry into the
 * same clipped and outlined frame. The helpers draw motifs that are repeated, mirrored or turned.
 * Ensign refers to the clip path "whole" that Write defines in each file, so its markup works only
 * inside that frame.
 */
using static Pexlor.Studio.Illustration.FlagShapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The flags of the computer players' countries and of our languages, reduced to what shows at 64 by 43.</summary>
internal static class Flags
{
    private const string Folder = "country-flag-64x43";
    private const string White = "#FFFFFF";
    private const string Black = "#1A1A1A";
    private const string Red = "#D8232F";
    private const string Navy = "#14306E";
    private const string Blue = "#1A52A8";
    private const string Green = "#14934B";
    private const string Gold = "#FFCE1F";

    /// <summary>
    /// The order makes the borders: a red stroke of 2.8 on a white one of 8 leaves 2.6 of white on
    /// either side, and the upright cross, 7.6 on 13, then covers the middle of the diagonals.
    /// </summary>
    private static string Union =>
        Rows(Navy) + Line("M0 0L64 43M64 0L0 43", White, 8) + Line("M0 0L64 43M64 0L0 43", Red, 2.8f) + Line("M32 0V43M0 21.5H64", White, 13) + Line("M32 0V43M0 21.5H64", Red, 7.6f);

    /// <summary>
    /// The clip is measured in the scaled coordinates of this group, so its 64 by 43 becomes the
    /// upper left quarter, 32 by 21.5. Without it the thick ends of the diagonals would stick out
    /// over the rest of the flag.
    /// </summary>
    private static string Ensign => $"""<g transform="scale(0.5)" clip-path="url(#whole)">{Rows(Navy)}{Union}</g>""";

    private static string Norway => Rows("#C4162F") + Nordic(White, 11) + Nordic(Navy, 5.5f);

    public static void Write()
    {
        Directory.CreateDirectory(PictureFiles.PathOf(Folder));
        foreach (var (code, shapes) in Europe().Concat(Elsewhere()))
        {
            // The shapes are clipped to the rounded cloth, so they may run past the edge. The
            // outline stands after that group and outside its clip; it is inset by half its stroke
            // width, which keeps the whole line inside the view box, and its radius shrinks from 5
            // to 4.5 to match.
            File.WriteAllText(PictureFiles.PathOf(Folder, $"{code}.svg"), $"""
                <svg xmlns="http://www.w3.org/2000/svg" width="64" height="43" viewBox="0 0 64 43">
                  <defs><clipPath id="whole"><rect width="64" height="43"/></clipPath><clipPath id="cloth"><rect width="64" height="43" rx="5"/></clipPath></defs>
                  <g clip-path="url(#cloth)">{shapes}</g>
                  <rect x=".5" y=".5" width="63" height="42" rx="4.5" fill="none" stroke="#1E2A45" opacity=".25"/>
                </svg>

                """);
        }
    }

    /// <summary>
    /// Naming a colour twice in a row doubles its share, as the gold of ES. Corner fields are sized
    /// to end on a stripe: one of the nine stripes of GR is 43 / 9 = 4.78 high, five make the 23.9
    /// of its box, and the cross in it is one stripe thick. The last colour given to Crescent is
    /// that of the ground behind it.
    /// </summary>
    private static Dictionary<string, string> Europe() => new()
    {
        ["AT"] = Rows(Red, White, Red),
        ["BE"] = Columns(Black, Gold, Red),
        ["BV"] = Norway,
        ["CH"] = Rows(Red) + Line("M32 8.5V34.5M19 21.5H45", White, 8),
        ["CZ"] = Rows(White, Red) + Area("M0 0L32 21.5L0 43z", Blue),
        ["DE"] = Rows(Black, Red, Gold),
        ["DK"] = Rows("#C8102E") + Nordic(White, 6),
        ["ES"] = Rows("#BC1A22", Gold, Gold, "#BC1A22") + Shield(19, 17, 8, "#BC1A22") + Box(16, 14, 6, 2, "#BC1A22") + Line("M12 16V27M26 16V27", "#C9C2B0", 1.6f),
        ["FI"] = Rows(White) + Nordic("#12408C", 11),
        ["FR"] = Columns(Navy, White, Red),
        ["GB"] = Union,
        ["GR"] = Stripes(9, "#1B67B5", White) + Box(0, 0, 23.9f, 23.9f, "#1B67B5") + Line("M12 0V23.9M0 12H23.9", White, 4.8f),
        ["HR"] = Rows(Red, White, Navy) + Shield(32, 13, 15, White) + Chequers(24.5f, 13, 3, Red) + Box(24.5f, 8.5f, 15, 4, "#3C9BD9"),
        ["HU"] = Rows(Red, White, "#437A50"),
        ["IS"] = Rows(Blue) + Nordic(White, 10) + Nordic(Red, 5),
        ["IT"] = Columns(Green, White, Red),
        ["NL"] = Rows("#B3202C", White, "#21468B"),
        ["NO"] = Norway,
        ["PL"] = Rows(White, "#DC1C42"),
        ["PT"] = Rows(Red) + Box(0, 0, 25.6f, 43, "#0B6A38") + Disc(25.6f, 21.5f, 10, Gold) + Shield(25.6f, 15.5f, 10.5f, Red) + Shield(25.6f, 17.5f, 6, White),
        ["RO"] = Columns(Navy, Gold, Red),
        ["RU"] = Rows(White, Blue, Red),
        ["SE"] = Rows("#1470AD") + Nordic(Gold, 8),
        ["SK"] = Rows(White, Blue, Red) + Shield(20, 10, 19, White) + Shield(20, 11, 16.6f, Red) + Line("M20 13V27M16.5 17H23.5M15 21H25", White, 1.8f) + Disc(20, 27.6f, 3.4f, Blue),
        ["TR"] = Rows(Red) + Crescent(23, 21.5f, 10.8f, White, Red) + Star(36, 21.5f, 5.4f, White, turn: -90),
    };

    /// <summary>
    /// The 50 stars of US come from the even numbers below 99 on a grid of 11 columns. As 11 is
    /// odd, the rows take turns: 0 to 10 fill columns 0, 2 to 10, then 12 to 20 fill columns 1, 3
    /// to 9, which gives five rows of six and four of five. The boxes of US and MY end on a stripe
    /// too: 7 x 43 / 13 is about 23.1 and 8 x 43 / 14 about 24.6. Lines of ZA begin at x = -3 so
    /// that their ends are cut off by the cloth.
    /// </summary>
    private static Dictionary<string, string> Elsewhere() => new()
    {
        ["AR"] = Rows("#74ACDF", White, "#74ACDF") + Star(32, 21.5f, 6.2f, "#F2B21B", points: 16, waist: 0.6f),
        ["AU"] = Rows(Navy) + Ensign + Star(16, 32, 6, White, points: 7) + SouthernCross(3, White) + Star(52, 24, 1.6f, White),
        ["BR"] = Rows(Green) + Area("M32 4L59 21.5L32 39L5 21.5z", Gold) + Disc(32, 21.5f, 10.5f, Navy) + Line("M22 18.5Q33 17 42 24.5", White, 2),
        ["CA"] = Columns(Red, White, White, Red) + MapleLeaf("") + MapleLeaf("matrix(-1 0 0 1 64 0)"),
        ["CN"] = Rows(Red) + Star(11, 11, 6.6f, Gold) + Star(21, 4.5f, 2.2f, Gold, 25) + Star(25.5f, 8.6f, 2.2f, Gold, 45) + Star(25.5f, 15, 2.2f, Gold) + Star(21, 19.4f, 2.2f, Gold, 20),
        ["HK"] = Rows(Red) + Around(32, 21.5f, 5, Area("M0 0C-7-3-6-12 2-13C0-10 6-7 1-3z", White)),
        ["ID"] = Rows(Red, White),
        ["IL"] = Rows(White) + Line("M0 7.5H64M0 35.5H64", Blue, 6.5f) + Line("M32 13L39.4 25.8H24.6zM32 30L24.6 17.2H39.4z", Blue, 1.6f),
        ["IQ"] = Rows(Red, White, Black) + Line("M46 17.5V25M43 17.5V25H36V22H39M39.5 17.5V25M33 17.5V25M30 20.5H26.5M30 20.5V25H20V22M23.5 25V22M20 25V27H17", Green, 1.5f),
        ["JP"] = Rows(White) + Disc(32, 21.5f, 12.6f, "#C4123A"),
        ["KR"] = Rows(White) + Disc(32, 21.5f, 10.5f, Blue) + Turned(34, Area("M-10.5 0a10.5 10.5 0 0 1 21 0a5.25 5.25 0 0 0-10.5 0a5.25 5.25 0 0 1-10.5 0z", Red))
            + Trigram(214, false, false, false) + Trigram(-34, true, false, true) + Trigram(146, false, true, false) + Trigram(34, true, true, true),
        ["MX"] = Columns("#0B6A48", White, Red) + Line("M25.5 22a6.5 6.5 0 0 0 13 0", Green, 1.6f) + Area("M28 17l3-2 2 3 4-2-1 7-4 3-2-5z", "#86552A"),
        ["MY"] = Stripes(14, Red, White) + Box(0, 0, 32, 24.6f, Navy) + Crescent(12, 12.3f, 9, Gold, Navy) + Star(21.5f, 12.3f, 7, Gold, points: 14),
        ["NZ"] = Rows(Navy) + Ensign + SouthernCross(4, White) + SouthernCross(2.6f, Red),
        ["PH"] = Rows(Blue, Red) + Area("M0 0L34 21.5L0 43z", White) + Star(11.5f, 21.5f, 7, Gold, points: 8, waist: 0.5f) + Star(3.6f, 6, 2.2f, Gold) + Star(3.6f, 37, 2.2f, Gold) + Star(27, 21.5f, 2.2f, Gold),
        ["SG"] = Rows(Red, White) + Crescent(14, 10.8f, 7.8f, White, Red) + Around(19.5f, 10.8f, 5, Star(0, -4.2f, 1.8f, White)),
        ["TH"] = Rows("#B01C34", White, "#2D2A5A", "#2D2A5A", White, "#B01C34"),
        ["TW"] = Rows(Red) + Box(0, 0, 32, 21.5f, Navy) + Star(16, 10.75f, 8, White, points: 12, waist: 0.5f) + Disc(16, 10.75f, 4.5f, Navy) + Disc(16, 10.75f, 3.8f, White),
        ["US"] = Stripes(13, "#B92638", White) + Box(0, 0, 28, 23.1f, Navy)
            + string.Concat(Enumerable.Range(0, 99).Where(i => i % 2 == 0).Select(i => Disc(2.3f + (i % 11 * 2.34f), 2.3f + (i / 11 * 2.31f), 0.8f, White))),
        ["VN"] = Rows(Red) + Star(32, 22.5f, 13, Gold),
        ["ZA"] = Rows(Red, Navy) + Line("M-3-2L29 21.5L-3 45M29 21.5H64", White, 14) + Area("M0 0L29 21.5L0 43z", Gold) + Line("M-3-2L29 21.5L-3 45M29 21.5H64", "#0B7A4B", 8.6f) + Area("M0 9L17 21.5L0 34z", Black),
    };

    /// <summary>
    /// The places are fixed and only size and colour vary. NZ therefore calls it twice, with 4 in
    /// white and then 2.6 in red, to get red stars with a white rim; AU calls it once and adds a
    /// small fifth star itself.
    /// </summary>
    private static string SouthernCross(float radius, string colour) =>
        Star(48, 8, radius, colour) + Star(40, 19, radius, colour) + Star(56, 16.5f, radius, colour) + Star(48, 35, radius, colour);

    /// <summary>
    /// Draws the right half only; CA adds the other with a matrix that turns x into 64 - x. The
    /// straight side lies at 31.8, a little past the middle, so the halves overlap from 31.8 to
    /// 32.2 and no seam shows.
    /// </summary>
    private static string MapleLeaf(string transform) =>
        $"""<g transform="{transform}">{Area("M31.8 6L34.5 11L37 10L36 19L39.5 15L40.5 17.5L44 17L42.8 21.5L44.5 22.5L38 28L38.8 30.5L32.6 29.6V37H31.8z", Red)}</g>""";

    /// <summary>
    /// The bars stand at 16, 18.7 and 21.4 from the centre, outside the disc of radius 10.5, and
    /// the first flag belongs to the innermost. A broken bar is 4.7 + 1 + 4.7 = 10.4 long, the same
    /// as a whole one, so both kinds line up.
    /// </summary>
    private static string Trigram(float degrees, params bool[] broken) => Turned(degrees, string.Concat(broken.Select((isBroken, bar) =>
        Line(isBroken ? $"M{16 + (bar * 2.7f)} -5.2v4.7m0 1v4.7" : $"M{16 + (bar * 2.7f)} -5.2v10.4", Black, 1.8f))));
}
