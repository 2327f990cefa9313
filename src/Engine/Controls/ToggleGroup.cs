namespace Pexlor.Engine;

/// <summary>Keeps one of the toggles below it on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Raised with the new <see cref="Index"/>, for changes by the player and by code; <see cref="Show"/> stays silent.</summary>
    public event Action<int>? OnChange;

    /// <summary>Which toggle is on, in tree order; -1 for none.</summary>
    public int Index
    {
        get => Toggles.FindIndex(toggle => toggle.IsOn);
        set => Toggles[value].IsOn = true;
    }

    private List<Toggle> Toggles => [.. Node.AllBelow<Toggle>()];

    /// <summary>Sets the choice without announcing it.</summary>
    public void Show(int index)
    {
        foreach (var (i, toggle) in Toggles.Index())
        {
            toggle.Show(i == index);
        }
    }

    internal void Chose(Toggle chosen)
    {
        foreach (var toggle in Toggles.Where(toggle => toggle != chosen))
        {
            toggle.IsOn = false;
        }

        Runtime.Raise(OnChange, Index, this);
    }
}
