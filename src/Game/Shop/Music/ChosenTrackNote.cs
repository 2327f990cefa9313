namespace Pexlor;

/// <summary>Beside the words on the shop's music shelf: names the track that goes along to the board, once there is one.</summary>
public sealed class ChosenTrackNote : Component
{
    private AudioClip? shown;

    protected override void Update()
    {
        var chosen = UIAudioController.Instance.MusicPlayerSelectedSound;
        if (chosen == shown)
        {
            return;
        }

        shown = chosen;
        var track = AudioTrackDetails.All.FirstOrDefault(track => track.ClipName == chosen?.Name);
        Node.Get<Text>()!.SetId(track is null ? "txt_shopMusicNote" : "txt_trackOnTheBoard", ("###", track is null ? "" : LocalizationExtention.GetTextFromID(track.TrackName)));
    }
}
