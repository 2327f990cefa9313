namespace Pexlor;

/// <summary>A card for another game that comes with this one.</summary>
/// <param name="gameName">Its name.</param>
/// <param name="AndroidUrl">What the store knows it by.</param>
/// <param name="Pictures">A packaged picture for each shape in which it can be shown.</param>
public sealed record BannerAdDetails(string gameName, string AndroidUrl, Dictionary<BannerAdType, string> Pictures)
{
    public int setPriority { get; init; } = 1;

    public bool IsEnableForAd { get; init; } = true;

    /// <summary>The button's skin, which also styles its words.</summary>
    public string ButtonSkin { get; init; } = "button.green";

    /// <summary>Where the button lies on the card, for the shapes in which that is not the middle of the lower edge.</summary>
    public Dictionary<BannerAdType, BannerPlace> ButtonPlaces { get; init; } = [];
}
