namespace Pexlor;

/// <summary>Makes the toggle on its object the magnet switch: whether dropped pieces glide onto the lattice or jump there.</summary>
public sealed class MegneticEffectHandler : Component
{
    public void SetMegneticEffectStatus(bool isMegneticEffectEnabled) => Node.Get<Toggle>()!.Show(isMegneticEffectEnabled);

    protected override void Wake() => Node.Get<Toggle>()!.OnChange += Store;

    protected override void Enable() => SetMegneticEffectStatus(DataManagerScript.IsMagnetStoredOn);

    private static void Store(bool isOn)
    {
        Prefs.SetString(DataManagerScript.MagnetKey, isOn.ToString());
        DataManagerScript.Instance.isMegneticEffectActivated = isOn;
    }
}
