namespace Pexlor.Benchmarks;

// Daily puzzles and own photos.
internal sealed partial class Tourist
{
    private const int MostPhotos = 3;

    private void PlayDailyPuzzle()
    {
        if (random.OneIn(3))
        {
            OpenCatalogue(DiscoveryTopTabSelection.Daily);
            PressAny<DailyTabTile>(_ => true);
        }
        else
        {
            Open("btn-daily");
        }

        hands.Wait(1);
        PlayFromSetup();
    }

    private void MakePhotoPuzzle()
    {
        Open("OwnPuzzleContent");
        Follow("btn_create");
        Follow("btn_add");
        ((HeadlessPlatform)Platform.Current).DialogAnswer = random.Pick(Directory.GetFiles(Path.Combine(Folders.Resources, "Pictures", "Puzzles"), "*.jpg"));
        Follow("btn_Gallery");
        ((HeadlessPlatform)Platform.Current).DialogAnswer = null;
        MainQueue.WaitForWorkers();
        hands.Wait(1);
        if (!Follow(random.OneIn(2) ? "btn_rotate" : "btn_flip", "btn_ok"))
        {
            return;
        }

        MainQueue.WaitForWorkers();
        hands.Wait(1);
        Follow("Options/Name");
        Input.Type($"Photo {random.Next(100)}");
        if (random.OneIn(3))
        {
            Follow("btn_share");
            MainQueue.WaitForWorkers();
            hands.Wait(1);
        }

        Follow("Options/btn_play");
        MainQueue.WaitForWorkers();
        hands.Wait(1);
        PlayFromSetup();
    }

    /// <summary>Begins where a link has brought its photo, since the way there needs a second player.</summary>
    private void PlayLinkPuzzle()
    {
        if (PhotoStore.All is not [var photo, ..])
        {
            return;
        }

        StackManager.Instance.SpawnUIScreen<DynamicLinkDownload>(nameof(DynamicLinkDownload))!.Show("Robin", photo);
        hands.Wait(1);
        if (Follow("btn_play"))
        {
            MakeMoves(AwaitBoard(), moves: 1000);
            Celebrate();
        }
    }

    private void TidyPhotos()
    {
        Open("OwnPuzzleContent");
        Follow("btn_create");
        if (PhotoStore.All.Count > MostPhotos)
        {
            Follow("deleteButton", "btn_all", "btn_remove", "btn_yes");
        }
    }
}
