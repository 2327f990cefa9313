using System.Text.Json;

namespace Pexlor.BackEnd;

/// <summary>What players may do, as the policy for the identity pool's two roles.</summary>
public static class AccessPolicy
{
    private const string OwnId = "${cognito-identity.amazonaws.com:sub}";

    private static readonly string[] PutOnly = [Tables.Support, Tables.Feedback];

    /// <summary>Only the operator has a use for these.</summary>
    private static readonly string[] Unread = [.. PutOnly, Tables.ErasureRequests];

    /// <summary>Read by their owner alone.</summary>
    private static readonly string[] Private = [Tables.EventData, Tables.PurchasedImages, Tables.AppRequests];

    /// <summary>Without players in them, so that anybody may list them.</summary>
    private static readonly string[] Listed =
        [Tables.Constants, Tables.Categories, Tables.Discovery, Tables.Tournaments, Tables.WeeklyTournaments, Tables.LevelTournaments];

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingNull };

    public static string For(BackEndSettings settings)
    {
        var content = settings.BucketFor(Buckets.Content);
        var names = Tables.All.Select(table => table.Name);
        var owned = Tables.All.Where(table => table.PlayerAttribute == table.Keys.Hash.Name).Select(table => table.Name);
        Statement[] statements =
        [
            new(OnTables("GetItem", "Query"), Arns(names.Except([.. Unread, .. Private]).SelectMany(name => new[] { name, name + "/index/*" }))),
            new(OnTables("GetItem", "Query"), Arns(Private), All(("LeadingKeys", [OwnId]))),
            new(OnTables("Scan"), Arns(Listed)),
            new(OnTables("PutItem", "UpdateItem", "DeleteItem", "BatchWriteItem"), Arns(owned), All(("LeadingKeys", [OwnId]))),
            new(OnTables("PutItem"), Arns([.. PutOnly, Tables.AppRequests])),
            new(OnTables("UpdateItem"), Arns([Tables.Constants]), All(("LeadingKeys", [.. Tables.OpponentCounters]), ("Attributes", ["ConstantName", "ConstantValue"]))),
            .. Tables.All.Where(table => table.Counters.Count > 0).Select(table => new Statement(
                OnTables("UpdateItem"), Arns([table.Name]), All(("Attributes", [.. table.Keys.Attributes.Select(key => key.Name), .. table.Counters])))),

            // All guests have the same account there, so whoever asked for it would get a list of them.
            new(OnTables("Query"), Arns([$"{Tables.UserProfile}/index/{SocialGraph.Account}-index"]), Condition("ForAnyValue", ("LeadingKeys", [SocialGraph.NoAccount])), "Deny"),
            new(["s3:GetObject"], [$"arn:aws:s3:::{content}/*", $"arn:aws:s3:::{settings.BucketFor(Buckets.Promotion)}/*"]),
            new(["s3:PutObject"], [$"arn:aws:s3:::{content}/SharedPuzzles/*"]),
        ];
        return JsonSerializer.Serialize(new { Version = "2012-10-17", Statement = statements }, Readable);

        string[] Arns(IEnumerable<string> tables) => [.. tables.Select(table => $"arn:aws:dynamodb:{settings.Region}:*:table/{table}")];
    }

    private static string[] OnTables(params string[] actions) => [.. actions.Select(action => "dynamodb:" + action)];

    private static object All(params (string Subject, string[] Allowed)[] facts) => Condition("ForAllValues", facts);

    private static Dictionary<string, Dictionary<string, string[]>> Condition(string which, params (string Subject, string[] Values)[] facts) =>
        new() { [which + ":StringEquals"] = facts.ToDictionary(fact => "dynamodb:" + fact.Subject, fact => fact.Values) };

    private sealed record Statement(string[] Action, string[] Resource, object? Condition = null, string Effect = "Allow");
}
