namespace Pexlor.BackEnd;

/// <summary>Does for either store what the staff of a service would do. A run can be repeated, or cut short, without harm.</summary>
public sealed class Operator(string resources, Action<string> warn)
{
    public static readonly TimeSpan Period = TimeSpan.FromMinutes(10);

    /// <summary>In order; one that fails does not hold up the next.</summary>
    private static readonly Func<OperatorShift, Task>[] Steps =
    [
        JunkStep.Run,
        ContentStep.Run,
        LevelEventStep.Run,
        DailyStep.Run,
        TournamentStep.Run,
        WeekStep.Run,
        ErasureStep.Run,
    ];

    private PackagedContent? content;

    /// <summary>After how long a run begins no further erasure. Each looks at every photo that players have shared, and the next run must not wait for it.</summary>
    public TimeSpan Patience { get; init; } = Period / 2;

    /// <summary>Answers whether every step went through.</summary>
    public async Task<bool> Run(IBackEnd backEnd, DateTime now, LocalPlayer? player = null)
    {
        var isWhole = true;
        foreach (var step in Steps)
        {
            try
            {
                await step(new(backEnd, now, content ??= PackagedContent.Read(resources), player) { Patience = Patience });
            }
            catch (Exception error)
            {
                isWhole = false;

                // The embedded store has said so itself.
                if (error is not BackEndException { Failure: Failure.Unreachable } || backEnd is not EmbeddedStore)
                {
                    warn($"The operator's {step.Method.DeclaringType?.Name} is put off: {error.Message}");
                }
            }
        }

        return isWhole;
    }
}
