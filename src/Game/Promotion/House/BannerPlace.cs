namespace Pexlor;

/// <summary>A corner or edge of the parent, and a distance inwards from it: the place of a card on its screen, or of the button on its card.</summary>
public readonly record struct BannerPlace(MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position = default)
{
    public void Put(Node node)
    {
        node.AnchorMin = node.AnchorMax = node.Pivot = new((int)horizontalAlignment / 2f, 1 - ((int)verticalAlignment / 2f));
        node.AnchoredPosition = position * new Vector2(horizontalAlignment == MyHorizontalAlignment.RIGHT ? -1 : 1, verticalAlignment == MyVerticalAlignment.TOP ? -1 : 1);
    }
}
