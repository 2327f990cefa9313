using System.Globalization;

namespace Pexlor;

/// <summary>Turns the arguments of the process into <see cref="GameOptions"/>.</summary>
internal static class CommandLine
{
    public const string Usage = """
        Pexlor Puzzle. Without arguments the game simply starts.

          --link TEXT        open a link; a game that is already running takes it over
          --data DIR         keep saved and cached files in DIR
          --server URL       play matches against other people on that server

        For developers (without --data these work on a fresh temporary folder):

          --scene NAME       show a sample scene or a screen
          --list-scenes      name all of them
          --size 1440x900    the window's size in pixels
          --language EN      the language's code
          --at SECONDS       run through this much game time first, as fast as possible
          --shot FILE.png    write the picture and end; needs no display
          --offline          behave as if the back end did not answer
          --seed N           make random numbers repeatable
          --live             reload templates and theme when saved; F1 to F3 show rectangles, hit areas, frame times
        """;

    private const int LargestSide = 8192;

    /// <exception cref="UsageException">A switch is unknown, or its value is missing or makes no sense.</exception>
    public static GameOptions Parse(IEnumerable<string> arguments)
    {
        var options = new GameOptions();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var name))
        {
            options = name switch
            {
                "--scene" => options with { Scene = Value() },
                "--list-scenes" => options with { ListScenes = true },
                "--size" => options with { Size = ParseSize(Value()) },
                "--language" => options with { Language = Value() },
                "--at" => options with { At = ParseSeconds(Value()) },
                "--shot" => options with { Shot = Value() },
                "--data" => options with { Data = Value() },
                "--offline" => options with { Offline = true },
                "--seed" => options with { Seed = ParseSeed(Value()) },
                "--live" => options with { Live = true },
                "--link" => options with { Link = Value() },
                "--server" => options with { Server = RoomServerLink.AddressFrom(Value()) ?? throw new UsageException($"--server {RoomServerLink.AddressRule}") },
                "--help" or "-h" => options with { Help = true },
                _ => throw new UsageException($"There is no switch {name}."),
            };

            string Value() =>
                rest.TryDequeue(out var value) && value.Length > 0 && !value.StartsWith("--", StringComparison.Ordinal)
                    ? value
                    : throw new UsageException($"{name} needs a value.");
        }

        return options;
    }

    private static SKSizeI ParseSize(string text) =>
        text.Split('x') is [var first, var second]
        && int.TryParse(first, out var width) && width is > 0 and <= LargestSide
        && int.TryParse(second, out var height) && height is > 0 and <= LargestSide
            ? new SKSizeI(width, height)
            : throw new UsageException($"{text} is not a size such as 1440x900.");

    private static float ParseSeconds(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && float.IsFinite(seconds) && seconds >= 0
            ? seconds
            : throw new UsageException($"{text} is not a number of seconds.");

    private static int ParseSeed(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var seed) ? seed : throw new UsageException($"{text} is not a whole number.");
}
