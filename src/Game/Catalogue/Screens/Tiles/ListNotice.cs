namespace Pexlor;

/// <summary>Stands where a list has nothing to show yet: a spinner while it is on its way, and otherwise why it is not.</summary>
public sealed class ListNotice : Component
{
    [Child("Loading")] private Node Loading = null!;
    [Child("Failed")] private Node failed = null!;

    public void Show(bool isEmpty, bool isComing) => (Loading.ActiveSelf, failed.ActiveSelf) = (isEmpty && isComing, isEmpty && !isComing);
}
