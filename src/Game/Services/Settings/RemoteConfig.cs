namespace Pexlor;

/// <summary>Every tunable value of the game, as fields; filled at start from the packaged file and the player's override.</summary>
public sealed partial class RemoteConfig
{
    public const string FileName = "RemoteConfig.txt";

    private const string CountryKey = "user_country";
    private const string FlowKey = nameof(abtest_old_new_both_gameplay_flow);
    private const string FlowAssigned = FlowKey + "_set";

    /// <summary>The keys that the files name.</summary>
    public IReadOnlyList<string> remoteConfigKeys { get; private set; } = [];

    public bool isServiceReady { get; private set; }

    /// <summary>The keys of the files that are no setting, most likely misspelt.</summary>
    public IEnumerable<string> UnknownKeys => remoteConfigKeys.Except([CountryKey, .. RemoteSetting.All.Select(setting => setting.Key)]);

    /// <summary>The country that the files supplied because the computer names none; otherwise empty.</summary>
    internal string AppliedCountry { get; private set; } = "";

    /// <summary>Reads both files and applies them.</summary>
    public void Fetch() => Apply(
        SettingsFile.Read(Path.Combine(Folders.Resources, "DataFiles", FileName)),
        SettingsFile.Read(Path.Combine(Constants.PersistentPath, FileName)));

    internal void Apply(Dictionary<string, string> packaged, Dictionary<string, string> overrides)
    {
        remoteConfigKeys = [.. packaged.Keys.Union(overrides.Keys)];
        foreach (var key in UnknownKeys)
        {
            Log.Warn($"{FileName} names \"{key}\", which is no setting.");
        }

        foreach (var setting in RemoteSetting.All.Where(setting => !setting.HasEffect && overrides.ContainsKey(setting.Key)))
        {
            Log.Warn($"{FileName} sets \"{setting.Key}\", which has no effect in this game.");
        }

        ApplyCountry(overrides.GetValueOrDefault(CountryKey) ?? packaged.GetValueOrDefault(CountryKey, ""));
        foreach (var setting in RemoteSetting.All)
        {
            setting.Restore(this);

            // Weakest first, so that a broken value leaves the next best one in place.
            Take(setting, setting.Absent);
            Take(setting, packaged.GetValueOrDefault(setting.Key));
            if (setting.Key == FlowKey)
            {
                KeepAssignedFlow();
            }

            Take(setting, overrides.GetValueOrDefault(setting.Key));
            setting.Mirror(this);
        }

        abtest_gameplay_flow = abtest_old_new_both_gameplay_flow == 0 ? 0 : 1;
        Prefs.SetInt(nameof(abtest_gameplay_flow), abtest_gameplay_flow);
        isServiceReady = true;
    }

    private void Take(RemoteSetting setting, string? text)
    {
        if (text is not null)
        {
            setting.Set(this, text);
        }
    }

    // An update must not take away the view that a player's saved games use: the packaged value counts once.
    private void KeepAssignedFlow()
    {
        if (Prefs.HasKey(FlowAssigned))
        {
            abtest_old_new_both_gameplay_flow = Prefs.GetInt(FlowKey, abtest_old_new_both_gameplay_flow);
            return;
        }

        Prefs.SetInt(FlowKey, abtest_old_new_both_gameplay_flow);
        Prefs.SetInt(FlowAssigned, 1);
    }

    private void ApplyCountry(string code)
    {
        if (DataManagerScript.Instance.CountryCode.Length == 0 && !code.Equals("NIL", StringComparison.OrdinalIgnoreCase))
        {
            DataManagerScript.Instance.CountryCode = AppliedCountry = code;
        }
    }
}
