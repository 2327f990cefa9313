using System.Reflection;

namespace Pexlor.Tests;

/// <summary>The running game's back end, as a test sees it: open to look into, and able to fail.</summary>
internal static class TestCloud
{
    private static TaskCompletionSource? silence;

    /// <summary>Makes a request of the test's own, which nothing stands in the way of, and runs frames until it is answered.</summary>
    public static T Ask<T>(TestGame game, Func<IBackEnd, Task<T>> ask)
    {
        var (interposer, wasOnline) = (DataBaseManager.Interposer, Platform.Current.Online);
        var answer = new TaskCompletionSource<T>();
        (DataBaseManager.Interposer, Platform.Current.Online) = (null, true);
        DataBaseManager.Instance.Request(ask, answer.SetResult, answer.SetException);
        (DataBaseManager.Interposer, Platform.Current.Online) = (interposer, wasOnline);
        game.Host.RunUntil(() => answer.Task.IsCompleted);
        return answer.Task.GetAwaiter().GetResult();
    }

    /// <summary>Runs frames until no request waits for its answer.</summary>
    public static void Settle(TestGame game) => game.Host.RunUntil(() => !DataBaseManager.Instance.IsBusy);

    /// <summary>Loads the player's row, as a start does, and runs frames until it has caught up with the profile.</summary>
    public static void Connect(TestGame game)
    {
        DataBaseManager.Instance.GetUserDetails(DataBaseManager.Instance.UniqueId);
        game.Host.RunUntil(() => DataBaseManager.Instance is { IsRowInStep: true, IsBusy: false }, 60);
    }

    public static Row ProfileRow(TestGame game) => Ask(game, backEnd => backEnd.Get(Tables.UserProfile, new("UniqueId", DataBaseManager.Instance.UniqueId)))!;

    /// <summary>Earns coins on another device of the player's.</summary>
    public static void PlayElsewhere(TestGame game, int coins, string writer = "other")
    {
        for (var hasWritten = false; !hasWritten;)
        {
            var row = ProfileRow(game);
            var change = new RowUpdate(Tables.UserProfile, new("UniqueId", DataBaseManager.Instance.UniqueId)) { Set = SharedSums.Signature(row, writer), Add = new("CoinBalance", coins), Expected = SharedSums.StillAs(row) };
            hasWritten = Ask(game, backEnd => backEnd.Update(change)) is not null;
        }
    }

    /// <summary>Writes the back end's settings for the next start.</summary>
    public static void UseSettings(string text) =>
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folders.Persistent, DataBaseManager.Folder)).FullName, "settings.txt"), text);

    /// <summary>From now on all calls fail, or those chosen.</summary>
    public static void Fail(Failure failure = Failure.Unreachable, Func<Call, bool>? which = null, string message = "The test says no.") =>
        Intercept(call => which?.Invoke(call) == false ? null : Task.FromException(new BackEndException(failure, message)));

    /// <summary>From now on no call is answered. Frames no longer wait for the workers.</summary>
    public static void Silence(TestGame game)
    {
        game.Host.WaitsForWorkers = false;
        var never = silence = new TaskCompletionSource();
        Intercept(_ => never.Task);
    }

    /// <summary>Calls go through again. Those that still wait in silence fail, or a frame that waits for the workers would wait for them.</summary>
    public static void Mend()
    {
        DataBaseManager.Interposer = null;
        silence?.TrySetException(new BackEndException(Failure.Unreachable, "The test was silent."));
    }

    /// <summary>Shows each call, on a worker, to the test. A task that it answers with is awaited before the call goes on.</summary>
    public static void Intercept(Func<Call, Task?> before) => DataBaseManager.Interposer = store =>
    {
        var proxy = DispatchProxy.Create<IBackEnd, Proxy>();
        ((Proxy)proxy).Route = call => before(call) is { } wait ? After(wait, call.Method, () => call.Pass(store)) : call.Pass(store);
        return proxy;
    };

    private static object? After(Task wait, MethodInfo method, Func<object?> pass) => typeof(TestCloud)
        .GetMethod(nameof(Await), BindingFlags.NonPublic | BindingFlags.Static)!
        .MakeGenericMethod(method.ReturnType.GenericTypeArguments.FirstOrDefault(typeof(bool)))
        .Invoke(null, [wait, pass]);

    private static async Task<T> Await<T>(Task wait, Func<object?> pass)
    {
        await wait;
        return await (Task<T>)pass()!;
    }

    /// <summary>One call of <see cref="IBackEnd"/>.</summary>
    internal sealed record Call(MethodInfo Method, object?[] Arguments)
    {
        public string Name => Method.Name;

        /// <summary>The table or the bucket.</summary>
        public string? Target => Arguments.FirstOrDefault() switch { RowUpdate update => update.Table, RowQuery query => query.Table, var first => first as string };

        public object? Pass(IBackEnd store) => Method.Invoke(store, Arguments);
    }

    internal class Proxy : DispatchProxy
    {
        public Func<Call, object?> Route { get; set; } = null!;

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => Route(new(method!, arguments ?? []));
    }
}
