/*
 * Shows the profile's count on Enable and then follows its update event until Disable; the event
 * is static, so without that unsubscription it would go on calling a disabled badge.
 */
namespace Pexlor;

/// <summary>The badge on the hint button: how many hints are left, or a plus when there are none.</summary>
public sealed class PowerUIHandler : Component
{
    [Child("PowerCounter")] private Node PowerCounter = null!;
    [Child("PowerCounter/Label")] private Text label = null!;
    [Child("PowerPlusPurchase")] private Node PowerPlusPurchase = null!;

    protected override void Enable()
    {
        UserProfile.OnGameDataUpdatedEvent += PowerCounterDisplayUpdate;
        Show(UserProfile.Instance.GetPowerCount());
    }

    protected override void Disable() => UserProfile.OnGameDataUpdatedEvent -= PowerCounterDisplayUpdate;

    private void PowerCounterDisplayUpdate(GameRewardType dataType, int count)
    {
        if (dataType != GameRewardType.HintPower)
        {
            return;
        }

        // PowerCounter still shows the previous state here, so Show has to come afterwards: going
        // from 0 to 3 sparkles, going from 3 to 5 does not.
        if (count > 0 && !PowerCounter.ActiveSelf)
        {
            Effects.Spawn("sparkle", Node);
            Sound.Play("purchase");
        }

        Show(count);
    }

    private void Show(int count)
    {
        PowerCounter.ActiveSelf = count > 0;
        PowerPlusPurchase.ActiveSelf = count < 1;
        // 99 is the last exact figure; 100 already reads 99+.
        label.Value = count > 99 ? "99+" : $"{count}";
    }
}
