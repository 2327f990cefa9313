namespace Pexlor.Benchmarks;

/// <summary>The game that the robot's command plays.</summary>
public sealed record RobotOptions(int Count)
{
    public const string Usage =
        "Usage: --robot COUNT [--mode normal|rotate] [--view whole|parts] [--flip 0..3] [--seed N] [--picture FILE] [--interrupt] [--helps] [--window]\n"
        + "       --match 2 [--mode normal|rotate] [--race] [--server URL] [--seed N] [--interrupt] [--window]\n"
        + "       --match 4 [--room 0..2] [--think SECONDS] [--server URL] [--seed N] [--interrupt] [--window]";

    /// <summary>More than one makes it a match, whose room decides the count.</summary>
    public int Players { get; init; } = 1;

    /// <summary>A match against the clock, and not on points.</summary>
    public bool Race { get; init; }

    /// <summary>Where to meet a person; the match then runs in real time, and fails against the computer.</summary>
    public Uri? Server { get; init; }

    /// <summary>Which of the rooms of the mode, from 0.</summary>
    public int Room { get; init; }

    /// <summary>The seconds that it ponders each move of a match.</summary>
    public double Thinking { get; init; } = 1.5;

    public bool Rotate { get; init; }

    public bool InParts { get; init; }

    public int Flip { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>A JPEG or PNG file; without one, a packaged picture.</summary>
    public string? Picture { get; init; }

    public bool Interrupt { get; init; }

    public bool Helps { get; init; }

    public bool Window { get; init; }

    /// <summary>Reads the arguments after "--robot"; none when they make no sense.</summary>
    public static RobotOptions? Parse(string[] args) =>
        args is [var first, .. var rest] && int.TryParse(first, out var count) && PuzzleLayout.PieceCounts.Contains(count)
            ? new RobotOptions(count).With(rest)
            : null;

    /// <summary>Reads the arguments after "--match".</summary>
    public static RobotOptions? ParseMatch(string[] args) => args is ["2" or "4", .. var rest] ? new RobotOptions(0) { Players = int.Parse(args[0]) }.With(rest) : null;

    public override string ToString() =>
        (Players > 1 ? $"{Players} players, {(Race ? "against the clock" : "on points")}" : $"{Count} pieces, {(InParts ? "parts" : "whole")}, flip {Flip}")
        + $", {(Rotate ? "rotate" : "normal")}, seed {Seed}{(Interrupt ? ", interrupted" : "")}";

    private RobotOptions? With(string[] args) => args switch
    {
        [] => this,
        ["--mode", "normal" or "rotate", ..] when Players != 4 => (this with { Rotate = args[1] == "rotate" }).With(args[2..]),
        ["--view", "whole" or "parts", ..] => (this with { InParts = args[1] == "parts" }).With(args[2..]),
        ["--flip", "0" or "1" or "2" or "3", ..] => (this with { Flip = int.Parse(args[1]) }).With(args[2..]),
        ["--seed", var text, ..] when int.TryParse(text, out var seed) => (this with { Seed = seed }).With(args[2..]),
        ["--picture", var file, ..] => (this with { Picture = file }).With(args[2..]),
        ["--interrupt", ..] => (this with { Interrupt = true }).With(args[1..]),
        ["--race", ..] when Players == 2 => (this with { Race = true }).With(args[1..]),
        ["--server", var text, ..] when Players > 1 && RoomServerLink.AddressFrom(text) is { } server => (this with { Server = server }).With(args[2..]),
        ["--room", "0" or "1" or "2", ..] when Players > 1 => (this with { Room = int.Parse(args[1]) }).With(args[2..]),
        ["--think", var text, ..] when Players > 1 && text.TryParseDouble(-1) is >= 0 and <= 60 and var seconds => (this with { Thinking = seconds }).With(args[2..]),
        ["--helps", ..] => (this with { Helps = true }).With(args[1..]),
        ["--window", ..] => (this with { Window = true }).With(args[1..]),
        _ => null,
    };
}
