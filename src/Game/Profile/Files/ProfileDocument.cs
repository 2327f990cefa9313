/*
 * Turns the profile's XML into a UserProfileData and back, driven by one table of fields. Read and
 * Write both walk that table, and each ProfileField finds its own element under the root and
 * converts its value, so a property missing from the table is neither loaded nor saved. Read
 * builds a new object and refuses a document without a single known element. Write changes the
 * given document in place and leaves elements unknown to the table as they are.
 */
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The form of UserData.xml: one element for each stored field, its value in the attribute "value".</summary>
public static class ProfileDocument
{
    /// <summary>
    /// An entry without an element name is stored under the property's own name, so renaming such a
    /// property also changes the file's form, and values saved earlier are no longer found; give
    /// the old name as element to keep them. The order of entries matters only for where new
    /// elements are appended.
    /// </summary>
    private static readonly ProfileField[] Fields =
    [
        new(nameof(UserProfileData.UserName), element: "PlayerName"),
        new(nameof(UserProfileData.UserNickName), element: "NickName"),
        new(nameof(UserProfileData.FacebookId), whenAbsent: SocialAccount.None.Id),
        new(nameof(UserProfileData.CoinBalance), element: "Coin"),
        new(nameof(UserProfileData.SpentCoins), element: "SpentCoin"),
        new(nameof(UserProfileData.FreeCoins), element: "FreeCoin"),
        new(nameof(UserProfileData.PurchasedCoins), element: "PurchasedCoin"),
        new(nameof(UserProfileData.TicketBalance), element: "Ticket"),
        new(nameof(UserProfileData.SpentTickets), element: "SpentTicket"),
        new(nameof(UserProfileData.FreeTickets), element: "FreeTicket"),
        new(nameof(UserProfileData.PurchasedTickets), element: "PurchasedTicket"),
        new(nameof(UserProfileData.UserRank)),
        new(nameof(UserProfileData.TotalPlayedTime)),
        new(nameof(UserProfileData.WinningCoins)),
        new(nameof(UserProfileData.MatchPlayed)),
        new(nameof(UserProfileData._15PieceNormalWin)),
        new(nameof(UserProfileData._24PieceNormalWin)),
        new(nameof(UserProfileData._35PieceNormalWin)),
        new(nameof(UserProfileData._70PieceNormalWin)),
        new(nameof(UserProfileData._140PieceNormalWin)),
        new(nameof(UserProfileData._176PieceNormalWin)),
        new(nameof(UserProfileData._280PieceNormalWin)),
        new(nameof(UserProfileData._630PieceNormalWin)),
        new(nameof(UserProfileData._840PieceNormalWin)),
        new(nameof(UserProfileData._15PieceRotateWin)),
        new(nameof(UserProfileData._24PieceRotateWin)),
        new(nameof(UserProfileData._35PieceRotateWin)),
        new(nameof(UserProfileData._70PieceRotateWin)),
        new(nameof(UserProfileData._140PieceRotateWin)),
        new(nameof(UserProfileData._176PieceRotateWin)),
        new(nameof(UserProfileData._280PieceRotateWin)),
        new(nameof(UserProfileData._630PieceRotateWin)),
        new(nameof(UserProfileData._840PieceRotateWin)),
        new(nameof(UserProfileData.PieceModeWins)),
        new(nameof(UserProfileData.TimeModeWins)),
        new(nameof(UserProfileData.WinStrike)),
        new(nameof(UserProfileData.TotalAdSeen)),
        new(nameof(UserProfileData.AvtarId), fallback: 1),
        new(nameof(UserProfileData.UnlockAvtarId)),
        new(nameof(UserProfileData.UnlockBackgroundId)),
        new(nameof(UserProfileData.LongestCombo)),
        new(nameof(UserProfileData.LongestStreak)),
        new(nameof(UserProfileData.XPMultiplier), fallback: 1),
        new(nameof(UserProfileData.currentLevelAchievedExPoints)),
        new(nameof(UserProfileData.LastLevelRequiredXPPoints)),
        new(nameof(UserProfileData.HintPowerCount), whenAbsent: "3"),
        new(nameof(UserProfileData.UserPlayedAgainestAIPlayer)),
        new(nameof(UserProfileData._24PieceNormalMatchPlayedCount)),
        new(nameof(UserProfileData._35PieceNormalMatchPlayedCount)),
        new(nameof(UserProfileData._70PieceNormalMatchPlayedCount)),
        new(nameof(UserProfileData._140PieceNormalMatchPlayedCount)),
        new(nameof(UserProfileData._176PieceNormalMatchPlayedCount)),
        new(nameof(UserProfileData._35PieceRotateMatchPlayedCount)),
        new(nameof(UserProfileData._70PieceRotateMatchPlayedCount)),
        new(nameof(UserProfileData._140PieceRotateMatchPlayedCount)),
        new(nameof(UserProfileData._176PieceRotateMatchPlayedCount)),
        new(nameof(UserProfileData.Version)),
        new(nameof(UserProfileData.InstalledVersion)),
        new(nameof(UserProfileData.Platform)),
        new(nameof(UserProfileData.LastPlayedDate)),
        new(nameof(UserProfileData.DeviceInfo)),
        new(nameof(UserProfileData.ShopOpenCount)),
        new(nameof(UserProfileData.AdvertisingId)),
        new(nameof(UserProfileData.PushNotificationId)),
        new(nameof(UserProfileData.LanguageCode)),
        new(nameof(UserProfileData.TotalPlayingDays), fallback: 1),
        new(nameof(UserProfileData.ActivePlayingDays), fallback: 1),
        new(nameof(UserProfileData.SessionCount)),
        new(nameof(UserProfileData.UpdatedDateTime)),
        new(nameof(UserProfileData.CountryCode)),
        new(nameof(UserProfileData.RewardEndTime)),
        new(nameof(UserProfileData.SubscribeType)),
        new(nameof(UserProfileData.CompletedAchievementIds)),
        new(nameof(UserProfileData.UnlockTrackIds)),
        new(nameof(UserProfileData.VIPAvtarId), fallback: 1),
        new(nameof(UserProfileData.GrantedCoinsBooked)),
        new(nameof(UserProfileData.GrantedTicketsBooked)),
    ];

    /// <summary>Reads a profile; throws <see cref="FormatException"/> for a document that is no profile at all.</summary>
    public static UserProfileData Read(XDocument document)
    {
        // One known element is enough, so a file that lacks later fields can still be read.
        // Without this test a foreign document would not fail but pass as a profile full of
        // defaults.
        if (document.Root is not { } root || !Fields.Any(field => field.IsIn(root)))
        {
            throw new FormatException("The document holds no profile.");
        }

        var data = new UserProfileData();
        // Listed properties are assigned even when their element is absent, so an initial value
        // set in UserProfileData itself would be overwritten here. Defaults therefore belong in
        // the table. whenAbsent stands in for a missing element and fallback for a number that
        // cannot be read: a missing HintPowerCount becomes 3, but an empty one becomes 0. A
        // missing AvtarId reads as empty text and so becomes 1, while a stored 0 stays 0.
        foreach (var field in Fields)
        {
            field.Read(root, data);
        }

        return data;
    }

    /// <summary>Writes into the existing document, so that elements added by a newer version survive.</summary>
    public static void Write(UserProfileData data, XDocument document)
    {
        // The document needs a root element, but that may be empty: missing fields are added to
        // it.
        foreach (var field in Fields)
        {
            field.Write(data, document.Root!);
        }
    }
}
