namespace Pexlor.BackEnd;

/// <summary>Why a request came to nothing.</summary>
public sealed class BackEndException(Failure failure, string message) : Exception(message)
{
    /// <summary>How the message begins when the device's clock is so far ahead that fresh keys seem to have run out.</summary>
    public const string ExpiredCredentials = "The retrieved credentials have already expired: Now";

    /// <summary>How the message begins when the keys of an id are another's; the id follows.</summary>
    public const string TakenId = "These secrets do not open the rows of player ";

    public Failure Failure { get; } = failure;

    public bool IsClockWrong => Message.Contains(ExpiredCredentials, StringComparison.Ordinal);

    /// <summary>Whether the rows of this player are another's by now.</summary>
    public bool IsTaken(string playerId) => playerId.Length > 0 && Message == TakenId + playerId;

    internal static BackEndException Refusal(string message) => new(Failure.Refused, message);
}
