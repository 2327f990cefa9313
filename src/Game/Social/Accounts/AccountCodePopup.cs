namespace Pexlor;

/// <summary>Shows the account's code, which is the only way back into it.</summary>
public sealed class AccountCodePopup : Component
{
    [Child("MainContent/Card/Code/Digits")] private Text digits = null!;

    private static string Code => FacebookManager.Instance.Current?.Code.Reveal() ?? "";

    protected override void Enable() => digits.Value = string.Join('\n', Code.Split(' ').Chunk(2).Select(line => string.Join("  ", line)));

    private static void OnCopy()
    {
        Platform.Current.ClipboardText = Code;
        Toast.Show("txt_codeCopied");
    }
}
