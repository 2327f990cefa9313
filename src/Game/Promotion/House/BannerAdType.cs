/*
 * Names the shapes that key a card's pictures and button places.
 */
namespace Pexlor;

public enum BannerAdType
{
    SquareBanner,
    VerticalBanner,
    HorizontalBanner,
}
