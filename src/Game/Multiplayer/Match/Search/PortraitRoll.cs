using System.Collections;

namespace Pexlor;

/// <summary>Portraits that pass a round window like the reel of a slot machine, until they are told whom to stop at.</summary>
public sealed class PortraitRoll : Component
{
    private const float FullSpeed = 7;
    private const float SlowingSeconds = 1.05f;
    private const float StoppingSeconds = 2.1f;
    private const int Faces = 16;

    [Child("Window/Leaving")] private Image leaving = null!;
    [Child("Window/Coming")] private Image coming = null!;

    private float speed = FullSpeed;
    private (int Turn, string Portrait) goal = (-1, "");

    /// <summary>Counted in portraits. Rolls that run side by side start at different ones.</summary>
    public float position { get; set; }

    public bool Ticks { get; set; } = true;

    /// <summary>Stands still on a portrait.</summary>
    public void Show(string portrait)
    {
        Enabled = false;
        goal = (0, portrait);
        Place(position = 0);
    }

    /// <summary>A routine that ends when the portrait stands in the window.</summary>
    public IEnumerator StopAt(string portrait)
    {
        yield return Tweens.Number(this, nameof(speed), () => speed, value => speed = value, FullSpeed / 2, SlowingSeconds).Eased(Ease.Linear);
        Enabled = false;
        goal = ((int)MathF.Ceiling(position + speed * StoppingSeconds / 2), portrait);
        yield return Tweens.Number(this, nameof(position), () => position, Turn, goal.Turn, StoppingSeconds).Eased(Ease.QuadOut);
    }

    protected override void Update() => Turn(position + speed * Clock.Delta);

    private void Turn(float to)
    {
        if (Ticks && MathF.Round(to) != MathF.Round(position))
        {
            Sound.Play("tick", volume: 0.5f);
        }

        Place(position = to);
    }

    private void Place(float at)
    {
        var turn = (int)at;
        var height = leaving.Node.Height;
        leaving.Art = PortraitAt(turn);
        coming.Art = PortraitAt(turn + 1);
        leaving.Node.AnchoredPosition = new(0, -(at - turn) * height);
        coming.Node.AnchoredPosition = new(0, (1 - (at - turn)) * height);
    }

    private string PortraitAt(int turn) => turn == goal.Turn ? goal.Portrait : UserProfile.PortraitOf((turn * 5 + 4) % Faces + 1);
}
