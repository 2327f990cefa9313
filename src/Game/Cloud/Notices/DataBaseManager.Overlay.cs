namespace Pexlor;

// The cover that holds all input while the player waits for a request of their own. Whoever shows it hides it.
public sealed partial class DataBaseManager
{
    public Node? CommonSync { get => field.OrNull(); private set; }

    /// <summary>Shows the cover; with the flag set it goes by itself after <paramref name="delay"/> seconds.</summary>
    public void EnableCommonSync(bool ShouldCallDisableLoading = false, float delay = 0)
    {
        CancelInvoke(nameof(DisableCommonSycWithDelay));
        if (ShouldCallDisableLoading)
        {
            Invoke(nameof(DisableCommonSycWithDelay), delay);
        }

        InputController.Instance.SetLoading(this, isShown: true);
        InputController.Instance.DisableInput(isUpdateOrientation: CommonSync is null);
        CommonSync ??= Template.Spawn("Notices/CommonSync", DataManagerScript.Instance.canvasTrans, nameof(CommonSync));
    }

    /// <summary>The cover is always drawn above every screen, so this is the same.</summary>
    public void EnableCommonSyncWithLayer(bool ShouldCallDisableLoading = false, float delay = 0) => EnableCommonSync(ShouldCallDisableLoading, delay);

    public void DisableCommonSync(bool DisableForcefully = true)
    {
        CancelInvoke(nameof(DisableCommonSycWithDelay));
        InputController.Instance.EnableInput(isUpdateOrientation: true);
        InputController.Instance.SetLoading(this, isShown: false);
        CommonSync?.DestroyNow();
        CommonSync = null;
    }

    private void DisableCommonSycWithDelay() => DisableCommonSync();
}
