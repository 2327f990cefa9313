using System.Text.Json;
using Amazon;
using Amazon.Runtime;
using Amazon.SecurityToken;

namespace Pexlor.Server;

/// <summary>Keys of the role READER_ROLE, good for an hour and cut down to reading content whatever else the role may do.</summary>
internal sealed class RoleKeys(ServerOptions options, ILogger<RoleKeys> log) : IKeySource
{
    private const int LifeSeconds = 3600;

    /// <summary>All who ask within this time share one answer, so that a flood of requests does not reach the service.</summary>
    private const double SharedSeconds = 60;

    private readonly Lock gate = new();
    private (Task<TemporaryKeys?> Keys, double At)? last;

    public static string PolicyFor(BackEndSettings settings) => JsonSerializer.Serialize(new
    {
        Version = "2012-10-17",
        Statement = new[]
        {
            new { Effect = "Allow", Action = new[] { "s3:GetObject" }, Resource = ContentOverRest.Folders(settings).Select(folder => $"arn:aws:s3:::{folder}/*") },
            new
            {
                Effect = "Allow",
                Action = new[] { "dynamodb:Query", "dynamodb:Scan" },
                Resource = ContentOverRest.ContentTables.SelectMany(table => new[] { table, $"{table}/index/*" }).Select(name => $"arn:aws:dynamodb:*:*:table/{name}"),
            },
        },
    });

    public Task<TemporaryKeys?> Issue()
    {
        lock (gate)
        {
            if (last is not var (_, at) || ServerClock.Now - at > SharedSeconds)
            {
                last = (Task.Run(Assume), ServerClock.Now);
            }

            return last.Value.Keys;
        }
    }

    private async Task<TemporaryKeys?> Assume()
    {
        var settings = options.BackEnd;
        if (!settings.IsHosted || settings["READER_ROLE"] is not { } role)
        {
            return null;
        }

        try
        {
            using var service = new AmazonSecurityTokenServiceClient(RegionEndpoint.GetBySystemName(settings.Region));
            var answer = await service.AssumeRoleAsync(new() { RoleArn = role, RoleSessionName = "pexlor-reader", DurationSeconds = LifeSeconds, Policy = PolicyFor(settings) });
            return new(answer.Credentials.AccessKeyId, answer.Credentials.SecretAccessKey, answer.Credentials.SessionToken);
        }
        catch (Exception error) when (error is AmazonServiceException or AmazonClientException or HttpRequestException or TimeoutException)
        {
            log.LogWarning("No temporary keys could be had: {Reason}", error.Message);
            return null;
        }
    }
}
