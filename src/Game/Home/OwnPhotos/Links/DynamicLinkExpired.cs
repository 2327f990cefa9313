namespace Pexlor;

/// <summary>Tells why a friend's link cannot be opened: its photo is gone or, without a common back end, was never to be had here.</summary>
public sealed class DynamicLinkExpired : Component
{
    [Child("MainContent/Card/Title/Ribbon/Label")] private Text title = null!;
    [Child("MainContent/Card/Words")] private Text words = null!;

    protected override void Enable()
    {
        if (!DataBaseManager.Instance.Settings.IsCommon)
        {
            (title.Id, words.Id) = ("txt_linkElsewhereTitle", "txt_linkElsewhere");
        }
    }
}
