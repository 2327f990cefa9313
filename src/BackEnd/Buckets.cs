namespace Pexlor.BackEnd;

/// <summary>Where objects lie: a bucket and, after the first slash, a folder in it.</summary>
public static class Buckets
{
    public const string Content = "rivarizaveze";
    public const string Promotion = "spotadlive";

    public const string Pictures = Content + "/rivarizaveze/discovery";
    public const string Thumbnails = Content + "/thumbnails/rivarizaveze/discovery";
    public const string CategoryArt = Content + "/rivarizaveze/category";
    public const string DailyPictures = Content + "/dailypuzzle";
    public const string MatchPictures = Content + "/multiplayerimages/Pack_0";
    public const string Music = Content + "/audioFiles";
    public const string Localization = Content + "/Localization";
    public const string SharedPuzzles = Content + "/SharedPuzzles";
}
