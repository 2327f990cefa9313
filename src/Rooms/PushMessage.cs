namespace Pexlor.Rooms;

/// <summary>A few words for one user, outside any room. It reaches the lines that this user has open at that moment, and is kept for nobody.</summary>
/// <param name="To">The recipient's user id.</param>
/// <param name="Title">For a person to read.</param>
/// <param name="Body">For a person to read.</param>
/// <param name="Data">For the recipient's game, which checks it.</param>
public sealed record PushMessage(string To, string Title, string Body, string Data)
{
    public const string RelayPath = "/rodizar/pexlorlive/pexlor_api/notification.php";

    /// <summary>Of each of the three texts.</summary>
    public const int LongestText = 1000;

    public bool IsValid => RoomServer.IsUserId(To) && Title.Length <= LongestText && Body.Length <= LongestText && Data.Length <= LongestText;

    /// <summary>The fields of the form that the relay takes, in their order.</summary>
    public KeyValuePair<string, string>[] ToForm() => [new("to", To), new("title", Title), new("body", Body), new("data", Data)];

    public Notice.Push From(string sender) => new(sender, Title, Body, Data);
}
