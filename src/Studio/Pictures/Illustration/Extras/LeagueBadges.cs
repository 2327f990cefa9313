/*
 * Writes ten numbered SVG shields that share one set of paths and differ in colours and emblem.
 * The position of a row in Leagues decides both the file number and the emblem, so the order of
 * that table matters. The first five rows get one to five stars; the last five get a gem with one
 * to five studs along the foot. Stars and Studs place their marks evenly about the middle line x =
 * 100.
 */
using static System.MathF;

namespace Pexlor.Studio.Illustration;

/// <summary>The ten shields. The metals count up in stars, the gems carry their stone; the middle stays free for the level.</summary>
internal static class LeagueBadges
{
    /// <summary>
    /// Light and Rim run down the metal border, FieldTop and FieldFoot down the inner field, and
    /// Edge serves for the dark outlines. A row that is moved or inserted changes the number and
    /// emblem of those after it.
    /// </summary>
    private static readonly (string Light, string Rim, string Edge, string FieldTop, string FieldFoot)[] Leagues =
    [
        ("#E6D492", "#AD9440", "#66531A", "#5FA08E", "#2A6258"),
        ("#F3BE8E", "#C27A42", "#7E4116", "#3F93B5", "#1B5573"),
        ("#E3E9F1", "#9FB0C5", "#56677F", "#4A9BEB", "#1B57A8"),
        ("#FFE680", "#F5A51C", "#9A5C06", "#E2603F", "#992A2B"),
        ("#F4FBFF", "#AFD9EE", "#4F7F9F", "#566890", "#242F52"),
        ("#E6CCFF", "#A570E6", "#542A96", "#9459DB", "#47218A"),
        ("#BFE0FF", "#4A8FEB", "#173F8F", "#2F66D6", "#122C78"),
        ("#BDF5CF", "#35B86C", "#11633A", "#1FA060", "#0B5535"),
        ("#FFC2C8", "#EB4560", "#8A1230", "#D62B4B", "#780F2B"),
        ("#FFFFFF", "#9CEBF5", "#3585A8", "#35B2DB", "#4A45B5"),
    ];

    public static void Write()
    {
        Directory.CreateDirectory(PictureFiles.PathOf("Leagues"));
        foreach (var (index, (light, rim, edge, top, foot)) in Leagues.Index())
        {
            // Index 4 still gives five stars; index 5 is the first gem and gets 5 - 4 = 1 stud,
            // index 9 gets five.
            string emblem = index < 5 ? Stars(index + 1) : Gem(light, rim, edge) + Studs(index - 4, light, edge);
            // The shields are stacked from the outside in, each covering the middle of the last.
            // The first has the outline of the second but sits 6 lower, so a dark lower edge shows
            // beneath the rim. The emblem comes last, over the highlights.
            File.WriteAllText(PictureFiles.PathOf("Leagues", $"{index + 1:00}.svg"), $"""
                <svg xmlns="http://www.w3.org/2000/svg" width="200" height="220" viewBox="0 0 200 220">
                  <defs>{Gradient("rim", light, rim)}{Gradient("field", top, foot)}</defs>
                  <path d="M100 10c26 17 54 25 84 26v76c0 46-32 78-84 98-52-20-84-52-84-98V36c30-1 58-9 84-26z" fill="{edge}"/>
                  <path d="M100 4c26 17 54 25 84 26v76c0 46-32 78-84 98-52-20-84-52-84-98V30C46 29 74 21 100 4z" fill="url(#rim)"/>
                  <path d="M100 28c20 12 42 18 64 20v58c0 36-24 60-64 77-40-17-64-41-64-77V48c22-2 44-8 64-20z" fill="{edge}"/>
                  <path d="M100 33c19 11 39 17 59 19v54c0 33-22 55-59 71-37-16-59-38-59-71V52c20-2 40-8 59-19z" fill="url(#field)"/>
                  <path d="M100 33v144c-37-16-59-38-59-71V52c20-2 40-8 59-19z" fill="#fff" opacity=".08"/>
                  <path d="M26 96V42c14-1 28-3 42-8" stroke="#fff" stroke-width="5" stroke-linecap="round" fill="none" opacity=".7"/>
                  {emblem}
                </svg>

                """);
        }
    }

    /// <summary>
    /// The coordinates are fractions of the shape that is filled, so the blend spans the full
    /// height of whichever path uses it.
    /// </summary>
    private static string Gradient(string id, string top, string foot) =>
        $"""<linearGradient id="{id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{top}"/><stop offset="1" stop-color="{foot}"/></linearGradient>""";

    private static string Stars(int count) => string.Concat(Enumerable.Range(0, count).Select(i =>
    {
        // Distance from the middle in steps: four stars give -1.5, -0.5, 0.5 and 1.5, an odd count
        // has one at 0. The outer ones hang lower, here at y = 72 against 66.
        float side = i - (count - 1) / 2f;
        return $"""<path transform="translate({100 + side * 21} {63 + Abs(side) * 6})" d="M0-13l3.800 8.400 9 .9-6.800 6 2 9L0 6.600l-8 4.700 2-9-6.800-6 9-.9z" fill="#FFD75E" stroke="#B5700C" stroke-width="1.300" stroke-linejoin="round"/>""";
    }));

    private static string Gem(string light, string colour, string edge) =>
        $"""<path d="M84 40h32l13 16-29 30-29-30z" fill="{colour}" stroke="{edge}" stroke-width="3" stroke-linejoin="round"/>"""
        + $"""<path d="M84 41l5 15H73zM100 41l11 15-11 28-11-28z" fill="{light}"/><path d="M85 41h15L89 56z" fill="#fff"/>""";

    private static string Studs(int count, string light, string edge) => string.Concat(Enumerable.Range(0, count).Select(i =>
    {
        // The same centring as in Stars, but here the outer studs climb, faster than in a straight
        // line, to follow the pointed foot: of five, the middle one is at y = 193 and the
        // outermost at 193 - 22 - 6.4 = 164.6.
        float side = i - (count - 1) / 2f;
        return $"""<path transform="translate({100 + side * 22} {193 - Abs(side) * 11 - side * side * 1.6f})" d="M0-9l7 9-7 9-7-9z" fill="{light}" stroke="{edge}" stroke-width="2" stroke-linejoin="round"/>""";
    }));
}
