namespace Pexlor;

/// <summary>The friend has accepted; the match follows by itself.</summary>
public sealed class NotificationPopUp_2() : ChallengeNotice(lifetime: 5)
{
    protected override string StatusId => "txtChallengAccepted";
}
