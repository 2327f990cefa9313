namespace Pexlor.Studio;

/// <summary>Rounds the ends of a voice, in place.</summary>
internal static class Envelope
{
    public static float[] Attack(float[] voice, double seconds)
    {
        var frames = Math.Min(Track.Frames(seconds), voice.Length);
        for (var i = 0; i < frames; i++)
        {
            voice[i] *= Rise((float)i / frames);
        }

        return voice;
    }

    public static float[] Release(float[] voice, double seconds)
    {
        var frames = Math.Min(Track.Frames(seconds), voice.Length);
        for (var i = 0; i < frames; i++)
        {
            voice[^(i + 1)] *= Rise((float)i / frames);
        }

        return voice;
    }

    private static float Rise(float progress) => 0.5f - 0.5f * MathF.Cos(MathF.PI * progress);
}
