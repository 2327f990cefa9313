namespace Pexlor;

/// <summary>One track of the music shop.</summary>
/// <param name="Id">Its place in <see cref="All"/>. Profiles and file names hold it, so it never changes.</param>
/// <param name="LenghtInSeconds">The length of its file, to the nearest second.</param>
/// <param name="PurchaseType">"Free", "Coin_" or "Ticket_" with a price, or "Video".</param>
/// <param name="Icon">The sign on its cover.</param>
/// <param name="Tint">The theme's colour for its cover.</param>
/// <param name="IsVip">Listed first, and downloaded without payment.</param>
public sealed record AudioTrackDetails(int Id, int LenghtInSeconds, string PurchaseType, string Icon, string Tint, bool IsVip = false)
{
    public static IReadOnlyList<AudioTrackDetails> All { get; } =
    [
        new(0, 298, "Free", "waves", "blue"),
        new(1, 229, "Free", "lamp", "orange"),
        new(2, 139, "Free", "weather-sunset-up", "green"),
        new(3, 132, "Video", "guitar-acoustic", "pink"),
        new(4, 127, "Coin_100", "weather-pouring", "blue"),
        new(5, 130, "Ticket_4", "music-box", "purple"),
        new(6, 126, "Coin_600", "flower", "green"),
        new(7, 131, "Video", "sail-boat", "blue"),
        new(8, 137, "Ticket_40", "fire", "orange"),
        new(9, 136, "Coin_1500", "palm-tree", "pink"),
        new(10, 128, "Ticket_80", "leaf", "green"),
        new(11, 130, "Coin_4000", "coffee", "purple"),
        new(12, 142, "", "snowflake", "blue", IsVip: true),
        new(13, 128, "", "grass", "green", IsVip: true),
        new(14, 127, "", "anchor", "orange", IsVip: true),
        new(15, 137, "", "weather-sunset", "pink", IsVip: true),
        new(16, 134, "", "star-shooting", "purple", IsVip: true),
    ];

    public string TrackId => $"{Id}";

    /// <summary>The id of its title.</summary>
    public string TrackName => $"txt_trackName{Id}";

    public bool IsBuiltIn => PurchaseType.Contains("Free");

    public string FileName => UIAudioController.TrackFileName(Id);

    public string ClipName => IsBuiltIn ? UIAudioController.BuiltInTracks[Id] : Path.GetFileNameWithoutExtension(FileName);

    public string FilePath => Path.Combine(DataBaseManager.MusicFolder, FileName);

    /// <summary>What it costs in coins or tickets; none for a track that is free, VIP or had for a video.</summary>
    public (Currency Currency, int Amount)? Price => Terms.Contains("Coin") ? (Currency.Coins, Amount) : Terms.Contains("Ticket") ? (Currency.Tickets, Amount) : null;

    public bool IsForVideo => Price is null && Terms.Contains("Video");

    private string Terms => PurchaseType.Contains("Video") && !RewardedAdListener.AreVideosOffered ? "Coin_250" : PurchaseType;

    private int Amount => int.TryParse(Terms.Split('_').ElementAtOrDefault(1), out var amount) ? amount : 0;

    /// <summary>Draws its cover.</summary>
    public void Adorn(Image cover, Image sign) => (cover.Gradient, sign.Icon) = ([Theme.Color($"{Tint}Light"), Theme.Color(Tint)], Icon);

    public static string Time(int seconds) => CountdownText.Of(seconds);
}
