/*
 * Lists the waiting requests, first those already held and then each newly announced list, with a
 * notice in their place when there are none.
 */
namespace Pexlor;

/// <summary>The gifts that wait to be accepted, and the wishes that wait for one.</summary>
public sealed class FacebookInbox : Component
{
    [Child("List/Viewport/Content")] private Node MessagesPanel = null!;
    [Child("Empty")] private Node NoMessagePanel = null!;

    protected override void Enable()
    {
        FacebookManager.OnApprequestListReceived += CreateMessageContainer;
        CreateMessageContainer(FacebookManager.Instance.lstAppRequestsData);
        // Comes after subscribing, because it may announce at once, when offline or with a
        // question already under way.
        FacebookManager.Instance.GetAppRequestData();
    }

    protected override void Disable() => FacebookManager.OnApprequestListReceived -= CreateMessageContainer;

    private void CreateMessageContainer(IReadOnlyList<AppRequestsData> requests)
    {
        RowList.Show<AppRequestsData, InboxRow>(MessagesPanel, "Social/InboxRow", requests, request => $"Message_{request.request_id}", (row, request) => row.Show(request));
        NoMessagePanel.ActiveSelf = requests.Count == 0;
    }
}
