namespace Pexlor;

/// <summary>Beside a text: counts down the chest of a slot.</summary>
public sealed class ChestBoxTimer : Component
{
    public event Action<ChestBox>? OnTick;

    public int slotId { get; set; }

    protected override void Enable()
    {
        InvokeRepeating(nameof(UnlockTimer), 0, 1);
        UnlockTimer();
    }

    protected override void Disable() => CancelInvoke(nameof(UnlockTimer));

    private void UnlockTimer()
    {
        var chest = ChestBoxController.Instance.allChestBoxes[slotId];
        Node.Get<Text>()!.Value = CountdownText.Of(chest.remainingTime);
        Runtime.Raise(OnTick, chest, this);
    }
}
