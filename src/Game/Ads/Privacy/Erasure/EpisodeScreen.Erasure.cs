namespace Pexlor;

public sealed partial class EpisodeScreen
{
    private const double ErasureNoticeDelay = 0.5;

    /// <summary>Puts up the notice of a pending erasure, or takes it down when that was cancelled elsewhere.</summary>
    public void CheckForDelete() => Invoke(FollowErasure, ErasureNoticeDelay);

    private void FollowErasure()
    {
        var stack = StackManager.Instance;
        var isPending = GDPRController.Instance.IsDeleteRequestInProcess();
        if (stack.Find(PersonalizeDeleteNotice.ScreenName) is not { } notice)
        {
            if (isPending)
            {
                stack.SpawnUIScreen(PersonalizeDeleteNotice.ScreenName);
            }
        }
        else if (Erasure.End is null)
        {
            stack.Close(notice);
        }
    }
}
