/*
 * Shows one track and passes presses on to the shop screen or its player. Wake fills in what stays
 * fixed, Refresh sets everything that depends on the track's state or on the player, and Update
 * keeps the time current. Track and Shop must be set before Wake runs.
 */
namespace Pexlor;

/// <summary>One track of the music screen: its cover, title and time, and the one button that fits its state.</summary>
public sealed class TrackRow : Component
{
    [Child("txt-MusicName")] private Text title = null!;
    [Child("txt-MusicInfo")] private Text time = null!;
    [Child("Playing")] private Image cover = null!;
    [Child("Playing/Idle")] private Image idle = null!;
    [Child("Playing/loading")] private Node loading = null!;
    [Child("Playing/music_beats")] private Node beats = null!;
    [Child("Vip")] private Node vip = null!;
    [Child("Selected")] private Node selected = null!;
    [Child("img-musicbg")] private Node play = null!;
    [Child("img-musicbg/Icon")] private Image playIcon = null!;
    [Child("img-musicbg/Name/Label")] private Text playName = null!;
    [Child("Btn-GetIt")] private Node video = null!;
    [Child("Btn-Coins")] private Node coins = null!;
    [Child("Btn-Coins/Label")] private Text coinPrice = null!;
    [Child("Btn-Tickets")] private Node tickets = null!;
    [Child("Btn-Tickets/Label")] private Text ticketPrice = null!;
    [Child("Btn-Download")] private Node download = null!;
    [Child("DownloadingProgress")] private Node progress = null!;

    /// <summary>
    /// No time shown is negative, so -1 makes the first Update write the label.
    /// </summary>
    private int shownSeconds = -1;

    public AudioTrackDetails Track { get; set; } = null!;

    public ShopScreenMusic Shop { get; set; } = null!;

    private MusicPlayer Player => Shop.Player;

    private bool IsPlaying => Player.IsPlaying && Player.playingAudioClip == Track;

    /// <summary>A track counts as chosen from the click on, while the one before it is still heard.</summary>
    private bool IsChosen => Player.Loading is { } next ? next == Track : IsPlaying;

    public void Refresh()
    {
        var state = MusicLibrary.StateOf(Track);
        // The price is null unless the track is for sale, which hides both price buttons in the
        // other states.
        var price = state == TrackState.ForSale ? Track.Price : null;
        video.ActiveSelf = state == TrackState.ForSale && Track.IsForVideo;
        coins.ActiveSelf = price?.Currency == Currency.Coins;
        tickets.ActiveSelf = price?.Currency == Currency.Tickets;
        (coins.ActiveSelf ? coinPrice : ticketPrice).SetFigures($"{price?.Amount ?? 0:N0}");
        download.ActiveSelf = state == TrackState.Unlocked;
        progress.ActiveSelf = state == TrackState.Downloading;
        play.ActiveSelf = state == TrackState.Local;

        // Nothing on the row itself answers a click before its track can be heard.
        Node.Get<Button>()!.Enabled = state == TrackState.Local;

        selected.ActiveSelf = IsChosen;
        idle.Node.ActiveSelf = !IsChosen;
        loading.ActiveSelf = Player.Loading == Track;
        // A track being loaded is already chosen but not yet heard, so it shows the loading sign
        // instead of the beats.
        beats.ActiveSelf = IsChosen && !loading.ActiveSelf;
        (playIcon.Icon, playName.Id) = IsChosen ? ("pause", "txt_pause") : ("play", "txt_listen");
        // Called directly so that the time changes together with the rest of the row.
        Update();
    }

    protected override void Wake()
    {
        title.SetId(Track.TrackName);
        Track.Adorn(cover, idle);
        vip.ActiveSelf = Track.IsVip;
        Refresh();
    }

    protected override void Update()
    {
        // The playing track counts down and the others show their full length. SecondsLeft is
        // rounded up to whole seconds, so the label is rewritten only when the figure changes.
        var seconds = IsPlaying ? Player.SecondsLeft : Track.LenghtInSeconds;
        if (seconds != shownSeconds)
        {
            shownSeconds = seconds;
            time.Value = AudioTrackDetails.Time(seconds);
        }
    }

    private void OnRowPressed()
    {
        // A press on the chosen row does nothing; pausing is left to the play button. The state is
        // asked anew, as it may have changed since the last refresh.
        if (!IsChosen && MusicLibrary.IsLocal(Track))
        {
            Player.Select(Track);
        }
    }

    private void OnPlayPressed()
    {
        if (IsChosen)
        {
            // This also works while the track is loading: Pause raises the player's request
            // number, so the clip that arrives later is ignored.
            Player.Pause();
        }
        else
        {
            Player.Select(Track);
        }
    }

    private void OnBuyPressed() => Shop.Buy(Track);

    private void OnVideoPressed() => Shop.WatchVideoButtonClicked(Track);

    private void OnDownloadPressed() => Shop.Download(Track);
}
