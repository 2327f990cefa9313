namespace Pexlor;

/// <summary>On a progress bar: the share of a puzzle that lies in place. At 0 the bar is hidden.</summary>
public sealed class PuzzleProgress : Component
{
    [Child("Fill")] private Image imgBarEnabled = null!;
    [Child("Label")] private Text progressPercentage = null!;

    public void Show(int percent)
    {
        Node.ActiveSelf = percent > 0;
        imgBarEnabled.FillAmount = percent / 100f;
        progressPercentage.Value = Localisation.Percent(percent);
    }
}
