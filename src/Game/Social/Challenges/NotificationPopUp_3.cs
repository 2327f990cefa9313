/*
 * Offers a friend's challenge: playing closes the notice first, then clears the stage and sends
 * the challenge, if one is possible.
 */
namespace Pexlor;

/// <summary>A friend has come online, and can be challenged.</summary>
public sealed class NotificationPopUp_3() : ChallengeNotice(lifetime: 10)
{
    protected override string StatusId => "txt_upForAMatch";

    protected override void ShowName(Text label) => label.SetId("txtIsOnline", ("###", Friend.ShownName));

    private void OnPlayNowButtonPressed()
    {
        OnComplete();
        if (FriendChallenge.IsPossible(Friend))
        {
            // Kept in a local, so the later callback does not read Friend again.
            var friend = Friend;
            FriendChallenge.ClearTheStage(then: () => FriendChallenge.Chellange(friend));
        }
    }
}
