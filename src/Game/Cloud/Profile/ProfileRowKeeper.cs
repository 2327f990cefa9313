namespace Pexlor;

/// <summary>Keeps the player's row and the profile in step: one queue, with a load or a write at a time, and no write before the row has been merged.</summary>
public sealed class ProfileRowKeeper(DataBaseManager cloud)
{
    private const double RetrySeconds = 20;
    private const double OfflineRetrySeconds = 2;

    private readonly List<RowShare> shares = [];
    private readonly HashSet<string> dueAttributes = [];

    /// <summary>The id whose row is to be loaded next; empty for the player's own.</summary>
    private string? rowToLoad;

    private bool isFullSaveDue;
    private bool isBusy;
    private double nextRequestAt;

    /// <summary>What the row is known to hold; none before the first load and after a failed write.</summary>
    public Row? Known { get; private set; }

    /// <summary>Whether the row follows the profile.</summary>
    public bool IsWanted { get; private set; }

    /// <summary>The requests that have failed in this run.</summary>
    public int Failures { get; private set; }

    /// <summary>Whether the row is known to have all that the profile has to say.</summary>
    public bool IsInStep => Known is not null && rowToLoad is null && !isBusy && !IsWriteDue;

    public IEnumerable<RowShare> Shares => shares;

    private bool IsWriteDue => dueAttributes.Count > 0 || isFullSaveDue || ProfileLink.IsUnsent;

    /// <summary>Lets another subsystem have its part of the row.</summary>
    public void Join(RowShare share) => shares.Add(share);

    /// <inheritdoc cref="DataBaseManager.GetUserDetails"/>
    public void Load(string id)
    {
        IsWanted = true;
        rowToLoad = id.Length == 0 || id == cloud.UniqueId ? rowToLoad ?? "" : id;
        nextRequestAt = 0;
        Work();
    }

    /// <summary>Names attributes that the next write is to carry. Their values are read when it goes out.</summary>
    public void Save(params string[] attributes) => dueAttributes.UnionWith(attributes);

    public void SaveAll() => isFullSaveDue = true;

    /// <inheritdoc cref="DataBaseManager.LetGoOfRow"/>
    public void LetGo()
    {
        (IsWanted, isFullSaveDue, rowToLoad, Known) = (false, false, null, null);
        dueAttributes.Clear();
    }

    /// <summary>Waits no longer after a failure.</summary>
    public void TrySoon() => nextRequestAt = Clock.RealTime;

    /// <summary>Does the next thing that is due, if there is any and the back end can be reached. Asked every frame.</summary>
    public void Work()
    {
        if (!IsWanted || isBusy || Clock.RealTime < nextRequestAt || !cloud.IsInternetAvailable() || shares.Exists(share => share.IsOnHold()))
        {
            return;
        }

        if (rowToLoad is not null || Known is null || !ProfileLink.IsInserted || Known.Text(nameof(UserProfileData.UniqueId)) != cloud.UniqueId)
        {
            GetUserDetailsHelper2(rowToLoad ?? "");
        }
        else if (IsWriteDue)
        {
            WriteRow(Known);
        }
    }

    private void GetUserDetailsHelper2(string otherId)
    {
        (isBusy, rowToLoad) = (true, null);
        var writeInDoubt = SharedSums.WriteInDoubt;
        cloud.RequestAsPlayer(
            async (backEnd, ownId) =>
            {
                var (found, standing) = otherId.Length == 0 ? await Grants.ReadAndClaim(backEnd, DataBaseManager.ProfileKey(ownId), writeInDoubt) : (await backEnd.Get(Tables.UserProfile, DataBaseManager.ProfileKey(otherId)), null);
                return new LoadedRow(ownId, otherId.Length == 0 ? ownId : otherId, found, standing ?? found);
            },
            AfterFatchedUserProfileData,
            error =>
            {
                PutOffRow();
                cloud.NoteAccountFailure(error);
                DataBaseManager.TellOfMissingProfile();
            });
    }

    private void AfterFatchedUserProfileData(LoadedRow loaded)
    {
        isBusy = false;

        // The player has changed while the row was on its way.
        if (!IsWanted || (loaded.Id == loaded.AskedAs && loaded.Id != cloud.UniqueId))
        {
            return;
        }

        if (loaded.Found is not { } row)
        {
            if (loaded.Id == cloud.UniqueId)
            {
                InsertUserData2();
            }

            return;
        }

        Known = loaded.Standing;
        if (UserProfile.Instance.Merge(row, loaded.Id, loaded.Standing).TakesRow)
        {
            cloud.UpdatePushTokenData();
        }

        cloud.UpdateVersionUpdate();
        shares.ForEach(share => share.Merge(row));

        // An adopted row's grants can only be claimed in its own name.
        rowToLoad ??= Grants.WaitIn(row) ? "" : null;
        DataBaseManager.TellOfProfile(isMerged: true);
    }

    private void InsertUserData2()
    {
        var (id, row) = (cloud.UniqueId, cloud.FirstRow());
        row = row.With(SharedSums.Sign([], row));

        // Should the game die before the answer, the next start finds a row that lacks whatever was earned meanwhile.
        ProfileLink.MarkUnsent();
        (isBusy, Known) = (true, null);
        cloud.Request(async backEnd => await DataBaseManager.IsAllSaved() && await backEnd.Put(Tables.UserProfile, row, ifAbsent: true), stands =>
        {
            isBusy = false;
            if (!stands)
            {
                PutOffRow();
            }
            else if (id == cloud.UniqueId && ProfileLink.IsUnsent)
            {
                Known = row;
                SharedSums.Confirm();
                ProfileLink.MarkInserted();
                DataBaseManager.TellOfProfile(isMerged: false);
            }
        }, _ => PutOffRow());
    }

    // Whatever was asked for, the write also carries all progress that the row lacks, so that the row is never half of a purchase.
    private void WriteRow(Row known)
    {
        var changes = DueValues().With(ProfileRow.Progress(UserProfile.Instance.userData).Beyond(known));
        if (changes.Beyond(known).Count == 0)
        {
            ForgetDue();
            ProfileLink.MarkSent();
            return;
        }

        var (attributes, wasFullSave) = ForgetDue();
        changes = changes.With(SharedSums.Sign(known, changes));

        // Null also when another device has written meanwhile: then the row is merged first.
        var update = new RowUpdate(Tables.UserProfile, DataBaseManager.ProfileKey(cloud.UniqueId)) { Set = changes, Expected = SharedSums.StillAs(known), IfPresent = true };
        isBusy = true;
        cloud.Request(async backEnd => await DataBaseManager.IsAllSaved() ? await backEnd.Update(update) : null, row =>
        {
            (isBusy, Known) = (false, known.With(changes));
            if (row is null)
            {
                TryLater();
                return;
            }

            SharedSums.Confirm();
        }, _ => TryLater());

        void TryLater()
        {
            dueAttributes.UnionWith(attributes);
            isFullSaveDue |= wasFullSave;
            Known = null;
            PutOffRow();
        }
    }

    // Offline there is no need to wait: nothing is sent until the back end is there again.
    private void PutOffRow()
    {
        isBusy = false;
        Failures++;
        nextRequestAt = Clock.RealTime + (cloud.IsInternetAvailable() ? RetrySeconds : OfflineRetrySeconds);
    }

    private Row DueValues()
    {
        var full = cloud.FullRow();
        var named = ProfileRow.Of(UserProfile.Instance.userData, dueAttributes).With(full.Only(dueAttributes));
        return isFullSaveDue ? named.With(full) : named;
    }

    private (string[] Attributes, bool WasFullSave) ForgetDue()
    {
        (string[], bool) due = ([.. dueAttributes], isFullSaveDue);
        dueAttributes.Clear();
        isFullSaveDue = false;
        return due;
    }

    private sealed record LoadedRow(string AskedAs, string Id, Row? Found, Row? Standing);
}
