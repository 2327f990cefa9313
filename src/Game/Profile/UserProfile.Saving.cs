namespace Pexlor;

// Changes only mark their file; the outermost step writes each marked file once, and then tells the listeners.
public sealed partial class UserProfile
{
    private readonly Queue<Action> announcements = new();
    private ProfileFiles unsaved;
    private bool isInStep;
    private bool movesMoney;

    /// <summary>Raised after every change of the profile record, with the part that a cloud copy would need.</summary>
    public static event Action<AWSUpdateProfile>? OnProfileSaved;

    [Flags]
    private enum ProfileFiles
    {
        None = 0,
        User = 1,
        Shop = 2,
        Achievements = 4,
    }

    /// <summary>Saves every file and preference that <paramref name="changes"/> touches in one step: after a crash, all of it has happened or none.</summary>
    public static void SaveTogether(Action changes) => Instance.Step(changes);

    /// <summary>Saves <see cref="userData"/>; call it after changing a field.</summary>
    public void UpdateUserDataInXml(AWSUpdateProfile updateData) => Step(() =>
    {
        unsaved |= ProfileFiles.User;
        Announce(() => OnProfileSaved?.Invoke(updateData));
    });

    private void Step(Action changes)
    {
        if (isInStep)
        {
            changes();
            return;
        }

        using (SafeFile.Together())
        {
            isInStep = true;
            try
            {
                changes();
            }
            finally
            {
                isInStep = false;
                WriteUnsavedFiles();
            }
        }

        if (movesMoney)
        {
            movesMoney = false;
            SafeFile.Secure();
        }

        while (announcements.TryDequeue(out var announce))
        {
            Runtime.Guard(announce, this);
        }
    }

    // Listeners run after the step, so that a fault in one of them can neither cut a payment in half nor stop the payer.
    private void Announce(Action announce) => Step(() => announcements.Enqueue(announce));

    private void Save(ProfileFiles files) => Step(() => unsaved |= files);

    private void WriteUnsavedFiles()
    {
        if (unsaved.HasFlag(ProfileFiles.User))
        {
            ProfileDocument.Write(userData, xdoc_userData);
            UserFile.Save(xdoc_userData);
            MarkProgressAsUnsent();
        }

        if (unsaved.HasFlag(ProfileFiles.Shop))
        {
            ShopDocument.Write(avatarDetails, xdoc_ShopData);
            ShopDocument.Write(BGDetails, xdoc_ShopData);
            ShopFile.Save(xdoc_ShopData);
        }

        if (unsaved.HasFlag(ProfileFiles.Achievements))
        {
            AchievementDocument.Write(achDetails, xdoc_achievementData);
            AchievementFile.Save(xdoc_achievementData);
        }

        unsaved = ProfileFiles.None;
    }
}
