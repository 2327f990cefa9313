/*
 * Turns the raw values of a custom event into an array of known kinds, or null when they do not
 * fit. Read picks by event code a list of checks, one for each position, and each check converts
 * its value or refuses it with null. IdentityOf matches on exact types such as int and double, so
 * it has to be given the array from Read and not the raw payload. MyPhotonEvents calls them in
 * that order, and uses the identity to drop replays.
 */
using System.Globalization;
using Pexlor.Rooms;
using static Pexlor.PhotonEvents;

namespace Pexlor;

/// <summary>What each custom event carries, position by position. Listeners get only payloads that have passed here, with each value of exactly its kind.</summary>
public static class EventPayloads
{
    private const int LongestText = 64;
    private const int MostSeats = 4;
    private const int HighestLevel = 4;
    private const int LongestTimer = 3600;

    private static readonly Check View = Whole(RoomObject.IdsPerActor, int.MaxValue);
    private static readonly Check Score = Whole(0, PieceMessage.HighestScore(840));
    private static readonly Check Level = Whole(0, HighestLevel);
    private static readonly Check Count = Whole(int.MinValue, int.MaxValue);
    /// <summary>
    /// NaN fails the range test, and a fraction is refused, not rounded: 2.0 gives the byte 2, 2.5
    /// gives null.
    /// </summary>
    private static readonly Check Seat = value => Number(value) is >= 0 and <= MostSeats and var seat && double.IsInteger(seat) ? (byte)seat : null;
    private static readonly Check Timer = value => Number(value) is >= -LongestTimer and <= LongestTimer and var seconds ? (float)seconds : null;
    /// <summary>
    /// Positive infinity passes the lower bound, hence the extra test for a finite number.
    /// </summary>
    private static readonly Check Time = value => Number(value) is >= 0 and var time && double.IsFinite(time) ? time : null;
    private static readonly Check Id = value => Words(value) is { Length: > 0 } id ? id : null;
    private static readonly Check Name = value => Words(value) is { } name ? Nickname.Clean(name) : null;

    /// <summary>
    /// Static fields are set in the order of the text, so these arrays must stay below the checks
    /// they hold, or they would hold nulls.
    /// </summary>
    private static readonly Check[] Running = [View, Score, Level, Timer, Timer];
    /// <summary>
    /// IdentityOf reads the time at position 0 and the view at position 2. The length, 12, is also
    /// where the profile begins.
    /// </summary>
    private static readonly Check[] StartRecord = [Time, Whole(0, MostSeats), View, Id, Name, Name, Whole(0, MostSeats), Seat, Level, Timer, Timer, Score];
    private static readonly Check[] StartProfile = [Name, Count, Count, Count, Count, Count, Count, Count, Name, Name];

    /// <summary>The value in its proper kind, or null when it cannot be one.</summary>
    private delegate object? Check(object value);

    /// <summary>Null for an unknown code and for a payload of the wrong shape.</summary>
    public static object[]? Read(PhotonEvents code, object[] payload) => code switch
    {
        GAME_START or OnIdle_Master or Master_AI_Controller_Response or NonMaster_AI_Controller_Response or OnMasterAIControllResume or Master_AI_Started
            or CheckMasterClientResponse or MasterClientResponded or MasterGoneInBackground or CheckNetworkResponse or CheckNetworkResponse2 => Exactly(payload, []),
        AI_DATA_Synch => Exactly(payload, Running),
        AI_ScoreSynch => Exactly(payload, [.. Running, Time]),
        NPlayerScoreSynch => Exactly(payload, [View, Score, Time]),
        aiLevelChanged => Exactly(payload, [Id, Name, Level]),
        AIDataInit_test when payload is [byte[] bytes] && MySerializer.GetObjFromBytes(bytes) is [_, ..] list => [list],
        Game_Results when payload.Length is > 0 and <= RoomLimits.Seats => Exactly(payload, [.. payload.Select(_ => Id)]),

        // A computer player whose profile is cut short or damaged still takes part, with what could be read.
        AI_Init_Synch when Exactly([.. payload.Take(StartRecord.Length)], StartRecord) is { } record =>
            [.. record, .. AsFarAsSound(payload.Skip(StartRecord.Length), StartProfile)],
        _ => null,
    };

    /// <summary>What tells a cached event from its own replay; null for events that may come twice.</summary>
    public static (int ViewId, double SentAt, int Score)? IdentityOf(PhotonEvents code, object[] read) => (code, read) switch
    {
        (AI_Init_Synch, [double time, _, int view, ..]) => (view, time, -1),
        (NPlayerScoreSynch or AI_ScoreSynch, [int view, int score, .., double time]) => (view, time, score),
        _ => null,
    };

    /// <summary>
    /// Both lengths count: the first catches surplus values, which Zip would pass over, the second
    /// a value that failed its check.
    /// </summary>
    private static object[]? Exactly(object[] payload, Check[] checks) =>
        payload.Length == checks.Length && AsFarAsSound(payload, checks) is var read && read.Length == checks.Length ? read : null;

    /// <summary>
    /// Stops at the first refused value, so later ones cannot slip into its position: if the second
    /// of three fails, only the first is returned.
    /// </summary>
    private static object[] AsFarAsSound(IEnumerable<object> values, Check[] checks) =>
        [.. checks.Zip(values, (check, value) => check(value)).TakeWhile(value => value is not null).OfType<object>()];

    /// <summary>
    /// Both bounds are included. A double holds every int exactly, so the cast loses nothing.
    /// </summary>
    private static Check Whole(int least, int most) => value => Number(value) is var number && double.IsInteger(number) && number >= least && number <= most ? (int)number : null;

    private static double Number(object value) => value switch
    {
        byte or int or float or double => Convert.ToDouble(value, CultureInfo.InvariantCulture),
        string text => text.TryParseDouble(double.NaN),
        _ => double.NaN,
    };

    /// <summary>
    /// Numbers become text too, so 12 gives "12", while a byte array gives null. Text over the
    /// limit is refused, not cut.
    /// </summary>
    private static string? Words(object value) => (value as IConvertible)?.ToString(CultureInfo.InvariantCulture) is { Length: <= LongestText } text ? text : null;
}
