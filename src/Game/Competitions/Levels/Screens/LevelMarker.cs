namespace Pexlor;

/// <summary>One level on a path.</summary>
public sealed class LevelMarker : Component
{
    [Child("Before")] private Image before = null!;
    [Child("After")] private Image after = null!;
    [Child("Disc")] private Node disc = null!;
    [Child("Disc/CurrentYou")] private Node currentYou = null!;
    [Child("Disc/Number")] private Text number = null!;
    [Child("Disc/Gift")] private Node gift = null!;
    [Child("Disc/Won")] private Node won = null!;
    [Child("Disc/Won/right-mark")] private Image mark = null!;
    [Child("Disc/Lost")] private Node lost = null!;
    [Child("Disc/LevelReward")] private Node[] rewards = [];

    public void SetUp(int level, int levels, int inARow)
    {
        Node.Name = $"Level-{level}";
        number.Value = level == levels ? "" : $"{level}";
        gift.ActiveSelf = level == levels;
        mark.Icon = level == levels ? "gift-open" : "check-bold";
        before.Node.ActiveSelf = level % inARow != 1;
        after.Node.ActiveSelf = level % inARow != 0;
    }

    /// <param name="lead">How many levels the player is beyond this one: 0 when it is the last one won.</param>
    public void Show(int lead)
    {
        won.ActiveSelf = lead >= 0;
        currentYou.ActiveSelf = lead == -1;
        before.Color = Theme.Color(lead >= 0 ? "greenLight" : "sandDeep");
        after.Color = Theme.Color(lead > 0 ? "greenLight" : "sandDeep");
    }

    /// <param name="kind">See <see cref="LevelTournament.MarkOf"/>.</param>
    public void SetLevelReward(string? kind)
    {
        Array.ForEach(rewards, reward => reward.ActiveSelf = reward.Name == kind);
        number.Node.ActiveSelf = kind is null;
    }

    public void Cheer()
    {
        disc.Scale = new Vector2(1.7f);
        disc.ScaleTo(1, 0.4f).Eased(Ease.BackOut);
        Effects.Spawn("sparkle", disc);
    }

    public void Flash(float seconds)
    {
        lost.Get<CanvasGroup>()!.Alpha = 1;
        lost.FadeTo(0, 0.3f).After(seconds);
    }
}
