using System.Globalization;

namespace Pexlor;

/// <summary>What others get to see of a player.</summary>
public sealed record PublicProfile(UserProfileData Record, string Name, string Portrait, bool IsVip)
{
    private const int LongestName = 20;

    /// <summary>The line under the name, where there is one.</summary>
    public string Id { get; init; } = "";

    public int Wins => Record.PieceModeWins + Record.TimeModeWins;

    /// <summary>Losses in a row are nobody's business.</summary>
    public int Streak => Math.Max(Record.WinStrike, 0);

    public string WinPercentage => Localisation.Percent(Record.MatchPlayed < 1 ? 0 : Math.Min(100m * Wins / Record.MatchPlayed, 100));

    public static PublicProfile OfPlayer()
    {
        var profile = UserProfile.Instance;
        return new(profile.userData, LocalizationExtention.GetTextFromID("txt_you"), profile.playerDisplayImage, SettingsScreen.ShowsCrown);
    }

    /// <summary>The player with their name in place of "You".</summary>
    public static PublicProfile OfPlayerByName() => OfPlayer() with { Name = Shortened(UserProfile.Instance.DisplayName) };

    public static PublicProfile OfOpponent() => Of(GameController.Instance.otherPlayerProfileData);

    /// <summary>Somebody else, by their nickname or else the first word of their name.</summary>
    public static PublicProfile Of(UserProfileData record) => new(
        record,
        Shortened(Nickname.IsChosen(record.UserNickName) ? record.UserNickName : record.UserName.Split(' ')[0]),
        UserProfile.PortraitOf(record),
        record.IsVIPUser);

    public static string Shortened(string name) =>
        new StringInfo(name) is { LengthInTextElements: > LongestName } letters ? letters.SubstringByTextElements(0, LongestName) + "..." : name;
}
