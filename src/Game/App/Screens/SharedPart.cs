namespace Pexlor;

/// <summary>What a popup shows as well as the screens beneath, as the balances: the stack lets only the uppermost be seen.</summary>
public abstract class SharedPart : GivesWay
{
    /// <summary>The same part on the screen beneath, which is hidden; this one stands in its place.</summary>
    public SharedPart? Covered { get; internal set; }

    internal static SharedPart? On(StackedScreen screen) => screen.Node.AllBelow<SharedPart>().FirstOrDefault(part => part.IsLive);
}
