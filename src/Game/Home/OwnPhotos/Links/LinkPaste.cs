using System.Text.RegularExpressions;

namespace Pexlor;

/// <summary>On a screen's root: Ctrl+V opens the friend's link that has been copied.</summary>
public sealed partial class LinkPaste : Component, IKeyHandler
{
    public bool OnKey(KeyEvent e)
    {
        if (e is not { Key: Key.V, Control: true, IsRepeat: false })
        {
            return false;
        }

        // The whole message that came with the link may have been copied.
        if (Link().Match(Platform.Current.ClipboardText) is { Success: true } link)
        {
            GameStart.OpenLink(link.Value);
        }
        else
        {
            Toast.Show("txt_noLinkCopied");
        }

        return true;
    }

    [GeneratedRegex(@"\?data=\S*")]
    private static partial Regex Link();
}
