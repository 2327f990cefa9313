namespace Pexlor;

/// <summary>One tab of the home's bar. It is hidden while its screen has no template.</summary>
public sealed class HomeTab : Component
{
    [Child("img_notification")] private Node? dot = null;

    /// <summary>The screen that it opens, whose child "MainContent" slides; empty for the home itself.</summary>
    public string Screen { get; set; } = "";

    /// <summary>Further screens that can stand in its place.</summary>
    public string[] Others { get; set; } = [];

    /// <summary>The preference that becomes 1 when the tab is first opened; until then it wears its dot.</summary>
    public string SeenKey { get; set; } = "";

    public bool Has(string screenName) => screenName == Screen || Others.Contains(screenName);

    /// <summary>It wears its dot again until it is next opened.</summary>
    public void LightDot()
    {
        Prefs.SetInt(SeenKey, 0);
        dot?.ActiveSelf = true;
    }

    public void Show(bool isOpen)
    {
        Node.Get<Button>()!.Selected = isOpen;
        if (isOpen && dot is { ActiveSelf: true })
        {
            Prefs.SetInt(SeenKey, 1);
            dot.ActiveSelf = false;
        }
    }

    protected override void Enable()
    {
        dot?.ActiveSelf = Prefs.GetInt(SeenKey) == 0;
        Node.ActiveSelf = Screen == "" || Template.Exists(Screen);
    }
}
