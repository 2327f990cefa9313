namespace Pexlor;

/// <summary>What the preferences know of how the local profile stands to the player's row.</summary>
internal static class ProfileLink
{
    public const string InsertedKey = "IsDataInserted";
    public const string UnsentKey = "ProfileUnsent";
    public const string NameUnsentKey = "NicknameUnsent";

    /// <summary>Whether the row exists and this profile has met it. Until then the profile may be a blank one, which must not replace it.</summary>
    public static bool IsInserted => Prefs.GetInt(InsertedKey) == 1;

    /// <summary>Whether the profile holds progress that the present player's row may lack.</summary>
    public static bool IsUnsent => PlayerId.Length > 0 && Prefs.GetString(UnsentKey) == PlayerId;

    /// <summary>Whether the player has typed a nickname here that their row may lack.</summary>
    public static bool IsNameUnsent => PlayerId.Length > 0 && Prefs.GetString(NameUnsentKey) == PlayerId;

    private static string PlayerId => Prefs.GetString(DataBaseManager.PlayerIdKey);

    public static void MarkInserted() => Prefs.SetInt(InsertedKey, 1);

    public static void MarkUnsent() => Prefs.SetString(UnsentKey, PlayerId);

    public static void MarkNameUnsent() => Prefs.SetString(NameUnsentKey, PlayerId);

    public static void MarkSent() => Array.ForEach([UnsentKey, NameUnsentKey], Prefs.DeleteKey);

    /// <summary>The profile was reset or lost, and has no say until it has been merged with a row again.</summary>
    public static void Sever()
    {
        Prefs.DeleteKey(InsertedKey);
        MarkSent();
        SharedSums.Forget();
    }
}
