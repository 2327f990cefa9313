namespace Pexlor.Studio;

/// <summary>Turns note names such as "A4" into frequencies. Everything is written on the white keys.</summary>
internal static class Notes
{
    public static double Hertz(string name)
    {
        var semitone = "C D EF G A B".IndexOf(name[0]);
        if (semitone < 0 || name.Length != 2 || !char.IsAsciiDigit(name[1]))
        {
            throw new FormatException($"'{name}' is not a note.");
        }

        return 440 * Math.Pow(2, name[1] - '4' + (semitone - 9) / 12.0);
    }

    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static double[] All(string names) => [.. Words(names).Select(Hertz)];
}
