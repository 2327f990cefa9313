namespace Pexlor.BackEnd;

/// <summary>Why a request came to nothing.</summary>
public sealed class BackEndException(Failure failure, string message) : Exception(message)
{
    /// <summary>How the message begins when the device's clock is so far ahead that fresh keys seem to have run out.</summary>
    public const string ExpiredCredentials = "The retrieved credentials have already expired: Now";

    public Failure Failure { get; } = failure;

    public bool IsClockWrong => Message.Contains(ExpiredCredentials, StringComparison.Ordinal);

    internal static BackEndException Refusal(string message) => new(Failure.Refused, message);
}
