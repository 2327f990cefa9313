/*
 * Brings the switches in line with the stored choices whenever the screen is enabled, and stores a
 * new choice as soon as a handler receives it. The tray's side is kept by DataManagerScript, the
 * crown in Prefs, where ShowsCrown can read it with no settings open. The language title follows
 * LocaleManager's event only between Enable and Disable.
 */
namespace Pexlor;

/// <summary>The player's switches, and the ways to language, name and help. The sound switches are components of their own.</summary>
public sealed class SettingsScreen : Component
{
    private const string Rows = "Sheet/List/Viewport/Content/";
    private const string BadgeKey = "VIPBadgeSelection";
    private const string ShareKey = "nativeshareSettingscreen";

    [Child(Rows + "TraySide/Segments")] private ToggleGroup puzzlePieceLocationButton = null!;
    [Child(Rows + "TraySide/Icon")] private Image traySide = null!;
    [Child(Rows + "Crown/Switch")] private Toggle vipBadgeSwitch = null!;
    [Child(Rows + "Language/Detail")] private Text languageTitle = null!;

    public static event Action? OnCrownChanged;

    /// <summary>Whether the player wears the VIP's crown beside their name.</summary>
    public static bool ShowsCrown => Prefs.GetInt(BadgeKey, 1) == 1;

    private static bool IsTrayLeft => DataManagerScript.Instance.userSide == 1;

    protected override void Enable()
    {
        // Segment 0 is left and 1 is right, the reverse of userSide, where 1 means left;
        // OnPuzzlePieceSelectionButton reads its choice by the same order.
        puzzlePieceLocationButton.Show(IsTrayLeft ? 0 : 1);
        ShowTraySide();
        vipBadgeSwitch.Show(ShowsCrown);
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        OnLocaleChanged(LocaleManager.Instance?.currentLocale);
    }

    protected override void Disable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    private static void OnVIPBadgeButtonSelected(bool on)
    {
        Prefs.SetInt(BadgeKey, on ? 1 : 0);
        // Raised after the write, so that a listener reading ShowsCrown gets the new value.
        OnCrownChanged?.Invoke();
    }

    /// <summary>Two messages take turns.</summary>
    private static void OnShareButton()
    {
        // With nothing stored, the first share takes txtSettingShare1 and stores 1; the next takes
        // txtSettingShare2 and stores 0 again.
        var second = Prefs.GetInt(ShareKey, 0) == 1;
        Prefs.SetInt(ShareKey, second ? 0 : 1);
        var gameName = new TextFormation("@@@", LocalizationExtention.GetTextFromID("txt_gamename"));
        var message = LocalizationExtention.GetFormattedTextFromID(second ? "txtSettingShare2" : "txtSettingShare1", gameName);
        NativeShareController.ShareWithImage(message, notice: "txt_invitationCopied");
    }

    private void OnPuzzlePieceSelectionButton(int choice)
    {
        DataManagerScript.Instance.ChooseTraySide(left: choice == 0);
        ShowTraySide();
    }

    private void ShowTraySide() => traySide.Icon = IsTrayLeft ? "dock-left" : "dock-right";

    private void OnLocaleChanged(Locale? locale) => languageTitle.Value = locale?.ReadableTitle ?? "";
}
