namespace Pexlor;

/// <summary>One sentence about a match that has ended otherwise than by its last piece.</summary>
public sealed class MatchNotice : Component
{
    [Child("MainContent/Card/Title")] private Node title = null!;
    [Child("MainContent/Card/Message")] private Text message = null!;

    public static void Open(string titleId, string messageId) => StackManager.Instance.SpawnUIScreen<MatchNotice>(nameof(MatchNotice), notice =>
    {
        notice.title.GetBelow<Text>()!.Id = titleId;
        notice.message.Id = messageId;
    });
}
