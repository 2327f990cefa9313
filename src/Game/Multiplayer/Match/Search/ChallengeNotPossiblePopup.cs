namespace Pexlor;

/// <summary>Tells that a friend cannot be challenged.</summary>
public sealed class ChallengeNotPossiblePopup : Component
{
    [Child("MainContent/Card/Name")] private Text playerName = null!;
    [Child("MainContent/Card/Message")] private Text description = null!;

    /// <summary>The friend's name.</summary>
    public string pname { get; set; } = "";

    protected override void Enable()
    {
        playerName.Value = pname;
        description.SetId("txt_challengenotpossibleDesc", ("###", pname));
    }
}
