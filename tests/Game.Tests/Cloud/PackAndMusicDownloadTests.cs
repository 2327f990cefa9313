namespace Pexlor.Tests;

public sealed class PackAndMusicDownloadTests : IDisposable
{
    private const string Track = "Pexlor_Music_91.ogg";

    private readonly TestGame game = new();
    private readonly List<string> heard = [];

    public PackAndMusicDownloadTests()
    {
        DataBaseManager.OnCompleteAudioDownload += Arrived;
        DataBaseManager.OnFailedAudioDownload += Failed;
        DataBaseManager.OnMatchPackProgress += Progressed;
        DataBaseManager.OnMatchPackEnded += Ended;
    }

    public void Dispose()
    {
        DataBaseManager.OnCompleteAudioDownload -= Arrived;
        DataBaseManager.OnFailedAudioDownload -= Failed;
        DataBaseManager.OnMatchPackProgress -= Progressed;
        DataBaseManager.OnMatchPackEnded -= Ended;
        game.Dispose();
    }

    [Theory]
    [InlineData("OggS and the rest", true, "arrived", "3_911_91")]
    [InlineData("<html>", true, "failed", "3_911")]
    [InlineData("OggS and the rest", false, "failed", "3_911")]
    public void ATrackIsKeptAndUnlockedOnlyWhenItArrivesAndItsEndIsAlwaysTold(string content, bool isOnline, string end, string unlocked)
    {
        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.Write(Buckets.Music, Track, System.Text.Encoding.ASCII.GetBytes(content));
            return true;
        });
        UserProfile.Instance.userData.UnlockTrackIds = "3_911";
        Platform.Current.Online = isOnline;
        for (var time = 0; time < 2; time++)
        {
            DataBaseManager.Instance.DownLoadAudioFiles(Track);
            TestCloud.Settle(game);
        }

        Assert.Equal([end, end], heard);
        Assert.Equal(unlocked, UserProfile.Instance.userData.UnlockTrackIds);
        Assert.Equal(end == "arrived" ? content : null, SafeFile.ReadText(Path.Combine(DataBaseManager.MusicFolder, Track)));
        Assert.False(DataBaseManager.Instance.isAudioDownloadInProgress);
    }

    [Fact]
    public void ThePackGoesOnWhereAFailureStoppedIt()
    {
        DataManagerScript.Instance.numberOfImagesNeedToDownload = 3;
        TestCloud.Fail(Failure.Unreachable, call => call is { Name: "Read", Arguments: [_, "2.jpg"] });
        FetchPack();
        Assert.False(DataBaseManager.HasMatchPack);

        TestCloud.Mend();
        FetchPack();
        Assert.Equal(["33", "stopped", "66", "100", "whole"], heard);
        Assert.True(DataBaseManager.HasMatchPack);
        Assert.All(DataManagerScript.Instance.multiPlayerImages.TakeLast(3), picture => Assert.Equal(2250, DataManagerScript.DownloadImageFromPath(picture.downloadPath)?.Width));

        void FetchPack()
        {
            DataBaseManager.Instance.DownLoadMultiplayerPuzzleImage();
            DataBaseManager.Instance.DownLoadMultiplayerPuzzleImage();
            game.Host.RunUntil(() => !DataBaseManager.Instance.IsDownloadingMatchPack);
        }
    }

    private void Arrived(string name) => heard.Add("arrived");

    private void Failed(string name) => heard.Add("failed");

    private void Progressed(int percent) => heard.Add($"{percent}");

    private void Ended(bool isWhole) => heard.Add(isWhole ? "whole" : "stopped");
}
