namespace Pexlor.Engine;

/// <summary>Calls that wait for game time, run in order of due time and then of scheduling.</summary>
internal static class DelayedCalls
{
    private static readonly List<Call> Pending = [];

    public static void Add(Component owner, string? name, Action action, double delay, double period) =>
        Insert(new Call(owner, name, action, Clock.GameTime + Math.Max(0, delay), period, Clock.Frame));

    public static void Cancel(Component owner, string? name) => Pending.RemoveAll(call => call.Matches(owner, name));

    public static bool Any(Component owner, string? name) => Pending.Exists(call => call.Matches(owner, name));

    public static void RunDue()
    {
        // A call that is due in a minute would keep its closed screen in memory until then.
        Pending.RemoveAll(static call => call.Owner.IsDestroyed);

        // What was scheduled in this frame waits for the next, so a call that schedules itself cannot hold the frame.
        while (Pending.Count > 0 && Pending[0] is var call && call.Due <= Clock.GameTime + 1e-6 && call.Frame < Clock.Frame)
        {
            Pending.RemoveAt(0);
            if (call.Owner.IsDestroyed)
            {
                continue;
            }

            if (call.Period > 0)
            {
                Insert(call with { Due = Math.Max(call.Due + call.Period, Clock.GameTime), Frame = Clock.Frame });
            }

            Runtime.Guard(call.Action, call.Owner);
        }
    }

    public static void Reset() => Pending.Clear();

    private static void Insert(Call call)
    {
        var index = Pending.Count;
        while (index > 0 && Pending[index - 1].Due > call.Due)
        {
            index--;
        }

        Pending.Insert(index, call);
    }

    private readonly record struct Call(Component Owner, string? Name, Action Action, double Due, double Period, long Frame)
    {
        // To ask an action for its method takes a native program 10 ms the first time, so that waits until somebody wants to know.
        public bool Matches(Component owner, string? name) => Owner == owner && (name is null || (Name ?? Action.Method.Name) == name);
    }
}
