namespace Pexlor;

// The one queue of the player's row: a load or a write at a time, and no write before the row has been merged.
public sealed partial class DataBaseManager
{
    private const double RowRetrySeconds = 20;

    /// <summary>The id whose row is to be loaded next; empty for the player's own.</summary>
    private string? rowToLoad;

    /// <summary>What the row is known to hold; none before the first load and after a failed write.</summary>
    private Row? knownRow;

    private bool isRowWanted;
    private bool isRowBusy;
    private double nextRowRequestAt;
    private int failedRowRequests;

    /// <summary>Raised when a row has been merged into the profile.</summary>
    public static event Action? OnUpdateProfileResponse;

    /// <summary>Raised when a row that was asked for could not be loaded.</summary>
    public static event Action? OnGetUserDataException;

    /// <summary>Raised last after every merge, and after the first insert: the moment for whatever needs the row, such as joining a competition.</summary>
    public static event Action? OnProfileLoaded;

    /// <summary>Set by the social layer before it asks for the profile, and whenever it changes.</summary>
    public SocialAccount Account { get; set; } = SocialAccount.None;

    /// <summary>Whether the row is known to have all that the profile has to say.</summary>
    public bool IsRowInStep => knownRow is not null && rowToLoad is null && !isRowBusy && !IsWriteDue;

    private bool IsWriteDue => dueAttributes.Count > 0 || isFullSaveDue || ProfileLink.IsUnsent;

    /// <summary>
    /// Loads a row and merges it, as soon as the back end can be reached: the player's own, made if need be, or that of another id,
    /// which this device then adopts. From then on the row follows the profile.
    /// </summary>
    public void GetUserDetails(string userUniqueId)
    {
        isRowWanted = true;
        rowToLoad = userUniqueId.Length == 0 || userUniqueId == UniqueId ? rowToLoad ?? "" : userUniqueId;
        nextRowRequestAt = 0;
        KeepRowInStep();
    }

    /// <summary>Stops following the profile until <see cref="GetUserDetails"/> is called again; what is under way is not merged.</summary>
    public void LetGoOfRow()
    {
        (isRowWanted, isFullSaveDue, rowToLoad, knownRow) = (false, false, null, null);
        dueAttributes.Clear();
    }

    /// <summary>To be awaited before the back end hears of a step that a kill could still take back here: the coins would be there without what was given for them.</summary>
    internal static Task<bool> IsAllSaved() => Task.Run(SafeFile.Flush);

    private static Row ProfileKey(string id) => new(nameof(UserProfileData.UniqueId), id);

    private void LoadProfileAgain()
    {
        if (isRowWanted)
        {
            GetUserDetails(UniqueId);
        }
    }

    private void OnSessionChanged(SessionInfo session)
    {
        if (!session.isFreshLaunchSession)
        {
            LoadProfileAgain();
        }
    }

    private void KeepRowInStep()
    {
        if (!isRowWanted || isRowBusy || Clock.RealTime < nextRowRequestAt || !IsInternetAvailable() || IsRowOnHold)
        {
            return;
        }

        if (rowToLoad is not null || knownRow is null || !ProfileLink.IsInserted || knownRow.Text(nameof(UniqueId)) != UniqueId)
        {
            GetUserDetailsHelper2(rowToLoad ?? "");
        }
        else if (IsWriteDue)
        {
            WriteRow(knownRow);
        }
    }

    private void GetUserDetailsHelper2(string otherId)
    {
        (isRowBusy, rowToLoad) = (true, null);
        var writeInDoubt = SharedSums.WriteInDoubt;
        RequestAsPlayer(
            async (backEnd, ownId) =>
            {
                var (found, standing) = otherId.Length == 0 ? await Grants.ReadAndClaim(backEnd, ProfileKey(ownId), writeInDoubt) : (await backEnd.Get(Tables.UserProfile, ProfileKey(otherId)), null);
                return new LoadedRow(ownId, otherId.Length == 0 ? ownId : otherId, found, standing ?? found);
            },
            AfterFatchedUserProfileData,
            error =>
            {
                PutOffRow();
                NoteAccountFailure(error);
                Runtime.Raise(OnGetUserDataException, "A handler of the profile's load");
            });
    }

    private void AfterFatchedUserProfileData(LoadedRow loaded)
    {
        isRowBusy = false;

        // The player has changed while the row was on its way.
        if (!isRowWanted || (loaded.Id == loaded.AskedAs && loaded.Id != UniqueId))
        {
            return;
        }

        if (loaded.Found is not { } row)
        {
            if (loaded.Id == UniqueId)
            {
                InsertUserData2();
            }

            return;
        }

        knownRow = loaded.Standing;
        if (UserProfile.Instance.Merge(row, loaded.Id, loaded.Standing).TakesRow)
        {
            UpdatePushTokenData();
        }

        UpdateVersionUpdate();
        MergePrivacy(row);

        // An adopted row's grants can only be claimed in its own name.
        rowToLoad ??= Grants.WaitIn(row) ? "" : null;
        Runtime.Raise(OnUpdateProfileResponse, "A handler of the merged profile");
        Runtime.Raise(OnProfileLoaded, "A handler of the loaded profile");
    }

    private void InsertUserData2()
    {
        var (id, row) = (UniqueId, FirstRow());
        row = row.With(SharedSums.Sign([], row));

        // Should the game die before the answer, the next start finds a row that lacks whatever was earned meanwhile.
        ProfileLink.MarkUnsent();
        (isRowBusy, knownRow) = (true, null);
        Request(async backEnd => await IsAllSaved() && await backEnd.Put(Tables.UserProfile, row, ifAbsent: true), stands =>
        {
            isRowBusy = false;
            if (!stands)
            {
                PutOffRow();
            }
            else if (id == UniqueId && ProfileLink.IsUnsent)
            {
                knownRow = row;
                SharedSums.Confirm();
                ProfileLink.MarkInserted();
                Runtime.Raise(OnProfileLoaded, "A handler of the loaded profile");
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
        var update = new RowUpdate(Tables.UserProfile, ProfileKey(UniqueId)) { Set = changes, Expected = SharedSums.StillAs(known), IfPresent = true };
        isRowBusy = true;
        Request(async backEnd => await IsAllSaved() ? await backEnd.Update(update) : null, row =>
        {
            (isRowBusy, knownRow) = (false, known.With(changes));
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
            knownRow = null;
            PutOffRow();
        }
    }

    // Offline there is no need to wait: nothing is sent until the back end is there again.
    private void PutOffRow()
    {
        isRowBusy = false;
        failedRowRequests++;
        nextRowRequestAt = Clock.RealTime + (IsInternetAvailable() ? RowRetrySeconds : FirstProbeDelay);
    }

    private sealed record LoadedRow(string AskedAs, string Id, Row? Found, Row? Standing);
}
