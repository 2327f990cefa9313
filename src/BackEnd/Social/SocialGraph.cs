using System.Security.Cryptography;
using System.Text;

namespace Pexlor.BackEnd;

/// <summary>
/// Accounts, friendships and app requests, as rows. An account exists once a profile carries its id. Each player writes only their own half of a
/// friendship: one half is an invitation, two make friends. A refusal names the invitation, so that a later one is heard again.
/// A request lies under the recipient's player id, who alone can remove it.
/// </summary>
/// <param name="backEnd">Where the rows are.</param>
/// <param name="playerId">The key of this player's rows.</param>
/// <param name="accountId">The account that this player is signed in with.</param>
public sealed class SocialGraph(IBackEnd backEnd, string playerId, string accountId)
{
    public const string Account = "FacebookId";

    /// <summary>What a guest's row has in place of an account.</summary>
    public const string NoAccount = "1";

    /// <summary>In a profile's row, shows that its player knows the code of the account that the row names.</summary>
    public const string Proof = "AccountProof";

    private const string Player = "UniqueId";
    private const string OtherPlayer = "OtherUniqueId";
    private const string From = "FromId";
    private const string To = "ToId";
    private const string Agrees = "Agrees";
    private const string Invitation = "Invitation";
    private const string Refused = "Refused";
    private const int MostPeople = 100;

    /// <summary>What a friend gets to see of a profile.</summary>
    private static readonly string[] PublicAttributes =
    [
        Player, "TimeModeWins", "PieceModeWins", "TotalPlayedTime", "MatchPlayed", "UserRank", "WinStrike", "FourPlayerWinStrike", "WinningCoins", Account,
        "PushNotificationId", "UserNickName", "UserName", "AvtarId", "CoinBalance", "CountryCode", "LastOpenTime", "LastPlayedDate", "Version", "Platform",
        "IsVIPUser", "VIPAvtarId",
    ];

    /// <summary>The public part of every profile that carries an account's id, the furthest first. An invitation may claim to come from a guest, of whom there are thousands.</summary>
    public static async Task<List<Row>> ProfilesOf(IBackEnd backEnd, string accountId)
    {
        if (accountId == NoAccount)
        {
            return [];
        }

        var rows = await backEnd.QueryAll(new(Tables.UserProfile, new RowCondition(Account, accountId))
        {
            Index = $"{Account}-index",
            Descending = true,
            Only = [.. PublicAttributes, "TicketBalance", Proof],
        });
        return [.. rows.OrderByDescending(row => (row.Int("UserRank"), row.Int("CoinBalance"), row.Int("TicketBalance"), row.Int("WinningCoins")))];
    }

    /// <summary>Whether any profile carries an account's id. Strangers can name it in as many as they like.</summary>
    public static async Task<bool> Exists(IBackEnd backEnd, string accountId) =>
        accountId != NoAccount && (await backEnd.Query(new(Tables.UserProfile, new RowCondition(Account, accountId)) { Index = $"{Account}-index", Limit = 1, Only = [Player] })).Rows.Count > 0;

    /// <summary>
    /// Those of an account's profiles that are its own: anybody can read its id, and a changed game could name it in a row that is not.
    /// Where no row is proven, as before there were proofs, all of them count.
    /// </summary>
    /// <param name="backEnd">Where the rows are.</param>
    /// <param name="accountId">The account.</param>
    /// <param name="code">Its secret.</param>
    /// <param name="ownId">The player whose row needs no proof, as this computer has been writing it.</param>
    public static async Task<List<Row>> OwnProfilesOf(IBackEnd backEnd, string accountId, byte[] code, string ownId = "")
    {
        var rows = await ProfilesOf(backEnd, accountId);
        return rows.Exists(IsProven) ? rows.FindAll(row => IsProven(row) || row.Text(Player) == ownId) : rows;

        bool IsProven(Row row) => row.Text(Proof) == ProofOf(code, row.Text(Player));
    }

    public static string ProofOf(byte[] code, string playerId) => Convert.ToHexStringLower(HMACSHA256.HashData(code, Encoding.UTF8.GetBytes($"row of {playerId}")));

    /// <summary>The profiles of the friends, and of those whose invitation waits for an answer.</summary>
    public async Task<(List<Row> Friends, List<Row> Inviters)> People()
    {
        var (friends, inviters) = await Ties();
        return (await Profiles(friends), await Profiles(inviters));
    }

    /// <summary>Invites somebody, or answers their invitation. False when there is no such account.</summary>
    public async Task<bool> SetTie(string otherId, bool agrees)
    {
        Row sense = agrees ? new(Invitation, Guid.CreateVersion7().ToString("N")) : new(Refused, string.Join(' ', await InvitationsOf(otherId)));
        return await RowTo(otherId) is { } other
            && await backEnd.Put(Tables.Friends, sense.With(new() { [Player] = playerId, [OtherPlayer] = other, [From] = accountId, [To] = otherId, [Agrees] = agrees }));
    }

    /// <summary>Whether somebody has agreed to be a friend, so that the player's consent makes them one.</summary>
    public async Task<bool> IsInvitedBy(string otherId) => (await InvitationsOf(otherId)).Any();

    /// <summary>Answers those that were reached.</summary>
    public async Task<List<string>> SendRequests(IEnumerable<string> recipients, string data)
    {
        var reached = await Task.WhenAll(recipients.Select(async id =>
        {
            try
            {
                return await RowTo(id) is { } other && await backEnd.Put(Tables.AppRequests, new()
                {
                    [Player] = other,
                    [OtherPlayer] = playerId,
                    ["RequestId"] = Guid.CreateVersion7().ToString("N"),
                    [From] = accountId,
                    ["Data"] = data,
                }) ? id : null;
            }
            catch (BackEndException)
            {
                // The others may have got theirs, and must be counted.
                return null;
            }
        }));
        return [.. reached.OfType<string>()];
    }

    /// <summary>What friends have sent, oldest first. What strangers have put there is passed over.</summary>
    public async Task<List<AppRequest>> Requests()
    {
        var rows = await backEnd.QueryAll(new(Tables.AppRequests, new RowCondition(Player, playerId)));
        if (rows.Count == 0)
        {
            return [];
        }

        var senders = await Profiles((await Ties()).Friends.Intersect(rows.Select(row => row.Text(From))));
        return
        [
            .. rows.Join(
                senders.DistinctBy(sender => sender.Text(Account)),
                row => row.Text(From),
                sender => sender.Text(Account),
                (row, sender) => new AppRequest(row.Text("RequestId"), row.Text(From), sender.Text("UserName"), row.Text("Data"))),
        ];
    }

    /// <summary>Reserves a gift for one of the player's devices, whose name then follows its data. False when it is gone or another's.</summary>
    public async Task<bool> TakeGift(string requestId, string data, string device)
    {
        var (key, taken) = (RequestKey(requestId), new Row("Data", $"{data} {device}"));
        return await backEnd.Update(new(Tables.AppRequests, key) { Set = taken, Expected = new("Data", data), IfPresent = true }) is not null
            || (await backEnd.Get(Tables.AppRequests, key))?.Text("Data") == taken.Text("Data");
    }

    public Task DeleteRequest(string requestId) => backEnd.Delete(Tables.AppRequests, RequestKey(requestId));

    private Row RequestKey(string requestId) => new() { [Player] = playerId, ["RequestId"] = requestId };

    private async Task<(List<string> Friends, List<string> Inviters)> Ties()
    {
        // Under the player's own key, where nobody else can write: anybody could agree in their name elsewhere.
        var own = (await backEnd.QueryAll(new(Tables.Friends, new RowCondition(Player, playerId)))).FindAll(half => half.Text(From) == accountId);
        var invitations = await Invitations();
        var willing = invitations.Select(those => those.Key).Where(id => id != accountId).ToList();
        return (
            willing.FindAll(id => own.Exists(half => half.Text(To) == id && half.Flag(Agrees))),
            willing.FindAll(id => !own.Exists(half => half.Text(To) == id && (half.Flag(Agrees) || !invitations[id].Except(half.Text(Refused).Split(' ')).Any()))));
    }

    /// <summary>By those who have sent them. One from before there were ids has an empty one.</summary>
    private async Task<ILookup<string, string>> Invitations() =>
        (await backEnd.QueryAll(new(Tables.Friends, new RowCondition(To, accountId)) { Index = $"{To}-index" }))
            .Where(half => half.Flag(Agrees)).ToLookup(half => half.Text(From), half => half.Text(Invitation));

    private async Task<IEnumerable<string>> InvitationsOf(string otherId) => (await Invitations())[otherId];

    private async Task<List<Row>> Profiles(IEnumerable<string> accounts) =>
        [.. (await Task.WhenAll(accounts.Take(MostPeople).Select(id => ProfilesOf(backEnd, id)))).SelectMany(rows => rows)];

    private async Task<string?> RowTo(string otherId) => (await ProfilesOf(backEnd, otherId)).FirstOrDefault()?.Text(Player);
}
