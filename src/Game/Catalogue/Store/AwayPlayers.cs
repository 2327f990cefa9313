namespace Pexlor;

/// <summary>The collections of the accounts that were played here before, kept for their return. Their pictures stay on the disk.</summary>
internal static class AwayPlayers
{
    private static readonly string[] Files = [DownloadStore.FileName, ReceiptBook.FileName];

    /// <summary>Puts the collection of one account away, or drops it when there is no account, and gives the other its own back.</summary>
    public static void Exchange(string leaving, string arriving)
    {
        using var step = SafeFile.Together();
        foreach (var file in Files)
        {
            if (PlaceOf(leaving, file) is { } place)
            {
                SafeFile.Move(file, place);
            }

            SafeFile.Delete(file);
            if (PlaceOf(arriving, file) is { } kept)
            {
                SafeFile.Move(kept, file);
            }
        }
    }

    private static string? PlaceOf(string accountId, string file) => CataloguePicture.PathIn("Players", accountId, Path.GetFileName(file));
}
