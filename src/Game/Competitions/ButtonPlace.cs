namespace Pexlor;

/// <summary>
/// The place on the home of a button that is there while its round runs. Rounds are heard of one after the other, and no button may move while the player aims at it:
/// whatever was there last time has its place from the first frame of a start, unseen and deaf until its round is known.
/// </summary>
public sealed class ButtonPlace(Node button)
{
    /// <summary>By then a start has heard of every round, and the next one has followed the last.</summary>
    private const double Patience = 20;

    private readonly string key = $"HomePlace_{button.Name}";
    private double lastSeen = Clock.RealTime;

    public void Show(bool isThere)
    {
        if (isThere)
        {
            Prefs.SetInt(key, 1);
            lastSeen = Clock.RealTime;
        }

        button.ActiveSelf = Prefs.GetInt(key) == 1;
        var group = button.Group();
        (group.Alpha, group.TakesPointer) = (isThere ? 1 : 0, isThere);
    }

    /// <summary>Leaves the place of a button that has not come back to the others. For when the home comes to the front.</summary>
    public void GiveUp()
    {
        if (Clock.RealTime - lastSeen > Patience)
        {
            Prefs.DeleteKey(key);
            button.ActiveSelf = false;
        }
    }
}
