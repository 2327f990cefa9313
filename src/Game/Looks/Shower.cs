namespace Pexlor;

/// <summary>Small pieces and strips of paper that drift down the window for a while, leaving its middle mostly clear.</summary>
public sealed class Shower : Graphic
{
    private const float Largest = 52;
    private const float SlowestFall = 0.13f;
    private static readonly string[] Hues = ["gold", "pinkLight", "blueLight", "greenLight", "purpleLight", "white", "orange"];

    private float age;

    public int Count { get; set => Change(ref field, value); } = 110;

    /// <summary>The share of the width in the middle that few pieces cross; from 0.5 on, none.</summary>
    public float Clear { get; set => Change(ref field, value); } = 0.3f;

    /// <summary>For how long new pieces come.</summary>
    public float Seconds { get; set; } = 5;

    public override float Overhang => 2 * Largest;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        for (var i = 0; i < Count; i++)
        {
            var across = Scatter.At(i, 1);
            if (Math.Abs(across - 0.5f) < Clear * 0.6f && (Clear >= 0.5f || Scatter.At(i, 2) < 0.8f))
            {
                continue;
            }

            // Counted in heights from the top. The first rush fills the window within a second.
            var speed = SlowestFall * (1 + Scatter.At(i, 3));
            var start = (Scatter.At(i, 4) * (1 - MathF.Exp(-3 * age))) - (0.3f * MathF.Exp(-3 * age));
            var fallen = start + (speed * age);
            if (fallen < 0 || MathF.Floor(fallen) > start + (speed * Seconds))
            {
                continue;
            }

            var (size, phase) = (float.Lerp(22, Largest, Scatter.At(i, 5)), Scatter.At(i, 6) * 360);
            var x = rect.Left + (across * rect.Width) + (16 * MathF.Sin((1.7f * age) + phase));
            var y = float.Lerp(rect.Top - Largest, rect.Bottom + Largest, fallen % 1);
            var sprite = Sprites.Get(i % 3 == 0 ? "strip" : "puzzle", Theme.Color(Hues[i % Hues.Length]));
            Sprites.Draw(canvas, sprite, new SKPoint(x, y), new SKSize(size, size), phase + (age * (phase - 180) * 0.6f), 1);
        }
    }

    protected override void Enable() => age = 0;

    protected override void Update() => Change(ref age, Math.Min(Seconds + (1 / SlowestFall), age + Clock.Delta));
}
