namespace Pexlor.Benchmarks;

/// <summary>A file beside the saved ones that says what the player had, line by line, so that the next start can be held to it.</summary>
internal sealed class Diary(string path) : IDisposable
{
    private const double MostSecondsLost = 3;
    private const string PrizesSuffix = ".prizes";

    private readonly HashSet<string> paidPrizes = [.. File.Exists(path + PrizesSuffix) ? File.ReadLines(path + PrizesSuffix) : []];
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
    public double CheckLastRun(Tally tally)
    {
        var (books, story, game) = (new List<(Books Books, double Until)>(), new LifeStory(), (SaveName?)null);
        var (isDiskFull, end) = (false, 0.0);
        foreach (var words in File.ReadLines(path).Select(line => line.Split(' ', 3)))
        {
            end = double.Parse(words[0]);
            switch (words[1])
            {
                case "books":
                    // Coins and tickets wait for the disk, and so does all that came before them.
                    var next = Books.Parse(words[2]);
                    var isSafe = !isDiskFull && books is [.., var (last, _)] && (last.Held.Coins, last.Held.Tickets) != (next.Held.Coins, next.Held.Tickets);
                    books = [.. books.Where(_ => !isSafe).Select(earlier => earlier with { Until = Math.Min(earlier.Until, isDiskFull ? double.MaxValue : end) }), (next, double.MaxValue)];
                    break;
                case "disk":
                    isDiskFull = words[2] == "full";
                    break;
                case "game":
                    var name = SaveName.Parse(words[2][..words[2].LastIndexOf(' ')]);
                    (story, game) = (name == game ? story : new LifeStory(), name);
                    story.Add(end, words[2].Split(' ')[^1]);
                    break;
                case "home":
                    game = null;
                    break;
            }
        }

        // Death can come between a saved step and its line, so the books may be a step ahead; what they are behind must have been unsafe.
        var found = Books.Now();
        var audits = books.Where(left => left.Until >= end - MostSecondsLost).Select(left => new Audit(left.Books, found, witnessed: null)).ToList();
        if (audits.TrueForAll(audit => audit.Fault is not null))
        {
            throw new RobotException($"after the restart {audits[^1].Fault}\nleft: {books[^1].Books}\nfound: {found}");
        }

        tally.AddBooked(audits.FindLast(audit => audit.Fault is null)!);
        if (DiscoveryScreenManager.Instance.Store.All.FirstOrDefault(IsMissing) is { } missing)
        {
            throw new RobotException($"{missing.Photoid} is in the collection, and not on the disk");
        }

        return game is { } played && !isDiskFull ? CheckGame(played, story, books[^1].Books, end) : 0;
    }

    /// <summary>Replaces the last run's diary in one step, so that a kill during the start leaves the one or the other.</summary>
    public void Begin(Books books)
    {
        File.WriteAllText(path + ".new", $"{Now} books {books}\n");
        File.Move(path + ".new", path, overwrite: true);
        writer = new StreamWriter(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
    }

    public void NoteBooks(Books books) => Write($"books {books}");

    /// <summary>Unlike all else, this is kept through all lives.</summary>
    public void NotePaid(string? account, Prize prize)
    {
        paidPrizes.Add($"{account} {prize.Name}");
        File.AppendAllText(path + PrizesSuffix, $"{account} {prize.Name}\n");
    }

    public bool WasPaid(string? account, Prize prize) => paidPrizes.Contains($"{account} {prize.Name}");

    public void NoteDisk(bool isFull, Books books)
    {
        Write(isFull ? "disk full" : "disk free");
        NoteBooks(books);
    }

    public void NoteGame(SaveName name, int wins, int locked) => Write($"game {name.FileName} {wins}:{locked}");

    public void NoteNoGame() => Write("home");

    public void Dispose() => writer?.Dispose();

    private static bool IsMissing(DiscoveryImageDownload picture) =>
        picture.IsImageDisplayInDownload && !CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.Photoid);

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
