namespace Pexlor;

/// <summary>One of the three app requests that the game sends.</summary>
/// <param name="Title">Of its push message.</param>
/// <param name="Words">Follow the sender's first name there.</param>
/// <param name="Data">What the recipient's inbox makes of it.</param>
/// <param name="IsReply">It answers a wish, and does not count against the day.</param>
public sealed record GiftKind(string Title, string Words, string Data, bool IsReply = false)
{
    public static GiftKind Gift { get; } = new("Send Gift!", " Sent You A Gift In Pexlor Puzzles Vrenn!", AppRequestsData.Gift);

    public static GiftKind Wish { get; } = new("Need Gift!", " Ask for a Gift In Pexlor Puzzles Vrenn!", AppRequestsData.Wish);

    public static GiftKind Reply { get; } = new("Send Coins!", " Sent You Coins In Pexlor Puzzles Vrenn!", AppRequestsData.Gift, IsReply: true);

    public bool IsOpenTo(PlayingFriendsData friend) => IsReply || (Data == AppRequestsData.Gift ? friend.CanSendCoins : friend.CanRequestCoins);
}
