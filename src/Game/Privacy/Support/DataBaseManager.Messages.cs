using System.Runtime.InteropServices;

namespace Pexlor;

// What players write to the makers. Each call ends in one status, also offline.
public sealed partial class DataBaseManager
{
    /// <summary>What has been written and not yet sent, by form.</summary>
    internal Dictionary<string, string> MessageDrafts { get; } = [];

    public void InsertSupportData(string email, string message, string queryType, Action<RequestStatus>? callback)
    {
        var (profile, data) = (UserProfile.Instance, UserProfile.Instance.userData);
        var ticket = new Row
        {
            ["Email"] = DataEncryptor.EncryptBase64(email),
            ["Comment"] = message,
            ["QueryType"] = queryType,
            ["AppVersion"] = profile.AppVersion,
            ["OS"] = RuntimeInformation.OSDescription,
            ["Model"] = $"{RuntimeInformation.OSArchitecture}",
            ["IsPaying"] = "0",
            ["FacebookId"] = DataEncryptor.EncryptBase64(Account.Id),
            ["Coins"] = $"{data.CoinBalance}",
            ["Tickets"] = $"{data.TicketBalance}",
            ["GAID"] = AdvertIdController.AdvertisingId,
            ["IDFA"] = AdvertIdController.AdvertisingId,
        };
        foreach (var (name, value) in ProfileRow.Of(data, "UserName", "PurchasedCoins", "SpentCoins", "FreeCoins", "PurchasedTickets", "SpentTickets", "FreeTickets"))
        {
            ticket[name] = value.Text;
        }

        InsertMessage(Tables.Support, ticket, callback);
    }

    public void InsertFeedbackData(string message, string name, string mail, Action<RequestStatus>? callback) =>
        InsertMessage(Tables.Feedback, new() { ["GameName"] = "Pexlor Puzzle Vrenn", ["Comment"] = message, ["UserName"] = name, ["Mail"] = mail }, callback);

    private void InsertMessage(string table, Row message, Action<RequestStatus>? callback)
    {
        var time = Tables.TimeText(IpAddressManager.Instance.newServerTime);
        message["Platform"] = UserProfile.Instance.PlatForm;
        RequestAsPlayer(
            async (backEnd, id) =>
            {
                // The time is part of the key, so the later messages of one second are told apart by a number behind it.
                var number = 1;
                while (!await backEnd.Put(table, message.With(new() { ["Unique_Id"] = id, ["RegisterDate"] = number == 1 ? time : $"{time} #{number}" }), ifAbsent: true))
                {
                    number++;
                }

                return RequestStatus.Success;
            },
            status => callback?.Invoke(status),
            _ => callback?.Invoke(RequestStatus.Exception));
    }
}
