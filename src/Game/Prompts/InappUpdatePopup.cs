namespace Pexlor;

/// <summary>Insists on an update. It can be closed after a few seconds, unless the constants table bars older versions.</summary>
public sealed class InappUpdatePopup : Component, IBackHandler
{
    private const float InsistsSeconds = 4;

    [Child("MainContent/Card/btn_close")] private Node closeBtn = null!;
    [Child("MainContent/Card/Words")] private Text discription = null!;

    private float shownSeconds;

    private static bool IsBarred => Prefs.GetInt(DataBaseManager.UpdateAccessKey, 1) == 0;

    private bool CloseBtnShow => shownSeconds >= InsistsSeconds && !IsBarred;

    public bool OnBackButton() => CloseBtnShow;

    protected override void Enable() => Show();

    // The table may be read, and bar or free this version, while the popup is open.
    protected override void Update()
    {
        shownSeconds += Clock.RealDelta;
        Show();
    }

    private void Show()
    {
        closeBtn.ActiveSelf = CloseBtnShow;
        var words = IsBarred ? "txtUpdateDESC" : "txt_updateNeeded";
        if (discription.Id != words)
        {
            discription.Id = words;
        }
    }

    private void OnUpdateButtonPressed() => StoreLinks.Open(StoreLinks.Update);
}
