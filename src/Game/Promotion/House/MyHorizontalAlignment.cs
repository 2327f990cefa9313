/*
 * Gives a horizontal anchor by its order: BannerPlace halves the number, so RIGHT, 2, becomes 1.
 */
namespace Pexlor;

public enum MyHorizontalAlignment
{
    LEFT,
    CENTER,
    RIGHT,
}
