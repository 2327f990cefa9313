using static Pexlor.Tests.MusicRig;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class MusicPlayerTests
{
    private static List<string> MusicStarted =>
        [.. Sound.Played.Select(sound => sound.Name).Where(name => name.StartsWith("Pexlor_Music") || UIAudioController.BuiltInTracks.Contains(name))];

    [Fact]
    public void TracksFollowEachOtherWithoutAGapSkippingWhatIsNotHereAndComingRound()
    {
        using var game = new TestGame();
        Own(11);
        Own(14);
        game.OpenMusic();
        Sound.ForgetPlayed();
        game.Press(2, "img-musicbg");
        for (var second = 0; second < 139 + 130 + 127 + 5; second++)
        {
            game.Listen(1);
            Assert.NotNull(Heard);
        }

        Assert.Equal(["morning", "Pexlor_Music_11", "Pexlor_Music_14", "still-water"], MusicStarted);
        Assert.Equal(":2:11:14:0", Prefs.GetString("playingAudioClipList"));
        Assert.Single(Tracks, track => Row(track.Id).Child("Selected")!.ActiveSelf);
    }

    [Fact]
    public void TheTimeShownIsTheTimeHeardThroughAPauseOfTheGameAndARepeat()
    {
        using var game = new TestGame();
        game.OpenMusic();
        game.Tap("BtnShuffle");
        game.Press(1, "img-musicbg");
        Sound.ForgetPlayed();
        game.Listen(60.3 - UIAudioController.Instance.MusicSeconds);
        game.Host.Away(500);
        Assert.Equal(("2:49", "4:58"), (TimeOf(1), TimeOf(0)));

        game.Listen(179);
        Assert.Equal("3:39", TimeOf(1));
        Assert.Empty(MusicStarted);

        game.Tap("BtnShuffle");
        game.Listen(219);
        Assert.Equal(["morning"], MusicStarted);
    }

    [Theory]
    [InlineData("AudioClip_0/img-musicbg", true)]
    [InlineData("BtnMusic", false)]
    public void APauseEndsTheChain(string button, bool musicStaysOn)
    {
        using var game = new TestGame();
        game.OpenMusic();
        game.Tap(button);
        game.Listen(200);
        Assert.Equal((null, musicStaysOn, "4:58"), (Heard, AudioManager.MusicStatus, TimeOf(0)));

        Sound.ForgetPlayed();
        game.Tap(button);
        Assert.Equal(["still-water"], MusicStarted);
    }

    [Fact]
    public void ATrackSwitchesTheMusicOnAndOfTwoQuickChoicesOnlyTheLastIsHeard()
    {
        using var game = new TestGame();
        AudioManager.SetMusicStatus(false);
        game.OpenMusic();
        Sound.ForgetPlayed();
        var player = Scene.Find<MusicPlayer>()!;
        player.Select(Tracks[2]);
        player.Select(Tracks[1]);
        game.Host.Run(0.5);
        Assert.Equal(["lanterns"], MusicStarted);
        Assert.True(Scene.Find("BtnMusic")!.Get<Toggle>()!.IsOn);
    }

    [Theory]
    [InlineData("cut short")]
    [InlineData("one byte in the middle")]
    [InlineData("empty")]
    public void ADamagedFileIsDroppedAndOfferedAgainWhileTheMusicGoesOn(string damage)
    {
        using var game = new TestGame();
        var file = PackagedFile(5);
        file[file.Length / 2] ^= 1;
        file = damage switch { "cut short" => file[..(file.Length / 3)], "empty" => [], _ => file };
        Own(5, file);
        Own(6, file);
        Own(7);
        game.OpenMusic();
        game.Press(2, "img-musicbg");
        game.Press(5, "img-musicbg");
        Assert.Equal(("morning", "Btn-Download"), (Heard, Offer(5)));

        game.Listen(140);
        Assert.Equal(("Pexlor_Music_7", "Btn-Download"), (Heard, Offer(6)));
        game.Press(5, "Btn-Download");
        game.Press(5, "img-musicbg");
        Assert.Equal("Pexlor_Music_5", Heard);
    }

    [Theory]
    [InlineData(1, "lanterns")]
    [InlineData(10, "Pexlor_Music_10")]
    public void TheChoiceGoesAlongToTheBoardAlsoAfterARestart(int track, string clip)
    {
        using var game = TestGame.Showing("home");
        Own(10);
        game.OpenMusic();
        game.Press(track, "img-musicbg");
        game.GoBack();
        Assert.Equal("morning", Heard);
        BoardSamples.Open(new(BoardSamples.Picture, 24), locked: 0, loose: 0);
        Assert.Equal(clip, Heard);

        game.Restart();
        game.Host.Run(0.5);
        BoardSamples.Open(new(BoardSamples.Picture, 24), locked: 0, loose: 0);
        Assert.Equal(clip, Heard);
    }

    [Fact]
    public void FromTheBoardsMenuTheMusicIsNeverStartedTwiceAndHasItsOwnSwitch()
    {
        using var game = TestGame.Showing("board-menu");
        Own(3);
        var before = Heard;
        Sound.ForgetPlayed();
        game.Tap("Tiles/MusicPlayer");
        Assert.Equal((nameof(ShopScreenMusic), before), (TestGame.Top, Heard));
        game.Press(3, "img-musicbg");
        game.GoBack();
        Assert.Equal((GamePlay.ScreenName, "Pexlor_Music_3"), (TestGame.Top, Heard));
        Assert.Equal(["Pexlor_Music_3"], MusicStarted);

        game.Tap("Tools/Buttons/Menu", "Rows/Music/Switch");
        Assert.Null(Heard);
    }

    [Fact]
    public void AMatchListsOnlyWhatNeedsNoDownloadAndMayEndUnderTheList()
    {
        using var game = TestGame.Showing("match-menu");
        Own(15);
        game.Tap("Tiles/MusicPlayer");
        Assert.Equal([15, 0, 1, 2], Row(0).Parent!.AllBelow<TrackRow>().Select(row => row.Track.Id));

        GamePlayContoller.Instance!.GameCompleteWhenOtherPlayerLeft();
        game.Host.Run(20);
        Assert.Null(StackManager.Instance.Find(nameof(ShopScreenMusic)));
        Assert.Equal("morning", Heard);
    }

    [Fact]
    public void EachTrackCountsOnceForTheAwardUntilAllThatAreListedHaveBeenHeard()
    {
        using var game = new TestGame();
        Profile.UpdateAchievementsProgress(AchievementId.TracksPlayed);
        Profile.UpdateAchievementsData(AchievementId.TracksPlayed);
        var before = Goal(AchievementId.TracksPlayed).Tier.currentScore;
        int[] selections = [0, 0, 1, 0, 2, 0, 0];
        var counts = selections.Select(track =>
        {
            MusicLibrary.RecordSelection(Tracks[track], listed: 3);
            return (int)(Goal(AchievementId.TracksPlayed).Tier.currentScore - before);
        });
        Assert.Equal([1, 1, 2, 2, 3, 4, 5], counts.ToList());
    }
}
