using System.Xml.Linq;

namespace Pexlor;

// Loading the three files, and starting them afresh.
public sealed partial class UserProfile
{
    public const string userData_XML_Name = "UserData.xml";
    public const string ShopData_XML_Name = "ShopData.xml";
    public const string Achievement_XML_Name = "AchievementData.xml";

    private const string RecoveryKey = "ProfileRecovery";

    private static readonly ProfileFile UserFile = new(userData_XML_Name, document => ProfileDocument.Read(document));
    private static readonly ProfileFile ShopFile = new(ShopData_XML_Name, document => ShopDocument.Read(document));
    private static readonly ProfileFile AchievementFile = new(Achievement_XML_Name, document => AchievementDocument.Read(document));

    private XDocument xdoc_userData = new();

    /// <summary>A damaged file has been found, and <see cref="Recovery"/> tells what became of it.</summary>
    public static event Action? OnRecovery;

    /// <summary>What the player has yet to be told about damaged files; it outlives a restart until then.</summary>
    public ProfileRecovery Recovery
    {
        get => (ProfileRecovery)Prefs.GetInt(RecoveryKey, 0);
        set => Prefs.SetInt(RecoveryKey, (int)value);
    }

    /// <summary>Loads everything. The record comes first: it lists what was bought and collected, and so mends the other two files.</summary>
    public void ParseDataFiles() => Step(() =>
    {
        GetUserDataFromXml();
        GetShopDataFromXml();
        GetAchievementDataFromXml();
        savedProgress = ProfileRow.Progress(userData);
        SetUserName("");
        UpdateAchievementsProgress(AchievementId.LevelReached, userData.UserRank, ResetValue: true);
        CountBelongings();
        FunctionForTotalPlayingDays();
    });

    /// <summary>Replaces the profile, the belongings and the achievements by those of a new player.</summary>
    public void DeleteUserData() => Step(() =>
    {
        UserFile.Save(UserFile.Packaged());
        DeleteShopData();
        DeleteAchievementData();
        Prefs.DeleteKey(SelectedBackgroundKey);
        ProfileLink.Sever();
        ParseDataFiles();
        AnnounceEverything();
    });

    private static void DeleteShopData() => ShopFile.Save(ShopFile.Packaged());

    private static void DeleteAchievementData() => AchievementFile.Save(AchievementFile.Packaged());

    private void AnnounceEverything()
    {
        UpdateCoinBalance();
        UpdateTicketBalance();
        CallAvtarChangeEvent();
        Announce(() => OnGameDataUpdatedEvent?.Invoke(GameRewardType.HintPower, userData.HintPowerCount));
        Announce(() => OnAchievementsChanged?.Invoke());
    }

    private void GetUserDataFromXml()
    {
        xdoc_userData = UserFile.Load(out var state);
        userData = ProfileDocument.Read(xdoc_userData);
        userData.LastLevelRequiredXPPoints = LevelTable.XpToLeave(userData.UserRank);
        userData.CountryCode = DataManagerScript.Existing?.CountryCode ?? userData.CountryCode;
        if (state == ReadState.Missing)
        {
            Prefs.SetInt("IsNewUser", 1);
        }

        // A backup is one step behind; that is still better than a row which is known to be further behind.
        if (state != ReadState.Fine && !(state == ReadState.FromBackup && ProfileLink.IsUnsent))
        {
            ProfileLink.Sever();
        }

        NoteRecovery(state, ProfileRecovery.StartedAfresh);
    }

    /// <summary>Remembers what became of a damaged file of the player's, so that they are told.</summary>
    internal void NoteRecovery(ReadState state, ProfileRecovery whenLost)
    {
        var recovery = state switch
        {
            ReadState.FromBackup => ProfileRecovery.Restored,
            ReadState.Damaged => whenLost,
            _ => ProfileRecovery.None,
        };
        if (recovery != ProfileRecovery.None)
        {
            Recovery |= recovery;
            Announce(() => OnRecovery?.Invoke());
        }
    }
}
