namespace Pexlor.Tests;

/// <summary>Short ways around the music screen.</summary>
internal static class MusicRig
{
    public static IReadOnlyList<AudioTrackDetails> Tracks => AudioTrackDetails.All;

    /// <summary>The name of the music that is heard, if any.</summary>
    public static string? Heard => UIAudioController.Instance.BGAudioSource is { IsPlaying: true } source ? source.clip!.Name : null;

    public static Node Row(int track) => Scene.Find($"AudioClip_{track}")!;

    public static string TimeOf(int track) => Row(track).Find("txt-MusicInfo")!.Get<Text>()!.Value;

    /// <summary>The one button that a row shows.</summary>
    public static string Offer(int track) =>
        Row(track).Children.Single(child => child.ActiveSelf && (child.Get<Button>() is not null || child.Name == "DownloadingProgress")).Name;

    public static byte[] PackagedFile(int track) => Packaged.ReadBytes($"Music/{Tracks[track].FileName}")!;

    public static void Own(int track, byte[]? file = null)
    {
        MusicLibrary.Unlock(Tracks[track]);
        SafeFile.Write(Tracks[track].FilePath, file ?? PackagedFile(track), keepBackup: false);
        SafeFile.Flush();
    }

    public static void OpenMusic(this TestGame game)
    {
        StackManager.Instance.SpawnUIScreen(nameof(ShopScreenMusic));
        game.Host.Run(0.6);
    }

    public static void Press(this TestGame game, int track, string button)
    {
        Row(track).GetAbove<ScrollView>()!.Reveal(Row(track), glide: false);
        game.Host.Step();
        game.Tap(Row(track).Child(button)!);
    }

    /// <summary>Lets music play, in frames far longer than a game's.</summary>
    public static void Listen(this TestGame game, double seconds)
    {
        for (var left = seconds; left > 0; left -= 0.25)
        {
            game.Host.Step(Math.Min(left, 0.25));
        }
    }
}
