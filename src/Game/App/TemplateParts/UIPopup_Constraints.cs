namespace Pexlor;

/// <summary>A number of grid columns for each orientation.</summary>
public sealed class UIPopup_Constraints : OrientationAdapter
{
    public int PortraitConstraint = 1;
    public int LandscapeConstraint = 1;

    protected override void Apply() => Node.Get<GridLayout>()!.Columns = Pick(PortraitConstraint, LandscapeConstraint);
}
