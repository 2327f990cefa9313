namespace Pexlor.Server;

/// <summary>Prepares a hosted back end. Running it again does no harm.</summary>
internal static class Setup
{
    public static async Task<int> Run(ServerOptions options, TextWriter output, TextWriter errors)
    {
        if (OperatorRounds.Obstacle(options) is { } obstacle)
        {
            errors.WriteLine(obstacle);
            return 2;
        }

        try
        {
            using var store = HostedStore.ForOperator(options.BackEnd, options.Resources);
            await store.SetUp();
            if (!await new Operator(options.Resources, errors.WriteLine).Run(store, DateTime.UtcNow))
            {
                return 1;
            }
        }
        catch (Exception error) when (error is BackEndException or Amazon.Runtime.AmazonClientException)
        {
            errors.WriteLine($"The back end could not be prepared: {error.Message}");
            return 1;
        }

        errors.WriteLine("Tables, buckets and content stand. Give this policy to both roles of the identity pool, for guests and for authenticated players:");
        output.WriteLine(AccessPolicy.For(options.BackEnd));
        return 0;
    }
}
