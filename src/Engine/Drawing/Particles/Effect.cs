namespace Pexlor.Engine;

/// <summary>The root of a pooled effect. It goes back to the pool when its particles are gone and its time is over.</summary>
public sealed class Effect : Component
{
    private ParticleEmitter[] emitters = [];
    private double shownAt;

    /// <summary>The least time it stays, for effects made of clips.</summary>
    public float Seconds { get; set; }

    /// <summary>The name under which it is spawned.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>Takes it back after game seconds, however far it has got.</summary>
    public void Despawn(float delay = 0)
    {
        if (delay > 0)
        {
            Invoke(Return, delay);
        }
        else
        {
            Return();
        }
    }

    protected override void Wake() => emitters = [.. Node.AllBelow<ParticleEmitter>()];

    protected override void Enable() => shownAt = Clock.GameTime;

    // Otherwise an effect on a hidden screen would play again when the screen comes back.
    protected override void Disable()
    {
        if (Node.ActiveSelf && !IsDestroyed)
        {
            Invoke(Return, 0);
        }
    }

    protected override void Update()
    {
        if (Clock.GameTime - shownAt >= Seconds && !Array.Exists(emitters, static emitter => emitter.IsPlaying))
        {
            Return();
        }
    }

    private void Return()
    {
        CancelInvoke();

        // A spare outlives the screen it played on, and must not hold on to any of it.
        Array.ForEach(emitters, static emitter => emitter.Target = null);
        Effects.TakeBack(this);
    }
}
