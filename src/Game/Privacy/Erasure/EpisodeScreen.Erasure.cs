namespace Pexlor;

public sealed partial class EpisodeScreen
{
    private const double ErasureNoticeDelay = 0.5;

    /// <summary>Puts up the notice of a pending erasure, or the question once it is due; takes both down when it was cancelled elsewhere.</summary>
    public void CheckForDelete() => Invoke(FollowErasure, ErasureNoticeDelay);

    private void FollowErasure()
    {
        if (!GDPRController.Instance.IsDeleteRequestInProcess() && Erasure.End is not null)
        {
            // The game begins anew.
            return;
        }

        var stack = StackManager.Instance;
        var due = Erasure.End is null ? null : GDPRController.IsErasureDue ? PersonalizeEraseHere.ScreenName : PersonalizeDeleteNotice.ScreenName;

        // The page with the day makes way for the notice. Below it, it would outlast a cancellation.
        string[] notices = [PersonalizeEraseHere.ScreenName, PersonalizeDeleteNotice.ScreenName, PersonalizeDataDeleteInfo.ScreenName];
        foreach (var notice in notices.Where(name => name != due).Select(stack.Find).OfType<Node>())
        {
            stack.Close(notice);
        }

        if (due is not null && stack.Find(due) is null)
        {
            stack.SpawnUIScreen(due);
        }
    }
}
