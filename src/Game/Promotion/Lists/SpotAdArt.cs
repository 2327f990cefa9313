namespace Pexlor;

/// <summary>One kind of picture of the other games: where the back end has it, and where it is kept here.</summary>
public sealed record SpotAdArt(string Folder, string Bucket, Func<SpotAdDetails, string> NameOf)
{
    public const string Root = "SpotAdData";

    public static SpotAdArt Icon { get; } = new("Icon", Buckets.Promotion + "/SpotAdIcons", game => game.IconName);

    public static SpotAdArt Banner { get; } = new("Banner", Buckets.Promotion + "/SpotAdBannerGoogle", game => game.BannerName);

    public static SpotAdArt Round { get; } = new("RoundIcon", Buckets.Promotion + "/RoundIcon", game => game.IconName);

    public static SpotAdArt Landscape { get; } = new("LandscapeIcon", Buckets.Promotion + "/LandscapeBanner", game => game.IconName.Replace(".png", ".jpg"));

    public string PathOf(SpotAdDetails game) =>
        SafeName.TryCombine(Path.Combine(Root, Folder), NameOf(game), out var path) ? path : throw new ArgumentException("Such a game is not offered.", nameof(game));

    public bool IsKept(SpotAdDetails game) => SafeFile.Exists(PathOf(game));
}
