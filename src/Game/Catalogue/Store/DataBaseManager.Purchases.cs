namespace Pexlor;

// The cloud's list of the pictures that a player has paid for, from which another device gets them back.
public sealed partial class DataBaseManager
{
    /// <summary>1 while the player has yet to hear that their pictures have arrived.</summary>
    public const string SyncNoticeKey = "SyncCompletedDone";

    private const string SyncDueKey = "IsSyncRequesd";
    private const string UploadIdKey = "UploadImageUniqueId";

    public void InsertImagePurchaseData(DiscoveryImageDownload picture)
    {
        if (picture.IsPurchase && UniqueId != "")
        {
            var row = PurchaseRow.Write(UniqueId, picture);
            SendOnceSaved(backEnd => backEnd.Put(Tables.PurchasedImages, row));
        }
    }

    /// <summary>Repeats a restore that did not get to its end.</summary>
    public void SyncPurchasesIfDue()
    {
        if (Prefs.GetInt(SyncDueKey) == 1)
        {
            UserDownloadImageListFromDatabase(Prefs.GetString(UploadIdKey, ""), IsUploadListCreate: true);
        }
    }

    /// <summary>Takes a player's purchases into the store, hidden until each is fetched. It stays due until it has got to its end.</summary>
    /// <param name="uniqueId_DataFetch">The player.</param>
    /// <param name="IsUploadListCreate">Whether the purchases that only this device knows then go up.</param>
    /// <param name="IsFirstTimeCall">The player has just signed in, and is told when the pictures are back.</param>
    public void UserDownloadImageListFromDatabase(string uniqueId_DataFetch, bool IsUploadListCreate = false, bool IsFirstTimeCall = false)
    {
        if (uniqueId_DataFetch == "")
        {
            return;
        }

        Prefs.SetString(UploadIdKey, uniqueId_DataFetch);
        Prefs.SetInt(SyncDueKey, 1);
        var askedAs = UniqueId;
        Request(backEnd => backEnd.QueryAll(new(Tables.PurchasedImages, new RowCondition("UniqueId", uniqueId_DataFetch))), rows =>
        {
            // Another player has taken over meanwhile, with a collection of their own.
            if (askedAs != UniqueId)
            {
                return;
            }

            var DiscoveryDataGetFromServer = rows.ConvertAll(PurchaseRow.Read);
            Catalogue.Collection.Restore(DiscoveryDataGetFromServer.FindAll(picture => !picture.IgnoreInSync));

            Catalogue.RefreshDiscoveryData();
            var inCloud = DiscoveryDataGetFromServer.Select(picture => picture.Photoid).ToHashSet();
            UploadPurchaseImageData(uniqueId_DataFetch, Catalogue.Store.All.Where(picture => IsUploadListCreate && picture.IsPurchase && !inCloud.Contains(picture.Photoid)));
            if (IsFirstTimeCall)
            {
                TellOfSync();
            }
        });
    }

    private static void TellOfSync()
    {
        Prefs.SetInt(SyncNoticeKey, 1);
        Greetings.Announce();
    }

    // Otherwise a kill could give the price back here, and the next sign-in the picture.
    private void SendOnceSaved(Func<IBackEnd, Task> ask, Action<bool>? done = null)
    {
        using var step = SafeFile.Together();
        var saved = step.Saved;
        Request(
            async backEnd =>
            {
                var stands = await saved && await IsAllSaved();
                await (stands ? ask(backEnd) : Task.CompletedTask);
                return stands;
            },
            isSent => done?.Invoke(isSent),
            _ => done?.Invoke(false));
    }

    // The store sends them in batches, and sends again what a batch left unprocessed.
    private void UploadPurchaseImageData(string playerId, IEnumerable<DiscoveryImageDownload> DiscoveryUploadImageList)
    {
        List<Row> rows = [.. DiscoveryUploadImageList.Select(picture => PurchaseRow.Write(playerId, picture))];
        if (rows.Count == 0)
        {
            Prefs.SetInt(SyncDueKey, 0);
            return;
        }

        SendOnceSaved(backEnd => backEnd.PutMany(Tables.PurchasedImages, rows), isSent => Prefs.SetInt(SyncDueKey, isSent ? 0 : 1));
    }
}
