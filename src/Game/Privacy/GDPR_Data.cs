using System.Globalization;

namespace Pexlor;

/// <summary>The player's privacy record, and the only source of the row's seven consent attributes. Times are Unix seconds as text, or "NULL".</summary>
public sealed class GDPR_Data
{
    public const string Unset = "NULL";

    public bool ConsentReceived;
    public string ConsentTimeStamp = Unset;
    public string PrivacyPolicyVersion = Unset;
    public bool GDPR_user;
    public bool RDP_User;
    public bool ads_personalized_status = true;
    public bool ads_personalized_modified;
    public string ads_personalized_timeStamp = Unset;

    /// <summary>When a requested erasure falls due.</summary>
    public string DeleteReqTime = Unset;

    public bool DeleteReqStatus;

    /// <summary>When an erasure was last requested or cancelled.</summary>
    public string DeleteReqCurretTimeStamp = Unset;

    public Row ChoiceRow => new()
    {
        [nameof(ads_personalized_modified)] = ads_personalized_modified,
        [nameof(ads_personalized_status)] = ads_personalized_status,
        [nameof(ads_personalized_timeStamp)] = ads_personalized_timeStamp,
    };

    public static Row ErasureRow(bool isPending, string end, string askedAt) =>
        new() { ["delete_request_status"] = isPending, ["delete_request_timestamp"] = end, ["delete_request_current_timestamp"] = askedAt };

    public static string Stamp(DateTime utc) => ((long)(utc - DateTime.UnixEpoch).TotalSeconds).ToString(CultureInfo.InvariantCulture);

    /// <summary>None for a text that is no time.</summary>
    public static DateTime? TimeOf(string? stamp) =>
        long.TryParse(stamp, CultureInfo.InvariantCulture, out var seconds) && seconds is >= 0 and < 250_000_000_000 ? DateTime.UnixEpoch.AddSeconds(seconds) : null;

    /// <summary>Any time is later than none.</summary>
    public static bool IsLater(string? stamp, string? than) => TimeOf(stamp) > (TimeOf(than) ?? DateTime.MinValue);

    /// <summary>A stamp for a change that must count as later than the one before, even within its second or on a slower clock.</summary>
    public static string StampAfter(string previous, DateTime now) => Stamp(TimeOf(previous)?.AddSeconds(1) is { } earliest && earliest > now ? earliest : now);
}
