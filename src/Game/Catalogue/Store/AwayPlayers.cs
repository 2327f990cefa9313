namespace Pexlor;

/// <summary>Files of the accounts that were played here before, kept for their return: their collections and awards. Their pictures stay on the disk.</summary>
internal static class AwayPlayers
{
    private static readonly string[] Files = [DownloadStore.FileName, ReceiptBook.FileName];

    /// <summary>Puts the collection of one account away, or drops it when there is no account, and gives the other its own back.</summary>
    public static void Exchange(string leaving, string arriving)
    {
        using var step = SafeFile.Together();
        foreach (var file in Files)
        {
            PutAway(leaving, file);
            BringBack(arriving, file);
        }
    }

    public static void PutAway(string account, string file)
    {
        if (PlaceOf(account, file) is { } place)
        {
            SafeFile.Move(file, place);
        }

        SafeFile.Delete(file);
    }

    public static void BringBack(string account, string file)
    {
        if (PlaceOf(account, file) is { } kept)
        {
            SafeFile.Move(kept, file);
        }
    }

    private static string? PlaceOf(string accountId, string file) => CataloguePicture.PathIn("Players", accountId, Path.GetFileName(file));
}
