namespace Pexlor.Engine;

/// <summary>On a form: Tab takes the keyboard to the next of the fields below, and Shift+Tab to the one before.</summary>
public sealed class TabOrder : Component, IKeyHandler
{
    public bool OnKey(KeyEvent e) => e.Key == Key.Tab && Move(Input.Focus, e.Shift ? -1 : 1);

    internal bool Move(ITextReceiver? from, int direction)
    {
        var fields = Node.AllBelow<IFormField>().Where(field => field is Control { IsLive: true, Interactable: true }).ToList();
        if (fields.Count > 0)
        {
            var present = fields.FindIndex(field => field == from);
            fields[present < 0 && direction < 0 ? ^1 : (present + direction + fields.Count) % fields.Count].Focus();
        }

        return fields.Count > 0;
    }
}
