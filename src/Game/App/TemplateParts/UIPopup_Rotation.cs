namespace Pexlor;

/// <summary>Gives its object a quarter turn clockwise in portrait.</summary>
public sealed class UIPopup_Rotation : OrientationAdapter
{
    protected override void Apply() => Node.Rotation = Pick(-90, 0);
}
