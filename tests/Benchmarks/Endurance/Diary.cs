namespace Pexlor.Benchmarks;

/// <summary>A file beside the saved ones that says what the player had, line by line, so that the next start can be held to it.</summary>
internal sealed class Diary(string path) : IDisposable
{
    private const double MostSecondsLost = 3;

    private StreamWriter? writer;

    private static double Now => Environment.TickCount64 / 1000.0;

    /// <summary>Adds the moment of death, which the dead cannot write.</summary>
    public static void NoteKill(string path)
    {
        if (File.Exists(path) && !File.ReadLines(path).Any(line => line.Contains(" killed", StringComparison.Ordinal)))
        {
            File.AppendAllText(path, $"{Now} killed\n");
        }
    }

    /// <summary>Throws unless the game was found as the last run left it; answers the seconds of play that were lost.</summary>
    public double CheckLastRun()
    {
        var (books, story, game) = (new List<Books>(), new LifeStory(), (SaveName?)null);
        var past = new HashSet<Books>();
        var (isDiskFull, end) = (false, 0.0);
        foreach (var words in File.ReadLines(path).Select(line => line.Split(' ')))
        {
            end = double.Parse(words[0]);
            switch (words[1])
            {
                case "books":
                    // A hint is saved without waiting for the disk; coins never are.
                    var next = Books.Parse(words[2]);
                    past.UnionWith(books);
                    books = [.. books.Where(earlier => isDiskFull || earlier with { Hints = next.Hints } == next), next];
                    break;
                case "disk":
                    isDiskFull = words[2] == "full";
                    break;
                case "game":
                    var name = SaveName.Parse(words[2]);
                    (story, game) = (name == game ? story : new LifeStory(), name);
                    story.Add(end, words[3]);
                    break;
                case "home":
                    game = null;
                    break;
            }
        }

        // Death can come between a saved step and its line, so the books may be one step ahead, but never behind.
        var found = Books.Now();
        if (!books.Contains(found) && (past.Contains(found) || !found.FollowsFrom(books[^1], Books.AllVideoRewards())))
        {
            throw new RobotException($"the books were left at {books[^1]} and found at {found} (coins/earned/wins/hints)");
        }

        return game is { } played && !isDiskFull ? CheckGame(played, story, books[^1], end) : 0;
    }

    /// <summary>Replaces the last run's diary in one step, so that a kill during the start leaves the one or the other.</summary>
    public void Begin(Books books)
    {
        File.WriteAllText(path + ".new", $"{Now} books {books}\n");
        File.Move(path + ".new", path, overwrite: true);
        writer = new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
    }

    public void NoteBooks(Books books) => Write($"books {books}");

    public void NoteDisk(bool isFull, Books books)
    {
        Write(isFull ? "disk full" : "disk free");
        NoteBooks(books);
    }

    public void NoteGame(SaveName name, int wins, int locked) => Write($"game {name.FileName} {wins}:{locked}");

    public void NoteNoGame() => Write("home");

    public void Dispose() => writer?.Dispose();

    private static double CheckGame(SaveName game, LifeStory story, Books left, double end)
    {
        var (wins, locked) = (Books.Now().Wins, Auditor.LockedInSave(game));
        var lost = wins > left.Wins && locked == 0 ? 0 : story.AgeOf($"{wins}:{locked}", end);
        if (lost > MostSecondsLost)
        {
            throw new RobotException($"{game.FileName} was found with {locked} pieces locked and {wins} wins, as it was {lost:0.0} s before the end");
        }

        return lost;
    }

    private void Write(string line) => writer!.Write($"{Now} {line}\n");
}
