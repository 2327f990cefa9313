namespace Pexlor;

/// <summary>Binds the text on its object to an id. Unlike the text's own id, it keeps the template's wording when no table has it.</summary>
public sealed class LocaleText_uGUI : Component
{
    public string txtID = "";

    protected override void Enable()
    {
        // A text that already follows this id may carry values for its placeholders.
        if (Node.Get<Text>() is { } text && text.Id != txtID)
        {
            text.setTextWithID(txtID);
        }
    }
}
