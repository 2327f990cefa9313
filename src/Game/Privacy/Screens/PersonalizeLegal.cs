namespace Pexlor;

/// <summary>The way to the policy, the terms and the erasure.</summary>
public sealed class PersonalizeLegal : Component
{
    private void DataRequest()
    {
        StackManager.Instance.Close(Node);
        StackManager.Instance.SpawnUIScreen(Erasure.End is null ? PersonalizeDataDeleteRequest.ScreenName : PersonalizeDataDeleteInfo.ScreenName);
    }
}
