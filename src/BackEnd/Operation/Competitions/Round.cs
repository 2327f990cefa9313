namespace Pexlor.BackEnd;

/// <summary>One in an endless line of rounds of the same length, so that any operator at any time makes the same ones.</summary>
/// <param name="Offset">By how much its midnight comes before that of UTC.</param>
internal readonly record struct Round(int Number, TimeSpan Length, TimeSpan Offset)
{
    /// <summary>A Monday.</summary>
    private static readonly DateTime First = new(2001, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public DateTime Start => First + (Number - 1) * Length - Offset;

    public DateTime End => Start + Length;

    public Round Next => this with { Number = Number + 1 };

    public Row Times => new() { ["StartTime"] = Tables.TimeText(Start), ["EndTime"] = Tables.TimeText(End) };

    public static Round At(DateTime time, TimeSpan length, TimeSpan offset) => new((int)Math.Floor((time + offset - First) / length) + 1, length, offset);

    public double SharePassed(DateTime now) => Math.Clamp((now - Start) / Length, 0, 1);
}
