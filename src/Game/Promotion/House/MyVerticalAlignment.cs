/*
 * Gives a vertical anchor by its order: BannerPlace takes 1 - number / 2, so TOP becomes 1.
 */
namespace Pexlor;

public enum MyVerticalAlignment
{
    TOP,
    CENTER,
    BOTTOM,
}
