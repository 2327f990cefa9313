namespace Pexlor;

/// <summary>The pictures that the player may take free of their price in each window of 24 hours.</summary>
public static class FreePictureQuota
{
    public const string TakenKey = "sub_freeimgcount";
    public const string ArrivedKey = "sub_freeimgcount_sucessfulydownload";

    private static readonly StoredCountdown Day = new("SubscriptionFreeImgServerTime", TimeSpan.FromHours(24));

    public static int Limit => FirebaseController.remoteConfig.disc_subfreeimage_count;

    public static int Left => Math.Max(0, Limit - Prefs.GetInt(TakenKey));

    /// <summary>Tells the present window from all others.</summary>
    public static string Window => Prefs.GetString(Day.Key, "");

    /// <summary>Zero when the window has ended, or there is none.</summary>
    public static TimeSpan Remaining => Day.Remaining;

    public static void StartTimerForSubNewFreeImage()
    {
        using var step = SafeFile.Together();
        Prefs.SetInt(TakenKey, 0);
        Prefs.SetInt(ArrivedKey, 0);
        Day.Start(Day.Longest);
    }

    public static void Take() => Prefs.Increase(TakenKey);

    /// <summary>A slot of an earlier window counts in this one neither way.</summary>
    public static void Settle(string window, bool hasArrived)
    {
        if (window == Window)
        {
            Prefs.Increase(hasArrived ? ArrivedKey : TakenKey, hasArrived ? 1 : -1);
        }
    }
}
