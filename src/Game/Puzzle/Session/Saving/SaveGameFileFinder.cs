namespace Pexlor;

/// <summary>Reads, writes and deletes the saved games, and so always knows which games are started.</summary>
public sealed class SaveGameFileFinder : Singleton<SaveGameFileFinder>
{
    private const string LastSaveKey = "LastSaveGameName";
    private const string PreviousViewsKey = "abtest_previous_flow";
    private const string NoSave = "@";
    private const int MostPiecesRenamed = 176;

    /// <summary>A game was saved or deleted. During play that is after every move.</summary>
    public static event Action? OnChanged;

    /// <summary>The started games that can be played with the views on offer, newest first; daily puzzles have their own place.</summary>
    public IReadOnlyList<StartedGame> StartedGames =>
        [.. AllGames.Where(game => !game.Name.IsDaily && (game.Name.InParts || BoardViews.Offered != OfferedViews.Parts))];

    /// <summary>Every saved game of every kind, newest first.</summary>
    public IReadOnlyList<StartedGame> AllGames =>
    [
        .. Games.Values
            .OrderByDescending(game => game.Era)
            .ThenByDescending(game => game.LastPlayed)
            .ThenBy(game => game.Name.FileName, StringComparer.Ordinal),
    ];

    /// <summary>The game to offer for resuming; none when it is gone, or the offer was turned down.</summary>
    public StartedGame? LastSaved
    {
        get
        {
            // Listing may rename the very file that the preference names.
            var games = Games;
            return SaveName.Parse(Prefs.GetString(LastSaveKey, NoSave)) is { } name ? games.GetValueOrDefault(name) : null;
        }
    }

    /// <summary>The era of a game that is saved now: a new one when the newest of the others is from the future.</summary>
    public int EraFor(SaveName name) =>
        AllGames.FirstOrDefault(game => game.Name != name) is { } newest ? newest.Era + (newest.LastPlayed > Clock.TrustedUtcNow ? 1 : 0) : 0;

    private Dictionary<SaveName, StartedGame> Games => field ??= OnFindFilesCalled();

    /// <summary>The saved game of a choice; none when there is no file or no copy of it can be read.</summary>
    public SaveGameData? Read(SaveName name)
    {
        if (!Games.ContainsKey(name))
        {
            return null;
        }

        var game = ReadFile(name);

        // Forgotten, not deleted: a file that could not even be set aside may only be held by another program.
        if (game is null && Games.Remove(name))
        {
            Runtime.Raise(OnChanged, this);
        }

        return game;
    }

    public StartedGame? Find(SaveName name) => Games.GetValueOrDefault(name);

    /// <summary>Hands a game to the writer thread; the task says whether its file stands.</summary>
    /// <param name="offerToResume">Whether it becomes <see cref="LastSaved"/>.</param>
    public Task<bool> Write(SaveName name, SaveGameData game, bool offerToResume = true)
    {
        if (!name.IsSafe)
        {
            Log.Warn("A game was not saved: its picture's name cannot be part of a file's name.");
            return Task.FromResult(false);
        }

        Games[name] = StartedGame.Of(name, game);
        var stands = XMLParser.SaveXMLLazily(() => SaveGameDocument.Write(game), name.FileName);
        if (offerToResume && !name.IsDaily)
        {
            Prefs.SetString(LastSaveKey, name.FileName);
        }

        PuzzleKind.OfSave(name).OnSaved(Games[name]);
        Runtime.Raise(OnChanged, this);
        return stands;
    }

    /// <summary>Removes a saved game, inside the caller's saved step when there is one.</summary>
    public void Delete(SaveName name)
    {
        if (!Games.Remove(name))
        {
            return;
        }

        SafeFile.Delete(name.FileName);
        AtlasCache.DeleteOf(name.Picture);
        if (Prefs.GetString(LastSaveKey) == name.FileName)
        {
            ForgetLastSaved();
        }

        PuzzleKind.OfSave(name).OnSaveDeleted(name);
        Runtime.Raise(OnChanged, this);
    }

    /// <summary>Removes several saved games: all those of a picture that is going, say.</summary>
    public void DeleteAll(Func<SaveName, bool> isDoomed) => Games.Keys.Where(isDoomed).ToList().ForEach(Delete);

    /// <summary>Ends the offer to resume until the next save.</summary>
    public void ForgetLastSaved() => Prefs.SetString(LastSaveKey, NoSave);

    private Dictionary<SaveName, StartedGame> OnFindFilesCalled()
    {
        FindFilesRenameFile();
        Dictionary<SaveName, StartedGame> games = [];
        foreach (var name in FindFilesWithCommonPrefix())
        {
            if (ReadFile(name) is { } game)
            {
                games[name] = StartedGame.Of(name, game);
            }
        }

        return games;
    }

    private static IEnumerable<SaveName> FindFilesWithCommonPrefix() =>
        SafeFile.List("", $"*{SaveName.Prefix}*.xml").Select(SaveName.Parse).OfType<SaveName>();

    private SaveGameData? ReadFile(SaveName name)
    {
        if (XMLParser.ParseXML(name.FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true, SaveGameDocument.IsWhole) is { } document)
        {
            return SaveGameDocument.Read(document, MirrorVariant.Last);
        }

        // The file has been set aside, so this is said once. A moment later, because at the start nothing is in sight yet.
        CancelInvoke(nameof(TellOfLoss));
        Invoke(nameof(TellOfLoss), 1);
        return null;
    }

    private void TellOfLoss() => Toast.Show("txt_startedGameLost");

    /// <summary>When the settings come to offer one view only, the smaller games of the other view move over to it.</summary>
    private static void FindFilesRenameFile()
    {
        var offered = BoardViews.Offered;
        if (Prefs.GetInt(PreviousViewsKey, -1) == (int)offered)
        {
            return;
        }

        if (offered != OfferedViews.Both)
        {
            foreach (var name in FindFilesWithCommonPrefix().Where(name => !name.IsDaily && name.Pieces <= MostPiecesRenamed))
            {
                RenameFile(name.FileName, (name with { InParts = offered == OfferedViews.Parts }).FileName);
            }
        }

        Prefs.SetInt(PreviousViewsKey, (int)offered);
    }

    private static void RenameFile(string from, string to)
    {
        if (SafeFile.Exists(to))
        {
            return;
        }

        using var step = SafeFile.Together();
        SafeFile.Move(from, to);
        if (Prefs.GetString(LastSaveKey) == from)
        {
            Prefs.SetString(LastSaveKey, to);
        }
    }
}
