namespace Pexlor;

// The older names for what ProfileRowKeeper does, and who hears of it.
public sealed partial class DataBaseManager
{
    /// <summary>All that concerns the player's own row goes through it.</summary>
    internal ProfileRowKeeper RowKeeper => field ??= new(this);

    /// <summary>Raised when a row has been merged into the profile.</summary>
    public static event Action? OnUpdateProfileResponse;

    /// <summary>Raised when a row that was asked for could not be loaded.</summary>
    public static event Action? OnGetUserDataException;

    /// <summary>Raised last after every merge, and after the first insert: the moment for whatever needs the row, such as joining a competition.</summary>
    public static event Action? OnProfileLoaded;

    /// <summary>Set by the social layer before it asks for the profile, and whenever it changes.</summary>
    public SocialAccount Account { get; set; } = SocialAccount.None;

    /// <summary>Whether the row is known to have all that the profile has to say.</summary>
    public bool IsRowInStep => RowKeeper.IsInStep;

    /// <summary>
    /// Loads a row and merges it, as soon as the back end can be reached: the player's own, made if need be, or that of another id,
    /// which this device then adopts. From then on the row follows the profile.
    /// </summary>
    public void GetUserDetails(string userUniqueId) => RowKeeper.Load(userUniqueId);

    /// <summary>Stops following the profile until <see cref="GetUserDetails"/> is called again; what is under way is not merged.</summary>
    public void LetGoOfRow() => RowKeeper.LetGo();

    /// <summary>To be awaited before the back end hears of a step that a kill could still take back here: the coins would be there without what was given for them.</summary>
    internal static Task<bool> IsAllSaved() => Task.Run(SafeFile.Flush);

    internal static Row ProfileKey(string id) => new(nameof(UserProfileData.UniqueId), id);

    internal static void TellOfProfile(bool isMerged)
    {
        if (isMerged)
        {
            Runtime.Raise(OnUpdateProfileResponse, "A handler of the merged profile");
        }

        Runtime.Raise(OnProfileLoaded, "A handler of the loaded profile");
    }

    internal static void TellOfMissingProfile() => Runtime.Raise(OnGetUserDataException, "A handler of the profile's load");

    private void LoadProfileAgain()
    {
        if (RowKeeper.IsWanted)
        {
            GetUserDetails(UniqueId);
        }
    }

    private void OnSessionChanged(SessionInfo session)
    {
        if (!session.isFreshLaunchSession)
        {
            LoadProfileAgain();
        }
    }
}
