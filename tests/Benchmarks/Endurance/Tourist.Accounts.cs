namespace Pexlor.Benchmarks;

// Signing in and out, and changing between accounts.
internal sealed partial class Tourist
{
    private const string OwnCodeKey = "Toured account";

    private static bool IsSignedIn => Hands.Find("AccountCode") is not null;

    /// <summary>Makes an account, or leaves it and comes back, sometimes by way of another one.</summary>
    private void UseAccount()
    {
        Open("btn-settings");
        if (!Prefs.HasKey(OwnCodeKey) && (IsSignedIn || SignIn(code: null)) && Follow("AccountCode", "btn_copy"))
        {
            Prefs.SetString(OwnCodeKey, Platform.Current.ClipboardText);
        }
        else if (Prefs.HasKey(OwnCodeKey))
        {
            var code = Prefs.GetString(OwnCodeKey);
            if (random.OneIn(2))
            {
                SignIn(code: null);
            }

            SignIn(code);
        }
    }

    /// <summary>From the settings and back to them; without a code, to a new account.</summary>
    private bool SignIn(string? code)
    {
        if (IsSignedIn)
        {
            Follow("fbButton", "btn_yes");
            Open("btn-settings");
        }

        if (Follow("fbButton", code is null ? "btn_new" : "btn_code"))
        {
            Hands.Find(code is null ? "Card/Name" : "Card/Code")!.Get<TextField>()!.Value = code ?? $"Robot{random.Next(100)}";
            Follow("btn_signIn");
            MainQueue.WaitForWorkers();
            hands.Wait(2);
        }

        Open("btn-settings");
        return IsSignedIn;
    }
}
