namespace Pexlor.Studio;

/// <summary>The recipe of one sound effect and the loudness it is brought to.</summary>
internal sealed record Effect(string Name, double Level, Action<Track> Recipe)
{
    /// <summary>For what is heard hundreds of times in one puzzle.</summary>
    public const double Faint = -28;
    public const double Quiet = -23;
    public const double Clear = -18;
    public const double Festive = -15;

    private static readonly Room Table = new(Seconds: 0.22, Size: 0.2, Wet: 0.1);
    private static readonly Room Parlour = new(Seconds: 0.9, Size: 0.55, Wet: 0.2);

    public Track Render()
    {
        var track = new Track(5);
        Recipe(track);
        var rings = track.Trimmed().Seconds > 0.6;
        track = (rings ? Parlour : Table).Around(track).Trimmed();
        return track.Amplify(Level - Loudness.Loudest(track));
    }
}
