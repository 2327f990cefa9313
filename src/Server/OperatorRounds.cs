namespace Pexlor.Server;

/// <summary>Runs the operator for as long as a hosted back end is configured. Every machine of a cluster may: its runs are harmless when repeated.</summary>
internal sealed class OperatorRounds(ServerOptions options, ILogger<OperatorRounds> log) : BackgroundService
{
    /// <summary>Why the operator cannot work, if so.</summary>
    public static string? Obstacle(ServerOptions options) => options.BackEnd switch
    {
        { IsHosted: false } => "No hosted back end is configured: PEXLOR_IDENTITY_POOL is not set.",
        { CanConnect: false, Faults: var faults } => string.Join(' ', faults),
        _ when !File.Exists(Path.Combine(options.Resources, PackagedContent.FileName)) => $"{options.Resources} holds no content; name the game's resources with --resources.",
        _ => null,
    };

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        if (Obstacle(options) is { } obstacle)
        {
            log.Log(options.BackEnd.IsHosted ? LogLevel.Warning : LogLevel.Information, "The operator does not run. {Reason}", obstacle);
            return;
        }

        var staff = new Operator(options.Resources, line => log.LogWarning("{Line}", line));
        using var timer = new PeriodicTimer(Operator.Period);
        do
        {
            try
            {
                using var store = HostedStore.ForOperator(options.BackEnd, options.Resources);
                await staff.Run(store, DateTime.UtcNow).WaitAsync(stoppingToken);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                // Whatever ails the back end must not end the matches on this machine.
                log.LogError(error, "The operator's round failed.");
            }
        }
        while (await timer.WaitForNextTickAsync(stoppingToken));
    }
}
