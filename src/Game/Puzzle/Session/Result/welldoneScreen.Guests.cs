namespace Pexlor;

// The places that other parts of the game may take on the result: a chest that was won, a tournament's rank.
public sealed partial class welldoneScreen
{
    private const float CrowdedScale = 0.8f;

    [Child("CoinPanel")] private Node rewardRow = null!;
    [Child("Side")] private Node sideColumn = null!;
    [Child("Answers/btn_collect")] private Node btn_collect = null!;

    /// <summary>A result has opened and is about to come in: the moment to add to it.</summary>
    public static event Action<welldoneScreen, FinishedPuzzle>? OnOpened;

    /// <summary>Everything has come in, or the player has skipped ahead; the coins begin to fly.</summary>
    public event Action? OnEntered;

    public Node ContinueButton => btn_collect;

    /// <summary>Adds a card beside the coins, and comes in with them. The cards share the row's width.</summary>
    public Node? AddReward(string template) => Template.Spawn(template, rewardRow);

    /// <summary>Adds a round button beside the picture, for which the others draw together.</summary>
    public Node? AddSideButton(string template)
    {
        sideColumn.Scale = new Vector2(CrowdedScale);
        return Template.Spawn(template, sideColumn);
    }
}
