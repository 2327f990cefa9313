/*
 * Charts a jumper as coloured cells, then replaces the cells with knitted stitches. Draw stacks
 * bands of ground colour from the top, and Chart dots the motifs onto them, both measured in
 * stitches of Pitch. Once the bands are complete, a single pass over the sheet reads the colours
 * back and draws a pair of threads per cell, so anything that should look knitted has to be
 * painted before it.
 */
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A stranded winter jumper, stitch by stitch: deer, firs, stars and hearts.</summary>
internal sealed class Knitting : Illustrated
{
    /// <summary>
    /// Size of a stitch in both directions. The sheet is 1500 / 12 = 125 columns by 1080 / 12 = 90
    /// rows.
    /// </summary>
    private const float Pitch = 12;

    private static readonly Rgb Snow = 0xFCF4E0;
    /// <summary>
    /// In this and the other charts '.' leaves the ground bare, '#' takes the band's yarn and 'o'
    /// its accent. Rows of a chart must be equally long, since the first one is taken as its width.
    /// </summary>
    private static readonly string[] Deer =
    [
        "..........#.#.#.#..", "..........#.#.#.#..", "...........##.##...", "............###....", "...........#####...", "............##.###.",
        "............######o",
        "#...........###....", "##.........####....", ".##############....", ".###.##.##.####....", ".##############....", ".####.##.#####.....",
        ".############......",
        ".###......####.....", "##.#......#..##....", "#..#......#...#....", "#..#......#..#.....", "#..#......#........",
    ];

    private static readonly string[] Fir =
        [".....o.....", "....ooo....", ".....#.....", "....###....", "...##o##...", "....###....", "...#####...", "..#o###o#..", "...#####...",
            "..###o###..", ".#########.", "##o#####o##", ".....#.....", "....###...."];

    private static readonly string[] Flake =
        ["...#.....#...", "...##...##...", "...###.###...", "###.##.##.###", ".###.#.#.###.", "..####o####..", ".....ooo.....", "..####o####..",
            ".###.#.#.###.", "###.##.##.###", "...###.###...", "...##...##...", "...#.....#..."];

    private static readonly string[] Hearts = [".##.##.", "#######", "###o###", ".#####.", "..###..", "...#..."];
    private static readonly string[] Zigzag = ["#...o.", "##...#", ".##.##", "..###."];
    private static readonly string[] Cabin = ["......oo...", "....ooooo..", "..ooooooo..", "ooooooooooo", ".#########.", ".#..###..#.", ".#..###..#.",
        ".####.####.", ".####.####."];

    public override string Name => "patterns_4";

    public override string Title => "A warm jumper";

    protected override void Draw(Easel e)
    {
        (int Rows, Ink Ground, string[][] Motifs, Rgb[] Yarns, Rgb Accent)[] bands =
        [
            (8, Snow, [Hearts], [0xD82C38, 0xF08830, 0xE86898], 0xF8C838),
            (17, Ink.Across(0, 1500, 0x20408C, 0x2080B8, 0x603C98), [Flake], [Snow, 0x98E0F0, 0xF8D060], 0xF06848),
            (4, 0xF4B838, [Zigzag], [0x187860], 0xD82C38),
            (23, Ink.Across(0, 1500, 0xE85030, 0xC82034, 0x982050), [Deer, Fir], [Snow, 0x58C078, 0xFCD898, 0x90D8C8], 0xF8C838),
            (4, Snow, [Zigzag], [0x2060B0], 0xF08830),
            (13, Ink.Across(0, 1500, 0x90D8E0, 0xD8ECD0, 0xF8D0B0), [Cabin, Hearts], [0xD84030, 0x2868B8, 0xE89820, 0x884098, 0x208868], 0x583040),
            (4, 0x782860, [Zigzag], [0xF890A8], Snow),
            (17, Ink.Across(0, 1500, 0x589838, 0x187858, 0x146078), [Fir, Flake], [Snow, 0xF8C838, 0xF8A088], 0xE83838),
        ];
        // Counts stitch rows, not units of the sheet.
        int top = 0;
        foreach (var (rows, ground, motifs, yarns, accent) in bands)
        {
            e.Fill(Box(0, top * Pitch, 1500, rows * Pitch), ground);
            // Starts two columns off the left edge and runs until 125 is passed, so motifs may be
            // cut at both sides. Motifs and yarns cycle separately: in the deer band two motifs
            // meet four yarns.
            for (int column = -2, i = 0; column < 125; i++)
            {
                var motif = motifs[i % motifs.Length];
                // Centres the motif in its band, rounding down: the 19-row deer starts (23 - 19) /
                // 2 = 2 rows in, the 14-row fir 4.
                Chart(e, motif, column, top + (rows - motif.Length) / 2, yarns[i % yarns.Length], accent);
                // Zigzag repeats without the gap of two columns, so its line runs on unbroken. The
                // comparison is by reference and works because the bands hold the very same array.
                column += motif[0].Length + (motif == Zigzag ? 0 : 2);
            }

            top += rows;
        }

        e.WorkOver(SKRect.Create(1500, 1080), new Vector2(Pitch), (place, colour) =>
        {
            // Slow noise bends whole rows and columns together by a few units, and the small
            // random part loosens single stitches.
            var knot = place + new Vector2(Noise(place.Y / 90, place.X / 300), Noise(place.X / 110, place.Y / 300)) * 4 + e.InDisc(0.5f);
            foreach (int side in (int[])[-1, 1])
            {
                // The two threads lean towards each other, 3.7 from the middle at the top and 1.6
                // at the bottom, which forms the V of a knitted stitch.
                e.Thread(knot + new Vector2(side * 3.7f, -5.5f), knot + new Vector2(side * 1.6f, 4.5f), 5.2f, colour.Tone(0.12f + e.Spread(0.06f)));
            }
        });
        e.Rumple(Sheet, 0.42f);
    }

    private static void Chart(Easel e, string[] motif, int left, int top, Rgb yarn, Rgb accent)
    {
        foreach (var (row, line) in motif.Index())
        {
            foreach (var (column, mark) in line.Index().Where(stitch => stitch.Item != '.'))
            {
                e.Dot((left + column + 0.5f) * Pitch, (top + row + 0.5f) * Pitch, Pitch / 2, mark == '#' ? yarn : accent);
            }
        }
    }
}
