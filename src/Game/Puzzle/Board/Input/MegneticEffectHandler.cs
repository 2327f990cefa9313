namespace Pexlor;

/// <summary>Makes the toggle on its object the magnet switch: whether dropped pieces glide onto the lattice or jump there.</summary>
public sealed class MegneticEffectHandler : Component
{
    private const string PreferenceKey = "isMegneticEffectActivated";

    public static bool IsStoredOn => !bool.TryParse(Prefs.GetString(PreferenceKey, bool.TrueString), out var isOn) || isOn;

    public void SetMegneticEffectStatus(bool isMegneticEffectEnabled) => Node.Get<Toggle>()!.Show(isMegneticEffectEnabled);

    protected override void Wake() => Node.Get<Toggle>()!.OnChange += Store;

    protected override void Enable() => SetMegneticEffectStatus(IsStoredOn);

    private static void Store(bool isOn)
    {
        Prefs.SetString(PreferenceKey, isOn.ToString());
        DataManagerScript.Instance.isMegneticEffectActivated = isOn;
    }
}
