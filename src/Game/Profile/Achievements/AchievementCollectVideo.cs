namespace Pexlor;

/// <summary>Shows the reward of a tier that was just collected and paid.</summary>
public sealed class AchievementCollectVideo : Component
{
    private const float FlightDelay = 0.45f;

    /// <summary>Raised when the popup goes, however it was closed.</summary>
    public event Action? Closed;

    public Achievements Achievement { get; set; } = UserProfile.Instance.achDetails[0];

    public Ach_Target Tier { get => field ?? Achievement.Tier; set; }

    public EmblemView Emblem { get; set; } = null!;

    public Text Name { get; set; } = null!;

    public PayoutView Rewards { get; set; } = null!;

    protected override void Start()
    {
        Emblem.Show(Achievement.Id);
        Name.SetId(Achievement.title);
        Rewards.Show(Tier.Payout);
        Rewards.Fly(Tier.Payout, Node, FlightDelay);
        Sound.Play("reward");
    }

    protected override void Disable() => Closed?.Invoke();
}
