namespace Pexlor;

/// <summary>A gift that a friend has sent, or their wish for one.</summary>
public sealed record AppRequestsData(string request_id, string sender_uid, string data, string senderName)
{
    public const string Gift = "send_coins";
    public const string Wish = "ask_coins";
    public const int GiftCoins = 50;
}
