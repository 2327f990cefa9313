namespace Pexlor;

/// <summary>Keeps the text on its object showing how many of a power the player has.</summary>
public sealed class TextStatusUpdater : Component
{
    public GameRewardType curruntDataType = GameRewardType.HintPower;

    [Child(".")] private Text curruntText = null!;

    protected override void Enable()
    {
        UserProfile.OnGameDataUpdatedEvent += Show;
        Show(curruntDataType, UserProfile.Instance.GetPowerCount(curruntDataType));
    }

    protected override void Disable() => UserProfile.OnGameDataUpdatedEvent -= Show;

    private void Show(GameRewardType kind, int count)
    {
        if (kind == curruntDataType)
        {
            curruntText.Value = $"{count}";
        }
    }
}
