namespace Pexlor.BackEnd;

/// <summary>One in an endless line of rounds of the same length, so that any operator at any time makes the same ones.</summary>
internal readonly record struct Round(int Number, TimeSpan Length)
{
    /// <summary>A Monday.</summary>
    private static readonly DateTime First = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public DateTime Start => First + (Number - 1) * Length;

    public DateTime End => Start + Length;

    public Round Next => this with { Number = Number + 1 };

    public Row Times => new() { ["StartTime"] = Tables.TimeText(Start), ["EndTime"] = Tables.TimeText(End) };

    public static Round At(DateTime time, TimeSpan length) => new((int)Math.Floor((time - First) / length) + 1, length);

    public double SharePassed(DateTime now) => Math.Clamp((now - Start) / Length, 0, 1);
}
