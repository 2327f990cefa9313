using System.Collections;

namespace Pexlor;

/// <summary>Sample scenes of the home and its screens.</summary>
internal static class HomeSamples
{
    private static readonly (int Pieces, int Locked)[] Games = [(140, 84), (70, 60), (280, 42), (35, 18), (630, 50), (176, 55)];

    [SampleScene("home-new")]
    private static void NewPlayer() => GameStart.ShowScreen(EpisodeScreen.ScreenName);

    [SampleScene("home")]
    private static void Home() => Play(games: 3);

    [SampleScene("home-notices")]
    private static IEnumerator HomeWithTwoNotices()
    {
        Home();
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.ProfileOpened);
        yield return Wait.Until(() => AchievementNotification.Instance is not null);
        Toast.Show("txt_packIncomplete");
    }

    [SampleScene("home-veteran")]
    private static IEnumerator Veteran()
    {
        yield return CompetitionSamples.Joined(() => LevelEventSamples.Join(7, won: 3, rank: 1));
        ProfileSamples.Veteran();
        SubscriptionController.Day.Start(TimeSpan.FromDays(1));
        RewardSamples.Row();
        Play(games: 3);
        Scene.Find<ProfileNotices>()!.StopAllRoutines();
    }

    [SampleScene("home-full")]
    private static IEnumerator WithFriendsAndMoreGames()
    {
        yield return SocialSamples.AmongFriends(() => { });
        yield return PromotionSamples.WithGames(() => { });
        yield return Veteran();
    }

    [SampleScene("home-play")]
    private static void PlayPressed()
    {
        Play(games: 1);
        EpisodeScreen.Instance!.Node.Find("Content/Rows/Hero/Showcase/btn-play")!.Get<Button>()!.Press();
    }

    [SampleScene("home-photo-tag")]
    private static void PhotoTag() => Scene.Find<OwnPuzzleBadge>()!.Show();

    [SampleScene("my-puzzles-new")]
    private static void NothingStarted() => EpisodeScreen.Instance!.ShowMyPuzzles();

    [SampleScene("my-puzzles")]
    private static void MyPuzzles()
    {
        Play(games: 4);
        EpisodeScreen.Instance!.ShowMyPuzzles();
    }

    [SampleScene("my-puzzles-remove")]
    private static IEnumerator Removing()
    {
        Play(Games.Length);
        EpisodeScreen.Instance!.ShowMyPuzzles();
        var screen = StackManager.Instance.PeekScreen()!;
        screen.Find("MainContent/Header/deleteButton")!.Get<Button>()!.Press();
        yield return null;
        screen.GetBelow<PictureTile>()!.Node.GetBelow<Button>()!.Press();
    }

    [SampleScene("resume")]
    private static void Resume()
    {
        Play(games: 1);
        GameStart.ShowScreen(LastPuzzleContinue.ScreenName);
    }

    [SampleScene("puzzle-loading")]
    private static void Loading() => Scene.Find<LoadingScreenEpisode>()!.Show(atOnce: true);

    private static void Play(int games)
    {
        var pictures = FreePictures.All;
        SampleGames.Solve(pictures[1].Name, pieces: 140, mode: 1);
        for (var i = games - 1; i >= 0; i--)
        {
            var name = new SaveName(pictures[((i * 10) + 2) % pictures.Count].Name, Games[i].Pieces, Rotates: i == 2);
            SampleGames.Save(name, Games[i].Locked, ago: TimeSpan.FromDays(i));
        }
    }
}
