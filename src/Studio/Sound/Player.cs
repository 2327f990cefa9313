namespace Pexlor.Studio;

/// <summary>An instrument as a score uses it: in its own octave, and as loud as the piano at the same touch.</summary>
internal sealed class Player
{
    public static readonly Player Piano = new(Instruments.Piano);
    public static readonly Player Guitar = new(Instruments.Guitar);
    public static readonly Player Harp = new(Instruments.Harp);
    public static readonly Player Zither = new(Instruments.Zither);
    public static readonly Player ElectricPiano = new(Instruments.ElectricPiano);
    public static readonly Player MusicBox = new(Instruments.MusicBox);
    public static readonly Player Celesta = new(Instruments.Celesta);
    public static readonly Player Kalimba = new(Instruments.Kalimba);
    public static readonly Player Marimba = new(Instruments.SoftMarimba);
    public static readonly Player Vibraphone = new(Instruments.Vibraphone, octave: -1);
    public static readonly Player Handpan = new(Instruments.Handpan);
    public static readonly Player Flute = new(Instruments.Flute);
    public static readonly Player Clarinet = new(Instruments.Clarinet);
    public static readonly Player Viola = new(Instruments.Viola, octave: -1);
    public static readonly Player Concertina = new(Instruments.Concertina);
    public static readonly Player Glass = new(Instruments.Glass);

    private readonly Func<double, double, double, float[]> voice;
    private readonly double register;

    private Player(Func<double, double, double, float[]> voice, int octave = 0)
    {
        this.voice = voice;
        register = Math.Pow(2, octave);
        Gain = Strength(Instruments.Piano) / Strength(voice);
    }

    public double Gain { get; }

    public float[] Sound(double hertz, double held, double touch) => voice(hertz * register, held, touch);

    private static double Strength(Func<double, double, double, float[]> voice) =>
        Math.Sqrt(voice(440, 1.6, 0.5).Take(Track.Frames(1.6)).Sum(sample => (double)sample * sample));
}
