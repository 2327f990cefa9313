namespace Pexlor;

/// <summary>A friend, or the player's own entry in the list of friends.</summary>
public sealed class PlayingFriendsData(string id, string name)
{
    public string Id { get; } = id;

    public string Name { get; } = name;

    public bool CanSendCoins { get; set; }

    public bool CanRequestCoins { get; set; }

    public UserProfileData ProfileData { get; private set; } = new();

    public string ShownName => Nickname.IsChosen(ProfileData.UserNickName) ? ProfileData.UserNickName : Name;

    /// <summary>The name of the drawing that stands for them.</summary>
    public string ProfilePicture => UserProfile.PortraitOf(ProfileData);

    /// <summary>Somebody else's row, with its names made safe to show.</summary>
    public static UserProfileData Read(Row row)
    {
        var profile = ProfileRow.Read(row);
        return profile with { UserName = Nickname.Clean(profile.UserName), UserNickName = Nickname.Clean(profile.UserNickName) };
    }

    public static PlayingFriendsData Of(UserProfileData profile) => new(profile.FacebookId, profile.UserName) { ProfileData = profile };

    /// <summary>Of several rows of one account the most recently played stays; a new reading of that same row always counts.</summary>
    public void FillFriendsDetails(UserProfileData record)
    {
        if (record.UniqueId == ProfileData.UniqueId || ProfileData.UniqueId is null || LastPlayed(record).CompareTo(LastPlayed(ProfileData)) > 0)
        {
            ProfileData = record;
        }
    }

    private static (DateTime Day, TimeSpan Time) LastPlayed(UserProfileData record) =>
        ((record.LastPlayedDate ?? "").TryParseDateTime(), (record.LastOpenTime ?? "").TryParseDateTime().TimeOfDay);
}
