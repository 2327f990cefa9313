namespace Pexlor.BackEnd;

public enum Failure
{
    /// <summary>There is no such object.</summary>
    Missing,

    /// <summary>The answer was no; nothing has changed.</summary>
    Refused,

    /// <summary>No answer came. A write may or may not have been made.</summary>
    Unreachable,
}
