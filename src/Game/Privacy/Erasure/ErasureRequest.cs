namespace Pexlor;

/// <summary>A pending erasure, of the present player or of an account that is away.</summary>
/// <param name="Account">None for the present player.</param>
/// <param name="End">When it falls due.</param>
/// <param name="AskedAt">The time of asking, as the player's row has it.</param>
/// <param name="IsAgreedHere">Whether somebody at this computer has agreed. Anyone could have written the request into the row.</param>
internal sealed record ErasureRequest(string? Account, DateTime End, string AskedAt, bool IsAgreedHere)
{
    public const string EndKey = "DataEraseEndDate";
    public const string AskedKey = "DeleteReqCurrentTimeStamp";
    public const string AgreedKey = "DeleteReqAgreedHere";

    private const string StatusKey = "DeleteReqStatus";
    private const string FoundDueKey = "DeleteReqFoundDue";

    public static IEnumerable<ErasureRequest> All => AwayPlayers.All.Append(null).Select(Of).OfType<ErasureRequest>();

    public static ErasureRequest? Of(string? account) => GDPR_Data.TimeOf(Prefs.GetString(KeyOf(EndKey, account))) is { } end
        ? new(account, end, Prefs.GetString(KeyOf(AskedKey, account)), Prefs.GetInt(KeyOf(AgreedKey, account)) == 1)
        : null;

    /// <summary>Stores a request by its end, or without one its cancellation.</summary>
    public static void Note(string? end, string askedAt, bool isAgreedHere, string? account = null)
    {
        using var step = SafeFile.Together();
        Prefs.SetString(KeyOf(AskedKey, account), askedAt);
        Prefs.SetInt(KeyOf(StatusKey, account), end is null ? 0 : 1);
        Prefs.SetInt(KeyOf(AgreedKey, account), isAgreedHere ? 1 : 0);
        Prefs.DeleteKey(KeyOf(FoundDueKey, account));
        if (end is null)
        {
            Prefs.DeleteKey(KeyOf(EndKey, account));
        }
        else
        {
            Prefs.SetString(KeyOf(EndKey, account), end);
        }
    }

    /// <summary>Notes the present player's yes to an erasure that is due, which no later start has to confirm.</summary>
    public static void Confirm(string askedAt)
    {
        using var step = SafeFile.Together();
        Note(Prefs.GetString(EndKey), askedAt, isAgreedHere: true);
        Prefs.SetString(FoundDueKey, GDPR_Data.Stamp(DateTime.UnixEpoch));
    }

    /// <summary>Somebody has said no to an erasure that is due. Should the row not hear of it, the next start asks again.</summary>
    public static void Refuse() => Prefs.DeleteKey(FoundDueKey);

    /// <summary>
    /// The request as a start has to take it that knows only the computer's date. That may be wrong for once, so what was agreed to before the end holds only
    /// when an earlier start has found it due, a whole wait ago. Until then the player is asked.
    /// </summary>
    public ErasureRequest FoundOn(DateTime date)
    {
        var key = KeyOf(FoundDueKey, Account);
        if (End > date)
        {
            Prefs.DeleteKey(key);
            return this;
        }

        if (GDPR_Data.TimeOf(Prefs.GetString(key)) is not { } found || found > date)
        {
            found = date;
            Prefs.SetString(key, GDPR_Data.Stamp(found));
        }

        return this with { IsAgreedHere = IsAgreedHere && found + Erasure.Wait <= date };
    }

    private static string KeyOf(string key, string? account) => account is null ? key : AwayPlayers.KeyOf(key, account);
}
