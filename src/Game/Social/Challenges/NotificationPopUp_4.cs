namespace Pexlor;

/// <summary>The friend has declined.</summary>
public sealed class NotificationPopUp_4() : ChallengeNotice(lifetime: 5)
{
    protected override string StatusId => "txt_challengeDeclined";
}
