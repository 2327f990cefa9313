namespace Pexlor;

/// <summary>Binds the text on its object to an id, with a value for one placeholder.</summary>
public sealed class Locale_FormattedText : Component
{
    public string txtID = "";
    public string key = "";
    public string value = "";

    public void setText() => Node.Get<Text>()?.setFormattedTextWithID(txtID, new TextFormation(key, value));

    protected override void Enable() => setText();
}
