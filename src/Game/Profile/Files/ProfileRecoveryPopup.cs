/*
 * Joins the sentences for the recovery flags set in the profile into one text when it starts, then
 * clears the flags so that they are not told again.
 */
namespace Pexlor;

/// <summary>Tells the player, once, which files were damaged and what became of them.</summary>
public sealed class ProfileRecoveryPopup : Component
{
    /// <summary>
    /// The order here is that of the sentences on screen. Flags combine: Restored with ChestsLost
    /// (1 + 8 = 9) gives two paragraphs.
    /// </summary>
    private static readonly (ProfileRecovery What, string Words)[] Sentences =
    [
        (ProfileRecovery.StartedAfresh, "txt_profileStartedAfresh"),
        (ProfileRecovery.Restored, "txt_profileRestored"),
        (ProfileRecovery.AwardsLost, "txt_profileAwardsLost"),
        (ProfileRecovery.ChestsLost, "txt_profileChestsLost"),
        (ProfileRecovery.MarksLost, "txt_profileMarksLost"),
    ];

    public Text Words { get; set; } = null!;

    protected override void Start()
    {
        var profile = UserProfile.Instance;
        Words.Value = string.Join("\n\n", Sentences.Where(sentence => profile.Recovery.HasFlag(sentence.What)).Select(sentence => LocalizationExtention.GetTextFromID(sentence.Words)));
        // Cleared only after the text is built, since the filter above reads these flags.
        profile.Recovery = ProfileRecovery.None;
    }
}
