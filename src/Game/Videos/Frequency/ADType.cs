namespace Pexlor;

/// <summary>How adverts between games would take turns with videos.</summary>
public enum ADType
{
    interstitial,
    interstitial_video,
    alternate,
    custom,
}
