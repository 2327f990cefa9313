namespace Pexlor;

// A request for erasure while the game runs.
public sealed partial class GDPRController
{
    private const double WatchSeconds = 60;
    private const double CheckDelay = 0.1;

    /// <summary>Asked by the social layer at each start: true, once, when an erasure has left a sign-out to be done.</summary>
    public static bool CheckFacebookLogoutStatus(bool isLoggedIn)
    {
        var isOwed = isLoggedIn && Prefs.GetInt(Erasure.LogoutKey) == 1;
        if (isOwed)
        {
            Prefs.SetInt(Erasure.LogoutKey, 0);
        }

        return isOwed;
    }

    /// <summary>Whether the pending erasure has fallen due.</summary>
    public static bool IsErasureDue
    {
        get
        {
            var clock = IpAddressManager.Instance;
            return Erasure.End <= (!HasTimePage ? Clock.UtcNow : clock.isLocalTimeUsed_1 ? null : clock.newServerTime_1);
        }
    }

    private static bool HasTimePage => DataBaseManager.Instance.Settings.WebApi is not null;

    /// <summary>
    /// True while an erasure is pending. When it has fallen due by the time page and somebody here has agreed to it, the game begins anew in the next frame,
    /// and its start carries it out.
    /// </summary>
    public bool IsDeleteRequestInProcess()
    {
        if (HasTimePage && IsErasureDue && ErasureRequest.Of(null)!.IsAgreedHere)
        {
            GameStart.Restart();
            return false;
        }

        return Erasure.End is not null;
    }

    /// <summary>The yes to an erasure that is due: this computer's files go now.</summary>
    public void AgreeToErasure()
    {
        ErasureRequest.Confirm(record.DeleteReqCurretTimeStamp);
        GameStart.Restart();
    }

    /// <summary>Sends a request or its cancellation under the sync overlay. A failure is told, and changes nothing but that a no is asked for again.</summary>
    public void ChangeErasure(bool isWanted, Action done)
    {
        if (!isWanted)
        {
            ErasureRequest.Refuse();
        }

        if (ConnectionLost.OpenIfOffline())
        {
            return;
        }

        var cloud = DataBaseManager.Instance;
        cloud.EnableCommonSyncWithLayer();
        if (isWanted)
        {
            cloud.RequestErasure(Succeed, Fail);
        }
        else
        {
            cloud.CancelErasure(askedAt => Succeed(null, askedAt), Fail);
        }

        void Succeed(string? end, string askedAt)
        {
            NoteErasure(end, askedAt, isAgreedHere: true);
            cloud.DisableCommonSync();
            done();
        }

        void Fail()
        {
            cloud.DisableCommonSync();
            StackManager.Instance.SpawnUIScreen("GDPRConnectionError");
        }
    }

    private void NoteErasure(string? end, string askedAt, bool isAgreedHere)
    {
        ErasureRequest.Note(end, askedAt, isAgreedHere);
        (record.DeleteReqStatus, record.DeleteReqTime, record.DeleteReqCurretTimeStamp) = (Erasure.End is not null, end ?? GDPR_Data.Unset, askedAt);
    }

    // The notice stands before the game: a puzzle that opens would otherwise take it along.
    private void OnScreenStatusUpdated(bool isSpawned, string screenName)
    {
        if (Erasure.End is not null && (screenName == GamePlay.ScreenName || screenName == (isSpawned ? StackManager.HomeName : "SettingsScreen")))
        {
            CheckSoon();
        }
    }

    private void CheckSoon() => Invoke(() => EpisodeScreen.Instance?.CheckForDelete(), CheckDelay);

    // A desktop game may stay open, notice and all, past the end.
    private void WatchErasure()
    {
        if (!IsDeleteRequestInProcess())
        {
            return;
        }

        CheckSoon();
        if (IpAddressManager.Instance.isLocalTimeUsed_1)
        {
            IpAddressManager.Instance.GetTime();
        }
    }
}
