namespace Pexlor;

// The table of values that can change without a new build. It is read once in a run; most of it ends up in preferences.
public sealed partial class DataBaseManager
{
    /// <summary>Preferences that the table fills, for those who read them.</summary>
    public const string UpdateAccessKey = "GoogleUpdateAppAccess";
    public const string CatalogueDateKey = "CategoryUpdateNewDate";
    public const string GamesDateKey = "SpotAdDataUpdate";
    public const string PackSlotKey = "MultiplayerImageSlot";
    public const string PackCountKey = "CurrentlyDownloadedMultiplayerImage";
    public const string PackDoneKey = "IsImageDownloaded";

    private const string SocialSwitch = "IsEnableFaceBook";

    /// <summary>Raised when the whole table has been applied.</summary>
    public static event Action? OnConstantsRead;

    public enum PuzzleVrennConstants
    {
        MultiPlayerImages_Slotno,
        NoOfMultiplayerImages,
        NativeShareBannerFlag,
        Discovery_Category_Update,
        Discovery_SubCategory_Update,
        Google_Update_Version,
        IOS_Update_Version,
        Amazon_Update_Version,
        abtest_old_new_both_gameplay_flow,
    }

    /// <summary>The version below which the update prompt insists; empty when the table names none.</summary>
    public string ForcedUpdateVersion { get; private set; } = "";

    public void GetAllConstantsValues()
    {
        GetAllConstantsValuesHelper(null);
        if (UniqueId.Length > 0)
        {
            Runtime.Raise(OnAWSUniqueIdFatched, true, "A handler of the player's id");
        }
    }

    public void CheckForGameUpdate(string retrievedVersion)
    {
        if (AppVersions.IsOlder(UserProfile.Instance.AppVersion, retrievedVersion))
        {
            Prefs.SetString("AvailableAppVersion", retrievedVersion);
            Prefs.SetInt("UpdateAvailable", 1);
            UserProfile.Instance.doShowUpdateScreen = true;
        }
    }

    /// <summary>Stores the number of a set of pictures. A new one starts its download over.</summary>
    private static void ChangeSet(string key, string value, params string[] progressKeys)
    {
        if (int.TryParse(value, out var number) && number != Prefs.GetInt(key))
        {
            Prefs.SetInt(key, number);
            Array.ForEach(progressKeys, progress => Prefs.SetInt(progress, 0));
        }
    }

    private void GetAllConstantsValuesHelper(Row? lastKeyEvaluated) => Request(backEnd => backEnd.Scan(Tables.Constants, start: lastKeyEvaluated), page =>
    {
        using (SafeFile.Together())
        {
            page.Rows.ToList().ForEach(FillPuzzleVrennConstantsData);
        }

        if (page.Next is null)
        {
            Runtime.Raise(OnConstantsRead, "A reader of the constants");
        }
        else
        {
            GetAllConstantsValuesHelper(page.Next);
        }
    });

    // What should be a number and is none changes nothing: taken for 0, it would make an empty pack whole for good, pictures free, and keep players out.
    private void FillPuzzleVrennConstantsData(Row attributeList)
    {
        var name = attributeList.Text("ConstantName");
        var value = attributeList.GetValueOrDefault("ConstantValue") is { Type: DataType.String } text ? text.Text : "";
        switch (name)
        {
            case nameof(PuzzleVrennConstants.Google_Update_Version):
                CheckForGameUpdate(value);
                break;
            case "Google_Force_Update":
                ForcedUpdateVersion = value;
                break;
            case "Google_Update_App_Access" when int.TryParse(value, out var access):
                Prefs.SetInt(UpdateAccessKey, access);
                break;
            case nameof(PuzzleVrennConstants.MultiPlayerImages_Slotno):
                ChangeSet(PackSlotKey, value, PackDoneKey, PackCountKey);
                break;
            case nameof(PuzzleVrennConstants.NoOfMultiplayerImages) when int.TryParse(value, out var size):
                DataManagerScript.Instance.numberOfImagesNeedToDownload = size;
                break;
            case nameof(PuzzleVrennConstants.NativeShareBannerFlag):
                ChangeSet(name, value, "IsBannerImageDownloaded", "CurrentlyDownloadedNativeShareBanner");
                break;
            case nameof(PuzzleVrennConstants.Discovery_Category_Update):
                Prefs.SetString(CatalogueDateKey, value);
                break;
            case nameof(PuzzleVrennConstants.Discovery_SubCategory_Update):
                Prefs.SetString(name, value);
                break;
            case SocialSwitch when int.TryParse(value, out var isOn):
                Prefs.SetInt(name, isOn);
                break;
            case "NoVideoImageDownloadCoinValue" when int.TryParse(value, out var price) && price >= 0:
                Prefs.SetInt(name, price);
                break;
            case "SpotAdUpdateDateTime":
                Prefs.SetString(GamesDateKey, value);
                break;
        }
    }
}
