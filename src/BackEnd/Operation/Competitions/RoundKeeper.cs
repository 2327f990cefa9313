using System.Globalization;

namespace Pexlor.BackEnd;

/// <summary>Keeps the present and the next round of one competition in its table, and on a player's computer its rivals at play.</summary>
/// <param name="Table">The table of the rounds.</param>
/// <param name="Length">How long one lasts.</param>
/// <param name="KeyOf">The key of a round's row.</param>
/// <param name="Terms">Its prizes and limits.</param>
/// <param name="WriteRivals">Writes the rivals' rows as they stand now; none where nobody is ranked.</param>
internal sealed record RoundKeeper(string Table, TimeSpan Length, Func<Round, Row> KeyOf, Func<Round, Row> Terms, Func<Round, Task>? WriteRivals = null)
{
    private const string SettledName = "AreRivalsFinal";

    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(60);

    /// <summary>What the table calls a round's start and its end.</summary>
    public (string Start, string End) TimeNames { get; init; } = ("StartTime", "EndTime");

    /// <summary>Whether a round takes place. One that does not is a rest, and gets no row.</summary>
    public Func<Round, bool> IsHeld { get; init; } = _ => true;

    public async Task Run(OperatorShift shift)
    {
        var (backEnd, offset) = (shift.BackEnd, await shift.RoundOffset());
        var present = Round.At(shift.Now, Length, offset);
        foreach (var round in new[] { present, present.Next }.Where(IsHeld))
        {
            var times = new Row { [TimeNames.Start] = Tables.TimeText(round.Start), [TimeNames.End] = Tables.TimeText(round.End) };
            await backEnd.Put(Table, KeyOf(round).With(times).With(Terms(round)), ifAbsent: true);
        }

        foreach (var row in await backEnd.ScanAll(Table))
        {
            if (OwnRound(row, offset) is not { } round || round.Start > shift.Now)
            {
                continue;
            }

            // A round that still runs may have been settled all the same, under a date that was ahead.
            var (isOver, isSettled) = (round.End <= shift.Now, row.Flag(SettledName));
            if (WriteRivals is not null && shift.IsEmbedded && !(isOver && isSettled))
            {
                await WriteRivals(round);
                if (isOver != isSettled)
                {
                    await backEnd.Update(new(Table, KeyOf(round)) { Set = new(SettledName, isOver), IfPresent = true });
                }
            }

            // The boards stay: a player who comes back after months still gets what their last round has won.
            if (shift.Now - round.End > KeptFor)
            {
                await backEnd.Delete(Table, KeyOf(round));
            }
        }
    }

    /// <summary>None for a row that somebody has made by hand. Rounds once turned at midnight UTC everywhere; their rows keep those times.</summary>
    private Round? OwnRound(Row row, TimeSpan offset)
    {
        if (!DateTime.TryParse(row.Text(TimeNames.Start), CultureInfo.InvariantCulture, out var start))
        {
            return null;
        }

        return new[] { offset, default }.Select(offset => (Round?)Round.At(start, Length, offset)).FirstOrDefault(round => round!.Value.Start == start && KeyOf(round.Value).All(row.Contains));
    }
}
