/*
 * Shows the player's name, flag, league, id and records, and switches between the records and the
 * solved puzzles. Enable subscribes to static events and then fills the page once; after that the
 * events for a saved profile, a known id and a changed language lead back to DataUpdateInPlace,
 * which reads everything afresh. The crown and the awards button have handlers of their own.
 * Disable has to undo each subscription that Enable makes.
 */
namespace Pexlor;

/// <summary>The profile's tab: who the player is, and their records.</summary>
public sealed partial class UserProfilePopup : Component
{
    public const string ScreenName = "UserProfileScreen";

    private const string Player = "MainContent/Player/";
    private const float PulseScale = 0.97f;
    private const float PulseSeconds = 0.7f;

    /// <summary>There and back three times. After that its number is reminder enough, and the page can stand still.</summary>
    private const int Pulses = 6;

    [Child(Player + "NameLine/Name")] private Text userName = null!;
    [Child(Player + "NameLine/Crown")] private Node VIPBadgeIcon = null!;
    [Child(Player + "Flag")] private CountryFlag countryFlag = null!;
    [Child(Player + "Standing")] private Text userRankStatus = null!;
    [Child(Player + "LeagueBadge")] private StarImagesManage badge = null!;
    [Child(Player + "btn_copyId")] private Node copyButton = null!;
    [Child(Player + "btn_copyId/Label")] private Text uniqueId = null!;
    [Child("MainContent/Sheet/Heading")] private Text heading = null!;
    [Child("MainContent/Sheet/btn_awards")] private Node AchievementBtn = null!;
    [Child("MainContent/Sheet/Records")] private Node statTabStatusObj = null!;
    [Child("MainContent/Sheet/Wins")] private Node infoTabStatusObj = null!;

    private bool isPulsing;

    private static UserProfileData Data => UserProfile.Instance.userData;

    /// <summary>
    /// The full id, worked out anew on each read; the label shows a shortened form of it.
    /// </summary>
    private static string DisplayId => GDPRController.GetEncryptedUniqueId(DataBaseManager.Instance.UniqueId);

    public void ChangeVIPStatusFromSetting() => VIPBadgeIcon.ActiveSelf = SettingsScreen.ShowsCrown;

    public void DataUpdateInPlace()
    {
        var figures = new ProfileFigures(Data);
        userName.Value = figures.Name;
        // This also writes the current country code into the profile data, so a refresh changes
        // more than the page.
        countryFlag.Code = Data.CountryCode = DataManagerScript.Instance.CountryCode;
        badge.Level = Data.UserRank;
        userRankStatus.SetId("txt_leagueAndLevel", ("###", LocalizationExtention.GetTextFromID(League.Of(Data.UserRank).TextId)), ("@@@", $"{Data.UserRank}"));
        copyButton.ActiveSelf = DisplayId.Length > 0;
        uniqueId.SetId("txtUserId", ("###", Pexlor.DisplayId.Shortened(DisplayId)));
        ShowRecords(figures);
        TotalWinCalculation();
    }

    /// <summary>
    /// Acts only when the answer changes, so repeated notices do not restart the pulse. The flag
    /// says that awards are waiting, not that the tween still runs: six legs of 0.7 s end after 4.2
    /// s, and the flag stays true.
    /// </summary>
    public void OnNotificationStatus()
    {
        var waits = UserProfile.Instance.CollectableAchievements > 0;
        if (waits == isPulsing)
        {
            return;
        }

        isPulsing = waits;
        // A tween stopped midway can leave the button smaller than full size, so the scale is
        // reset before a new pulse starts or the button rests.
        Tween.Kill(AchievementBtn, nameof(Node.Scale));
        AchievementBtn.Scale = Vector2.One;
        if (waits)
        {
            AchievementBtn.ScaleTo(PulseScale, PulseSeconds).Looped(Pulses, backAndForth: true);
        }
    }

    protected override void Resized() => PlaceAwards();

    protected override void Enable()
    {
        UserProfile.OnProfileSaved += OnProfileSaved;
        UserProfile.OnAchievementsChanged += OnNotificationStatus;
        SettingsScreen.OnCrownChanged += ChangeVIPStatusFromSetting;
        DataBaseManager.OnAWSUniqueIdFatched += OnIdKnown;
        Localisation.Changed += DataUpdateInPlace;
        DataUpdateInPlace();
        ChangeVIPStatusFromSetting();
        OnNotificationStatus();
        ShowTab(0);
        // The handlers are attached by now, so a change of achievements raised by this call
        // reaches the page.
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ProfileOpened);
    }

    protected override void Disable()
    {
        UserProfile.OnProfileSaved -= OnProfileSaved;
        UserProfile.OnAchievementsChanged -= OnNotificationStatus;
        SettingsScreen.OnCrownChanged -= ChangeVIPStatusFromSetting;
        DataBaseManager.OnAWSUniqueIdFatched -= OnIdKnown;
        Localisation.Changed -= DataUpdateInPlace;
    }

    private static void OnCopyId()
    {
        // Copies the full id, not the shortened one on the label.
        Platform.Current.ClipboardText = DisplayId;
        Toast.Show("txt_idCopied");
    }

    private void OnProfileSaved(AWSUpdateProfile change) => DataUpdateInPlace();

    private void OnIdKnown(bool id) => DataUpdateInPlace();

    /// <summary>
    /// Index 0 shows the records and 1 the solved puzzles. From 2 on, both and the heading are
    /// hidden, which leaves the awards button visible only in a wide window. PlaceAwards reads the
    /// heading's state and so has to come last.
    /// </summary>
    private void ShowTab(int index)
    {
        statTabStatusObj.ActiveSelf = index == 0;
        infoTabStatusObj.ActiveSelf = index == 1;
        heading.Node.ActiveSelf = index < 2;
        heading.SetId(index == 0 ? "txt_profileRecords" : "txt_profileSolved");
        PlaceAwards();
    }

    // In a wide window it stands with the player, and not above a tab.
    private void PlaceAwards() => AchievementBtn.ActiveSelf = heading.Node.ActiveSelf || Canvas.IsWide;
}
