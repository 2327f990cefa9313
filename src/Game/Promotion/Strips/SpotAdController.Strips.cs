namespace Pexlor;

// Strips for the board and the result. Neither screen asks for one.
public sealed partial class SpotAdController
{
    private const string BoardStrip = "HouseAds";
    private const string ResultStrip = "HouseAds_Levelcomplete";
    private const string WideBanner = "HouseAdsLandscape";

    /// <summary>0 for icons, anything else for the banner. The setting is one digit for all screens, or reads like "GamePlay_1,welldoneScreen_0;".</summary>
    public static int StripKindOf(string setting, string screen)
    {
        if (setting.Split(';') is not [var kinds, _, ..])
        {
            return setting.Length == 1 ? setting.TryParseInt() : 0;
        }

        var pair = kinds.Split(',').Select(entry => entry.Split('_', StringSplitOptions.TrimEntries))
            .LastOrDefault(entry => entry is [var name, not "", ..] && name.Equals(screen.Trim(), StringComparison.OrdinalIgnoreCase));
        return (pair?[1] ?? kinds).TryParseInt();
    }

    public Node? SpawnGameplayBannerAds(Node parent) => Place(parent, BoardStrip, FirebaseController.remoteConfig.spotad_housead_type_gameplay);

    public Node? SpawnLevelCompleteBannerAds(Node parent) =>
        parent.Child(ResultStrip) ?? Place(parent, ResultStrip, StripKindOf(FirebaseController.remoteConfig.spotad_housead_type_popup, parent.Name));

    private Node? Place(Node parent, string strip, int kind)
    {
        var name = kind != 0 && IsSpotAdLandscapeIconAvailable ? WideBanner : IsSpotAdAvailable ? strip : null;
        return name is null ? null : Template.Spawn(name, parent, name);
    }
}
