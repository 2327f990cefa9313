namespace Pexlor;

/// <summary>Lets the button beside it rest while there is nothing to tidy up.</summary>
public sealed class CleanPowerButton : Component
{
    private const float RestingAlpha = 0.5f;

    protected override void Enable()
    {
        var hasWork = Node.GetAbove<BoardPowers>()!.SinglePieceList.Any();
        Node.Get<Button>()!.Interactable = hasWork;
        Node.Group().Alpha = hasWork ? 1 : RestingAlpha;
    }
}
