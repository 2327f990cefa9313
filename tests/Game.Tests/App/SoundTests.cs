using System.Text.RegularExpressions;

namespace Pexlor.Tests;

public sealed partial class SoundTests : IDisposable
{
    private readonly TestGame game = new();

    public SoundTests()
    {
        Audio.DisableBGSoundForUI();
        Sound.ForgetPlayed();
    }

    private static UIAudioController Audio => UIAudioController.Instance;

    private static string Heard => string.Join(' ', Sound.Played.Select(sound => sound.Name));

    public void Dispose() => game.Dispose();

    [Fact]
    public void EverySoundThatTheCodeNamesCanBeRead()
    {
        var named = SourceTree.Matches("*.cs", SoundInCode());

        Assert.NotEmpty(named);
        Assert.DoesNotContain(named, sound => !AudioClip.Named(sound.Name).IsReadable);
    }

    [Fact]
    public void TheSoundSwitchGatesEveryEffectEvenAWaitingOneAndOutlastsARestart()
    {
        Audio.OnPlayAudioOneShot(AudioClip.Named("coin"), 1);
        Audio.OnPlayAudioOneShot(AudioClip.Named("star"), 2);
        game.Host.Run(1.5);
        AudioManager.ToggleSoundStatus();
        Audio.OnButtonTap();
        Sound.Play("hint");
        game.Host.Run(1);
        Assert.Equal("coin", Heard);
        Assert.Equal(1, Prefs.GetInt("isSoundEnabled", 0));

        game.Restart();
        Assert.Equal((false, true, false), (AudioManager.SoundStatus, AudioManager.MusicStatus, AudioManager.VibrateStatus));
    }

    [Fact]
    public void MusicIsHandedOverAndAStartOutlivesTheFadeBeforeIt()
    {
        Audio.EnableBGSoundForUI();
        Audio.EnableBGSoundForGamePlay();
        Assert.Equal("morning", Heard);

        Audio.DisableBGSoundForUI();
        Audio.EnableBGSoundForGamePlay();
        Assert.Equal(0.3f, Audio.BGAudioSource.Volume, 0.001f);
        Audio.FadeOutBGSoundForUI();
        game.Host.Run(1);
        Audio.EnableBGSoundForUI();
        game.Host.Run(3);
        Assert.Equal("morning still-water morning", Heard);
        Assert.Equal((true, 1), (Audio.BGAudioSource.IsPlaying, Audio.BGAudioSource.Volume));

        Audio.FadeOutBGSoundForUI();
        game.Host.Run(2.6);
        AudioManager.SetMusicStatus(false);
        Audio.EnableBGSoundForGamePlay();
        Assert.False(Audio.BGAudioSource.IsPlaying);
    }

    [Fact]
    public void DuringALongPuzzleTheBoardsPiecesTakeTurns()
    {
        Audio.EnableBGSoundForGamePlay();

        // The change is over when the old piece would begin again: its first note would be a wrong one in the new piece.
        game.Listen(AudioClip.Named("still-water").Seconds - 0.5);
        Assert.Equal("still-water lanterns", Heard);

        game.Listen(3300);
        Assert.Equal(string.Join(' ', Enumerable.Repeat("still-water lanterns", 7)), Heard);
        Assert.Equal(1, Audio.BGAudioSource.Volume);
    }

    [Theory]
    [InlineData(true, "Pexlor_Music_0")]
    [InlineData(false, "still-water")]
    public void TheChosenTrackPlaysOnTheBoardUnlessItIsDamaged(bool whole, string expected)
    {
        game.Restart(prepare: () =>
        {
            SafeFile.Write("MusicTracks/Pexlor_Music_0.ogg", whole ? Packaged.ReadBytes("Music/lanterns")! : [1, 2, 3]);
            SafeFile.Flush();
        });
        game.Host.Run(0.1);
        Audio.DisableBGSoundForUI();
        Audio.EnableBGSoundForGamePlay();

        Assert.Equal(expected, Sound.Played[^1].Name);
    }

    [Fact]
    public void JoinsInARowClimbWithoutTurningShrillAndStartAgainAfterAPause()
    {
        var scale = new JoinScale();
        var pitches = Enumerable.Range(0, 40).Select(second => scale.NextPitch(second)).ToList();

        Assert.Equal([0, 2, 4, 7, 9, 12], pitches[..6].Select(pitch => (int)Math.Round(12 * Math.Log2(pitch))));
        Assert.InRange(pitches.Max(), 2, 2.3);
        Assert.Equal(1, scale.NextPitch(60));
    }

    [GeneratedRegex("""(?:Sound\.Play|AudioClip\.Named)\("(?<name>[^"]+)"[,)]""")]
    private static partial Regex SoundInCode();
}
