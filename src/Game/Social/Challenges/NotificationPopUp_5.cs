namespace Pexlor;

/// <summary>The friend's game is too old for a challenge.</summary>
public sealed class NotificationPopUp_5() : ChallengeNotice(lifetime: 4)
{
    protected override string StatusId => "txtversionNotMatch";

    protected override void ShowName(Text label) => label.SetId("txtAskVersionUpdate", ("###", Friend.ShownName));
}
