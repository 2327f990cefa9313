namespace Pexlor;

/// <summary>A reward's flight in a high arc; on landing it sets off a clip and is gone.</summary>
public sealed class Slerp_Fountain() : ArcFlight(1.5f)
{
    private static readonly Vector2 Bulge = new(0, 3);

    public Clips? AnimatorToSet { get; set; }

    public string triggerToSet { get; set; } = "";

    public void startAnimation(Vector2 start, Vector2 end, float time)
    {
        timeToTravel = time;
        Node.ScaleTo(1, time).Eased(Ease.Linear);
        StartRoutine(MoveToPosition(start, end, Bulge));
    }

    protected override void Arrived()
    {
        if (triggerToSet.Length > 0)
        {
            AnimatorToSet?.Play(triggerToSet);
        }

        Node.Destroy();
    }
}
