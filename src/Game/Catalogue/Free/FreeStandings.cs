namespace Pexlor;

/// <summary>How far the player has come with each free picture, and which of them they have taken off the lists.</summary>
public sealed class FreeStandings
{
    public const string FileName = "Discovery/MyCollection.xml";

    // Every free picture, in the order of their manifest.
    private readonly List<MyCollectionImgDataDetails> myCollectionImgList = GetMyCollectionProgress();
    private MyCollectionImgDataDetails[] saved = [];

    /// <summary>Those that the player has not removed.</summary>
    public IReadOnlyList<MyCollectionImgDataDetails> Listed => myCollectionImgList.FindAll(entry => !StoredIds.MycollectionDeleteImgName.Contains(entry.ImgName));

    /// <summary>Those that the home and the banners show: once all are removed, all of them again.</summary>
    public IReadOnlyList<MyCollectionImgDataDetails> Offered => Listed is { Count: > 0 } listed ? listed : myCollectionImgList;

    public MyCollectionImgDataDetails this[FreePicture picture] => myCollectionImgList.First(entry => entry.Picture == picture);

    /// <summary>Records a progress or, with the percentage 0, a completion. Pictures that are not free ones are passed over.</summary>
    public void SetMyCollectionProgress(string PhotoName, int PuzzlePieces = 0, int WithRotateOrSimple = 0, int Percentage = 0) =>
        Change(PhotoName, standing => Percentage > 0 ? standing.WithProgress(Percentage) : standing.WithCompletion(PuzzlePieces, WithRotateOrSimple));

    /// <summary>After a game has gone, its picture shows another started game, or else its best completion again.</summary>
    public void Restate(string PhotoName) => Change(PhotoName, _ => FromGames(PhotoName, SaveGameFileFinder.Instance.StartedGames));

    /// <summary>Takes a free picture off the lists. Its games and its completion stay.</summary>
    public void Hide(string PhotoName)
    {
        StoredIds.MycollectionDeleteImgName.Add(PhotoName);
        DiscoveryScreenManager.Instance.RefreshDiscoveryData();
    }

    public void BringBack()
    {
        StoredIds.MycollectionDeleteImgName.Clear();
        DiscoveryScreenManager.Instance.RefreshDiscoveryData();
    }

    // Only completions are taken on trust. The games know their progress better after a crash, and mend a lost file.
    private static List<MyCollectionImgDataDetails> GetMyCollectionProgress()
    {
        var document = XMLParser.ParseXML(FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true);
        var completed = document is null ? [] : MyCollectionDocument.Read(document).Where(entry => entry.Standing is { Progress: 0, CompletedPieces: > 0 }).ToList();
        var games = SaveGameFileFinder.Instance.StartedGames;
        return [.. FreePictures.All.Select(picture => completed.Find(entry => entry.Picture == picture) ?? new(picture, FromGames(picture.Name, games)))];
    }

    private static PuzzleStanding FromGames(string picture, IEnumerable<StartedGame> newestFirst)
    {
        var solved = PuzzleDataHandler.Instance.GetPuzzleInfoByID(picture) is { } best
            ? PuzzleStanding.Untouched.WithCompletion(best.puzzleSelect, best.puzzleMode)
            : PuzzleStanding.Untouched;
        return solved.WithProgress(newestFirst.FirstOrDefault(game => game.Name.Picture == picture)?.Percent ?? 0);
    }

    private void Change(string picture, Func<PuzzleStanding, PuzzleStanding> change)
    {
        var index = myCollectionImgList.FindIndex(entry => entry.ImgName.Equals(picture, StringComparison.OrdinalIgnoreCase));
        if (index < 0)
        {
            return;
        }

        myCollectionImgList[index] = myCollectionImgList[index] with { Standing = change(myCollectionImgList[index].Standing) };
        if (!saved.SequenceEqual(myCollectionImgList))
        {
            var snapshot = saved = [.. myCollectionImgList];
            XMLParser.SaveXMLLazily(() => MyCollectionDocument.Write(snapshot), FileName);
        }
    }
}
