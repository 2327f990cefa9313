/*
 * Reads the shop's XML into avatars and backgrounds, and writes their changing flags back into an
 * existing document. It also brings a stored document up to the packaged one: AddNewItems adds
 * what is missing, and the two refresh methods copy prices and currencies, leaving the player's
 * flags alone. Items are matched by kind and id throughout, so an id must keep its meaning between
 * the two documents.
 */
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The form of ShopData.xml: the avatars and table backgrounds with their prices and marks.</summary>
public static class ShopDocument
{
    private const string Avatar = "AvatarData";
    private const string Background = "BackgroundData";

    /// <summary>Reads both lists; throws <see cref="FormatException"/> for a damaged document.</summary>
    public static (List<AvatarDetails> Avatars, List<GamePlayBackgroundDetails> Backgrounds) Read(XDocument document)
    {
        var avatars = document.Descendants(Avatar).Select(ReadAvatar).ToList();
        var backgrounds = document.Descendants(Background).Select(ReadBackground).ToList();
        // One empty list is accepted; only a document without items of either kind is refused.
        if (avatars.Count == 0 && backgrounds.Count == 0)
        {
            throw new FormatException("The document holds no shop items.");
        }

        return (avatars, backgrounds);
    }

    public static void Write(IEnumerable<AvatarDetails> avatars, XDocument document)
    {
        foreach (var avatar in avatars)
        {
            // An avatar without an element here is skipped, not added; new elements come in
            // through AddNewItems.
            var element = document.Descendants(Avatar).WithId("avatarId", avatar.avatarId);
            element?.WriteFlag("isAvatarUnlocked", avatar.isAvatarUnlocked);
            element?.WriteFlag("isAvatarInUse", avatar.isAvatarInUse);
        }
    }

    public static void Write(IEnumerable<GamePlayBackgroundDetails> backgrounds, XDocument document)
    {
        foreach (var background in backgrounds)
        {
            var element = document.Descendants(Background).WithId("backgroundId", background.backgroundId);
            element?.WriteFlag("isBackgroundUnlocked", background.isBackgroundUnlocked);
            element?.WriteFlag("isBackgroundInUse", background.isBackgroundInUse);
        }
    }

    /// <summary>
    /// Mind the order of arguments: this takes the stored document first, while Copy takes its
    /// source, the packaged one, first.
    /// </summary>
    public static void RefreshAvatarPrices(XDocument stored, XDocument packaged) =>
        Copy(packaged, stored, Avatar, "avatarId", ["avatarPurchaseCost", "currencyToPurchaseAvatar"]);

    public static void RefreshBackgroundPrices(XDocument stored, XDocument packaged) =>
        Copy(packaged, stored, Background, "backgroundId", ["backgroundPurchaseCost", "currencyToPurchaseBackground"]);

    /// <summary>Gives a stored document the items that the game has got since; false when it lacks none.</summary>
    public static bool AddNewItems(XDocument stored, XDocument packaged) =>
        AddMissing(stored, packaged, Avatar, "avatarId") | AddMissing(stored, packaged, Background, "backgroundId");

    /// <summary>
    /// AddNewItems joins its two calls with | and not ||, because a true answer for avatars must
    /// not keep the backgrounds from being added.
    /// </summary>
    private static bool AddMissing(XDocument stored, XDocument packaged, string kind, string key)
    {
        // The list must be complete before stored changes. A lazy query would run again for the
        // count below, find the items already there and answer false.
        var missing = packaged.Descendants(kind).Where(item => stored.Descendants(kind).WithId(key, item.ReadText(key)) is null).ToList();
        // Elements that already have a parent are copied by Add, so the packaged document keeps
        // its own. The copies land directly under the root, where Descendants finds them as well
        // as deeper ones.
        stored.Root!.Add(missing);
        return missing.Count > 0;
    }

    private static void Copy(XDocument from, XDocument to, string kind, string key, string[] attributes)
    {
        foreach (var source in from.Descendants(kind))
        {
            // Stored items that the source does not list are not visited and keep their prices.
            var target = to.Descendants(kind).WithId(key, source.ReadText(key));
            foreach (var attribute in attributes)
            {
                target?.SetAttributeValue(attribute, source.ReadText(attribute));
            }
        }
    }

    /// <summary>
    /// Arguments go by position, so their order must follow the constructor's; two flags swapped
    /// would still compile.
    /// </summary>
    private static AvatarDetails ReadAvatar(XElement element) => new(
        element.ReadText("avatarId"),
        element.ReadText("avatarTitle"),
        element.ReadFlag("isAvatarUnlocked"),
        element.ReadFlag("isAvatarFree"),
        element.ReadFlag("isAvatarInUse"),
        element.ReadReal("avatarPurchaseCost"),
        element.ReadText("currencyToPurchaseAvatar"),
        element.ReadFlag("isAvatarVIP"));

    private static GamePlayBackgroundDetails ReadBackground(XElement element) => new(
        element.ReadText("backgroundId"),
        element.ReadText("backgroundTitle"),
        element.ReadFlag("isBackgroundUnlocked"),
        element.ReadFlag("isBackgroundFree"),
        element.ReadFlag("isBackgroundInUse"),
        element.ReadReal("backgroundPurchaseCost"),
        element.ReadText("currencyToPurchaseBackground"),
        element.ReadFlag("isBackgroundVIP"));
}
