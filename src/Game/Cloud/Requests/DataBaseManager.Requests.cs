namespace Pexlor;

// Every request ends in exactly one answer, on the main thread and in a later frame: also offline, and when the host stays silent.
public sealed partial class DataBaseManager
{
    public const double RequestTimeout = 45;

    internal static readonly TimeSpan TimePagePatience = TimeSpan.FromSeconds(15);

    private readonly List<Unanswered> unanswered = [];

    /// <summary>Whether any request still waits for its answer.</summary>
    public bool IsBusy => unanswered.Count > 0;

    /// <summary>Asks the back end. <paramref name="ask"/> runs on a worker, may await several calls, and must not touch the scene or the preferences.</summary>
    public void Request<T>(Func<IBackEnd, Task<T>> ask, Action<T> done, Action<BackEndException>? failed = null)
    {
        if (IsInternetAvailable())
        {
            Transmit(ask, done, failed);
        }
        else
        {
            Expect(Task.FromException<T>(new BackEndException(Failure.Unreachable, "No Internet")), done, failed);
        }
    }

    /// <summary>A request of which at most its success matters.</summary>
    public void Send(Func<IBackEnd, Task> ask, Action<bool>? done = null) => Request(
        async backEnd =>
        {
            await ask(backEnd);
            return true;
        },
        _ => done?.Invoke(true),
        _ => done?.Invoke(false));

    private void Transmit<T>(Func<IBackEnd, Task<T>> ask, Action<T> done, Action<BackEndException>? failed)
    {
        RunOperatorIfDue();
        var (player, interposer, rest) = (UniqueId, Interposer, Rest);
        var answer = line.Send(store =>
        {
            store.ActAs(player);
            IBackEnd backEnd = rest is null ? store : new ContentOverRest(store, rest.Value);
            return ask(interposer?.Invoke(backEnd) ?? backEnd);
        });
        Expect(answer, result => { NoteAnswer(null); done(result); }, error => { NoteAnswer(error); failed?.Invoke(error); });
    }

    private void Expect<T>(Task<T> answer, Action<T> done, Action<BackEndException>? failed)
    {
        var giveUp = new CancellationTokenSource();
        var limited = answer.WaitAsync(giveUp.Token);
        unanswered.Add(new(limited, Deliver, Clock.RealTime + RequestTimeout, giveUp));
        MainQueue.When(limited, _ => DeliverNextAnswer(), _ => DeliverNextAnswer());

        void Deliver()
        {
            if (limited.IsCompletedSuccessfully)
            {
                done(limited.Result);
                return;
            }

            var failure = FailureOf(limited);
            failed?.Invoke(failure);
        }
    }

    private static BackEndException FailureOf(Task request)
    {
        switch (request.Exception?.GetBaseException())
        {
            case null:
                return new(Failure.Unreachable, $"No answer came within {RequestTimeout} s.");
            case BackEndException failure:
                return failure;
            case var fault:
                Runtime.Fault("A request to the back end", fault);
                return new(Failure.Refused, fault.Message);
        }
    }

    // Answers that are there together are heard in the order of asking, whichever worker was quicker.
    private void DeliverNextAnswer()
    {
        if (unanswered.Find(request => request.Answer.IsCompleted) is { } request)
        {
            unanswered.Remove(request);
            Runtime.Guard(request.Deliver, "An answer of the back end");
        }
    }

    private void GiveUpOnLateAnswers()
    {
        for (var i = 0; i < unanswered.Count && unanswered[i].Deadline <= Clock.RealTime; i++)
        {
            unanswered[i].GiveUp.Cancel();
        }
    }

    private sealed record Unanswered(Task Answer, Action Deliver, double Deadline, CancellationTokenSource GiveUp);
}
