namespace Pexlor.BackEnd;

/// <summary>Lets the requests about one row go out one after another, while those about other rows do not wait.</summary>
internal sealed class RowTurns
{
    private readonly Dictionary<string, Task> lastOfRow = [];

    public Task<T> Take<T>(string[] rows, Func<Task<T>> request)
    {
        lock (lastOfRow)
        {
            var earlier = Task.WhenAll(rows.Select(row => lastOfRow.GetValueOrDefault(row, Task.CompletedTask)));
            var turn = earlier.ContinueWith(_ => request(), TaskScheduler.Default).Unwrap();
            Array.ForEach(rows, row => lastOfRow[row] = turn);
            turn.ContinueWith(_ => Forget(rows, turn), TaskScheduler.Default);
            return turn;
        }
    }

    private void Forget(string[] rows, Task turn)
    {
        lock (lastOfRow)
        {
            foreach (var row in rows.Where(row => lastOfRow.GetValueOrDefault(row) == turn))
            {
                lastOfRow.Remove(row);
            }
        }
    }
}
