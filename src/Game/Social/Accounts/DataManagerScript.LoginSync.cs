namespace Pexlor;

// The cover over a sign-in, which holds all input until it is known whose profile this is.
public sealed partial class DataManagerScript
{
    private bool isLoginSyncShown;

    public void EnableUserLoginSync(bool ShouldCallDisableLoading, float delay)
    {
        CancelInvoke(nameof(DisableUserLoginSyncWithDelay));
        if (ShouldCallDisableLoading)
        {
            Invoke(nameof(DisableUserLoginSyncWithDelay), delay);
        }

        isLoginSyncShown = true;
        DataBaseManager.Instance.EnableCommonSync();
    }

    /// <summary>Without force it means that the sync has failed: the sign-in is taken back, and the player told.</summary>
    public void DisableUserLoginSync(bool DisableForcefully)
    {
        CancelInvoke(nameof(DisableUserLoginSyncWithDelay));
        if (isLoginSyncShown)
        {
            isLoginSyncShown = false;
            DataBaseManager.Instance.DisableCommonSync();
        }

        if (!DisableForcefully)
        {
            FacebookManager.Instance.Logout();
            var popup = StackManager.Instance.SpawnUIScreen("UserLoingSyncFailed");
            popup?.Find("MainContent/Card/Words")?.Get<Text>()?.SetId(UnsavedWork.Reason ?? "txt_signInFailed");
        }
    }

    private void DisableUserLoginSyncWithDelay() => DisableUserLoginSync(DisableForcefully: false);
}
