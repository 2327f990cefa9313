namespace Pexlor.Tests;

/// <summary>A profile on its own folder, which a test can stop, tamper with and start again.</summary>
internal sealed class ProfileRig : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("pexlor-profile-").FullName;

    public ProfileRig(DateTime? utcNow = null) => Start(utcNow);

    public HeadlessHost Host { get; private set; } = null!;

    public UserProfile Profile => UserProfile.Instance;

    public Payout Stock => new(UserProfile.CoinBalance, UserProfile.TicketBalance, Profile.GetPowerCount());

    public Achievements this[AchievementId id] => Profile.FindAchievement(id)!;

    /// <summary>Runs an action again and again on a new profile, killing the process one disk step later each time.</summary>
    public static void KillAtEveryStep(Action<ProfileRig> prepare, Action<ProfileRig> act, Action<ProfileRig> afterRestart)
    {
        for (var steps = 0; ; steps++)
        {
            using var rig = new ProfileRig();
            prepare(rig);
            var kill = DiskFault.KillAfter(steps);
            using (kill)
            {
                act(rig);
            }

            rig.Restart();
            afterRestart(rig);
            if (!kill.Struck)
            {
                Assert.True(steps > 0);
                return;
            }
        }
    }

    /// <summary>Quits, hands the persistent folder to <paramref name="meanwhile"/>, and starts again.</summary>
    public void Restart(Action<string>? meanwhile = null, DateTime? utcNow = null)
    {
        var now = utcNow ?? Clock.UtcNow;
        var folder = Folders.Persistent;
        Host.Dispose();
        meanwhile?.Invoke(folder);
        Start(now);
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(data, recursive: true);
    }

    private void Start(DateTime? utcNow)
    {
        var options = new HeadlessOptions { Data = data };
        Host = new HeadlessHost(utcNow is { } now ? options with { UtcNow = now } : options);
        new Node("UserProfile").Add<UserProfile>();
    }
}
