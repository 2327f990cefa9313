namespace Pexlor;

/// <summary>Words that are shown only where the other names on the boards are the computer's.</summary>
public sealed class RivalsNote : Component
{
    protected override void Enable() => Node.ActiveSelf = !DataBaseManager.Instance.Settings.IsHosted;
}
