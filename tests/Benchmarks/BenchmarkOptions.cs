/*
 * Turns the command line into options and back. Parse takes one switch or name off the front,
 * parses the rest by recursion, and copies that result with its own value set, so one bad argument
 * makes the whole result null. Switches gives back only the size and window, not the names or the
 * JSON file.
 */
namespace Pexlor.Benchmarks;

/// <summary>What to measure and where.</summary>
internal sealed record BenchmarkOptions
{
    public const string Usage = "Usage: [--json FILE] [--size WxH] [--window] [NAME ...]";

    /// <summary>Beginnings of names; none means everything.</summary>
    public IReadOnlyList<string> Names { get; init; } = [];

    public string? JsonFile { get; init; }

    public SKSizeI Size { get; init; } = new(1440, 900);

    /// <summary>Whether frames also go to a real screen.</summary>
    public bool Window { get; init; }

    /// <summary>The switches that make another process measure in the same way.</summary>
    public string[] Switches => ["--size", $"{Size.Width}x{Size.Height}", .. Window ? ["--window"] : Array.Empty<string>()];

    /// <summary>
    /// The front is applied last: of two sizes the first wins, and names a b stay in that order. An
    /// empty argument is refused.
    /// </summary>
    public static BenchmarkOptions? Parse(ReadOnlySpan<string> args) => args switch
    {
        [] => new BenchmarkOptions(),
        ["--json", var file, .. var rest] when Parse(rest) is { } options => options with { JsonFile = file },
        ["--size", var text, .. var rest] when ParseSize(text) is { } size && Parse(rest) is { } options => options with { Size = size },
        ["--window", .. var rest] when Parse(rest) is { } options => options with { Window = true },
        [[not '-', ..] name, .. var rest] when Parse(rest) is { } options => options with { Names = [name, .. options.Names] },
        _ => null,
    };

    public bool Includes(string name) => Names.Count == 0 || Names.Any(name.StartsWith);

    /// <summary>
    /// Both sides must be positive: 1440x900 passes, 0x900 gives null.
    /// </summary>
    private static SKSizeI? ParseSize(string text) =>
        text.Split('x') is [var across, var down] && int.TryParse(across, out var width) && int.TryParse(down, out var height) && Math.Min(width, height) > 0
            ? new SKSizeI(width, height)
            : null;
}
